import assert from "node:assert/strict";
import { brands } from "../backend/catalog/brands.ts";
import { journey, type Shop } from "./journey.ts";
import { findListingQueries } from "./listingRequests.ts";
import { getButton, getHeading } from "./visibleElements.ts";
import { scrollDownUntil } from "./waits.ts";

const [popularBrand] = brands;
/** Brands that start with a digit are at the end of the index. */
const lastBrand = brands.find(({ label }) => /^\d/.test(label));

async function openBrandsTab({ page }: Shop) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Brands" }).click();
  await getHeading(page, "Brand Populer di Indonesia").waitFor();
}

journey("Opens the products of a brand from its logo and from its name", async (shop) => {
  const { page } = shop;
  assert.ok(popularBrand && lastBrand);
  await openBrandsTab(shop);
  await getButton(page, popularBrand.label).first().click();
  await getHeading(page, popularBrand.label).waitFor();
  await getButton(page, "Kembali").last().click();

  const brandName = getButton(page, lastBrand.label);
  await scrollDownUntil(page, () => brandName.first().isVisible(), 1000);
  await brandName.click();
  await getHeading(page, lastBrand.label).waitFor();
  await page.getByText(/^\d+ Produk$/).waitFor();
  assert.ok(await getButton(page, "Beranda").isHidden(), "A brand without a story has no tabs.");
  const requestedBrands = (await findListingQueries(shop)).map(({ brand }) => brand);
  assert.deepEqual(requestedBrands, [String(popularBrand.id), String(lastBrand.id)]);
});

journey("Shows only four brands of a letter until the shopper opens all of them", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const options = Array.from({ length: 9 }, (_none, index) => ({ value: String(index), label: `arum ${index}` }));
  await interceptNextRequest({
    path: "rest/V1/products/attribute-sets",
    // The shop looks for the names of its other brands with a second request.
    times: 2,
    body: [{ attribute_code: "brand", options: [{ value: "", label: " " }, ...options] }],
  });
  const brandNames = page.getByRole("button", { name: /^arum \d$/ });
  await openBrandsTab(shop);
  await getButton(page, "Lihat Semua A").waitFor();
  assert.equal(await brandNames.count(), 4);
  await getButton(page, "Lihat Semua A").click();
  await getButton(page, "arum 8").waitFor();
  await getButton(page, "A").click();
  await getButton(page, "Lihat Semua A").waitFor();
  assert.equal(await brandNames.count(), 4);
});

journey("Switches between the products and the story of a brand", async (shop) => {
  const { page, interceptNextRequest } = shop;
  assert.ok(popularBrand);
  await openBrandsTab(shop);
  await getButton(page, popularBrand.label).first().click();
  await page.getByText(/^\d+ Produk$/).waitFor();
  await interceptNextRequest({
    path: `rest/V1/page-builder/cms-block/${popularBrand.id}`,
    status: 500,
    body: { message: "" },
  });
  await getButton(page, "Beranda").click();
  await getButton(page, "Coba Lagi").click();
  await getHeading(page, `Cerita ${popularBrand.label}`).waitFor();
  await getButton(page, "Produk").click();
  await getHeading(page, `Cerita ${popularBrand.label}`).waitFor({ state: "detached" });
  await page.getByText(/^\d+ Produk$/).waitFor();
});
