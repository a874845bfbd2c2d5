// From a brand to its products.

import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { brands } from "../backend/catalog/brands.ts";
import { journey, type Shop } from "./journey.ts";
import { scrollUntil } from "./waits.ts";

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });

const [popular] = brands;
/** The index ends with it. */
const last = brands.find(({ label }) => /^\d/.test(label));

async function openTab({ page }: Shop) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Brands" }).click();
  await heading(page, "Brand Populer di Indonesia").waitFor();
}

async function askedBrands({ requests }: Shop) {
  const all = await requests("GET", "rest/V1/catalog/category/products");
  return all.map(({ query }) => new URLSearchParams(query).get("brand"));
}

journey("Logos and names of brands lead to their products", async (shop) => {
  const { page } = shop;
  assert.ok(popular && last);
  await openTab(shop);
  await button(page, popular.label).first().click();
  await heading(page, popular.label).waitFor();
  await button(page, "Kembali").last().click();

  const name = button(page, last.label);
  await scrollUntil(page, () => name.first().isVisible(), 1000);
  await name.click();
  await heading(page, last.label).waitFor();
  assert.deepEqual(
    await askedBrands(shop),
    [popular, last].map(({ id }) => String(id)),
  );
});

journey("A letter with many brands shows them all when the shopper wants that", async (shop) => {
  const { page, next } = shop;
  const options = Array.from({ length: 9 }, (_none, place) => ({ value: String(place), label: `arum ${place}` }));
  await next({
    path: "rest/V1/products/attribute-sets",
    body: [{ attribute_code: "brand", options: [{ value: "", label: " " }, ...options] }],
  });
  const names = page.getByRole("button", { name: /^arum \d$/ });
  await openTab(shop);
  await button(page, "Lihat Semua A").waitFor();
  assert.equal(await names.count(), 4);
  await button(page, "Lihat Semua A").click();
  await button(page, "arum 8").waitFor();
  await button(page, "A").click();
  await button(page, "Lihat Semua A").waitFor();
  assert.equal(await names.count(), 4);
});

journey("A brand tells about itself beside its products", async (shop) => {
  const { page, next } = shop;
  assert.ok(popular);
  await openTab(shop);
  await button(page, popular.label).first().click();
  await page.getByText(/^\d+ Produk$/).waitFor();
  await next({ path: `rest/V1/page-builder/cms-block/${popular.id}`, status: 500, body: { message: "" } });
  await button(page, "Beranda").click();
  await button(page, "Coba Lagi").click();
  await heading(page, `Cerita ${popular.label}`).waitFor();
  await button(page, "Produk").click();
  await heading(page, `Cerita ${popular.label}`).waitFor({ state: "detached" });
  await page.getByText(/^\d+ Produk$/).waitFor();
});
