import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./journey.ts";
import { openCheckout } from "./openCheckout.ts";
import { getButton } from "./visibleElements.ts";
import { scrollDownUntil, waitForNextFrames, waitUntilFullyVisible } from "./waits.ts";

const storesPath = "rest/V1/inventory/sources/storeSearch";
/** The map has a marker with the same name, but only the list shows whether the store is open. */
const getStoreInList = (page: Page, name: string) => getButton(page, new RegExp(`${name}.*(BUKA|TUTUP)`));
const searchStores = (page: Page, text: string) =>
  page.getByRole("textbox", { name: "Lokasi, atau Kecamatan" }).filter({ visible: true }).fill(text);

journey("Finds a store, and shows it on the map", async ({ page, findRequests }) => {
  await page.goto("/");
  await getButton(page, "Menu").click();
  await getButton(page, "Lokasi Toko").click();
  await page.getByRole("heading", { name: "Semua Toko" }).waitFor();
  await getStoreInList(page, "Kelvanti Kebayoran").waitFor();

  await searchStores(page, "bandung");
  await page.getByRole("heading", { name: "Hasil Pencarian" }).waitFor();
  await getStoreInList(page, "Kelvanti Dago").click();
  assert.equal(await getStoreInList(page, "Kelvanti Kebayoran").count(), 0);
  await page.getByText("Bandung Jawa Barat 40132").waitFor();
  assert.equal((await findRequests("GET", storesPath)).filter(({ query }) => query.includes("q=bandung")).length, 1);

  await page.clock.install();
  await getButton(page, "Perkecil peta").click();
  // Skip the animation of the map.
  await page.clock.fastForward(1000);
  await waitForNextFrames(page);
  const marker = await getButton(page, "Kelvanti Dago").boundingBox();
  assert.ok(marker && marker.x > 0 && marker.x < 390 && marker.y < 400, "The store isn't visible on the map.");
});

journey("Keeps the stores visible with an open keyboard and on a rotated phone", async ({ page }) => {
  await page.goto("/storelocator");
  for (const [width, height] of [
    [390, 480],
    [844, 390],
  ] as const) {
    await page.setViewportSize({ width, height });
    await waitUntilFullyVisible(getStoreInList(page, "Kelvanti Kebayoran"));
  }
});

journey("Lists all stores except those that are permanently closed", async ({ page }) => {
  await page.goto("/storelocator");
  // Descriptions must have their full height before they are scrolled into view. Otherwise, the list jumps.
  await page.waitForFunction(() => {
    const storeDescription = document.querySelector("iframe[title='Kelvanti Dago']");
    return storeDescription && storeDescription.clientHeight > 50;
  });
  await getStoreInList(page, "Kelvanti Kebayoran").waitFor();
  const lastStore = getStoreInList(page, "Kelvanti Losari");
  await scrollDownUntil(page, () => lastStore.isVisible());
  assert.equal(await getStoreInList(page, "Kelvanti Kebon Jeruk").count(), 0);
});

journey("Sorts the stores by distance as soon as the location is known", async ({ page }) => {
  await page.context().grantPermissions(["geolocation"]);
  await page.context().setGeolocation({ latitude: -7, longitude: 110 });
  // A phone may need long to find its location. So delay the location until the journey calls `findLocation`.
  await page.addInitScript(() => {
    const { geolocation } = navigator;
    const getCurrentPosition = geolocation.getCurrentPosition.bind(geolocation);
    geolocation.getCurrentPosition = (...args) =>
      Object.assign(window, { findLocation: () => getCurrentPosition(...args) });
  });
  await page.goto("/storelocator");
  await getStoreInList(page, "Kelvanti Kebayoran").waitFor();
  await page.evaluate("findLocation()");
  await getStoreInList(page, "Kelvanti Simpang Lima \\(46 km\\)").waitFor();
  await page.getByRole("heading", { name: "Toko Terdekat" }).waitFor();
});

journey("Offers to repeat a failed search for stores", async ({ page, interceptNextRequest }) => {
  await page.goto("/storelocator");
  await getStoreInList(page, "Kelvanti Kebayoran").waitFor();
  await interceptNextRequest({ path: storesPath, status: 503 });
  await searchStores(page, "bali");
  await getButton(page, "Coba Lagi").click();
  await getStoreInList(page, "Kelvanti Renon").waitFor();
});

journey(
  "Shows the details of the store in which an order can be collected",
  async ({ page, signIn, interceptNextRequest }) => {
    await signIn();
    const method = "clickncollect_clickncollect_BDG01";
    const order = {
      entity_id: 501,
      increment_id: "2000000501",
      status: "delivering",
      grand_total: 75_000,
      items: [],
      extension_attributes: { shipping_assignments: [{ shipping: { method, address: { firstname: "Budi" } } }] },
    };
    await interceptNextRequest({ method: "GET", path: "rest/V1/orders/mine/", body: order });
    await page.goto("/orderlist");
    await getButton(page, /^88\d+ /)
      .first()
      .click();
    await page.getByText("Buka Peta").click();
    await page.getByText("DETAIL TOKO").waitFor();
    await getButton(page, "Petunjuk arah").getByText("Bandung, Jawa Barat 40132").waitFor();
    await page.getByText(/^Senin-Minggu 10:00/).waitFor();
  },
);

journey("Shows the opening hours of a store before an order is collected there", async ({ page, signIn }) => {
  await signIn();
  await openCheckout(page);
  await page.getByRole("radio", { name: "Click & Collect" }).click();
  await page.getByRole("link", { name: "Map & jam operasional toko Kelvanti Renon" }).click();
  await page.getByText("DETAIL TOKO").waitFor();
  await page.getByText("Pesanan bisa diambil besok mulai pukul 10:00 WITA").filter({ visible: true }).waitFor();
  await page.getByText(/^Senin-Minggu 10:00 - {2}22:00 WITA$/).waitFor();
});

journey("Collects an order in a store without contact, phone number and province", async ({ page, signIn }) => {
  await signIn();
  await openCheckout(page);
  await page.getByRole("radio", { name: "Click & Collect" }).click();
  await page.getByRole("radio", { name: /Kelvanti Laweyan/ }).click();
  await getButton(page, "Bayar sekarang").click();
  const result = page.getByText(/^Pesanan kamu bisa diambil di\nKelvanti Laweyan,\nbesok mulai pukul 10:00 WIB$/);
  await result.waitFor();
  await page.reload();
  await result.waitFor();

  await page.goto("/orderlist");
  await getButton(page, /^88\d+ /)
    .first()
    .click();
  await page.getByText(/^Kelvanti Laweyan\nJl. Slamet Riyadi No. 451, Surakarta\n57148$/).waitFor();
});
