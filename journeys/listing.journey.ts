import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { flashSaleBlockId } from "../backend/catalog/listing.ts";
import { journey, type Shop } from "./journey.ts";
import { findListingQueries, productsPath } from "./listingRequests.ts";
import { scrollDownUntil, waitForNextFrames, waitUntilRequestsAreSent } from "./waits.ts";

/** This category has 30 products, of which the listing loads 20 at first. */
const blousesPath = "/category/30111";

const getButton = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const getLoadMoreButton = (page: Page) => getButton(page, "Lihat Lebih Banyak");
const getEndOfListMessage = (page: Page) => page.getByText("Semua barang sudah ditampilkan.");
/**
 * Only product cards show a price. Cards far from the visible area are missing, because the listing doesn't render
 * them.
 */
const getProductCards = (page: Page) => getButton(page, / Rp \d/);

async function readProductPrices(page: Page) {
  const cardTexts = await getProductCards(page).allTextContents();
  return cardTexts.map((text) => {
    const [, price] = /Rp (\d+(?:\.\d{3})*)/.exec(text) ?? [];
    return Number(price?.replaceAll(".", ""));
  });
}

/** Reads the prices repeatedly, because the cards change a moment after the label of the sort order. */
async function waitUntilSortedByPrice(page: Page) {
  const isRising = (prices: number[]) =>
    prices.length > 2 && prices.every((price, index) => price >= (prices[index - 1] ?? 0));
  const end = Date.now() + 10_000;
  while (!isRising(await readProductPrices(page))) {
    assert.ok(Date.now() < end, `The products aren't sorted by price: ${await readProductPrices(page)}`);
    await waitForNextFrames(page);
  }
}

const findRequestedPageNumbers = async (shop: Shop) => (await findListingQueries(shop)).map(({ p }) => p);

async function openListing({ page, clearRequestLog }: Shop) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Beranda" }).waitFor();
  await clearRequestLog();
  await page.goto(blousesPath);
}

journey("Loads the next page of products when the shopper asks for it", async (shop) => {
  const { page } = shop;
  await openListing(shop);
  await page.getByRole("heading", { name: "Blus" }).waitFor();
  await page.getByText("30 Produk").waitFor();

  await getLoadMoreButton(page).scrollIntoViewIfNeeded();
  await waitUntilRequestsAreSent(page);
  assert.deepEqual(await findRequestedPageNumbers(shop), ["1"]);

  await Promise.all([page.waitForResponse(/p=2/), getLoadMoreButton(page).press("Enter")]);
  // The focus must move to the first new product, because the new products have pushed the button far down.
  await page.waitForFunction(() => document.querySelector("button:focus")?.textContent.includes("Rp "));
  await getLoadMoreButton(page).scrollIntoViewIfNeeded();
  assert.equal(await getEndOfListMessage(page).count(), 0);
  await getLoadMoreButton(page).click();
  await getEndOfListMessage(page).waitFor();
  assert.deepEqual(await findRequestedPageNumbers(shop), ["1", "2"]);
});

journey("Applies the sort order to all pages", async (shop) => {
  const { page } = shop;
  await openListing(shop);
  await getButton(page, "Urutkan: Relevansi").click();
  await Promise.all([page.waitForResponse(/price_asc/), page.getByRole("radio", { name: "Harga Terendah" }).click()]);
  await getButton(page, "Urutkan: Harga Terendah").waitFor();
  await page.getByRole("heading", { name: "Urutkan" }).waitFor({ state: "detached" });
  await waitUntilSortedByPrice(page);

  await getLoadMoreButton(page).scrollIntoViewIfNeeded();
  await Promise.all([page.waitForResponse(/p=2/), getLoadMoreButton(page).click()]);
  await getLoadMoreButton(page).click();
  await getEndOfListMessage(page).waitFor();
  await waitUntilSortedByPrice(page);
  const queries = await findListingQueries(shop);
  const pagesAndSortOrders = queries.map((query) => [query.p, query.product_list_order]);
  assert.deepEqual(pagesAndSortOrders, [
    ["1", "relevance"],
    ["1", "price_asc"],
    ["2", "price_asc"],
  ]);
});

journey("Loads a page of products again after an error", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const rejectNextRequest = (message: string) =>
    interceptNextRequest({ path: productsPath, status: 500, body: { message } });
  await rejectNextRequest("Katalog sedang diperbarui");
  await openListing(shop);
  await page.getByText("Katalog sedang diperbarui").waitFor();
  assert.equal(await getEndOfListMessage(page).count(), 0);
  await getButton(page, "Coba Lagi").click();
  await page.getByText("30 Produk").waitFor();

  await rejectNextRequest("Halaman tidak tersedia");
  await getLoadMoreButton(page).scrollIntoViewIfNeeded();
  await getLoadMoreButton(page).click();
  await shop.waitForMessage("Halaman tidak tersedia");
  assert.ok((await getProductCards(page).count()) > 0);
  await Promise.all([page.waitForResponse(/p=2/), getLoadMoreButton(page).click()]);
  assert.deepEqual(await findRequestedPageNumbers(shop), ["1", "1", "2", "2"]);
});

