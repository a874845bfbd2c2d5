import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { openFrame } from "./browser.ts";
import { journey } from "./journey.ts";
import { getButton, getHeading } from "./visibleElements.ts";
import { scrollDownUntil } from "./waits.ts";

const getClearanceTab = (page: Page) => page.getByRole("tab", { name: "Clearance sale" });

journey("Copies a voucher code from the promotions", async ({ page, waitForMessage }) => {
  await page.goto("/");
  await getButton(page, "Promo").first().click();
  await getButton(page, "Poin ganda untuk member").waitFor();
  await getButton(page, "Online").click();
  await getHeading(page, /promo online/i).waitFor();
  assert.equal(await getButton(page, "Poin ganda untuk member").count(), 0);

  await getButton(page, "Hemat Rp 25.000").click();
  await getButton(page, "Salin kode HEMAT25").click();
  await waitForMessage("Kode voucher telah disalin: HEMAT25");
  await getButton(page, "Kembali").click();
  await getHeading(page, /promo online/i).waitFor();
});

journey("Opens the links of a promotion, however editors have written them", async ({ page }) => {
  await page.goto("/promo");
  await getButton(page, "Hemat Rp 25.000").click();
  await page.evaluate(() => {
    const openedUrls: unknown[] = [];
    window.open = (url) => {
      openedUrls.push(url);
      return {} as Window;
    };
    Object.assign(window, { openedUrls });
  });
  const { origin } = new URL(page.url());
  const { protocol } = new URL(origin);
  const urls = {
    WhatsApp: "https://api.whatsapp.com/send?phone=6281200000000&text=Halo%20Kelvanti",
    wanita: `${origin}/wanita.html?utm_source=promo`,
    pria: `${origin}/pria.html`,
    anak: `${origin}/anak.html`,
    rumah: `${origin}/rumah.html`,
    beranda: `${origin}/`,
    promo: "https://www.kelvanti.example/sale",
    berita: `${protocol}//kelvanti.example/a`,
  };
  const text = await openFrame(page, 'iframe[title="Hemat Rp 25.000"]');
  // A phone number must neither open a tab nor replace the shop. Chromium then ignores taps, so use it last.
  for (const name of [...Object.keys(urls), "telepon"]) await text.getByRole("link", { name, exact: true }).click();
  await page.waitForFunction((count) => Object(window).openedUrls.length === count, Object.keys(urls).length);
  assert.deepEqual(await page.evaluate(() => Object(window).openedUrls), Object.values(urls));
});

journey("Shows the products of the clearance sale and the countdown of the flash sale", async ({ page }) => {
  await page.goto("/promo");
  await getClearanceTab(page).click();
  await getHeading(page, "Clearance Sale").waitFor();
  await page.locator("iframe").last().contentFrame().getByText("selama persediaan masih ada").waitFor();
  await page.getByRole("timer").filter({ visible: true }).waitFor();
  // The row of tabs must not move when the browser scrolls a tab into view.
  const tabBox = await getClearanceTab(page).boundingBox();
  await getClearanceTab(page).evaluate((tab) => tab.scrollIntoView({ inline: "start" }));
  assert.deepEqual(await getClearanceTab(page).boundingBox(), tabBox);
  await getButton(page, / Rp /).first().click();
  await page.getByText("Panduan Ukuran").first().waitFor();
  await getButton(page, "Kembali").first().click();
  await getHeading(page, "Clearance Sale").waitFor();
});

journey("Loads the clearance sale again after an error", async ({ page, interceptNextRequest }) => {
  // Let two requests fail, because the shop loads the sale at app launch and again when the tab opens.
  await interceptNextRequest({ path: "rest/V1/page-builder/cms-block/promo_clearance_mobile", status: 503, times: 2 });
  await page.goto("/promo");
  await getClearanceTab(page).click();
  await getButton(page, "Coba Lagi").click();
  await getHeading(page, "Clearance Sale").waitFor();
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
    await getClearanceTab(page).click();
    await getButton(page, "Akhir tahun").click();
    await getHeading(page, "Diskon 50%").waitFor();
  }
});

journey("Opens the blog from the home page, and then a post", async ({ page }) => {
  await page.goto("/");
  await getHeading(page, "Terlaris Minggu Ini").waitFor();
  const news = getButton(page, /^Kado akhir tahun/).first();
  await scrollDownUntil(page, () => news.isVisible(), 400);
  await news.click();
  await getHeading(page, "Kado akhir tahun di bawah Rp 200.000").waitFor();
  await page.getByRole("link", { name: "Baca Selengkapnya" }).first().click();
  const article = await openFrame(page, 'iframe[srcdoc*="<article>"]');
  await article.getByText("Kado yang baik").waitFor();
  const videoUrl = "https://www.youtube.com/watch?v=kado-2026";
  const videoRequest = page.context().waitForEvent("request", (request) => request.url() === videoUrl);
  await article.getByRole("link", { name: "Video" }).click();
  await videoRequest;
});
