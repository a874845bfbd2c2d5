import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import packageJson from "../package.json" with { type: "json" };
import { journey } from "./journey.ts";
import { leaveBrowserTabAndReturn } from "./leaveBrowserTabAndReturn.ts";
import { scrollDownUntil, waitForNextFrames, waitForStartupRequests } from "./waits.ts";

const getTabs = (page: Page) => page.getByRole("tablist", { name: "Menu utama" }).getByRole("tab");
const getTab = (page: Page, name: string) => getTabs(page).filter({ hasText: name });
const readSelectedTab = (page: Page) =>
  getTabs(page)
    .and(page.getByRole("tab", { selected: true }))
    .textContent();
const getBackButton = (page: Page) => page.getByRole("button", { name: "Kembali" });

const backEndStates = {
  responds: {},
  "is down": { status: 503, times: 100 },
  "doesn't respond": { delay: 30_000, times: 100 },
};

for (const [state, rule] of Object.entries(backEndStates)) {
  journey(`Shows the home page after a second when the back end ${state}`, async ({ page, interceptNextRequest }) => {
    if (state !== "responds") await interceptNextRequest({ path: "rest/", ...rule });
    await page.goto("/", { waitUntil: "commit" });
    const startScreen = page.getByText("kelvanti", { exact: true });
    await startScreen.waitFor();
    await startScreen.waitFor({ state: "detached" });
    assert.ok((await page.evaluate(() => performance.now())) >= 1000);
    assert.deepEqual(await getTabs(page).allTextContents(), ["Beranda", "Kategori", "Brands", "Keranjang", "Masuk"]);
    assert.equal(await readSelectedTab(page), "Beranda");
  });
}

journey("Keeps the open screens of each tab", async ({ page }) => {
  await page.goto("/product/1001");
  await page.getByRole("button", { name: "Keranjang" }).click();
  await getBackButton(page).waitFor();
  assert.equal(await readSelectedTab(page), "Keranjang");

  await getTab(page, "Beranda").click();
  await page.getByRole("button", { name: "Keranjang" }).waitFor();
  assert.equal(await getTabs(page).count(), 0);

  await getBackButton(page).click();
  await getTab(page, "Keranjang").click();
  await page.getByText("Keranjang", { exact: true }).first().waitFor();
  assert.equal(await getBackButton(page).count(), 0);

  await getTab(page, "Brands").click();
  await getTab(page, "Masuk").click();
  await page.goBack();
  await getTabs(page)
    .and(page.getByRole("tab", { name: "Brands", selected: true }))
    .waitFor();
});

journey("Follows an unexpected payment link only once, and creates no cart", async (shop) => {
  const { page, findRequests } = shop;
  await page.clock.install();
  await page.goto("/gopay/payment-result/77?result=success");
  await page.getByRole("heading", { name: "LACAK PESANAN" }).waitFor();
  assert.equal((await findRequests("POST", "rest/V1/guest-carts")).length, 0);

  await page.getByRole("button", { name: "Kembali" }).filter({ visible: true }).click();
  await leaveBrowserTabAndReturn(page);
  // The shop opens links after a delay of two seconds. Skip this time, to make sure that the link isn't opened again.
  await page.clock.fastForward(2500);
  await waitForNextFrames(page);
  assert.equal(await readSelectedTab(page), "Beranda");
});

journey("Offers the phone's application only once, even if phones require an update", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const openWith = async (version: string) => {
    await interceptNextRequest({
      path: "rest/V1/check-update/android",
      body: JSON.stringify({ version, isForceUpdate: true }),
    });
    await Promise.all([page.waitForResponse(/check-update/), page.goto("/")]);
    await getTab(page, "Beranda").waitFor({ state: "attached" });
  };
  const updateDialog = page.getByText("Versi Terbaru Telah tersedia");

  for (const version of ["1.9.1", packageJson.version]) {
    await openWith(version);
    assert.equal(await updateDialog.count(), 0);
  }
  await openWith("1.10.0");
  await page.getByRole("button", { name: "UNDUH" }).waitFor();
  await page.getByRole("button", { name: "BATALKAN" }).click();
  await updateDialog.waitFor({ state: "detached" });
  await openWith("1.11.0");
  assert.equal(await updateDialog.count(), 0);
});