journey("Keeps the loaded products while the shopper opens one of them", async (shop) => {
  const { page } = shop;
  const searchField = page.getByRole("textbox", { name: "Cari di Kelvanti" });
  const openSearch = async () => {
    await page.getByRole("button", { name: "Cari" }).last().click();
    await searchField.waitFor();
  };
  await openListing(shop);
  await getLoadMoreButton(page).waitFor();
  // When the shopper comes back from the search, the listing refreshes its products: so far, only the first page.
  await openSearch();
  await Promise.all([page.waitForResponse(/p=1&/), page.goBack()]);

  await getLoadMoreButton(page).scrollIntoViewIfNeeded();
  await Promise.all([page.waitForResponse(/p=2/), getLoadMoreButton(page).click()]);
  await getProductCards(page).last().click();
  await getButton(page, "Tambah").waitFor();
  await getButton(page, "Kembali").last().click();
  await getButton(page, "Tambah").waitFor({ state: "detached" });
  assert.ok(await getProductCards(page).last().isVisible());
  await openSearch();
  // Now the listing contains two pages of products, and must refresh both in a single request.
  await Promise.all([page.waitForResponse(/limit=40/), page.goBack()]);
  await searchField.waitFor({ state: "detached" });
  assert.ok(await getProductCards(page).last().isVisible());
  assert.deepEqual(await findRequestedPageNumbers(shop), ["1", "1", "2", "1"]);
});

journey("Filters the products of a banner by department", async (shop) => {
  const { page, clearRequestLog } = shop;
  const getDepartmentButton = (name: string) => page.getByRole("button", { name, exact: true }).last();
  await page.goto("/");
  const banner = page.getByRole("button", { name: "Diskon Akhir Tahun" }).first();
  await banner.waitFor();
  await clearRequestLog();
  await banner.click();
  await page.getByRole("heading", { name: "Diskon Akhir Tahun" }).waitFor();
  assert.equal(await getDepartmentButton("Semua").getAttribute("aria-current"), "true");
  await Promise.all([page.waitForResponse(/root_categories=30/), getDepartmentButton("Wanita").click()]);
  await page.locator("[aria-current=true]", { hasText: "Wanita" }).waitFor();

  await getButton(page, "filter").click();
  await page.getByRole("heading", { name: "Filter", exact: true }).waitFor();
  assert.equal(await getButton(page, /^Divisi/).count(), 0);
  await page.goBack();
  await Promise.all([page.waitForResponse(new RegExp(productsPath)), getDepartmentButton("Semua").click()]);
  const queries = await findListingQueries(shop);
  assert.deepEqual(
    queries.map(({ cat, root_categories }) => [cat, root_categories]),
    [
      ["45", undefined],
      ["45", "30"],
      ["45", undefined],
    ],
  );
});

journey("Shows when the time slots of a flash sale start and end", async ({ page }) => {
  const countdowns = page.getByRole("timer");
  const flashSaleUrl = `**/cms-block/${flashSaleBlockId}`;
  const getTimeSlot = (name: RegExp) => page.getByRole("button", { name });
  await page.goto("/");
  await page.getByRole("heading", { name: "Terlaris Minggu Ini" }).waitFor();
  await scrollDownUntil(page, () => countdowns.first().isVisible());
  await page.route(flashSaleUrl, async (route) => {
    const text = await (await route.fetch()).text();
    const body = text.replace("Sedang berlangsung", "Hampir berakhir").replace(/"time_left":\d+/, '"time_left":2');
    await route.fulfill({ body, contentType: "application/json" });
    await page.unroute(flashSaleUrl);
  });
  await page.getByRole("button", { name: "Lihat Semua" }).last().click();
  await getTimeSlot(/Hampir berakhir/).waitFor();
  // When this time slot ends, the shop must load the products of the next one.
  await page.waitForRequest((request) => request.url().includes(productsPath));
  await getTimeSlot(/Sedang berlangsung/).waitFor();
  await page.getByText("Berakhir dalam").last().waitFor();
  await getTimeSlot(/Segera/).click();
  await page.getByText("Akan dimulai dalam").waitFor();
  await countdowns.last().waitFor();
});

journey("Adapts the listing when the phone is rotated", async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await page.goto(blousesPath);
  await page.getByText("30 Produk").waitFor();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.waitForFunction(() => document.querySelector("#root")?.getBoundingClientRect().x === 0);
  const rightEdges = await getProductCards(page).evaluateAll((cards) =>
    cards.map((card) => card.getBoundingClientRect().right),
  );
  assert.ok(rightEdges.length > 1);
  assert.ok(Math.max(...rightEdges) < 390, `A card is outside the screen: ${rightEdges}`);
});

journey("Avoids overlapping product cards and totals on a very small screen", async (shop) => {
  const { page } = shop;
  await shop.signIn();
  await page.setViewportSize({ width: 280, height: 640 });
  const readBox = (locator: Locator) =>
    locator.evaluate((element) => element.getBoundingClientRect().toJSON() as DOMRect);
  await page.goto(blousesPath);
  await page.getByRole("heading", { name: "Blus" }).waitFor();
  const leftCard = await readBox(getProductCards(page).nth(0));
  const rightCard = await readBox(getProductCards(page).nth(1));
  assert.ok(leftCard.x >= 0 && leftCard.x + leftCard.width <= rightCard.x);
  assert.ok(rightCard.x + rightCard.width <= 280);

  await page.goto("/cart");
  const total = await readBox(page.getByText(/^Total: Rp/));
  const checkoutButton = await readBox(page.getByRole("button", { name: "Belanja Sekarang" }));
  const isTotalAbove = total.y + total.height <= checkoutButton.y;
  const isTotalBeside = total.x + total.width <= checkoutButton.x;
  assert.ok(isTotalAbove || isTotalBeside);
});
