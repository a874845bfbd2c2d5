import assert from "node:assert/strict";
import { journey } from "./journey.ts";
import { chooseMethod, openCheckout } from "./openCheckout.ts";
import type { Shop } from "./openShop.ts";

const CARDS = "Kartu Kredit";

/** Leaves out the requests with the application's token, which the shop repeats with the member's token. */
async function findSentPaymentMethods({ findRequests }: Shop) {
  const requests = await findRequests("PUT", "rest/V1/carts/mine/selected-payment-method");
  return requests.filter(({ status }) => status !== 401).map(({ body }) => (body as { method: object }).method);
}

const createBankTransferMethod = (bank_code: string) => ({
  method: "midtrans_bank_transfer",
  extension_attributes: { bank_code },
});

journey("Suggests a payment method once, and then keeps the member's choice", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await openCheckout(page);
  await page.getByText("BCA Virtual Account").waitFor();
  await chooseMethod(page, "Transfer Virtual Account", "Mandiri");
  await page.getByText("Mandiri Virtual Account").waitFor();
  await page.getByRole("button", { name: "Kembali" }).click();
  await openCheckout(page);
  await page.getByText("Mandiri Virtual Account").waitFor();
  assert.deepEqual(await findSentPaymentMethods(shop), [
    createBankTransferMethod("bca"),
    createBankTransferMethod("mandiri"),
  ]);
});

journey("Asks for the security code again after switching to a saved card", async (shop) => {
  const { page, signIn, findRequests } = shop;
  await signIn();
  await openCheckout(page);
  await chooseMethod(page, CARDS, /^Kartu Kredit/);
  const cardNumber = page.getByLabel("Nomor Kartu");
  await cardNumber.click();
  await cardNumber.pressSequentially("4811111111111114");
  assert.equal(await cardNumber.inputValue(), "4811 1111 1111 1114");
  await page.getByLabel("CVV").fill("999");

  await chooseMethod(page, CARDS, /4321/);
  await page.getByText("**** **** **** 4321").waitFor();
  // After the total is reloaded, the saved card must still be selected.
  await page.getByRole("button", { name: "Bayar sekarang", disabled: false }).waitFor();
  await page.getByText("**** **** **** 4321").waitFor();
  const securityCode = page.getByPlaceholder("***");
  assert.equal(await securityCode.inputValue(), "");
  await page.getByRole("button", { name: "Bayar sekarang" }).click();
  await shop.waitForMessage("Informasi kartu kredit tidak ditemukan");
  await page.getByText("Kode CVV terdiri dari 3 angka").waitFor();
  assert.deepEqual(await findRequests("GET", "v2/token"), []);
});

journey("Shows errors next to the card's fields, and saves no card data in the browser", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await openCheckout(page);
  await chooseMethod(page, CARDS, /^Kartu Kredit/);
  await page.getByLabel("Nomor Kartu").fill("4811 1111 1111 1115");
  await page.getByLabel("Bulan", { exact: true }).fill("9");
  await page.getByText("Periksa kembali nomor kartu Anda").waitFor();
  await page.getByLabel("Tahun", { exact: true }).fill("2020");
  await page.getByLabel("CVV").fill("012");
  await page.getByText("Bulan/Tahun yang Anda masukkan salah").waitFor();
  assert.equal(await page.getByLabel("Bulan", { exact: true }).inputValue(), "09");
  const browserStorage = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  assert.doesNotMatch(browserStorage, /4811 ?1111|gateway_token|"012"/);
});

journey("Resets the installment plan when the payment method changes", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await openCheckout(page);
  await chooseMethod(page, "PayLater & Cicilian", /Kredivo/);
  await page.getByRole("button", { name: "Pilih jangka waktu cicilan" }).click();
  await page.getByText("Bunga 2,6% per bulan").first().waitFor();
  await page.getByRole("radio", { name: /3 bulan/ }).click();
  await page.getByRole("button", { name: /3 bulan/ }).waitFor();
  await chooseMethod(page, "PayLater & Cicilian", /Atome/);
  await chooseMethod(page, "PayLater & Cicilian", /Kredivo/);
  await page.getByRole("button", { name: "Pilih jangka waktu cicilan" }).waitFor();
});

journey("Offers to save the payment method again after an error", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn();
  const waitForResponseToSave = () =>
    page.waitForResponse(
      (response) =>
        response.request().method() === "PUT" &&
        response.url().endsWith("selected-payment-method") &&
        response.status() !== 401,
    );
  const suggestionResponse = waitForResponseToSave();
  await openCheckout(page);
  await suggestionResponse;
  await interceptNextRequest({ method: "PUT", path: "rest/V1/carts/mine/selected-payment-method", status: 400 });
  await chooseMethod(page, "Transfer Virtual Account", "BNI");
  await page.getByText("Pilihan metode pembayaran belum tersimpan.").waitFor();
  const secondResponse = waitForResponseToSave();
  await page.getByRole("button", { name: "Coba Lagi" }).click();
  await secondResponse;
  await page.getByText("Pilihan metode pembayaran belum tersimpan.").waitFor({ state: "detached" });
  await page.getByText("BNI Virtual Account").waitFor();
  assert.deepEqual((await findSentPaymentMethods(shop)).slice(-2), [
    createBankTransferMethod("bni"),
    createBankTransferMethod("bni"),
  ]);
});

journey("Offers to load the payment methods again where the member chooses one", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn();
  await interceptNextRequest({ method: "GET", path: "rest/V1/carts/mine/payment-methods", status: 503 });
  await openCheckout(page);
  await page.getByRole("button", { name: "Pilih Metode Lain" }).click();
  await page.getByRole("button", { name: "Coba Lagi" }).last().click();
  await page.getByRole("button", { name: CARDS, exact: true }).waitFor();
});

journey("Warns about a low wallet balance, and opens the activation of an unlinked wallet", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  const wallet = { name: "GOPAY_WALLET", active: true, balance: { value: "1000", currency: "IDR" } };
  const body = { status: true, response: JSON.stringify({ payment_options: [wallet] }) };
  await interceptNextRequest({ path: "rest/V2/account/get-pay-account-app", times: 20, body });
  await signIn();
  await openCheckout(page);
  await chooseMethod(page, "Pembayaran Instan", /GoPay/);
  await page.getByText("Saldo : Rp 1.000").waitFor();
  await page.getByText(/^Saldo GoPay kamu tidak cukup/).waitFor();

  await page.getByRole("button", { name: "Pilih Metode Lain" }).click();
  await page.getByRole("button", { name: "Hubungkan OVO" }).click();
  await page.getByText("AKTIVASI OVO").waitFor();
});

journey("Replaces cash on delivery when the order is collected in a store", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await openCheckout(page);
  await chooseMethod(page, "Pembayaran di Gerai Retail", /COD/);
  await page.getByText("Bayar pesanan Anda pada saat barang diterima").waitFor();
  await page.getByText("Click & Collect").click();
  await page.getByText("Kelvanti Kebayoran").click();
  await page.getByText("BCA Virtual Account").waitFor();
  await page.getByRole("button", { name: "Pilih Metode Lain" }).click();
  await page.getByRole("radio", { name: "Indomaret" }).waitFor();
  assert.equal(await page.getByRole("radio", { name: /COD/ }).count(), 0);
});
