import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { KlevuSearchRequest } from "../app/domain/catalog/KlevuSearchHelper.ts";
import { findProducts } from "../backend/catalog/findProducts.ts";
import { products } from "../backend/catalog/products.ts";
import { journey, type Shop } from "./journey.ts";
import { findListingQueries } from "./listingRequests.ts";
import { scrollDownUntil, waitForNextFrames, waitUntilRequestsAreSent } from "./waits.ts";

const suggestionsPath = "rest/V1/klevu/search";
const resultsPath = "rest/V1/catalog/search/products";

const getButton = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const getHeading = (page: Page, name: string | RegExp) => page.getByRole("heading", { name });
const getSearchField = (page: Page) => page.getByRole("textbox", { name: "Cari di Kelvanti" });
const getResultsHeading = (page: Page, keyword: string) =>
  getHeading(page, new RegExp(`^Hasil pencarian untuk: '${keyword}' \\(\\d+ produk\\)$`));

async function openSearch({ page }: Shop) {
  await page.goto("/");
  await getButton(page, "Cari di Kelvanti").click();
  await getSearchField(page).waitFor();
}

async function typeKeyword(page: Page, text: string) {
  await getSearchField(page).pressSequentially(text, { delay: 40 });
}

async function submitSearch(page: Page, text: string) {
  await getSearchField(page).fill(text);
  await getSearchField(page).press("Enter");
}

/** Returns the keywords of the searches that the shop has reported as failed to its analytics service. */
const readReportedFailures = (page: Page) =>
  page.evaluate(() => {
    const events = (globalThis.__calls ?? []).map(({ values }) => values[1] as Record<string, unknown> | undefined);
    return events.filter((event) => event?.eventAction === "Failed Result").map((event) => event?.eventLabel);
  });

const findResultsQueries = (shop: Shop) => findListingQueries(shop, resultsPath);
const findRequestedPageNumbers = async (shop: Shop) => (await findResultsQueries(shop)).map(({ p }) => Number(p));

journey("Suggests keywords while the shopper types, and searches for the selected one", async (shop) => {
  const { page, findRequests, interceptNextRequest } = shop;
  await interceptNextRequest({
    path: suggestionsPath,
    body: {
      suggestionResults: [{ id: "autosuggestion", suggestions: [{ suggest: "<b>kemeja</b> pria &amp; wanita" }] }],
      queryResults: [
        { id: "categoryCompressed", records: [{ name: "Kemeja" }, { name: "Kemeja" }] },
        { id: "productList", records: [{ id: "77", name: "Kemeja Putih", price: "100000", salePrice: "99000" }] },
      ],
    },
  });
  await openSearch(shop);
  // Stop the clock. Otherwise, a busy machine might pause between the letters, and the shop would request suggestions
  // for each part of the word.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 1000);
  await typeKeyword(page, "kemeja");
  await page.clock.resume();
  await getButton(page, "kemeja pria & wanita").waitFor();

  const [suggestionsRequest, ...others] = await findRequests("POST", suggestionsPath);
  assert.deepEqual(others, []);
  const body = suggestionsRequest?.body as KlevuSearchRequest | undefined;
  assert.equal(body?.suggestions[0]?.query, "kemeja");
  assert.equal(body?.recordQueries.length, 2);

  const readFont = (text: string) =>
    page.getByText(text, { exact: true }).evaluate((element) => getComputedStyle(element).fontFamily);
  assert.notEqual(await readFont("kemeja"), await readFont("pria & wanita"));
  await getHeading(page, "Kategori").waitFor();
  await getButton(page, /^Kemeja$/).waitFor();
  await page.getByText("Rp 99.000").waitFor();
  const originalPrice = page.getByText("Rp 100.000");
  assert.match(await originalPrice.evaluate((element) => getComputedStyle(element).textDecorationLine), /line-through/);

  // The response has no `total_count`, so the shop counts the products itself.
  await interceptNextRequest({ path: resultsPath, body: { items: [{ id: 77, name: "Kemeja Putih" }] } });
  await getButton(page, "kemeja pria & wanita").click();
  await getResultsHeading(page, "kemeja pria & wanita").waitFor();
  assert.deepEqual(await findResultsQueries(shop), [
    { limit: "20", p: "1", product_list_order: "relevance", q: "kemeja pria & wanita" },
  ]);
});

