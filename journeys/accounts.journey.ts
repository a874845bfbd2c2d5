// The wallets and cards that a member has on file.

import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./journey.ts";

const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name }).filter({ visible: true }).last();

async function openAccounts(page: Page) {
  await page.goto("/");
  await page.getByRole("tab", { name: "Akun" }).click();
  await button(page, "Atur Pembayaran").click();
  await button(page, /^GoPay Saldo : Rp 350.000/).waitFor();
}

journey("A member takes both wallets off the account", async ({ page, signIn, requests, next }) => {
  await signIn();
  await openAccounts(page);

  const stopGoPay = async () => {
    await button(page, "Berhenti Menggunakan GoPay").click();
    await button(page, "BERHENTI").click();
  };
  await button(page, /^GoPay/).click();
  await next({ method: "POST", path: "rest/V2/account/unbind", status: 500 });
  await stopGoPay();
  await page.getByText("Error", { exact: true }).waitFor();
  await stopGoPay();
  await page.getByText("Akun GoPay sudah dilepas.").waitFor();
  await button(page, /^GoPay/).waitFor({ state: "detached" });
  assert.equal((await requests("POST", "rest/V2/account/unbind")).length, 2);

  await button(page, /^OVO/).click();
  await button(page, "Berhenti sambungkan akun OVO").click();
  await button(page, "PUTUSKAN TAUTAN").click();
  await page.getByText("Akun OVO sudah dilepas.").waitFor();
  await button(page, /^OVO/).waitFor({ state: "detached" });
  const [unlinking] = await requests("POST", "rest/V1/ovo/unlinkAccount");
  assert.deepEqual(unlinking?.body, { email: "budi@contoh.id" });
});

journey("A member deletes saved cards", async ({ page, signIn, next }) => {
  await signIn();
  await openAccounts(page);
  await button(page, /^Mastercard/).click();
  await button(page, "Hapus Kartu").click();
  await button(page, "BATAL").click();
  await button(page, "Hapus Kartu").click();
  await button(page, "BERHENTI").click();
  await button(page, /^Mastercard/).waitFor({ state: "detached" });

  await button(page, "Daftar Kartu Kredit").click();
  const deleteCard = async () => {
    await button(page, /^Hapus Kartu .*4321$/).click();
    await button(page, "HAPUS").click();
  };
  await next({ method: "DELETE", path: "rest/V1/customers/me/cards", status: 500 });
  await deleteCard();
  await page.getByText("Error", { exact: true }).waitFor();
  await deleteCard();
  await page.getByText("No data").waitFor();
  await button(page, "Kembali").click();
  await button(page, /^GoPay/).waitFor();
  assert.equal(await button(page, /^Visa/).count(), 0);
});
