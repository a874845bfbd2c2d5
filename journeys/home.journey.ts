import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { isNew, products } from "../backend/catalog/products.ts";
import { countdown, embedInText, root, row } from "../backend/content/pageNodes.ts";
import { pressBackButton } from "./browser.ts";
import { journey } from "./journey.ts";
import { getByText, getHeading } from "./visibleElements.ts";
import { scrollDownUntil, waitForNextFrames } from "./waits.ts";

const homePagePath = "rest/V1/page-builder/cms-page/new-mobile-home-page";
const getBestsellersHeading = (page: Page) => page.getByRole("heading", { name: "Terlaris Minggu Ini" });
const getFirstClothesCard = (page: Page) =>
  page.getByRole("button", { name: /(Blus|Dress|Kaus|Kemeja) .* Rp / }).first();

journey("Shows banners and products, and adds clothes to the cart in the chosen size", async (shop) => {
  const { page } = shop;
  await page.goto("/");
  await page.getByRole("button", { name: "Sale" }).first().waitFor();
  await getBestsellersHeading(page).waitFor();
  const [, productName = ""] = /(.+)\nRp /.exec(await getFirstClothesCard(page).innerText()) ?? [];
  await getFirstClothesCard(page).click();
  await page.getByRole("heading", { name: productName }).waitFor();
  await page.getByRole("tab", { name: "Beranda" }).waitFor({ state: "detached" });
  await page.getByRole("button", { name: "Tambah", exact: true }).click();
  // The sizes come after the colours.
  await page.getByRole("dialog").getByRole("radio").last().click();
  await page.getByRole("button", { name: "Pilih", exact: true }).click();
  await shop.waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
});

journey("Shows the offers of a recently viewed product", async ({ page, signIn }) => {
  const product = products.find((candidate) => isNew(candidate) && candidate.promo);
  assert.ok(product?.promo);
  await signIn();
  // Otherwise, opening the home page could cancel the request that saves the visit.
  const visitResponse = page.waitForResponse(/setRecentViewProducts/);
  await page.goto(`/product/${product.id}`);
  await getHeading(page, "Baru Untukmu").waitFor();
  await visitResponse;
  await page.goto("/");
  const recentProducts = getHeading(page, "Pencarian Terakhir").locator("../..");
  await recentProducts.getByRole("button", { name: product.name }).first().click();
  await getHeading(page, product.name).waitFor();
  for (const text of ["NEW", product.promo, "Penawaran Terbatas"]) await getByText(page, text).first().waitFor();
});

journey("Opens a category from a picture, and leaves the shop with the Back button", async ({ page }) => {
  await page.goto("about:blank");
  await page.goto("/");
  await getBestsellersHeading(page).waitFor();
  await page.getByRole("button", { name: /^Linen ringan/ }).click();
  await page.getByRole("button", { name: "Kembali" }).click();
  await page.getByRole("tab", { name: "Kategori" }).click();
  await page.getByRole("tab", { name: "Beranda" }).click();
  await page.goBack();
  await page.waitForURL("about:blank");
});

journey("Opens the newest products from the button above them", async ({ page }) => {
  await page.goto("/");
  const newestProductsButton = page.getByRole("button", { name: "Baru & Segar" });
  await scrollDownUntil(page, () => newestProductsButton.isVisible());
  await newestProductsButton.click();
  await page.waitForFunction(() => document.title === "Produk Terbaru | Kelvanti");
});

journey("Shows the previous screen each time the browser's Back button is pressed", async ({ page }) => {
  await page.goto("about:blank");
  await page.goto("/");
  await page.getByRole("button", { name: "Wanita", exact: true }).first().click();
  await getHeading(page, "Wanita").waitFor();
  await getFirstClothesCard(page).click();
  await page.getByRole("button", { name: "Tambah", exact: true }).waitFor();
  for (const title of ["Wanita | Kelvanti", "Beranda | Kelvanti"]) await pressBackButton(page, title);
});

