// The order must go to the address or store that the shopper chose, whatever happens before the payment.

import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { addProductToCart, checkOutAsGuest } from "./checkOutAsGuest.ts";
import { chooseRegion } from "./fillAddress.ts";
import { journey } from "./journey.ts";
import { chooseMethod, openCheckout } from "./openCheckout.ts";
import { getButton, getByText } from "./visibleElements.ts";
import { holdBackResponses, waitUntilFullyVisible } from "./waits.ts";

const OFFICE_ADDRESS = "Jl. Cikini Raya No. 73, Lt. 4";
/**
 * This text is also the beginning of the office address, so a partial match can't tell the two
 * apart. The journeys therefore rely on the exact comparison in `placeOrderAndCheckAddress`, for
 * which "No. 73" and "No. 73, Lt. 4" differ.
 */
const STORE_ADDRESS = "Jl. Cikini Raya No. 73";
const GUEST_ADDRESS = "Jl. Braga No. 12";
const HOME_ADDRESS = "Jl. Melati No. 12";

/**
 * Leaves and reopens the checkout without loading the page again, so choices that the shop holds
 * in memory can survive. `reloadAndOpenCheckout` is the stricter variant.
 */
async function reopenCheckoutFromCart(page: Page) {
  await getButton(page, "Kembali").click();
  await getButton(page, "Belanja Sekarang").click();
}

/**
 * Reloading discards the page's JavaScript state. Whatever the checkout still shows afterwards
 * must come from browser storage or from the back end.
 */
async function reloadAndOpenCheckout(page: Page) {
  await page.reload();
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await getButton(page, "Belanja Sekarang").click();
}

async function chooseOfficeAddress(page: Page) {
  await page.getByText("Pilih Alamat Lain").click();
  await page.getByRole("button", { name: /^Kantor/ }).click();
  // The journeys leave the checkout or pay right after this, so wait until the choice is visible.
  // The filter skips hidden elements with the same text.
  await page.getByText(OFFICE_ADDRESS).filter({ visible: true }).waitFor();
}

/**
 * Expects the form to be open already and returns right after the click. Callers must wait for a
 * sign of success themselves, such as the welcome message or an address.
 */
async function signInWithForm(page: Page) {
  await page.getByRole("textbox", { name: "Nomor Handphone / Email" }).filter({ visible: true }).fill("budi@contoh.id");
  await page
    .getByRole("textbox", { name: /^Password/ })
    .filter({ visible: true })
    .fill("rahasia123");
  await getButton(page, "MASUK").click();
}

/**
 * Pays, then asks the back end for the order, because the page could show the right address while
 * the order contains another. `email` is sent along with the order number, so guest journeys pass
 * the guest's address instead of the member's.
 */
async function placeOrderAndCheckAddress(page: Page, street: string, email = "budi@contoh.id") {
  await getButton(page, "Bayar sekarang").click();
  await page.getByText("Menunggu Pembayaran").waitFor();
  // Matches an element whose whole text is a six-digit number starting with 88, such as 880012, so
  // prices and phone numbers don't match.
  const orderNumber = await page.getByText(/^88\d{4}$/).textContent();
  // `page.request` shares its cookies with the browser context, so this request is sent with the
  // same cookies as the shopper's own.
  const response = await page.request.get(`/rest/V1/orders/guest/detail?order_id=${orderNumber}&email=${email}`);
  const order = await response.json();
  const [{ shipping }] = order.extension_attributes.shipping_assignments;
  // Compares the whole list, so a second street line left over from another address fails too, not
  // just a wrong first line.
  assert.deepEqual(shipping.address.street, [street]);
  return shipping.address;
}

journey("Keeps the chosen address after going back to the cart", async (shop) => {
  const { page } = shop;
  await shop.signIn();
  await openCheckout(page);
  await chooseOfficeAddress(page);
  await reopenCheckoutFromCart(page);
  await placeOrderAndCheckAddress(page, OFFICE_ADDRESS);
});

