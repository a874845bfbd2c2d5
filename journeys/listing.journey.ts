import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { journey, type Shop } from "./journey.ts";
import { scrollUntil, waitForNextFrames, waitForTriggeredRequests } from "./waits.ts";

/** The category has 30 products. The listing loads 20 of them at first. */
const blousesPath = "/category/30111";
const productsPath = "rest/V1/catalog/category/products";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const moreButton = (page: Page) => button(page, "Lihat Lebih Banyak");
const endOfListMessage = (page: Page) => page.getByText("Semua barang sudah ditampilkan.");
/** Only product cards show a price. The listing renders only the cards near the visible area. */
const productCards = (page: Page) => button(page, / Rp \d/);

const readPrices = (page: Page) =>
  productCards(page).evaluateAll((all) =>
    all.map((card) => Number(/Rp (\d+(?:\.\d{3})*)/.exec(card.textContent)?.[1]?.replaceAll(".", ""))),
  );

/** The cards change a moment after the label of the sort order. */
async function waitForRisingPrices(page: Page) {
  const isRising = (prices: number[]) =>
    prices.length > 2 && prices.every((price, place) => price >= (prices[place - 1] ?? 0));
  for (const end = Date.now() + 10_000; !isRising(await readPrices(page)); await waitForNextFrames(page)) {
    assert.ok(Date.now() < end, `The prices stay in another order: ${await readPrices(page)}`);
  }
}

async function findListingQueries({ findRequests }: Shop) {
  const all = await findRequests("GET", productsPath);
  return all.map(({ query }) => Object.fromEntries(new URLSearchParams(query)));
}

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

  await moreButton(page).scrollIntoViewIfNeeded();
  await waitForTriggeredRequests(page);
  assert.deepEqual(
    (await findListingQueries(shop)).map(({ p }) => p),
    ["1"],
  );

  await Promise.all([page.waitForResponse(/p=2/), moreButton(page).press("Enter")]);
  // The focus must move to the first new product, because the button is far below it by then.
  await page.waitForFunction(() => document.querySelector("button:focus")?.textContent.includes("Rp "));
  await moreButton(page).scrollIntoViewIfNeeded();
  assert.equal(await endOfListMessage(page).count(), 0);
  await moreButton(page).click();
  await endOfListMessage(page).waitFor();
  assert.deepEqual(
    (await findListingQueries(shop)).map(({ p }) => p),
    ["1", "2"],
  );
});

journey("Applies the sort order to all pages", async (shop) => {
  const { page } = shop;
  await openListing(shop);
  await button(page, "Urutkan: Relevansi").click();
  await Promise.all([page.waitForResponse(/price_asc/), page.getByRole("radio", { name: "Harga Terendah" }).click()]);
  await button(page, "Urutkan: Harga Terendah").waitFor();
  await page.getByRole("heading", { name: "Urutkan" }).waitFor({ state: "detached" });
  await waitForRisingPrices(page);

  await moreButton(page).scrollIntoViewIfNeeded();
  await Promise.all([page.waitForResponse(/p=2/), moreButton(page).click()]);
  await moreButton(page).click();
  await endOfListMessage(page).waitFor();
  await waitForRisingPrices(page);
  const orders = (await findListingQueries(shop)).map((query) => [query.p, query.product_list_order]);
  assert.deepEqual(orders, [
    ["1", "relevance"],
    ["1", "price_asc"],
    ["2", "price_asc"],
  ]);
});

journey("Loads a page of products again after an error", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const fail = (message: string) => interceptNextRequest({ path: productsPath, status: 500, body: { message } });
  await fail("Katalog sedang diperbarui");
  await openListing(shop);
  await page.getByText("Katalog sedang diperbarui").waitFor();
  assert.equal(await endOfListMessage(page).count(), 0);
  await button(page, "Coba Lagi").click();
  await page.getByText("30 Produk").waitFor();

  await fail("Halaman tidak tersedia");
  await moreButton(page).scrollIntoViewIfNeeded();
  await moreButton(page).click();
  await shop.waitForMessage("Halaman tidak tersedia");
  assert.ok((await productCards(page).count()) > 0);
  await Promise.all([page.waitForResponse(/p=2/), moreButton(page).click()]);
  assert.deepEqual(
    (await findListingQueries(shop)).map(({ p }) => p),
    ["1", "1", "2", "2"],
  );
});

