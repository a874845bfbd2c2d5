import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./journey.ts";
import { button } from "./visible.ts";
import { scrollUntil } from "./waits.ts";

const heading = (page: Page, name: string) => page.getByRole("heading", { name }).filter({ visible: true });
const clearanceTab = (page: Page) => page.getByRole("tab", { name: "Clearance sale" });

journey("Copies a voucher code from the promotions", async ({ page, waitForMessage }) => {
  await page.goto("/");
  await button(page, "Promo").first().click();
  await button(page, "Poin ganda untuk member").waitFor();
  await button(page, "Online").click();
  await heading(page, "Promo Online").waitFor();
  assert.equal(await button(page, "Poin ganda untuk member").count(), 0);

  await button(page, "Hemat Rp 25.000").click();
  await button(page, "Salin kode HEMAT25").click();
  await waitForMessage("Kode voucher telah disalin: HEMAT25");
  await button(page, "Kembali").click();
  await heading(page, "Promo Online").waitFor();
});

journey("Shows the products of the clearance sale and the countdown of the flash sale", async ({ page }) => {
  await page.goto("/promo");
  await clearanceTab(page).click();
  await heading(page, "Clearance Sale").waitFor();
  await page.getByRole("timer").filter({ visible: true }).waitFor();
  // When the browser scrolls a tab into view, the tabs must stay in place.
  const tabBox = await clearanceTab(page).boundingBox();
  await clearanceTab(page).evaluate((tab) => tab.scrollIntoView({ inline: "start" }));
  assert.deepEqual(await clearanceTab(page).boundingBox(), tabBox);
  await button(page, / Rp /).first().click();
  await page.getByText("Panduan Ukuran").first().waitFor();
  await button(page, "Kembali").first().click();
  await heading(page, "Clearance Sale").waitFor();
});

journey("Loads the clearance sale again after an error", async ({ page, interceptNextRequest }) => {
  await interceptNextRequest({ path: "rest/V1/page-builder/cms-block/promo_clearance_mobile", status: 503, times: 2 });
  await page.goto("/promo");
  await clearanceTab(page).click();
  await button(page, "Coba Lagi").click();
  await heading(page, "Clearance Sale").waitFor();
});

journey("Opens a campaign page from a picture of the clearance sale", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const image = {
    media: "/media/banner/gajian.png",
    link_title: "Akhir tahun",
    link_type_value: "mobile-akhir-tahun-page",
  };
  for (const link_type of ["cms_page", "page"]) {
    const row = { type: "row", children: [{ type: "image", image: { ...image, link_type } }] };
    const body = { type: "root", children: [row] };
    await interceptNextRequest({ path: "rest/V1/page-builder/cms-block/promo_clearance_mobile", body, times: 2 });
    await page.goto("/promo");
    await clearanceTab(page).click();
    await button(page, "Akhir tahun").click();
    await heading(page, "Diskon 50%").waitFor();
  }
});

journey("Opens the blog from the home page, and then a post", async ({ page }) => {
  await page.goto("/");
  await heading(page, "Terlaris Minggu Ini").waitFor();
  const news = button(page, /^Kado akhir tahun/).first();
  await scrollUntil(page, () => news.isVisible(), 400);
  await news.click();
  await heading(page, "Kado akhir tahun di bawah Rp 200.000").waitFor();
  await page.getByRole("link", { name: "Baca Selengkapnya" }).first().click();
  await page.locator("iframe").last().contentFrame().getByText("Kado yang baik").waitFor();
});