journey("Keeps the chosen store and payment method after going back and after a reload", async (shop) => {
  const { page } = shop;
  await shop.signIn();
  await openCheckout(page);
  // Cash on delivery is chosen first because the store below doesn't offer it. That makes it
  // visible whether the shop remembers the method while it is unavailable.
  await chooseMethod(page, "Pembayaran di Gerai Retail", /COD/);
  await page.getByRole("radio", { name: "Click & Collect" }).click();
  await page.getByRole("radio", { name: /Kelvanti Menteng/ }).click();
  await page.getByText("Bayar Di Tempat (COD) tidak tersedia untuk pesanan ini.").waitFor();
  await reopenCheckoutFromCart(page);
  // Switching back to delivery must bring back the explanation of cash on delivery, although the
  // journey doesn't choose the method again. This proves that the method was kept.
  await page.getByRole("radio", { name: "Pengiriman Langsung" }).click();
  await page.getByText("Bayar pesanan Anda pada saat barang diterima").waitFor();
  await page.getByRole("radio", { name: "Click & Collect" }).click();
  await reloadAndOpenCheckout(page);
  // `checked: true` matters here: the store's radio button may be listed without being selected.
  await page.getByRole("radio", { name: /Kelvanti Menteng/, checked: true }).waitFor();
  await placeOrderAndCheckAddress(page, STORE_ADDRESS);
});

journey("Orders nothing of the address that was chosen before the store", async (shop) => {
  const { page } = shop;
  await shop.signIn();
  await openCheckout(page);
  await page.getByRole("radio", { name: "Click & Collect" }).click();
  await page.getByRole("radio", { name: /Kelvanti Laweyan/ }).click();
  const { region, custom_attributes } = await placeOrderAndCheckAddress(page, "Jl. Slamet Riyadi No. 451");
  // Expects an empty region and exactly three custom attributes with empty values. A value left
  // from the home address, or a different number of attributes, fails the comparison.
  assert.deepEqual([region, ...custom_attributes.map(({ value }: { value: string }) => value)], ["", "", "", ""]);
});

journey("Saves a guest's address only in the browser tab, and only until the order is placed", async ({ page }) => {
  await checkOutAsGuest(page);
  await reloadAndOpenCheckout(page);
  // After the reload, the guest must confirm again to continue without an account, but the address
  // must appear without being typed again.
  await getButton(page, "LANJUTKAN SEBAGAI TAMU").click();
  await page.getByText(GUEST_ADDRESS).waitFor();
  // `localStorage` outlives the tab, so neither the street nor the email may be in it.
  // `sessionStorage` belongs to a single tab, and is checked after the order.
  assert.doesNotMatch(await page.evaluate(() => JSON.stringify(localStorage)), /Braga|budi@mail/);
  await chooseMethod(page, "Transfer Virtual Account", "BCA Virtual Account");
  await page.getByRole("checkbox").click();
  await placeOrderAndCheckAddress(page, GUEST_ADDRESS, "budi@mail.co");
  // `placeOrderAndCheckAddress` has already read the order number from the page, so the guest's
  // details must be gone by now.
  assert.doesNotMatch(await page.evaluate(() => JSON.stringify(sessionStorage)), /Braga|budi@mail/);
});

journey("Keeps the address and the points after linking a wallet on its website", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await shop.signIn();
  const noLinkedWallets = { status: true, response: "{}" };
  // Must be set up before the checkout opens, so that it starts without a linked wallet. The rule
  // covers four requests; later ones get the real answer, which can then include the new wallet.
  await interceptNextRequest({ path: "rest/V2/account/get-pay-account-app", times: 4, body: noLinkedWallets });
  await openCheckout(page);
  await chooseOfficeAddress(page);
  const pointsSwitch = page.getByRole("switch", { name: "Kelvanti Rewards Poin" });
  // The points take Rp 145.500 off the full total: 1.987.000 - 1.841.500. Playwright evaluates a
  // locator anew on each use, so this one and the switch still work after a reload.
  const reducedTotal = page.getByText("Total: Rp 1.841.500");
  await pointsSwitch.click();
  await reducedTotal.waitFor();
  await getButton(page, "Pilih Metode Lain").click();
  await getButton(page, "Pembayaran Instan").click();
  await getButton(page, "Hubungkan GoPay").click();
  await page.getByPlaceholder("Masukkan Nomor Handphone").fill("081234567890");
  await getButton(page, "VERIFIKASI SEKARANG").click();
  await page.getByLabel(/^PIN/).fill("123456");
  await page.getByText("Hubungkan", { exact: true }).click();
  // Linking leads away from the checkout and back. The reduced total shows that the points are
  // still in use.
  await reducedTotal.waitFor();
  await reloadAndOpenCheckout(page);
  await reducedTotal.waitFor();
  // After going back to the cart, the shopper must choose the points again.
  await reopenCheckoutFromCart(page);
  // Wait for the full total before using the switch. A click while the points are still on would
  // turn them off.
  await page.getByText("Total: Rp 1.987.000").waitFor();
  await pointsSwitch.click();
  await reducedTotal.waitFor();
  // The linked wallet is chosen, but its balance is too low for this order.
  await page.getByText(/^Saldo GoPay kamu tidak cukup/).waitFor();
  await chooseMethod(page, "Transfer Virtual Account", "BCA Virtual Account");
  await placeOrderAndCheckAddress(page, OFFICE_ADDRESS);
});

