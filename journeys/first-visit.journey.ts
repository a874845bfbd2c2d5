import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { placeOrderAsGuest } from "./checkOutAsGuest.ts";
import { journey } from "./journey.ts";

const homePagePath = "rest/V1/page-builder/cms-page/new-mobile-home-page";
const getEarlyBanner = (page: Page) => page.locator("#early-page img");
const getBestsellersHeading = (page: Page) => page.getByRole("heading", { name: "Terlaris Minggu Ini" });

/** Holds back the application's scripts until the returned function is called. */
async function holdScripts(page: Page) {
  const release = Promise.withResolvers<void>();
  await page.route("**/_expo/**", (route) => release.promise.then(() => route.continue()));
  return release.resolve;
}

async function tapEarlyBanner(page: Page) {
  const banner = getEarlyBanner(page);
  // In a sweep, this isn't a fault, because the application then loads its own banner.
  const position = await getPosition(banner).catch(() => assert.fail("The early banner doesn't appear."));
  await banner.click();
  return { position, url: await banner.getAttribute("src") };
}

async function getPosition(banner: Locator) {
  await banner.waitFor();
  return banner.boundingBox();
}

journey("Shows the first banner before the application has loaded, and opens it after an early tap", async (shop) => {
  const { page } = shop;
  const releaseScripts = await holdScripts(page);
  await page.goto("/", { waitUntil: "commit" });
  const early = await tapEarlyBanner(page).finally(releaseScripts);
  await page.getByRole("button", { name: "Kembali" }).click();
  await getBestsellersHeading(page).waitFor();
  assert.deepEqual(await getPosition(page.locator(`#root img[src="${early.url}"]`).first()), early.position);
  assert.equal((await shop.findRequests("POST", homePagePath)).length, 1);
});

journey("Requests the home page again if the early request has failed", async (shop) => {
  await shop.interceptNextRequest({ method: "POST", path: homePagePath, status: 503 });
  await shop.page.goto("/");
  await getBestsellersHeading(shop.page).waitFor();
  assert.equal((await shop.findRequests("POST", homePagePath)).length, 2);
});

journey("Loads the home page and its menu after a first visit during maintenance", async (shop) => {
  const { page } = shop;
  await shop.interceptNextRequest({ method: "POST", path: homePagePath, status: 503, times: 3 });
  await shop.interceptNextRequest({ path: "rest/V1/mega-menus/new-menu-top-mobile", status: 503 });
  await page.goto("/");
  await page.getByRole("button", { name: "Coba Lagi" }).click();
  await getBestsellersHeading(page).waitFor();
  await page.getByRole("button", { name: "Promo", exact: true }).waitFor();
});

journey("Shows no early banner if the launch opens an unpaid order", async ({ page }) => {
  await placeOrderAsGuest(page, "Transfer Virtual Account", /BCA Virtual Account/);
  await page.getByText("Menunggu Pembayaran").waitFor();
  const releaseScripts = await holdScripts(page);
  await page.goto("/", { waitUntil: "commit" });
  await page.getByText("kelvanti", { exact: true }).waitFor();
  assert.equal(await getEarlyBanner(page).getAttribute("src"), null);
  releaseScripts();
  await page.getByText("Menunggu Pembayaran").waitFor();
});

journey(
  "Reloads the page if its scripts lose their connection, and offers a button after three reloads",
  async ({ page }) => {
    let pageCount = 0;
    page.on("request", (request) => {
      if (request.isNavigationRequest()) pageCount++;
    });
    const failUntilPage = (lastPage: number, scripts: string) =>
      page.route(scripts, (route) => (pageCount <= lastPage ? route.abort() : route.fallback()));
    await failUntilPage(2, "**/index-*.js");
    await page.goto("/");
    await getBestsellersHeading(page).waitFor();
    assert.equal(pageCount, 3);

    await failUntilPage(7, "**/*.js");
    await page.reload();
    const retryButton = page.getByRole("button", { name: "Coba Lagi" });
    await retryButton.waitFor();
    assert.equal(pageCount, 7);
    await retryButton.click();
    await getBestsellersHeading(page).waitFor();
  },
);
