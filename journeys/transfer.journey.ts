// After a manual bank transfer, the shopper confirms the payment in a form.

import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { placeOrderAsGuest } from "./checkOutAsGuest.ts";
import { journey } from "./journey.ts";
import { button, text } from "./visible.ts";
import { waitUntilFullyVisible, waitUntilResultAcceptsTaps } from "./waits.ts";

const confirmationRequest = { method: "POST", path: "rest/V1/sales/payment/confirmation" };

journey("Confirms a member's transfer, and shows the entered data afterwards", async (shop) => {
  const { page, signIn, findRequests, interceptNextRequest, waitForMessage } = shop;
  const lastButton = (name: string | RegExp) => page.getByRole("button", { name }).filter({ visible: true }).last();
  const findConfirmations = () => findRequests(confirmationRequest.method, confirmationRequest.path);
  const today = await page.evaluate(() => new Date().toLocaleDateString("sv"));
  await signIn();
  await page.goto("/orderlist");
  await lastButton(/^Menunggu Pembayaran/).click();
  // This order is paid by bank transfer.
  await lastButton(/Ransel Kanvas Laptop$/).click();
  await lastButton("KONFIRMASI PEMBAYARAN").click();

  const sendButton = lastButton(/^KONFIRMASI$/);
  const amount = page.getByLabel("Jumlah Yang Ditransfer");
  await amount.fill("Rp 250.000");
  // On a low screen, the buttons at the bottom could cover the error message.
  await page.setViewportSize({ width: 390, height: 430 });
  const firstError = page.getByText("Wajib Diisi").first();
  await sendButton.click();
  await waitUntilFullyVisible(firstError);
  assert.equal((await findConfirmations()).length, 0);

  const chooseBank = async (name: string) => {
    await lastButton(/^Nama Bank Pengirim/).click();
    await page.getByLabel("Cari").filter({ visible: true }).last().fill(name);
    await page.getByRole("button", { name, exact: true }).click();
  };
  await lastButton(/^Nama Bank Pengirim/).click();
  const searchField = page.getByLabel("Cari").filter({ visible: true }).last();
  await searchField.fill("bank bca");
  await lastButton(/BANK CENTRAL ASIA/).waitFor();
  await searchField.fill("bank sampah");
  await page.getByText("Hasil pencarian tidak ditemukan").waitFor();
  await lastButton("Tutup").click();

  const otherBank = page.getByLabel("Other Bank Name");
  await chooseBank("Other Bank");
  await otherBank.fill("Bank Desa");
  await chooseBank("Wells Fargo Bank");
  await otherBank.waitFor({ state: "detached" });
  await page.getByLabel("Nama Dalam Rekening Pengirim").fill("Budi Santoso");
  await lastButton(/^Tanggal Transfer/).click();
  await page.locator("input[type=date]").fill(today);
  await sendButton.click();
  await waitUntilFullyVisible(firstError);
  await page.getByRole("radio", { name: /^BNI/ }).click();

  // The form keeps what was entered if the back end rejects it.
  await interceptNextRequest({ ...confirmationRequest, status: 500 });
  await sendButton.click();
  await waitForMessage("Error");
  assert.equal(await amount.inputValue(), "Rp 250.000");
  await sendButton.dblclick();
  await waitForMessage("Payment confirmation has been successful");
  await page.getByRole("button", { name: "KONFIRMASI", exact: true, disabled: true }).waitFor();
  assert.equal((await findConfirmations()).length, 2);
  const body = (await findConfirmations())[1]?.body as { bankTransferInformation: Record<string, unknown> } | undefined;
  const { order_id, payment_id, ...enteredData } = body?.bankTransferInformation ?? {};
  assert.ok(order_id && payment_id);
  assert.deepEqual(enteredData, {
    amount_transferred: "250000",
    sending_bank: "185",
    account_holder_name: "Budi Santoso",
    date_of_transfer: today.split("-").reverse().join("/"),
    time_of_transfer: "",
    receiving_bank: 2,
  });

  await lastButton("Kembali").click();
  await lastButton("KONFIRMASI PEMBAYARAN").click();
  await page.getByText("Tanggle Transfer").waitFor();
  await page.getByText("Wells Fargo Bank").filter({ visible: true }).waitFor();
  await page.getByRole("radio", { name: /^BNI/, checked: true }).waitFor();
  assert.equal(await page.getByLabel("Jumlah Yang Ditransfer").count(), 0);
});