journey("Keeps the loaded products while the shopper opens one of them", async (shop) => {
  const { page } = shop;
  const search = page.getByRole("textbox", { name: "Cari di Kelvanti" });
  const openSearch = async () => {
    await page.getByRole("button", { name: "Cari" }).last().click();
    await search.waitFor();
  };
  await openListing(shop);
  await moreButton(page).waitFor();
  // If only one page was loaded, returning to the listing loads that page again.
  await openSearch();
  await Promise.all([page.waitForResponse(/p=1&/), page.goBack()]);

  await moreButton(page).scrollIntoViewIfNeeded();
  await Promise.all([page.waitForResponse(/p=2/), moreButton(page).click()]);
  await productCards(page).last().click();
  await button(page, "Tambah").waitFor();
  await button(page, "Kembali").last().click();
  await button(page, "Tambah").waitFor({ state: "detached" });
  assert.ok(await productCards(page).last().isVisible());
  await openSearch();
  // If two pages were loaded, a single request reloads both.
  await Promise.all([page.waitForResponse(/limit=40/), page.goBack()]);
  await search.waitFor({ state: "detached" });
  assert.ok(await productCards(page).last().isVisible());
  assert.deepEqual(
    (await findListingQueries(shop)).map(({ p }) => p),
    ["1", "1", "2", "1"],
  );
});

journey("Filters the products of a banner by division", async (shop) => {
  const { page, clearRequestLog } = shop;
  const tab = (name: string) => page.getByRole("button", { name, exact: true }).last();
  await page.goto("/");
  const banner = page.getByRole("button", { name: "Diskon Akhir Tahun" }).first();
  await banner.waitFor();
  await clearRequestLog();
  await banner.click();
  await page.getByRole("heading", { name: "Diskon Akhir Tahun" }).waitFor();
  assert.equal(await tab("Semua").getAttribute("aria-current"), "true");
  await Promise.all([page.waitForResponse(/root_categories=30/), tab("Wanita").click()]);
  await page.locator("[aria-current=true]", { hasText: "Wanita" }).waitFor();

  await button(page, "filter").click();
  await page.getByRole("heading", { name: "Filter", exact: true }).waitFor();
  assert.equal(await button(page, /^Divisi/).count(), 0);
  await page.goBack();
  await Promise.all([page.waitForResponse((answer) => answer.url().includes(productsPath)), tab("Semua").click()]);
  const all = await findListingQueries(shop);
  assert.deepEqual(
    all.map(({ cat, root_categories }) => [cat, root_categories]),
    [
      ["45", undefined],
      ["45", "30"],
      ["45", undefined],
    ],
  );
});

journey("Shows when the time slots of a flash sale start and end", async ({ page }) => {
  const clocks = page.getByRole("timer");
  const turn = (name: RegExp) => page.getByRole("button", { name });
  await page.goto("/");
  await page.getByRole("heading", { name: "Terlaris Minggu Ini" }).waitFor();
  await scrollUntil(page, () => clocks.first().isVisible());
  await page.route("**/cms-block/90", async (route) => {
    const text = await (await route.fetch()).text();
    const body = text.replace("Sedang berlangsung", "Hampir berakhir").replace(/"time_left":\d+/, '"time_left":2');
    await route.fulfill({ body, contentType: "application/json" });
    await page.unroute("**/cms-block/90");
  });
  await page.getByRole("button", { name: "Lihat Semua" }).last().click();
  await turn(/Hampir berakhir/).waitFor();
  // The next time slot starts automatically, with its own prices.
  await page.waitForRequest((request) => request.url().includes(productsPath));
  await turn(/Sedang berlangsung/).waitFor();
  await page.getByText("Berakhir dalam").last().waitFor();
  await turn(/Segera/).click();
  await page.getByText("Akan dimulai dalam").waitFor();
  await clocks.last().waitFor();
});

journey("Adapts the listing when the phone is rotated", async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await page.goto(blousesPath);
  await page.getByText("30 Produk").waitFor();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.waitForFunction(() => document.querySelector("#root")?.getBoundingClientRect().x === 0);
  const ends = await productCards(page).evaluateAll((all) => all.map((card) => card.getBoundingClientRect().right));
  assert.ok(ends.length > 1 && ends.every((end) => end < 390), `Cards end at ${ends}.`);
});

journey("Avoids overlapping product cards and totals on a very small screen", async (shop) => {
  const { page } = shop;
  await shop.signIn();
  await page.setViewportSize({ width: 280, height: 640 });
  const box = (part: Locator) => part.evaluate((element) => element.getBoundingClientRect().toJSON() as DOMRect);
  await page.goto(blousesPath);
  await page.getByRole("heading", { name: "Blus" }).waitFor();
  const [left, right] = [await box(productCards(page).nth(0)), await box(productCards(page).nth(1))];
  assert.ok(left.x >= 0 && left.x + left.width <= right.x && right.x + right.width <= 280);

  await page.goto("/cart");
  const total = await box(page.getByText(/^Total: Rp/));
  const button = await box(page.getByRole("button", { name: "Belanja Sekarang" }));
  assert.ok(total.y + total.height <= button.y || total.x + total.width <= button.x);
});
