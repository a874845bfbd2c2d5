import assert from "node:assert/strict";
import { journey, type Shop } from "./journey.ts";

const EXCHANGE_PATH = "rest/V1/point_exchange/request";

async function openAccountTab({ page }: Shop) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await page.getByText("1.200", { exact: true }).waitFor();
}

async function exchangePoints({ page }: Shop) {
  const agree = page.getByRole("button", { name: "SETUJU" });
  const terms = page.locator("iframe").last().contentFrame().getByRole("paragraph");
  await page.getByRole("button", { name: "TUKAR POIN", exact: true }).click();
  await page.getByRole("checkbox").click();
  // A screen reader must start with the heading of the terms.
  await page
    .locator("h1:focus")
    .and(page.getByLabel(/^Syarat/))
    .waitFor();
  await terms.first().waitFor();
  assert.ok(await agree.isDisabled(), "The member has only seen the beginning of the terms.");
  await terms.last().scrollIntoViewIfNeeded();
  await agree.click();
  await page.getByRole("checkbox", { checked: true }).waitFor();
  await page.getByRole("button", { name: "TUKAR POIN SEKARANG" }).click();
}

journey("Exchanges points after the member has accepted the terms", async (shop) => {
  const { page, signIn, findRequests } = shop;
  await signIn("sari@contoh.id");
  await openAccountTab(shop);
  await exchangePoints(shop);
  await page.getByText("Permintaan penukaran POIN Anda berhasil.").waitFor();
  await page.getByRole("button", { name: "SALIN" }).click();
  await page.getByText("Disalin").waitFor();
  await page.getByRole("button", { name: "KEMBALI BERBELANJA" }).click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();

  await page.getByRole("tab", { name: "Akun" }).click();
  await page.getByText("200", { exact: true }).waitFor();
  assert.equal((await findRequests("POST", EXCHANGE_PATH)).length, 1);

  await exchangePoints(shop);
  await page.getByText("Poin kamu belum cukup.").waitFor();
});

journey("Shows the remaining points when the response to an exchange is lost", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn("sari@contoh.id");
  await openAccountTab(shop);
  await interceptNextRequest({ path: EXCHANGE_PATH, cut: true });
  await exchangePoints(shop);
  await page.getByText(/^Belum pasti apakah poin kamu sudah ditukar/).waitFor();
  await page.getByText("200", { exact: true }).waitFor();
});

journey("Shows the benefits of both membership tiers", async (shop) => {
  const { page, signIn } = shop;
  await signIn("sari@contoh.id");
  await openAccountTab(shop);
  await page.getByText("Benefit Kartu Kelvanti Rewards").click();
  const benefits = page.frameLocator('iframe[title="BENEFIT KARTU"]');
  await benefits.getByText("Kartu Diamond").waitFor();
  await benefits.getByText("Kartu Red").waitFor();
  assert.ok(await benefits.getByText("Promo ini sudah berakhir").first().isHidden());
});