journey("Saves recent searches until the shopper deletes them", async (shop) => {
  const { page } = shop;
  const readRecentSearches = () => page.getByRole("button", { name: /^(sepatu|tas|rok|celana)$/ }).allTextContents();
  await openSearch(shop);
  await submitSearch(page, "sepatu");
  await getResultsHeading(page, "sepatu").waitFor();
  for (const keyword of ["tas", "rok", "celana"]) {
    await getButton(page, /^Cari: /).click();
    await submitSearch(page, keyword);
    await getResultsHeading(page, keyword).waitFor();
  }
  await getButton(page, "Cari: celana").click();
  assert.equal(await getSearchField(page).inputValue(), "celana");
  // A blank text must not be saved as a recent search.
  await submitSearch(page, "  ");
  await getButton(page, /^Cari:/).click();
  await getButton(page, "Hapus").click();
  await getHeading(page, "Pencarian Terakhir").waitFor();
  assert.deepEqual(await readRecentSearches(), ["celana", "rok", "tas"]);

  await getButton(page, /^tas$/).click();
  await getResultsHeading(page, "tas").waitFor();
  await page.reload();
  await getButton(page, "Cari di Kelvanti").click();
  await getHeading(page, "Pencarian Terakhir").waitFor();
  assert.deepEqual(await readRecentSearches(), ["celana", "rok", "tas"]);
  await getButton(page, "Hapus").click();
  await page.reload();
  await getButton(page, "Cari di Kelvanti").click();
  await getHeading(page, "Pencarian Populer").waitFor();
  assert.equal(await getHeading(page, "Pencarian Terakhir").count(), 0);
});

journey("Loads more results while the shopper scrolls, even after an error", async (shop) => {
  const { page, interceptNextRequest, findRequests } = shop;
  const resultCount = findProducts("sneakers").length;
  assert.ok(resultCount > 40 && resultCount < 60, "The results must fill three pages.");
  await openSearch(shop);
  await submitSearch(page, "sneakers");
  await getResultsHeading(page, "sneakers").waitFor();

  await interceptNextRequest({
    path: resultsPath,
    status: 500,
    body: { message: "Katalog sedang diperbarui" },
    times: 1,
  });
  await scrollDownUntil(page, () => getButton(page, "Coba Lagi").isVisible());
  assert.deepEqual(await findRequestedPageNumbers(shop), [1, 2]);

  await page.mouse.wheel(0, -100);
  await Promise.all([
    page.waitForResponse(/p=3/),
    scrollDownUntil(page, async () => (await findRequestedPageNumbers(shop)).length > 3),
  ]);
  await page.mouse.wheel(0, 20_000);
  await waitUntilRequestsAreSent(page);
  assert.deepEqual(await findRequestedPageNumbers(shop), [1, 2, 2, 3]);
  const requests = await findRequests("GET", resultsPath);
  assert.equal(requests.filter(({ status }) => status === 200).length, 3);
});

journey("Stops requesting more results while there is no connection", async (shop) => {
  const { page } = shop;
  await openSearch(shop);
  await submitSearch(page, "kemeja");
  await getResultsHeading(page, "kemeja").waitFor();
  let requestCount = 0;
  await page.route(`**/${resultsPath}*`, (route) => {
    requestCount++;
    return route.abort("internetdisconnected");
  });
  await scrollDownUntil(page, () => getButton(page, "Coba Lagi").isVisible());
  for (let step = 0; step < 20; step++) {
    await page.mouse.wheel(0, 400);
    await waitForNextFrames(page);
  }
  assert.ok(requestCount <= 2, `The shop has sent ${requestCount} requests.`);
  await page.unroute(`**/${resultsPath}*`);
  await Promise.all([page.waitForResponse(/p=2/), getButton(page, "Coba Lagi").click()]);
});

