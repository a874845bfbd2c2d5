import assert from "node:assert/strict";
import { journey } from "./journey.ts";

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