journey("Keeps the checkout choices when the session expires and the shopper signs in again", async (shop) => {
  const { page, interceptNextRequest, waitForMessage } = shop;
  await shop.signIn();
  await openCheckout(page);
  await chooseOfficeAddress(page);
  // The button is enabled once the checkout has settled after the change of address. Without this
  // wait, a request that still belongs to that change could use up the 401 below.
  await page.getByRole("button", { name: "Bayar sekarang", disabled: false }).waitFor();
  await interceptNextRequest({ method: "POST", path: "rest/V1/carts/mine/estimate-shipping-methods", status: 401 });
  await chooseMethod(page, "Transfer Virtual Account", "Mandiri Virtual Account");
  await waitForMessage("Sesi kamu sudah berakhir. Silakan masuk lagi.");
  // This button leads to the form, whose submit button has the same name and is clicked in
  // `signInWithForm`.
  await getButton(page, "MASUK").click();
  await signInWithForm(page);
  await waitForMessage("Selamat datang");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await getButton(page, "Belanja Sekarang").click();
  // The method was chosen just as the session expired, and must still be selected although the
  // journey doesn't choose it again.
  await page.getByText("Mandiri Virtual Account").waitFor();
  await placeOrderAndCheckAddress(page, OFFICE_ADDRESS);
});

journey("Keeps the guest's cart and address after signing in", async ({ page }) => {
  await checkOutAsGuest(page);
  await reopenCheckoutFromCart(page);
  await page.getByRole("radio", { name: /^Masuk/ }).click();
  await signInWithForm(page);
  await page.getByText(GUEST_ADDRESS).waitFor();
  // Uses the default email, because the order now belongs to the member, while the street must
  // still be the guest's.
  await placeOrderAndCheckAddress(page, GUEST_ADDRESS);
});

journey("Uses the member's own address if the guest's cart was empty", async ({ page }) => {
  await checkOutAsGuest(page);
  await getButton(page, "Kembali").click();
  // Deleting takes two steps: the product's button and then the confirmation "HAPUS". The pattern
  // is case-sensitive, so it can't match the confirmation.
  await page.getByRole("button", { name: /^Hapus/ }).click();
  await getButton(page, "HAPUS").click();
  await page.getByText("keranjang kamu masih kosong").waitFor();
  await page.getByRole("tab", { name: "Masuk" }).click();
  await getButton(page, "MASUK").click();
  await signInWithForm(page);
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await getButton(page, "Belanja Sekarang").click();
  await page.getByText(HOME_ADDRESS).filter({ visible: true }).waitFor();
  await placeOrderAndCheckAddress(page, HOME_ADDRESS);
});

