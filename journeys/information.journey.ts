import assert from "node:assert/strict";
import { journey } from "./journey.ts";
import { getButton } from "./visibleElements.ts";

journey("Shows the terms and the privacy policy to guests", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("tab", { name: "Masuk" }).click();
  await page.getByText("Syarat dan Ketentuan").click();
  await page.getByText("DAFTAR ISI").waitFor();
  const chapters = page
    .getByRole("button")
    .filter({ hasText: /^[A-Z0-9]/ })
    .filter({ visible: true });
  await chapters.last().click();
  await page.getByRole("button", { name: "Bab sebelumnya" }).click();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await page.getByText("DAFTAR ISI").waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await page.getByText("Kebijakan Privasi").click();
  await page.frameLocator('iframe[title="Kebijakan Privasi"]').getByText(/data/i).first().waitFor();
});

journey("Shows the company's page, or opens it in a new tab if it belongs to another website", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await page.goto("/");
  await getButton(page, "Menu").click();
  await page.route("**/corporate/", (route) => route.abort(), { times: 1 });
  await getButton(page, "Kelvanti Corporate").click();
  await getButton(page, "Coba Lagi").click();
  await page.locator("iframe").last().contentFrame().getByText("toko serba ada").waitFor();

  // For browsers, "localhost" and "127.0.0.1" are two websites.
  const url = page.url().replace("127.0.0.1", "localhost");
  const image = { media: "/media/banner/gajian.png", link_title: "Tentang", link_type: "custom_link" };
  const link = { type: "image", image: { ...image, link_type_value: `${new URL("/corporate/", url)}` } };
  const body = { type: "root", children: [{ type: "row", children: [link] }] };
  await interceptNextRequest({ path: "rest/V1/page-builder/cms-block/promo_clearance_mobile", body, times: 2 });
  await page.goto("/promo");
  await page.getByRole("tab", { name: "Clearance sale" }).click();
  await getButton(page, "Tentang").click();
  const newTab = page.waitForEvent("popup");
  await getButton(page, "Buka di Tab Baru").click();
  await (await newTab).getByText("toko serba ada").waitFor();

  // This website lets the shop read its page, but not show it in a frame.
  const headers = { "access-control-allow-origin": "*", "x-frame-options": "SAMEORIGIN" };
  await page.route("https://company.example/", (route) => route.fulfill({ headers, body: "<title>Tentang</title>" }));
  await page.goto("/webview/company.example/");
  await getButton(page, "Buka di Tab Baru").waitFor();
});

journey("Marks notifications as read, one by one or all at once", async ({ page, signIn, findRequests }) => {
  await signIn();
  await page.goto("/");
  await page
    .getByRole("button", { name: /Notifikasi/i })
    .first()
    .click();
  await page.getByText("NOTIFIKASI (3)").waitFor();
  await page.getByText(/menunggu pembayaran/).click();
  await page.getByText("RINCIAN PESANAN").waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await page.getByText("NOTIFIKASI (2)").waitFor();
  await page.getByRole("button", { name: "Tandai Semua Dibaca" }).click();
  await page.getByText("NOTIFIKASI (0)").waitFor();
  assert.equal((await findRequests("PUT", "rest/V1/notification-message/mark-all-as-read")).length, 1);
});