journey("Restores the scroll position of the home page after a campaign page", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const homeTab = page.getByRole("tab", { name: "Beranda" });
  const campaignButton = page.getByRole("button", { name: "Diskon 20% akhir tahun" });
  const campaignHeading = page.getByRole("heading", { name: "Diskon 50%" });
  const isOnScreen = async (locator: Locator) => {
    await locator.waitFor();
    const { y = 0 } = (await locator.boundingBox()) ?? {};
    return y > 0 && y < 844;
  };
  await page.goto("/");
  await getBestsellersHeading(page).waitFor();
  await scrollDownUntil(page, () => campaignButton.isVisible());
  // On a busy machine, the page can need some seconds to appear.
  const end = Date.now() + 10_000;
  const endingCountdown = root(row(embedInText(countdown("Malam terakhir", Date.now() - 1000, end))));
  await interceptNextRequest({
    method: "POST",
    path: "rest/V1/page-builder/cms-page/mobile-akhir-tahun-page",
    body: endingCountdown,
  });
  // The shop waits for a random time before it reloads the page.
  await page.evaluate(() => {
    Math.random = () => 0;
  });
  await campaignButton.click();
  await page.getByText("Malam terakhir").waitFor();
  // When the countdown ends, the shop must load the campaign page again. Only the second response contains this
  // heading.
  assert.ok(await isOnScreen(campaignHeading));
  // Going back must show the home page without loading it again, so make such requests fail.
  await interceptNextRequest({ method: "POST", path: homePagePath, status: 503 });
  await page.goBack();
  await campaignHeading.waitFor({ state: "detached" });
  assert.ok(await isOnScreen(campaignButton));

  await campaignButton.click();
  assert.ok(await isOnScreen(campaignHeading));
  await homeTab.click();
  assert.ok(await isOnScreen(getBestsellersHeading(page)));
  await scrollDownUntil(page, async () => !(await isOnScreen(getBestsellersHeading(page))), 300);
  await homeTab.click();
  while (!(await isOnScreen(getBestsellersHeading(page)))) await waitForNextFrames(page);
});

journey("Shows a text that is as high as the screen, and the products below it", async ({ page }) => {
  await page.goto("/landing-akhir-tahun");
  const text = page.locator("iframe").last();
  await getHeading(page, "Diskon 50%").waitFor();
  await scrollDownUntil(page, () => text.contentFrame().getByText("Terima kasih").isVisible());
  const productsBelow = getHeading(page, "Pria");
  await productsBelow.scrollIntoViewIfNeeded();
  await productsBelow.click({ trial: true });
  const screenHeight = 844;
  const padding = 24;
  assert.equal((await text.boundingBox())?.height, screenHeight + 2 * padding);
});

const faults = [
  { name: "is loading", delay: 20_000 },
  { name: "can't be loaded", status: 503 },
];
for (const { name, ...fault } of faults) {
  journey(`Shows the saved home page while the new one ${name}`, async ({ page, interceptNextRequest }) => {
    await page.goto("/");
    await getBestsellersHeading(page).waitFor();
    // Wait until the shop has saved the page on the device, which happens a moment later.
    await page.waitForFunction(() => JSON.stringify(localStorage).includes("Terlaris Minggu Ini"));
    await interceptNextRequest({ method: "POST", path: homePagePath, times: 9, ...fault });
    await Promise.all([page.waitForRequest(`**/${homePagePath}`), page.goto("/")]);
    await getBestsellersHeading(page).waitFor();
  });
}

journey("Shows a slow home page although the shopper taps its tab meanwhile", async ({ page }) => {
  const taps = Promise.withResolvers<void>();
  let requestCount = 0;
  await page.route(`**/${homePagePath}`, async (route) => {
    requestCount++;
    await taps.promise;
    return route.continue();
  });
  await page.goto("/");
  for (let tap = 0; tap < 3; tap++) await page.getByRole("tab", { name: "Beranda" }).click();
  taps.resolve();
  await getBestsellersHeading(page).waitFor();
  assert.equal(requestCount, 1);
});

journey("Offers to try again when the first visit can't load the home page", async ({ page }) => {
  await page.route(`**/${homePagePath}`, (route) => route.fulfill({ status: 503 }));
  await page.goto("/");
  await page.getByRole("button", { name: "Coba Lagi" }).waitFor();
  await page.unroute(`**/${homePagePath}`);
  await page.getByRole("button", { name: "Coba Lagi" }).click();
  await getBestsellersHeading(page).waitFor();
});