journey("Shows popular searches when nothing was found", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await openSearch(shop);
  await typeKeyword(page, "yyy");
  // Clearing the text must leave the focus in the field, so that the shopper can type again at once.
  await getButton(page, "Hapus").click();
  await page.keyboard.type("zzz");
  await page.getByText('Pencarian untuk "zzz" tidak ditemukan').waitFor();
  await getSearchField(page).fill("qqqq");
  await page.getByText('Pencarian untuk "qqqq" tidak ditemukan').waitFor();
  // The search index can be older than the catalogue, and still count products that were deleted.
  await interceptNextRequest({ path: resultsPath, body: { items: [], total_count: 3 } });
  await getSearchField(page).press("Enter");
  await getButton(page, "Cari: qqqq").waitFor();
  await page.getByText('Pencarian untuk "qqqq" tidak ditemukan').waitFor();
  await getHeading(page, "Mungkin Kamu Suka").waitFor();
  // On a busy machine, the shop has also searched for "yyy".
  assert.deepEqual((await readReportedFailures(page)).slice(-3), ["zzz", "qqqq", "qqqq"]);
  assert.equal(await getButton(page, "Filter").count(), 0);

  await getButton(page, /^batik$/).click();
  await getResultsHeading(page, "batik").waitFor();
  await getButton(page, "Cari: batik").click();
  await submitSearch(page, "zzz");
  await page.getByText('Pencarian untuk "zzz" tidak ditemukan').waitFor();
});

journey("Keeps the keyboard open when it shrinks suggestions that were scrolled", async (shop) => {
  const { page } = shop;
  const setPageHeight = (height: number) => page.setViewportSize({ width: 360, height });
  await openSearch(shop);
  await typeKeyword(page, "sepatu");
  await getHeading(page, "Produk").waitFor();
  await setPageHeight(370);
  await page.mouse.move(180, 300);
  await page.mouse.wheel(0, 2000);
  await waitForNextFrames(page);
  await setPageHeight(640);
  await getSearchField(page).click();
  // The browser now restores the scroll position.
  await setPageHeight(370);
  await waitForNextFrames(page);
  assert.equal(await page.locator("input:focus").count(), 1);
});

journey("Distinguishes failed suggestions from an empty result", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await openSearch(shop);
  await typeKeyword(page, "kemeja");
  await getHeading(page, "Produk").waitFor();
  await interceptNextRequest({ path: suggestionsPath, status: 500 });
  await Promise.all([page.waitForResponse(new RegExp(suggestionsPath)), typeKeyword(page, " batik")]);
  await getHeading(page, "Produk").waitFor({ state: "detached" });
  assert.equal(await page.getByText("tidak ditemukan").count(), 0);

  // The search icon must use the text in the field, not the keyword of the last suggestions.
  await typeKeyword(page, " pria");
  await getButton(page, /^Cari$/).click();
  await getResultsHeading(page, "kemeja batik pria").waitFor();
});

journey("Opens a suggested product with its colours and sizes", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await openSearch(shop);
  await typeKeyword(page, "kaus pria");
  const product = getButton(page, /^Promo & Hemat, Kaus Pria.* Rp/).first();
  await interceptNextRequest({ path: "rest/V1/products", status: 500, body: { message: "Katalog sedang diperbarui" } });
  await product.click();
  await shop.waitForMessage("Katalog sedang diperbarui");
  await product.click();
  await getButton(page, "Tambah").waitFor();
  await page.getByText("Ukuran").first().waitFor();
  await page.goBack();
  assert.equal(await getSearchField(page).inputValue(), "kaus pria");
});