journey("Refreshes the screen when it is pulled down, and disables the browser's own gesture", async (shop) => {
  const { page } = shop;
  await Promise.all([waitForStartupRequests(page), page.goto("/")]);
  await getTab(page, "Beranda").waitFor();
  await shop.clearRequestLog();
  const inspector = await page.context().newCDPSession(page);
  const sendTouch = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: { x: number; y: number }[]) =>
    inspector.send("Input.dispatchTouchEvent", { type, touchPoints });
  await sendTouch("touchStart", { x: 200, y: 300 });
  for (const y of [320, 400, 500]) await sendTouch("touchMove", { x: 200, y });
  await Promise.all([page.waitForResponse(/new-mobile-home-page/), sendTouch("touchEnd")]);
  const { bodyOverscroll, rowOverscrolls } = await page.evaluate(() => {
    const styles = [...document.querySelectorAll("body *")].map((element) => getComputedStyle(element));
    const scrollableRows = styles.filter(({ overflowX }) => overflowX === "auto");
    return {
      bodyOverscroll: getComputedStyle(document.body).overscrollBehavior,
      rowOverscrolls: [...new Set(scrollableRows.map((row) => row.overscrollBehaviorX))],
    };
  });
  assert.equal(bodyOverscroll, "auto none");
  assert.deepEqual(rowOverscrolls, ["contain"]);
});

journey("Moves the keyboard focus to the visible screen or sheet", async ({ page }) => {
  const pressWithKeyboard = async (name: string) => {
    await page.getByRole("button", { name }).focus();
    await page.keyboard.press("Enter");
  };
  const waitForFocus = (name: string) =>
    page.waitForFunction((expected) => {
      const element = document.activeElement;
      return element?.ariaLabel === expected || element?.textContent === expected;
    }, name);
  await page.goto("/product/1001");
  await page.waitForFunction(() => document.title.startsWith("Blus Katun Lengan Panjang"));
  await waitForFocus("Blus Katun Lengan Panjang");

  await pressWithKeyboard("Panduan Ukuran");
  const sheet = page.getByRole("dialog", { name: "Panduan Ukuran" });
  await sheet.waitFor();
  await waitForFocus("Panduan Ukuran");
  for (let count = 0; count < 4; count++) {
    await page.keyboard.press("Tab");
    assert.ok(await sheet.evaluate((element) => element.contains(document.activeElement)));
  }
  await page.keyboard.press("Escape");
  await sheet.waitFor({ state: "detached" });
  await waitForFocus("Panduan Ukuran");

  await pressWithKeyboard("Cari di Kelvanti");
  await page.getByRole("textbox").waitFor();
  await page.keyboard.press("Escape");
  await waitForFocus("Cari di Kelvanti");
  await pressWithKeyboard("Keranjang");
  await waitForFocus("Keranjang");
  // The product and the home page are still rendered in another tab of the shop. The focus must skip them.
  for (let count = 0; count < 12; count++) {
    await page.keyboard.press("Tab");
    assert.equal(await page.evaluate(() => document.activeElement?.closest("[inert]")), null);
  }
  await page.goBack();
  await waitForFocus("Keranjang");

  // The first Tab moves the focus from the last element out of the page, and the second one to the top of the page.
  await page.getByRole("button", { name: "Live Chat" }).filter({ visible: true }).focus();
  for (const key of ["Tab", "Tab"]) await page.keyboard.press(key);
  await page.waitForFunction(() => document.activeElement?.closest("header"));
});