journey(
  "Confirms a transfer only once from two browser tabs",
  async ({ page, signIn, findRequests, waitForMessage }) => {
    const headers = await signIn();
    const path = `/confirmation/order_id/${await findTransferOrderId(page, headers)}`;
    const otherTab = await page.context().newPage();
    for (const tab of [page, otherTab]) {
      await tab.goto(path);
      await fillTransferForm(tab);
    }
    const sendButton = (tab: Page) => tab.getByRole("button", { name: "KONFIRMASI", exact: true });
    await sendButton(otherTab).click();
    await sendButton(otherTab)
      .and(otherTab.getByRole("button", { disabled: true }))
      .waitFor();
    await sendButton(page).click();
    await waitForMessage("Transfer untuk pesanan ini sudah kamu konfirmasi.");
    await page.getByText("Tanggle Transfer").waitFor();
    assert.equal((await findRequests(confirmationRequest.method, confirmationRequest.path)).length, 1);
  },
);

async function fillTransferForm(page: Page) {
  await page.getByLabel("Jumlah Yang Ditransfer").fill("250000");
  await page.getByRole("button", { name: /^Nama Bank Pengirim/ }).click();
  await page.getByLabel("Cari").filter({ visible: true }).last().fill("Wells Fargo Bank");
  await page.getByRole("button", { name: "Wells Fargo Bank", exact: true }).click();
  await page.getByLabel("Nama Dalam Rekening Pengirim").fill("Budi Santoso");
  await page.getByRole("radio", { name: /^BNI/ }).click();
}

journey("Shows a guest the bank accounts until the transfer is confirmed", async (shop) => {
  const { page, waitForMessage } = shop;
  await placeOrderAsGuest(page, "Transfer Bank (Verifikasi Manual)", /Lainnya/);
  const accountNumber = text(page, "000-000-0001");
  await accountNumber.waitFor();
  await waitUntilResultAcceptsTaps(page, "Konfirmasi Pembayaran");
  await button(page, "Konfirmasi Pembayaran").click();
  await page.getByLabel("Jumlah Yang Ditransfer").waitFor();
  await page.goBack();
  await accountNumber.waitFor();

  await button(page, "Konfirmasi Pembayaran").click();
  await fillTransferForm(page);
  await button(page, "KONFIRMASI").click();
  await waitForMessage("Payment confirmation has been successful");
  await page.goBack();
  await text(page, "Memeriksa Pembayaran").waitFor();
  assert.equal(await accountNumber.count(), 0);
  const orderNumber = (await text(page, /^88\d{4}$/).textContent()) ?? "";
  await button(page, "Lihat Status Pesanan").click();
  await button(page, "KONFIRMASI PEMBAYARAN").waitFor();
  assert.equal(await button(page, "LIHAT PANDUAN PEMBAYARAN").count(), 0);
  await page.goBack();
  assert.equal(await page.getByLabel("Nomor Pesanan*").inputValue(), orderNumber);
  await page.reload();
  await text(page, "Memeriksa Pembayaran").waitFor();
});

async function findTransferOrderId(page: Page, headers: Record<string, string>) {
  const orders = await page.request.get("/rest/V1/orders/mine?searchCriteria[pageSize]=50", { headers });
  const { items } = (await orders.json()) as { items: { entity_id: number; payment: { method: string } }[] };
  return items.find(({ payment }) => payment.method === "banktransfer")?.entity_id;
}

journey("Returns to the home page after a link to the transfer confirmation", async ({ page, signIn }) => {
  const headers = await signIn();
  await page.goto(`/confirmation/order_id/${await findTransferOrderId(page, headers)}`);
  await page.getByLabel("Jumlah Yang Ditransfer").waitFor();
  await page.getByRole("button", { name: "Kembali" }).filter({ visible: true }).click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
  assert.equal(await page.getByLabel("Jumlah Yang Ditransfer").filter({ visible: true }).count(), 0);
});
