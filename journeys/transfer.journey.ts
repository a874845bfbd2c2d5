// After a manual bank transfer, the shopper confirms the payment in a form.

import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { placeOrderAsGuest } from "./checkOutAsGuest.ts";
import { journey } from "./journey.ts";
import { getButton, getByText } from "./visibleElements.ts";
import { waitUntilFullyVisible, waitUntilResultAcceptsTaps } from "./waits.ts";

/** The shop really shows this label with a spelling mistake. */
const getTransferDateLabel = (page: Page) => page.getByText("Tanggle Transfer");
const confirmationRequest = { method: "POST", path: "rest/V1/sales/payment/confirmation" };

journey("Confirms a member's transfer, and shows the entered data afterwards", async (shop) => {
  const { page, signIn, findRequests, interceptNextRequest, waitForMessage } = shop;
  const getLastButton = (name: string | RegExp) => page.getByRole("button", { name }).filter({ visible: true }).last();
  const findConfirmations = () => findRequests(confirmationRequest.method, confirmationRequest.path);
  const today = await page.evaluate(() => new Date().toLocaleDateString("sv"));
  await signIn();
  await page.goto("/orderlist");
  await getLastButton(/^Menunggu Pembayaran/).click();
  // Open the order that must be paid by bank transfer.
  await getLastButton(/Ransel Kanvas Laptop$/).click();
  await getLastButton("KONFIRMASI PEMBAYARAN").click();

  const sendButton = getLastButton(/^KONFIRMASI$/);
  const amount = page.getByLabel("Jumlah Yang Ditransfer");
  await amount.fill("Rp 250.000");
  // On a low screen, the buttons at the bottom must not cover the error message.
  await page.setViewportSize({ width: 390, height: 430 });
  const firstError = page.getByText("Wajib Diisi").first();
  await sendButton.click();
  await waitUntilFullyVisible(firstError);
  assert.equal((await findConfirmations()).length, 0);

  const chooseBank = async (name: string) => {
    await getLastButton(/^Nama Bank Pengirim/).click();
    await page.getByLabel("Cari").filter({ visible: true }).last().fill(name);
    await page.getByRole("button", { name, exact: true }).click();
  };
  await getLastButton(/^Nama Bank Pengirim/).click();
  const searchField = page.getByLabel("Cari").filter({ visible: true }).last();
  await searchField.fill("bank bca");
  await getLastButton(/BANK CENTRAL ASIA/).waitFor();
  await searchField.fill("bank sampah");
  await page.getByText("Hasil pencarian tidak ditemukan").waitFor();
  await getLastButton("Tutup").click();

  const otherBank = page.getByLabel("Other Bank Name");
  await chooseBank("Other Bank");
  await otherBank.fill("Bank Desa");
  await chooseBank("Wells Fargo Bank");
  await otherBank.waitFor({ state: "detached" });
  await page.getByLabel("Nama Dalam Rekening Pengirim").fill("Budi Santoso");
  await getLastButton(/^Tanggal Transfer/).click();
  await page.locator("input[type=date]").fill(today);
  await sendButton.click();
  await waitUntilFullyVisible(firstError);
  await page.getByRole("radio", { name: /^BNI/ }).click();

  // The form must keep the entered data if the back end rejects the confirmation.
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
  const wellsFargoId = "185";
  const bniId = 2;
  assert.deepEqual(enteredData, {
    amount_transferred: "250000",
    sending_bank: wellsFargoId,
    account_holder_name: "Budi Santoso",
    date_of_transfer: today.split("-").reverse().join("/"),
    time_of_transfer: "",
    receiving_bank: bniId,
  });

  await getLastButton("Kembali").click();
  await getLastButton("KONFIRMASI PEMBAYARAN").click();
  await getTransferDateLabel(page).waitFor();
  await page.getByText("Wells Fargo Bank").filter({ visible: true }).waitFor();
  await page.getByRole("radio", { name: /^BNI/, checked: true }).waitFor();
  assert.equal(await page.getByLabel("Jumlah Yang Ditransfer").count(), 0);
});