journey("Shows a lost connection, and refreshes the data when the shopper returns", async ({ page, ...shop }) => {
  await Promise.all([waitForStartupRequests(page), page.goto("/")]);
  await getTab(page, "Beranda").waitFor();
  const offlineNotice = page.getByText("Koneksi Internet Terputus");
  await page.context().setOffline(true);
  await offlineNotice.waitFor();
  const hasNoBrokenPictures = () =>
    [...document.images].every(({ complete, naturalWidth }) => !complete || naturalWidth > 0);
  await scrollDownUntil(page, async () => !(await page.evaluate(hasNoBrokenPictures)));
  await page.context().setOffline(false);
  await offlineNotice.waitFor({ state: "detached" });
  await page.waitForFunction(hasNoBrokenPictures);

  await shop.clearRequestLog();
  const homePageResponse = page.waitForResponse(/cms-page\/new-mobile-home-page/);
  const flashSalesResponse = page.waitForResponse(/flash-sales/);
  await leaveBrowserTabAndReturn(page);
  await Promise.all([homePageResponse, flashSalesResponse]);
  assert.equal((await shop.findRequests("POST", "rest/V1/page-builder/cms-page/new-mobile-home-page")).length, 1);
  assert.equal((await shop.findRequests("GET", "rest/V1/customers/me")).length, 0);
});

journey("Works in browsers that lack newer functions, and lets the member pick a date there", async (shop) => {
  const { page } = shop;
  await page.addInitScript(() => {
    for (const { prototype } of [Array, String]) {
      for (const name of ["at", "findLast", "findLastIndex"]) Reflect.deleteProperty(prototype, name);
    }
    Reflect.deleteProperty(Object, "hasOwn");
    Reflect.deleteProperty(HTMLInputElement.prototype, "showPicker");
  });
  await shop.signIn();
  await page.goto("/");
  await getTab(page, "Akun").click();
  await page.getByText("Lihat Profil").click();
  await page.getByRole("button", { name: "Ubah" }).filter({ visible: true }).last().click();
  await page.getByRole("button", { name: /^Tanggal Lahir/ }).click();
  await page.locator("input[type=date]").fill("1990-05-03");
  await page.getByRole("button", { name: "Tanggal Lahir 03 / 05 / 1990" }).waitFor();
});

journey("Asks for a newer browser if the browser can't parse the application", async ({ page }) => {
  // Old browsers lack this function, and skip scripts that contain `??=`.
  await page.addInitScript(() => Reflect.deleteProperty(Object, "hasOwn"));
  await page.route("/", async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll(/.*\?\?=.*/g, "") });
  });
  await page.route("**/_expo/**", (route) => route.abort());
  await page.goto("/");
  await page.getByText("Perbarui browser kamu").waitFor();
});

/**
 * Opens the page just before a new version is published, which deletes the file of the given screen. The new version
 * differs only in the name of its main script.
 */
async function openOutdatedPage(page: Page, path: string, screen: string) {
  let isOutdated = true;
  await page.route(`**/${screen}-*.js`, (route) => (isOutdated ? route.fulfill({ status: 404 }) : route.continue()));
  await page.goto(path);
  await page.route("/", async (route) => {
    if (route.request().isNavigationRequest()) isOutdated = false;
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace("/index-", "/index-new") });
  });
  await page.route("**/index-new*", (route) => route.continue({ url: route.request().url().replace("-new", "-") }));
}

journey("Reloads an outdated page if the next screen is missing, and opens that screen", async ({ page }) => {
  await openOutdatedPage(page, "/", "BrandScreen");
  await getTab(page, "Brands").click();
  await page.getByRole("heading", { name: "Brand Populer di Indonesia" }).waitFor();
});

journey("Doesn't reload an outdated page by itself if the shopper may have chosen something", async ({ page }) => {
  await openOutdatedPage(page, "/product/1001", "CartScreen");
  await page.getByRole("button", { name: "Keranjang" }).click();
  await page.getByText("Kelvanti baru saja diperbarui.").waitFor();
  await page.getByRole("button", { name: "Coba Lagi" }).click();
  await page.getByText("Wah, keranjang kamu masih kosong nih").waitFor();
});