journey("Deletes a guest's details when the order is found after a reload", async ({ page }) => {
  await checkOutAsGuest(page);
  await chooseMethod(page, "Transfer Virtual Account", "BCA Virtual Account");
  await page.getByRole("checkbox").click();
  // Must be set up before the click, or the response could reach the page first. The reload then
  // happens when the back end has the order but the page doesn't know it yet.
  const waitUntilOrderIsPlaced = await holdBackResponses(page, "**/payment-information");
  await getButton(page, "Bayar sekarang").click();
  await waitUntilOrderIsPlaced();
  await page.reload();
  await page.getByText("Nomornya ada di emailmu").waitFor();
  // Polls instead of checking once, because the shop may delete the details shortly after it shows
  // the message.
  await page.waitForFunction(() => !/Braga|budi@mail/.test(JSON.stringify(sessionStorage)));
  await addProductToCart(page);
  await getButton(page, "Belanja Sekarang").click();
  await page.getByRole("radio", { name: /Belanja sebagai tamu/ }).click();
  // A new cart leads to the guest form again. An empty email field shows that nothing of the
  // previous guest is filled in.
  assert.equal(await page.getByLabel("Email*").inputValue(), "");
});

const NAME_ERROR = "Nama hanya boleh berisi huruf, angka, spasi, titik, koma, apostrof, tanda hubung, dan &.";

/**
 * Follows the checkout's hint to the address, makes sure that the reason is visible there, and
 * opens the list of addresses. Both journeys below continue from that list.
 */
async function openAddressWithError(page: Page) {
  await page.getByText("Periksa lagi alamat atau toko pengambilan").click();
  await waitUntilFullyVisible(getByText(page, NAME_ERROR).last());
  await page.getByText("Pilih Alamat Lain").click();
}

journey("Leads guests to the recipient's name if an order is rejected because of it", async (shop) => {
  const { page } = shop;
  const saveRecipient = async (name: string) => {
    await page.getByLabel("Nama Anda").fill(name);
    await getButton(page, "Simpan").last().click();
  };
  await checkOutAsGuest(page);
  await page.getByText("Pilih Alamat Lain").click();
  // The slash isn't among the permitted characters. Saving the name still works, and the error
  // appears only after the click on the payment button.
  await saveRecipient("Ibu Ani / Pak Budi");
  await chooseMethod(page, "Transfer Virtual Account", "BCA Virtual Account");
  await page.getByRole("checkbox").click();
  await getButton(page, "Bayar sekarang").click();
  await shop.waitForMessage(NAME_ERROR);
  await openAddressWithError(page);
  await saveRecipient("Ibu Ani");
  await placeOrderAndCheckAddress(page, GUEST_ADDRESS, "budi@mail.co");
});

journey("Leads members to the recipient's name if the delivery is rejected because of it", async (shop) => {
  const { page } = shop;
  await shop.signIn("rizky@contoh.id");
  // Newer back ends already check the name when the delivery is saved.
  const body = {
    message: 'The shipping information was unable to be saved. Error: "%message"',
    parameters: { message: "The shipping address contains invalid data: First Name is not valid!" },
  };
  // Rejects only deliveries whose data contains an opening parenthesis, as in "M. Rizky (Kantor)
  // Nur'aini". Once the name is "M. Rizky", the request goes through to the back end.
  await page.route("**/shipping-information", (route) =>
    route.request().postData()?.includes("(") ? route.fulfill({ status: 400, json: body }) : route.continue(),
  );
  await addProductToCart(page);
  await getButton(page, "Belanja Sekarang").click();
  await openAddressWithError(page);
  await getButton(page, "Ubah Kantor").click();
  const nameField = page.getByLabel("Nama Anda");
  assert.equal(await nameField.inputValue(), "M. Rizky (Kantor) Nur'aini");
  await chooseRegion(page, "Kota", "Bogor");
  await chooseRegion(page, "Kecamatan", "Bogor Tengah");
  await getButton(page, "Simpan").last().click();
  // The text stops in the middle of the address, so the quotation mark stays open. The message
  // must name the address, since a member can have several.
  await shop.waitForMessage('Hapus tanda seperti ( ) atau / dari nama di alamat "Kantor, Perumahan Griya Asri');
  await nameField.fill("M. Rizky");
  await getButton(page, "Simpan").last().click();
  await shop.waitForMessage("Alamat berhasil diubah");
  await getButton(page, "Kembali").click();
  await chooseMethod(page, "Transfer Virtual Account", "BCA Virtual Account");
  await getButton(page, "Bayar sekarang").click();
  // Reaching this page is enough here, because the route above would have rejected the delivery if
  // the old name had still been sent.
  await getByText(page, "Menunggu Pembayaran").waitFor();
});
