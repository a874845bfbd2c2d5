// Getting from thousands of products to the right ones.

import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey, type Shop } from "./journey.ts";
import { untilInSight } from "./waits.ts";

const products = "rest/V1/catalog/category/products";

/** Screens below the present one stay in the page. */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true }).last();
const box = (page: Page, name: string | RegExp) => page.getByRole("checkbox", { name }).last();
const apply = (page: Page) => button(page, "Terapkan Filter").click();
const back = (page: Page) => button(page, "Kembali").click();
const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true }).last().waitFor();

async function queries({ requests }: Shop) {
  const all = await requests("GET", products);
  return all.map(({ query }) => Object.fromEntries(new URLSearchParams(query)));
}

async function openFilter(shop: Shop, path: string) {
  const { page } = shop;
  await page.goto(path);
  await button(page, "filter").click();
  await heading(page, "Filter");
  await shop.forgetRequests();
}

/** Back on the listing, whose bar says how many filters are in force. */
async function seeFilters(page: Page, count: string) {
  await page.getByRole("heading", { name: "Filter", exact: true }).waitFor({ state: "detached" });
  assert.equal(await button(page, /^filter/).textContent(), `filter${count}`);
}

journey("Sizes are chosen in peace, and applied at once", async (shop) => {
  const { page } = shop;
  await openFilter(shop, "/category/30111");
  await button(page, /^Ukuran/).click();
  const size = box(page, /^M\(\d+\)$/);
  const count = (await size.textContent())?.match(/\d+/)?.[0];
  assert.equal(await button(page, "Hapus Semua").count(), 0);
  await size.click();
  await button(page, "Hapus Semua").waitFor();
  assert.deepEqual(await queries(shop), []);

  await apply(page);
  await button(page, /^Ukuran\s*1$/).waitFor();
  await button(page, "Hapus Semua").waitFor();
  await apply(page);
  await page.getByText(`${count} Produk`).waitFor();
  await seeFilters(page, "1");
  const asked = await queries(shop);
  assert.ok(asked.length > 0 && asked.every(({ size: sizes, categoryId }) => sizes && categoryId === "30111"));

  await button(page, /^Urutkan/).click();
  await page.getByRole("radio", { name: "Popularitas" }).waitFor();
  assert.equal(await page.getByRole("radio", { name: "Relevansi" }).count(), 0);
});

journey("Categories are chosen two levels deep", async (shop) => {
  const { page } = shop;
  await openFilter(shop, "/category/30");
  await button(page, "Kategori").click();
  await button(page, /^Pilihan di/).waitFor();
  const arrow = page.getByRole("button", { name: /^Pilihan di/ }).first();
  const category = (await arrow.getAttribute("aria-label"))?.replace("Pilihan di ", "") ?? "";
  await arrow.click();
  await heading(page, category);
  const boxes = page.getByRole("checkbox").filter({ visible: true });
  const names = await boxes.evaluateAll((all) => all.slice(-2).map((one) => one.textContent));
  for (const name of names) await box(page, name).click();
  await apply(page);
  const summary = `(${names.map((name) => name.replace(/\(\d+\)$/, "")).join(", ")})`;
  await page.getByText(summary, { exact: true }).waitFor();
  assert.equal(await page.getByRole("checkbox", { checked: true }).count(), 1);

  // Whichever way the shopper leaves the third level, what was not applied is dropped.
  for (const leave of [back, (page: Page) => page.goBack()]) {
    await button(page, `Pilihan di ${category}`).click();
    await heading(page, category);
    await box(page, names[0] ?? "").click();
    await leave(page);
    await page.getByRole("heading", { name: category, exact: true }).waitFor({ state: "detached" });
    await page.getByText(summary, { exact: true }).waitFor();
  }
  await apply(page);
  await button(page, /^Kategori\s*1$/).waitFor();
  await apply(page);
  await seeFilters(page, "1");
  const last = (await queries(shop)).at(-1);
  assert.equal(last?.cat?.split(",").length, 2);
  assert.equal(last?.categoryId, "30");
});

journey("What is not applied changes nothing", async (shop) => {
  const { page } = shop;
  await openFilter(shop, "/category/30111");
  await button(page, "Ukuran").click();
  await box(page, /^S\(/).click();
  await back(page);
  await button(page, "Ukuran").waitFor();
  await button(page, "Tutup").click();
  await page.getByText("30 Produk").waitFor();
  await seeFilters(page, "");
  assert.ok((await queries(shop)).every(({ size }) => size === undefined));
});

journey("Brands are found by any part of their names, as they are read", async (shop) => {
  const { page, next } = shop;
  const names = ["Tom &amp; Co", ...Array.from("ABCDEFGHIJK", (letter) => `Merek ${letter}`)];
  const group = (field: string, title: string, titles: string[]) => ({
    field,
    title,
    values: titles.map((name, place) => ({ value: String(place + 1), title: name, count: 2, child: [] })),
  });
  const groups = [group("brand", "Brand", names), group("color", "Warna", names.slice(0, 10))];
  await next({ path: products, body: { items: [], total_count: 25, filter_groups: groups } });
  await openFilter(shop, "/category/30111");
  await button(page, "Warna").click();
  await heading(page, "Warna");
  assert.equal(await page.getByRole("textbox").count(), 0);
  await back(page);

  await button(page, "Brand").click();
  const search = page.getByRole("textbox", { name: "Cari Brand" });
  await search.fill("m & c");
  await box(page, "Merek A(2)").waitFor({ state: "detached" });
  assert.equal(await page.getByRole("checkbox").count(), 1);
  await box(page, "Tom & Co(2)").click();
  await button(page, "Hapus").click();
  await page.getByText("Brand Terpilih").waitFor();
  assert.equal(await page.getByRole("checkbox", { name: "Tom & Co(2)" }).count(), 1);
  assert.equal(await page.getByRole("checkbox", { checked: true }).count(), 1);
});

journey("Filters are kept when they can't be applied", async (shop) => {
  const { page, next } = shop;
  await openFilter(shop, "/category/30111");
  await button(page, "Ukuran").click();
  await box(page, /^M\(/).click();
  // The filters ask at once what else can be chosen beside the size.
  await Promise.all([page.waitForResponse(/[?&]size=/), apply(page)]);
  await button(page, /^Ukuran\s*1$/).waitFor();
  await next({ path: products, status: 500, body: { message: "Katalog sedang diperbarui" } });
  await apply(page);
  await shop.told("Katalog sedang diperbarui");
  await button(page, /^Ukuran\s*1$/).waitFor();
  await apply(page);
  await seeFilters(page, "1");

  await button(page, "Lihat Lebih Banyak").scrollIntoViewIfNeeded();
  await button(page, /^filter/).click();
  await button(page, "Hapus Semua").click();
  await button(page, "Hapus Semua").waitFor({ state: "detached" });
  await apply(page);
  // Other products begin at the first one.
  await untilInSight(page.getByText("30 Produk"));
  await seeFilters(page, "");
});