journey("Recommends clothes with their sizes in an empty cart", async ({ page }) => {
  const [bestseller] = products
    .filter(({ variants }) => variants.length > 0)
    .sort((one, other) => other.sold - one.sold);
  assert.ok(bestseller);
  await page.goto("/");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  const recommendations = getHeading(page, "Pilihan Untukmu").locator("..");
  await recommendations.getByRole("button", { name: bestseller.name }).first().click();
  await getButton(page, /^Ukuran/).waitFor();
});

journey("Shows the banner of a keyword, and opens its link", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const [bannerImg, redirectUrl] = ["/media/banner/batik.png", "kelvanti://brands?disc=50%"];
  await interceptNextRequest({
    path: "klevu-js-v1",
    body: { klevu_banner: [{ showForTerms: ["Batik"], bannerImg, redirectUrl }] },
  });
  await Promise.all([page.waitForResponse(/klevu-js-v1/), openSearch(shop)]);
  await submitSearch(page, "batik");
  await getResultsHeading(page, "batik").waitFor();
  await getButton(page, "batik, banner").click();
  await getHeading(page, "Brand Populer di Indonesia").waitFor();
});

journey("Shows matching products while the shopper types in the search of a category", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await page.goto("/");
  await page.getByRole("tab", { name: "Kategori" }).click();
  const departmentInList = page.getByRole("button", { name: "Wanita", exact: true }).nth(1);
  await departmentInList.click();
  await getHeading(page, "Pakaian").first().waitFor();
  await getButton(page, /^Cari$/)
    .last()
    .click();

  // The suggestions arrive before the search results. The shop must wait for both before it shows that nothing was
  // found.
  await interceptNextRequest({ path: resultsPath, body: { items: [], total_count: 0 }, delay: 1500 });
  await Promise.all([page.waitForResponse(/search\/ajax\/suggest/), typeKeyword(page, "qqqq")]);
  assert.equal(await page.getByText("tidak dapat ditemukan").count(), 0);
  await page.getByText('"qqqq" tidak dapat ditemukan').waitFor();

  await getSearchField(page).fill("batik");
  await getHeading(page, "Pencarian populer untuk 'batik'").waitFor();
  await getButton(page, "LIHAT SEMUA").click();
  await getHeading(page, "Hasil pencarian untuk: 'batik'").waitFor();
});

journey("Filters the results, and resets the filters for another keyword", async (shop) => {
  const { page } = shop;
  const getLastButton = (name: string | RegExp) => getButton(page, name).last();
  const filterButton = page.getByRole("button", { name: /^filter/ });
  await openSearch(shop);
  await submitSearch(page, "kemeja");
  await getResultsHeading(page, "kemeja").waitFor();
  await filterButton.click();
  await getLastButton(/^Kategori/).click();
  const womenCategory = page.getByRole("checkbox", { name: /^Wanita/ });
  const productCount = (await womenCategory.textContent())?.match(/\d+/)?.[0];
  await womenCategory.click();
  await getLastButton("Terapkan Filter").click();
  await getLastButton(/^Kategori\s*1$/).waitFor();
  await getLastButton("Terapkan Filter").click();
  await getHeading(page, `Hasil pencarian untuk: 'kemeja' (${productCount} produk)`).waitFor();
  assert.equal(await filterButton.textContent(), "filter1");

  await getButton(page, /^Cari: /).click();
  await submitSearch(page, "tas");
  await getResultsHeading(page, "tas").waitFor();
  assert.equal(await filterButton.textContent(), "filter");
});

journey("Shows the special characters in a product's name, from the search to the cart", async (shop) => {
  const product = findProducts("cordura").find(({ stock, variants }) => stock > 0 && variants.length === 0);
  assert.match(product?.name ?? "", /Cordura®/);
  const { name = "" } = product ?? {};
  await openSearch(shop);
  await typeKeyword(shop.page, "cordura");
  await getButton(shop.page, name).first().click();
  await getHeading(shop.page, name).waitFor();
  await getButton(shop.page, "Tambah").first().click();
  await shop.waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
  await shop.page.goto("/cart");
  await getButton(shop.page, `Hapus ${name}`).waitFor();
});