journey(
  "Confirms a transfer only once from two browser tabs",
  async ({ page, signIn, findRequests, waitForMessage }) => {
    const headers = await signIn();
    const path = `/confirmation/order_id/${await findBankTransferOrderId(page, headers)}`;
    const otherTab = await page.context().newPage();
    for (const tab of [page, otherTab]) {
      await tab.goto(path);
      await fillTransferForm(tab);
    }
    const getSendButton = (tab: Page) => tab.getByRole("button", { name: "KONFIRMASI", exact: true });
    await getSendButton(otherTab).click();
    await getSendButton(otherTab)
      .and(otherTab.getByRole("button", { disabled: true }))
      .waitFor();
    await getSendButton(page).click();
    await waitForMessage("Transfer untuk pesanan ini sudah kamu konfirmasi.");
    await getTransferDateLabel(page).waitFor();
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
  const accountNumber = getByText(page, "000-000-0001");
  await accountNumber.waitFor();
  await waitUntilResultAcceptsTaps(page, "Konfirmasi Pembayaran");
  await getButton(page, "Konfirmasi Pembayaran").click();
  await page.getByLabel("Jumlah Yang Ditransfer").waitFor();
  await page.goBack();
  await accountNumber.waitFor();

  await getButton(page, "Konfirmasi Pembayaran").click();
  await fillTransferForm(page);
  await getButton(page, "KONFIRMASI").click();
  await waitForMessage("Payment confirmation has been successful");
  await page.goBack();
  await getByText(page, "Memeriksa Pembayaran").waitFor();
  assert.equal(await accountNumber.count(), 0);
  const orderNumber = (await getByText(page, /^88\d{4}$/).textContent()) ?? "";
  await getButton(page, "Lihat Status Pesanan").click();
  await getButton(page, "KONFIRMASI PEMBAYARAN").waitFor();
  assert.equal(await getButton(page, "LIHAT PANDUAN PEMBAYARAN").count(), 0);
  await page.goBack();
  assert.equal(await page.getByLabel("Nomor Pesanan*").inputValue(), orderNumber);
  await page.reload();
  await getByText(page, "Memeriksa Pembayaran").waitFor();
});

async function findBankTransferOrderId(page: Page, headers: Record<string, string>) {
  const orders = await page.request.get("/rest/V1/orders/mine?searchCriteria[pageSize]=50", { headers });
  const { items } = (await orders.json()) as { items: { entity_id: number; payment: { method: string } }[] };
  return items.find(({ payment }) => payment.method === "banktransfer")?.entity_id;
}

journey("Shows no bank accounts after a link to confirm the transfer for a cancelled order", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  const headers = await signIn();
  const id = await findBankTransferOrderId(page, headers);
  const path = `/rest/V1/orders/mine/${id}`;
  const order = await (await page.request.get(path, { headers })).json();
  // The back end's labels can be in another language, but the codes of the statuses are always the same.
  const extension_attributes = { ...order.extension_attributes, order_status_label: "Canceled" };
  await interceptNextRequest({ path, times: 9, body: { ...order, status: "canceled", extension_attributes } });
  await page.goto(`/confirmation/order_id/${id}`);
  await page.getByText("Pesanan ini sudah dibatalkan").waitFor();
  assert.equal(await page.getByText("000-000-000").count(), 0);
});

journey("Returns to the home page after a link to the transfer confirmation", async ({ page, signIn }) => {
  const headers = await signIn();
  await page.goto(`/confirmation/order_id/${await findBankTransferOrderId(page, headers)}`);
  await page.getByLabel("Jumlah Yang Ditransfer").waitFor();
  await page.getByRole("button", { name: "Kembali" }).filter({ visible: true }).click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
  assert.equal(await page.getByLabel("Jumlah Yang Ditransfer").filter({ visible: true }).count(), 0);
});
