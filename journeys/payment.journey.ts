import assert from "node:assert/strict";
import type { FrameLocator, Page } from "playwright-core";
import { openFrame } from "./browser.ts";
import { placeOrderAsGuest } from "./checkOutAsGuest.ts";
import { journey } from "./journey.ts";
import { leaveBrowserTabAndReturn } from "./leaveBrowserTabAndReturn.ts";
import type { Shop } from "./openShop.ts";
import { findOrderRequests, INSTANT_PAYMENT, placeOrderAsMember } from "./placeOrderAsMember.ts";
import {
  holdNextRequest,
  waitForNextFrames,
  waitUntilResultAcceptsTaps,
  waitUntilSavedOrderIsDeleted,
} from "./waits.ts";

const PAY_LATER = "PayLater & Cicilian";
const CREDIT_CARD = "Kartu Kredit";

async function leaveOrderResult(page: Page, button: string) {
  await waitUntilResultAcceptsTaps(page, button);
  await page.goBack();
  await page.getByRole("heading", { name: "Keranjang" }).waitFor();
}

const waitForBankPage = (page: Page) => openFrame(page, 'iframe[src*="/pay/3ds"]');

async function enterCodeAndPay(website: Page | FrameLocator, code: string) {
  await website.getByRole("textbox").fill(code);
  await website.getByRole("link", { name: "Bayar" }).click();
}

async function mockWalletBalances({ interceptNextRequest }: Shop) {
  const goPayWallet = { name: "GOPAY_WALLET", active: true, balance: { value: "9000000", currency: "IDR" } };
  const response = JSON.stringify({ payment_options: [goPayWallet] });
  const ovo_response = { balance_point: 9_000_000, mobile: "081234567890" };
  await interceptNextRequest({
    path: "rest/V2/account/get-pay-account-app",
    times: 50,
    body: { status: true, response, ovo_response },
  });
}

const nextYear = String(new Date().getFullYear() + 1);

async function fillCreditCardFields({ page }: Shop) {
  const fields = { "Nomor Kartu": "4811111111111114", Bulan: "09", Tahun: nextYear.slice(2), CVV: "012" };
  for (const [label, digits] of Object.entries(fields)) await page.getByLabel(label, { exact: true }).fill(digits);
}

const payWithSavedCard = (shop: Shop) =>
  placeOrderAsMember(shop, CREDIT_CARD, /4321/, () => shop.page.getByLabel("CVV", { exact: true }).fill("123"));

journey("Verifies a new card at its bank without sending its number to the shop", async (shop) => {
  const { page, signIn, findRequests, interceptNextRequest, waitForMessage } = shop;
  await signIn();
  await interceptNextRequest({ path: "v2/token", status: 500 });
  await placeOrderAsMember(shop, CREDIT_CARD, /^Kartu Kredit/, () => fillCreditCardFields(shop));
  await waitForMessage("Belum berhasil");
  await page.getByRole("button", { name: "Bayar sekarang", disabled: false }).click();
  await enterCodeAndPay(await waitForBankPage(page), "112233");
  await page.getByText("Pembayaran Berhasil").waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
  const [tokenRequest] = await findRequests("GET", "v2/token");
  const cardData = `card_number=4811111111111114&card_exp_month=09&card_exp_year=${nextYear}&card_cvv=012`;
  assert.ok(tokenRequest?.query.includes(cardData), tokenRequest?.query);
  const requestsToShop = [...(await findRequests("POST", "")), ...(await findRequests("GET", "rest"))];
  const pageTraces = await page.evaluate(() => [document.documentElement.innerHTML, performance.getEntries()]);
  assert.doesNotMatch(JSON.stringify([requestsToShop, pageTraces]), /4811111111111114/);
});

journey("Shows the unpaid order when the bank rejects a saved card", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await payWithSavedCard(shop);
  await (await waitForBankPage(page)).getByRole("link", { name: "Batal" }).click();
  await page.getByText("Pembayaran gagal").waitFor();
  await page.getByText("Nomor Pesanan").waitFor();
  const [orderRequest] = await findOrderRequests(shop);
  assert.partialDeepStrictEqual(orderRequest?.body, {
    paymentMethod: { method: "midtrans_creditcard", additional_data: { publish_hash: "card-1" } },
  });
  // The bank's pages in the frame add entries to the browser's history. Even so, going back once must open the cart.
  await leaveOrderResult(page, "TANYA KAMI");
});

const openInFrame = (website: FrameLocator, url: string) =>
  website.locator("body").evaluate((_body, link) => location.assign(link), url);

journey("Only believes the payment provider that a card payment is pending", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await payWithSavedCard(shop);
  const bankWebsite = await waitForBankPage(page);
  const providerUrl = await bankWebsite.locator("body").evaluate(() => location.origin);
  // The bank can redirect the frame to other websites, here to the shop's own, but these can't report a result.
  await openInFrame(bankWebsite, new URL("/pay/card/202", page.url()).href);
  await bankWebsite.getByText("Verifikasi selesai").waitFor();
  await waitForNextFrames(page);
  await openInFrame(bankWebsite, `${providerUrl}/pay/card/201`);
  await page.getByText("Memeriksa Pembayaran").waitFor();
});

