import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { checkOutAsGuest, placeOrderAsGuest } from "./checkOutAsGuest.ts";
import { journey } from "./journey.ts";
import { chooseMethod, openCheckout } from "./openCheckout.ts";
import { findOrderRequests, INSTANT_PAYMENT, placeOrderAsMember } from "./placeOrderAsMember.ts";
import { holdBackResponses, waitUntilResultAcceptsTaps, waitUntilSavedOrderIsDeleted } from "./waits.ts";

/** Has no timeout, because the journey first opens the checkout, which can take long on a slow machine. */
const waitForOrderRequest = (page: Page) => page.waitForRequest("**/carts/mine/payment-information", { timeout: 0 });

journey("Finds an order whose response was lost instead of placing it again", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn();
  await interceptNextRequest({ method: "POST", path: "rest/V1/carts/mine/payment-information", cut: true });
  await placeOrderAsMember(shop, INSTANT_PAYMENT, "QRIS");
  await page.getByRole("img", { name: "QRIS" }).waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
});

journey(
  "Orders although the browser wrongly reports that it is offline, but not without a connection",
  async (shop) => {
    const { page, signIn, waitForMessage } = shop;
    await page.addInitScript(() => Object.defineProperty(navigator, "onLine", { value: false }));
    await signIn();
    await openCheckout(page);
    const payButton = page.getByRole("button", { name: "Bayar sekarang", disabled: false });
    await payButton.waitFor();
    await page.context().setOffline(true);
    await payButton.click();
    await waitForMessage("Tidak ada koneksi internet, jadi pesananmu belum dibuat.");
    await page.context().setOffline(false);
    await payButton.click();
    await page.getByText("Menunggu Pembayaran").waitFor();
  },
);

journey("Shows a notice after a guest's order whose response was lost", async ({ page, interceptNextRequest }) => {
  await checkOutAsGuest(page);
  await chooseMethod(page, "Transfer Virtual Account", "BCA Virtual Account");
  await page.getByRole("checkbox").click();
  await interceptNextRequest({
    method: "POST",
    route: "/rest/V1/guest-carts/:guestCartId/payment-information",
    cut: true,
  });
  await page.getByRole("button", { name: "Bayar sekarang" }).click();
  const notice = page.getByText("Pesananmu sudah dibuat. Nomornya ada di emailmu.");
  await notice.waitFor();
  await page.reload();
  await notice.waitFor();
  await waitUntilResultAcceptsTaps(page, "TEMUKAN PESANAN");
  await page.goBack();
  await notice.waitFor({ state: "detached" });
  await waitUntilSavedOrderIsDeleted(page);
});

journey("Lets a guest continue shopping after an order with an unknown outcome", async ({ page }) => {
  await checkOutAsGuest(page);
  await chooseMethod(page, "Transfer Virtual Account", "BCA Virtual Account");
  await page.getByRole("checkbox").click();
  // The back end places the order, but the shop neither gets the response nor can it look at the cart.
  await page.route("**/payment-information", async (route) => {
    await route.fetch();
    await route.fulfill({ status: 502 });
  });
  const cartUrl = /guest-carts\/\w+\?/;
  await page.route(cartUrl, (route) => route.fulfill({ status: 504 }));
  await page.getByRole("button", { name: "Bayar sekarang" }).click();
  await page.getByText(/^Belum pasti apakah pesananmu sudah masuk/).waitFor();
  await page.unroute(cartUrl);

  await waitUntilResultAcceptsTaps(page, "TEMUKAN PESANAN");
  await page.goBack();
  // This tab still shows the product that the guest has ordered.
  await page.getByRole("tab", { name: "Beranda" }).click();
  await page.getByRole("button", { name: "Tambah", exact: true }).click();
  await page.getByRole("button", { name: "Ke Keranjang" }).click();
  await page.getByText("1 Produk").waitFor();
});

journey("Opens the order after a reload while it is being placed", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn();
  const waitUntilOrderIsPlaced = await holdBackResponses(page, "**/carts/mine/payment-information");
  await placeOrderAsMember(shop, "Transfer Virtual Account", "BCA Virtual Account");
  await waitUntilOrderIsPlaced();
  await page.getByText("Sedang Proses").waitFor();
  await interceptNextRequest({ method: "GET", path: "rest/V1/orders/mine/", status: 500 });
  await page.reload();
  await page.getByText("Pesananmu Sudah Dibuat").waitFor();
  await page.getByRole("button", { name: "Coba Lagi" }).click();
  await page.getByText(/^Lakukan pembayaran sebelum .* WIB$/).waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
});

journey("Opens a pending order when the shopper starts the checkout again", async (shop) => {
  const { page, signIn } = shop;
  await signIn();
  // The back end receives the order only when the checkout is open again, however long that takes.
  await page.route("**/carts/mine/payment-information", () => {}, { times: 1 });
  const orderRequest = waitForOrderRequest(page);
  await placeOrderAsMember(shop, "Transfer Virtual Account", "BCA Virtual Account");
  const heldRequest = await orderRequest;
  await openCheckout(page);
  await page.request.fetch(heldRequest);
  await page.getByText(/^Lakukan pembayaran sebelum .* WIB$/).waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
  assert.equal(await page.getByRole("alert").count(), 0);
});

journey("Opens a pending order instead of placing it again in another browser tab", async (shop) => {
  const { page, signIn, interceptNextRequest } = shop;
  await signIn();
  const otherTab = await page.context().newPage();
  await openCheckout(otherTab);
  await chooseMethod(otherTab, "Transfer Virtual Account", "BCA Virtual Account");
  await interceptNextRequest({ method: "POST", path: "rest/V1/carts/mine/payment-information", delay: 8000 });
  const orderRequest = waitForOrderRequest(page);
  await placeOrderAsMember(shop, "Transfer Virtual Account", "BCA Virtual Account");
  await orderRequest;
  await page.close();
  await otherTab.getByRole("button", { name: "Bayar sekarang" }).click();
  await otherTab.getByText(/^Lakukan pembayaran sebelum .* WIB$/).waitFor();
  assert.equal((await findOrderRequests(shop)).length, 1);
  assert.equal(await otherTab.getByRole("alert").count(), 0);
});

journey("Opens an unpaid order at the next app launch if other screens have replaced it", async ({ page }) => {
  await placeOrderAsGuest(page, "Transfer Bank (Verifikasi Manual)", /Lainnya/);
  const accountNumber = page.getByText("000-000-0001").filter({ visible: true });
  await waitUntilResultAcceptsTaps(page, "Lihat Status Pesanan");
  await page.getByRole("button", { name: "Lihat Status Pesanan" }).click();
  // Opening the cart from the product closes the other screens of the cart's tab, including the unpaid order.
  await page.getByRole("button", { name: /Harga Normal/ }).click();
  await page.getByRole("button", { name: "Tambah", exact: true }).click();
  await page.getByRole("button", { name: "Ke Keranjang" }).click();
  await page.getByRole("button", { name: "Belanja Sekarang" }).waitFor();
  await accountNumber.waitFor({ state: "detached" });
  await page.goto("/");
  await accountNumber.waitFor();
});