journey("Shows the order when the bank's page redirects its frame to the shop", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await payWithSavedCard(shop);
  await openInFrame(await waitForBankPage(page), new URL("/payment/finish", page.url()).href);
  const result = page.getByText("Memeriksa Pembayaran");
  await result.waitFor();
  // Going back starts the shop again, which shows the result again. The Back button must still work after a tap there.
  await page.goBack();
  await result.click();
  await page.goBack();
  await result.waitFor({ state: "detached" });
});

journey("Shows the order after a card payment even if the session has expired", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn();
  await payWithSavedCard(shop);
  const bankWebsite = await waitForBankPage(page);
  await interceptNextRequest({ method: "GET", path: "rest/V1/orders/mine/", status: 401 });
  await enterCodeAndPay(bankWebsite, "112233");
  await page.getByText("Pesananmu Sudah Dibuat").waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
  // Closing the sign-in screen must lead back to the order.
  await page.getByRole("button", { name: "Lihat Status Pesanan" }).click();
  await page.getByRole("tab", { name: "MASUK", selected: true }).waitFor();
  await page.getByRole("button", { name: "Tutup" }).filter({ visible: true }).last().click();
  await page.getByText("Pesananmu Sudah Dibuat").waitFor();
  await leaveOrderResult(page, "Masuk");
});

async function chooseInstallmentPlan({ page }: Shop) {
  await page.getByRole("button", { name: "Pilih jangka waktu cicilan" }).click();
  await page.getByRole("radio", { name: /30 hari/ }).click();
}

journey("Shows the unpaid order when Kredivo rejects the payment", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await placeOrderAsMember(shop, PAY_LATER, "Kredivo", () => chooseInstallmentPlan(shop));
  await page.getByRole("link", { name: "Tolak" }).click();
  await shop.waitForMessage("Pembayaran gagal");
  await page.getByText("Nomor Pesanan").waitFor();
  // The next visit must not show the failed payment again.
  await waitUntilSavedOrderIsDeleted(page);
});

journey("Shows a guest's order after a payment with BCA KlikPay", async ({ page }) => {
  await placeOrderAsGuest(page, INSTANT_PAYMENT, /Klikpay/i);
  await enterCodeAndPay(page, "112233");
  await page.getByText("Pembayaran Berhasil").waitFor();
});

journey("Shows the order when a payment page redirects to an unknown URL of the shop", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await placeOrderAsMember(shop, INSTANT_PAYMENT, /Klikpay/i);
  await page.getByRole("link", { name: "Bayar" }).waitFor();
  await page.goto("/payment/finish");
  await page.getByText("Memeriksa Pembayaran").waitFor();
});

journey("Shows that a page doesn't exist, although an order is unpaid", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await placeOrderAsMember(shop, "Transfer Virtual Account", "BCA Virtual Account");
  await page.getByText(/^Lakukan pembayaran sebelum .* WIB$/).waitFor();
  await page.goto("/lebaran-2019.html");
  await page.getByText("Tidak Ditemukan").waitFor();
  await waitForNextFrames(page);
  await page.getByText("Tidak Ditemukan").waitFor();
});

journey("Shows the paid order after Atome has approved the payment", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await placeOrderAsMember(shop, PAY_LATER, "Atome");
  await page.getByRole("link", { name: /Setuju/ }).click();
  await page.getByText("Pembayaran Berhasil").waitFor();
});

journey("Reports a payment with OVO once", async (shop) => {
  const { page, signIn, findRequests } = shop;
  await signIn();
  await mockWalletBalances(shop);
  await placeOrderAsMember(shop, INSTANT_PAYMENT, /OVO/);
  await enterCodeAndPay(page, "123456");
  await page.getByText("Pembayaran Berhasil").waitFor();
  assert.equal((await findRequests("POST", "rest/V1/ovo/notification")).length, 1);
});

journey("Asks before it cancels a payment when the shopper goes back", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await payWithSavedCard(shop);
  await waitForBankPage(page);
  await page.goBack();
  await page.getByText("Kamu masih bisa membayarnya nanti").waitFor();
  await page.getByText("TIDAK", { exact: true }).click();
  await page.getByText("Batalkan pembayaran?").waitFor({ state: "detached" });
  await page.getByRole("button", { name: "Tutup" }).filter({ visible: true }).click();
  await page.getByText("YA", { exact: true }).click();
  await page.getByRole("button", { name: "BAYAR SEKARANG" }).click();
  await enterCodeAndPay(await waitForBankPage(page), "112233");
  await page.getByText("Pembayaran Berhasil").waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
});

journey("Lets the shopper pay later if the payment page's address can't be loaded for ten seconds", async (shop) => {
  const { page, signIn, interceptNextRequest, waitForMessage } = shop;
  await signIn();
  await mockWalletBalances(shop);
  await interceptNextRequest({ path: "rest/V2/gopay/payment-url", status: 503, times: 5 });
  await placeOrderAsMember(shop, INSTANT_PAYMENT, /GoPay/);
  await waitForMessage("Halaman pembayaran tidak dapat dibuka");
  await page.getByRole("button", { name: "BAYAR SEKARANG" }).click();
  await enterCodeAndPay(page, "123456");
  await page.getByText("Pembayaran Berhasil").waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
});

journey("Loads the bank's page again after a server error", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn();
  await interceptNextRequest({ path: "pay/3ds", status: 503 });
  await payWithSavedCard(shop);
  await waitForBankPage(page);
  await page.getByRole("button", { name: "Coba Lagi" }).click();
  await enterCodeAndPay(await waitForBankPage(page), "112233");
  await page.getByText("Pembayaran Berhasil").waitFor();
  await leaveOrderResult(page, "Lihat Status Pesanan");
});

for (const wallet of ["GoPay", "ShopeePay"]) {
  journey(`Shows the paid order when the shopper returns from ${wallet}`, async (shop) => {
    const { page, signIn } = shop;
    await signIn();
    await mockWalletBalances(shop);
    await placeOrderAsMember(shop, INSTANT_PAYMENT, new RegExp(wallet));
    await enterCodeAndPay(page, "123456");
    await page.getByText("Pembayaran Berhasil").waitFor();
  });
}

journey("Shows the order after a payment before the member's profile is loaded", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await placeOrderAsMember(shop, INSTANT_PAYMENT, /ShopeePay/);
  await page.getByRole("textbox").waitFor();
  const loadProfile = await holdNextRequest(page, "**/customers/me");
  await enterCodeAndPay(page, "123456");
  await page.getByText("Pesananmu Sudah Dibuat").waitFor();
  await page.getByRole("button", { name: "Lanjut Belanja" }).click();
  const categoryTab = page.getByRole("tab", { name: "Kategori" });
  await categoryTab.click();
  await loadProfile();
  // The tab bar is only visible while no order is open.
  await page.getByRole("tab", { name: "Akun" }).waitFor();
  assert.equal(await categoryTab.getAttribute("aria-selected"), "true");
});

/**
 * On phones, a wallet opens outside the shop. An empty response keeps the shop open in the browser, too. `walletUrl`
 * resolves when the shop opens the wallet.
 */
async function openWalletOutsideShop(page: Page) {
  const { promise: walletUrl, resolve } = Promise.withResolvers<string>();
  await page.route(/\/pay\//, (route) => {
    resolve(route.request().url());
    return route.fulfill({ status: 204 });
  });
  return { walletUrl };
}

const walletOrders: [shopper: string, wallet: string, placeOrder: (shop: Shop) => Promise<void>][] = [
  [
    "a member",
    "GoPay",
    async (shop) => {
      await shop.signIn();
      await mockWalletBalances(shop);
      await placeOrderAsMember(shop, INSTANT_PAYMENT, /GoPay/);
    },
  ],
  ["a guest", "ShopeePay", ({ page }) => placeOrderAsGuest(page, INSTANT_PAYMENT, /ShopeePay/)],
];

for (const [shopper, wallet, placeOrder] of walletOrders) {
  journey(`Doesn't let ${shopper} pay again after returning from ${wallet} without its link`, async (shop) => {
    const { page } = shop;
    const { walletUrl } = await openWalletOutsideShop(page);
    await placeOrder(shop);
    const payUrl = `${(await walletUrl).replace("/pay/", "/pay-done/")}&paid=1&code=123456`;
    const payButton = page.getByRole("button", { name: "Bayar sekarang" });
    await payButton.waitFor();
    await leaveBrowserTabAndReturn(page);
    await page.getByText("Memeriksa Pembayaran").waitFor();
    assert.equal(await payButton.count(), 0);
    // The back end learns of the payment only now.
    await page.request.get(payUrl, { maxRedirects: 0 });
    // If the guest's order can't be loaded at first, the result page opens instead of the order's page.
    await page.getByText(/^(Sedang Diproses|Pembayaran Berhasil)$/).waitFor();
    assert.equal(await payButton.count(), 0);
  });
}

journey("Shows the order after a reload on the bank's page", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  await payWithSavedCard(shop);
  const bankWebsite = await waitForBankPage(page);
  await bankWebsite.locator("body").waitFor();
  await page.reload();
  await page.getByText("Kartu Kredit").waitFor();
  // The order must still be waiting for its payment, because the bank may confirm it later.
  await page.getByText("Menunggu Pembayaran").waitFor();
  await page.getByRole("button", { name: "Bayar sekarang" }).click();
  await enterCodeAndPay(await waitForBankPage(page), "112233");
  await page.getByText("Pembayaran Berhasil").waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
});

journey("Shows a guest's paid order after ShopeePay until the guest leaves it", async ({ page }) => {
  await placeOrderAsGuest(page, INSTANT_PAYMENT, /ShopeePay/);
  await enterCodeAndPay(page, "123456");
  await page.getByText("Pembayaran Berhasil").waitFor();
  await waitUntilResultAcceptsTaps(page, "BUAT AKUN");
  await page.reload();
  await page.getByText("Pembayaran Berhasil").waitFor();
  await page.getByRole("button", { name: "Lanjut Belanja" }).click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
  await waitUntilSavedOrderIsDeleted(page);
});
