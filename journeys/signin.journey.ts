import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { createProductOption } from "../backend/catalog/productRecord.ts";
import { products } from "../backend/catalog/products.ts";
import { addProductToCart, checkOutAsGuest, placeOrderAsGuest } from "./checkOutAsGuest.ts";
import { journey } from "./journey.ts";
import { productWithoutVariants } from "./productWithoutVariants.ts";
import { typeVerificationCode } from "./typeVerificationCode.ts";
import { waitForNextFrames, waitUntilResultAcceptsTaps } from "./waits.ts";

const getButton = (page: Page, name: string | RegExp) => page.getByRole("button", { name });

const getPasswordField = (page: Page) =>
  page.getByLabel("Password (minimal 8 karakter)", { exact: true }).filter({ visible: true });

journey("Adds a guest's product to the wishlist after signing in", async (shop) => {
  const { page, findRequests } = shop;
  await page.goto("/category/30111");
  await page.getByRole("heading", { name: "Blus" }).waitFor();
  await page
    .getByRole("switch", { name: /^Wishlist/i })
    .filter({ visible: true })
    .first()
    .click();
  await page.getByRole("tab", { name: "MASUK" }).waitFor();

  await page.getByLabel("Nomor Handphone / Email").fill("budi@contoh.id");
  await getPasswordField(page).fill("rahasia");
  await getButton(page, "MASUK").click();
  await page.getByText("Password minimal 8 karakter").waitFor();
  assert.equal((await findRequests("POST", "rest/V2/integration/customer/token")).length, 0);

  await getPasswordField(page).fill("rahasia123");
  await getButton(page, "MASUK").click();
  await page.getByText("WISHLIST", { exact: true }).waitFor();
  await page
    .getByRole("button", { name: /^Beli \D/ })
    .first()
    .waitFor();
  assert.equal((await findRequests("POST", "rest/V1/wishlists")).length, 1);
  assert.equal((await findRequests("POST", "rest/V2/integration/customer/token")).length, 1);

  // Going back must open the products, not the sign-in form.
  await getButton(page, "Kembali").last().click();
  await page.getByRole("heading", { name: "Blus" }).waitFor();
});

async function fillRegistrationForm(page: Page, email = "baru@contoh.id") {
  await page.getByRole("tab", { name: "DAFTAR" }).waitFor();
  await page.getByLabel("Email*").fill(email);
  await page.getByLabel("Nama Anda").fill("Sari Dewi");
  await page.getByLabel("Nomor Handphone*").fill("081298765432");
  await getPasswordField(page).fill("rahasia123");
}

journey("Keeps the typed text and even margins when a phone is unfolded", async ({ page }) => {
  await page.setViewportSize({ width: 344, height: 840 });
  await page.goto("/register");
  await fillRegistrationForm(page);
  const layouts = [
    { screenWidth: 440, margin: 43, formWidth: 354 },
    { screenWidth: 344, margin: 28, formWidth: 288 },
  ];
  for (const { screenWidth, margin, formWidth } of layouts) {
    await page.setViewportSize({ width: screenWidth, height: 840 });
    await waitForNextFrames(page);
    for (const element of [page.getByLabel("Nama Anda"), getButton(page, "DAFTAR")]) {
      const { x, width } = (await element.boundingBox()) ?? {};
      assert.deepEqual([x, width], [margin, formWidth]);
    }
  }
  assert.equal(await page.getByLabel("Nama Anda").inputValue(), "Sari Dewi");
});

journey("Corrects a typed text only when the field loses the focus", async ({ page }) => {
  const inspector = await page.context().newCDPSession(page);
  await page.goto("/register");
  for (const [label, correctedText] of [
    ["Email*", "nurainisiti"],
    ["Nama Anda", "Nuraini Siti"],
  ] as const) {
    const field = page.getByLabel(label);
    await field.fill(" Siti");
    await field.press("Home");
    // Android's keyboards replace the whole word with each letter, and keep it open until a space.
    for (const text of ["N", "Nu", "Nur'aini"]) {
      await inspector.send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });
    }
    assert.equal(await field.inputValue(), "Nur'aini Siti");
    await field.press("Enter");
    await page.waitForFunction((element) => document.activeElement !== element, await field.elementHandle());
    assert.equal(await field.inputValue(), correctedText);
  }
  // The form removes a pasted dial code at once, and puts a deleted first "0" back.
  const phoneField = page.getByLabel("Nomor Handphone*").last();
  await phoneField.fill("+62 812-9555-0142");
  for (const key of ["Home", "Delete", "0"]) await phoneField.press(key);
  assert.equal(await phoneField.inputValue(), "081295550142");
});

journey("Registers a new member after a wrong and a correct code", async ({ page, findRequests, waitForMessage }) => {
  await page.goto("/register");
  await fillRegistrationForm(page);
  // Safari enters today's date as soon as its calendar opens. The form must ignore this date.
  const today = await page.evaluate(() => new Date().toLocaleDateString("sv"));
  await getButton(page, /^Tanggal Lahir/).click();
  await page.locator("input[type=date]").fill(today);
  await getButton(page, "DAFTAR").click();
  const warning = page.getByText("Anda harus menyetujui Syarat & Ketentuan dan Kebijakan Privasi terlebih dahulu");
  await warning.waitFor();
  assert.equal((await findRequests("POST", "rest/V1/tavoCustomers")).length, 0);
  await page.getByRole("checkbox").check();
  await page.getByRole("checkbox").uncheck();
  assert.equal(await warning.count(), 0);

  await page.getByRole("link", { name: "Kebijakan Privasi" }).press("Enter");
  await page.getByRole("heading", { name: "KEBIJAKAN PRIVASI" }).waitFor();
  await page.goBack();
  await page.getByRole("checkbox").click();
  await getButton(page, "DAFTAR").click();
  await page.getByText("VERIFIKASI OTP").waitFor();
  const [registration] = await findRequests("POST", "rest/V1/tavoCustomers");
  assert.partialDeepStrictEqual(registration?.body, { tavo_customer: { gender_id: 3, birth_date: "1970-01-01" } });
  await getButton(page, /^KIRIM ULANG \(\d+\)$/).waitFor();

  await typeVerificationCode(page, "1111");
  await waitForMessage("Kode salah");
  assert.equal(await page.getByLabel("Digit 1").inputValue(), "");
  // After "123", the focus is in the empty fourth box. Two presses must delete "3" and "2".
  await page.keyboard.type("123");
  await page.keyboard.press("Backspace");
  await page.keyboard.press("Backspace");
  const digits = await page
    .getByLabel(/^Digit/)
    .evaluateAll((boxes) => boxes.map((box) => (box as HTMLInputElement).value));
  assert.deepEqual(digits, ["1", "", "", ""]);
  // Typing "1" again in a box that already contains it must move the focus to the next box.
  await page.getByLabel("Digit 1").click();
  // Send the request twice, as browsers may do after a lost connection. The second response is an error, because the
  // account exists already.
  await page.route("**/tavoCustomers/activate", async (route) => {
    await route.fetch().catch(() => undefined);
    await route.continue();
  });
  await page.keyboard.type("1234", { delay: 50 });
  await page.getByRole("tab", { name: "Akun" }).waitFor();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
  assert.equal(await page.getByText("Kode salah").count(), 0, "The old error message must disappear.");
  const activationRequests = await findRequests("POST", "rest/V1/tavoCustomers/activate");
  assert.equal(activationRequests.length, 3);
});

journey("Asks a new member to sign in when the automatic sign-in fails", async (shop) => {
  const { page, interceptNextRequest, waitForMessage } = shop;
  await page.goto("/register");
  await fillRegistrationForm(page);
  await page.getByRole("checkbox").click();
  await getButton(page, "DAFTAR").click();
  await page.getByText("VERIFIKASI OTP").waitFor();
  await interceptNextRequest({ path: "rest/V2/integration/customer/token", status: 500, times: 5 });
  await typeVerificationCode(page, "1234");
  await waitForMessage("Akunmu sudah dibuat. Silakan masuk.");
  await page.getByRole("tab", { name: "DAFTAR" }).click();
  await getButton(page, "DAFTAR").click();
  await waitForMessage("Akunmu sudah dibuat. Silakan masuk.");
  await getButton(page, "MASUK").click();
  await waitForMessage("Selamat datang, Sari!");
});

const getVisibleTextField = (page: Page, name: string) =>
  page.getByRole("textbox", { name, exact: true }).filter({ visible: true });

async function requestPasswordReset(page: Page) {
  await page.getByText("LUPA PASSWORD?").click();
  await getVisibleTextField(page, "Nomor Handphone*").fill("081234567890");
  await getButton(page, "KIRIM KODE OTP").click();
}

async function setNewPassword(page: Page, code: string) {
  await typeVerificationCode(page, code);
  await getVisibleTextField(page, "Password (minimal 8 karakter)").fill("Baru'12345");
  await getVisibleTextField(page, "Konfirmasi Password").fill("Baru'12345");
  await getButton(page, "UBAH PASSWORD").click();
}

journey(
  "Replaces a forgotten password after checking a code",
  async ({ page, interceptNextRequest, waitForMessage }) => {
    const requestCode = async () => {
      await page.getByRole("tab", { name: "Masuk" }).click();
      await getButton(page, "MASUK").click();
      await getButton(page, "MASUK").last().waitFor();
      await requestPasswordReset(page);
    };
    await page.goto("/");
    await interceptNextRequest({
      path: "rest/V1/tavoCustomers/forgotten-password",
      body: { outcomeMessage: "Nomor tidak dikenal" },
    });
    await requestCode();
    await waitForMessage("Nomor tidak dikenal");
    await getButton(page, "KIRIM KODE OTP").click();
    await typeVerificationCode(page, "1111");
    await getVisibleTextField(page, "Konfirmasi Password").waitFor();
    await page.goBack();
    await getButton(page, "KIRIM KODE OTP").click();
    await setNewPassword(page, "1111");
    await waitForMessage("Kode salah");
    await requestCode();
    await setNewPassword(page, "1234");
    await waitForMessage("Password berhasil diubah.");

    await getButton(page, "MASUK").click();
    await page.getByLabel("Nomor Handphone / Email").fill("081234567890");
    await getPasswordField(page).fill("Baru'12345");
    await getButton(page, "MASUK").last().click();
    await waitForMessage("Selamat datang, Sari!");
  },
);

journey("Returns to a guest's order after registration, and assigns it to the new member", async (shop) => {
  const { page, waitForMessage } = shop;
  await placeOrderAsGuest(page, "Transfer Bank (Verifikasi Manual)", /Lainnya/);
  const accountNumber = page.getByText("000-000-0001").filter({ visible: true });
  await waitUntilResultAcceptsTaps(page, "BUAT AKUN");
  await getButton(page, "BUAT AKUN").click();
  await page.getByRole("tab", { name: "MASUK" }).click();
  await requestPasswordReset(page);
  await setNewPassword(page, "1234");
  await waitForMessage("Password berhasil diubah.");
  await accountNumber.waitFor();

  await getButton(page, "BUAT AKUN").click();
  await fillRegistrationForm(page, "budi@mail.co");
  await page.getByRole("checkbox").filter({ visible: true }).click();
  await getButton(page, "DAFTAR").click();
  await typeVerificationCode(page, "1234");
  await accountNumber.waitFor();
  await page.getByText(/^\+\d+ Kelvanti Rewards Poin$/).waitFor();
  await getButton(page, "Lihat Status Pesanan").click();
  await page.getByText("RINCIAN PESANAN").waitFor();
  await page.goBack();
  await getButton(page, /^88\d+ Menunggu Pembayaran/).waitFor();
});

journey("Signs the shopper in and out in all browser tabs", async ({ page }) => {
  await page.goto(`/product/${productWithoutVariants.id}`);
  await getButton(page, "Tambah").click();
  await getButton(page, "Ke Keranjang").waitFor();

  const otherTab = await page.context().newPage();
  await otherTab.goto("/login");
  await otherTab.getByLabel("Nomor Handphone / Email").fill("sari@contoh.id");
  await getPasswordField(otherTab).fill("rahasia123");
  await getButton(otherTab, "MASUK").last().click();
  await otherTab.getByText("Selamat datang, Sari!").waitFor();

  // A tap waits for rendering, and browsers hardly render tabs in the background. So bring the first tab to the front.
  await page.bringToFront();
  await getButton(page, "Ke Keranjang").click();
  await page.getByRole("tab", { name: "Akun" }).waitFor();
  await page.getByText(productWithoutVariants.name, { exact: true }).last().waitFor();

  await otherTab.bringToFront();
  await otherTab.getByRole("tab", { name: "Akun" }).click();
  await getButton(otherTab, "KELUAR").click();
  await page.getByText("Sesi kamu sudah berakhir. Silakan masuk lagi.").waitFor();
  await getButton(page, "DAFTAR").waitFor();
});

async function signInWithFullCart(page: Page) {
  await page.getByLabel("Nomor Handphone / Email").fill("budi@contoh.id");
  await getPasswordField(page).fill("rahasia123");
  await getButton(page, "MASUK").last().click();
}

const SAVED_PRODUCTS_MESSAGE = "Isi keranjangmu bertambah dengan produk yang dulu kamu masukkan.";

journey("Shows older products of the member's cart after a sign-in before the checkout", async (shop) => {
  const { page, waitForMessage } = shop;
  await addProductToCart(page);
  await getButton(page, "Belanja Sekarang").click();
  await signInWithFullCart(page);
  await waitForMessage(SAVED_PRODUCTS_MESSAGE);
  const productList = getButton(page, "Lihat Detail Pesanan");
  await productList.waitFor();
  assert.equal(await productList.getAttribute("aria-expanded"), "true");
});

journey("Opens the cart if a sign-in can't add the guest's products, and adds them later", async ({ page }) => {
  await addProductToCart(page);
  const mergeUrl = /carts\/mine\/merge/;
  await page.route(mergeUrl, (route) => route.fulfill({ status: 503, json: { message: "" } }));
  await getButton(page, "Belanja Sekarang").click();
  await signInWithFullCart(page);
  const retryButton = getButton(page, "Coba Lagi");
  await retryButton.waitFor();
  const quantities = page.getByRole("textbox", { name: /^Jumlah/ });
  const olderItemCount = await quantities.count();
  assert.ok(olderItemCount > 0);

  await page.unroute(mergeUrl);
  await retryButton.click();
  await page.getByLabel(`Jumlah ${productWithoutVariants.name}`, { exact: true }).waitFor();
  await retryButton.waitFor({ state: "detached" });
  assert.equal(await quantities.count(), olderItemCount + 1);
  await getButton(page, "Belanja Sekarang").click();
  await page.getByText("Lihat Detail Pesanan").waitFor();
});

journey("Offers payment methods although the member's cart can't be loaded at first after a sign-in", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await addProductToCart(page);
  await getButton(page, "Belanja Sekarang").click();
  await interceptNextRequest({ method: "GET", route: "/rest/V2/carts/mine", status: 503 });
  await signInWithFullCart(page);
  await getButton(page, "Pilih Metode Lain").click();
  await getButton(page, "Transfer Virtual Account").waitFor();
});

journey("Says at app launch that the session has expired, and lets the guest go on shopping", async (shop) => {
  const { page, waitForMessage } = shop;
  await shop.signIn();
  await shop.interceptNextRequest({ method: "GET", path: "rest/V1/customers/me", status: 401 });
  await page.goto(`/product/${productWithoutVariants.id}`);
  await waitForMessage("Sesi kamu sudah berakhir. Silakan masuk lagi.");
  await getButton(page, "Tambah").click();
  await getButton(page, "Ke Keranjang").click();
  await getButton(page, "Belanja Sekarang").click();
  await signInWithFullCart(page);
  await waitForMessage(SAVED_PRODUCTS_MESSAGE);
});

journey("Shows older products of the member's cart after a sign-in in another browser tab", async ({ page }) => {
  await checkOutAsGuest(page);
  const otherTab = await page.context().newPage();
  await otherTab.goto("/login");
  await signInWithFullCart(otherTab);
  await otherTab.getByText("Selamat datang, Budi!").waitFor();
  await page.bringToFront();
  await page.getByText(SAVED_PRODUCTS_MESSAGE).waitFor();
  await getButton(page, "Lihat Detail Pesanan").and(page.locator("[aria-expanded=true]")).waitFor();
});

journey("Moves a guest's items one by one when the carts can't be merged", async (shop) => {
  const { page, interceptNextRequest, waitForMessage } = shop;
  const productWithVariants = products.find(({ variants }) => variants.some(({ stock }) => stock > 1));
  const variant = productWithVariants?.variants.find(({ stock }) => stock > 1);
  assert.ok(productWithVariants && variant);
  const cartId = await (await page.request.post("/rest/V1/guest-carts")).json();
  const cartItems = [
    { sku: productWithoutVariants.sku, qty: 1 },
    { sku: productWithVariants.sku, qty: 2, product_option: createProductOption(variant) },
  ];
  for (const cartItem of cartItems) {
    await page.request.post(`/rest/V1/guest-carts/${cartId}/items`, { data: { cartItem } });
  }
  await page.request.put(`/rest/V1/guest-carts/${cartId}/coupons/KAWAN`);
  await page.goto("/login");
  await page.evaluate((id) => localStorage.setItem("GUEST_CART_ID_KEY", id), cartId);

  await interceptNextRequest({ path: "rest/V1/carts/mine/merge", status: 400 });
  await interceptNextRequest({ path: "rest/V1/carts/mine/items", status: 400 });
  await page.getByLabel("Nomor Handphone / Email").fill("sari@contoh.id");
  await getPasswordField(page).fill("rahasia123");
  await getButton(page, "MASUK").last().click();
  await waitForMessage(`Tidak bisa dimasukkan ke keranjang: ${productWithoutVariants.name}.`);
  await page.getByRole("tab", { name: "Keranjang" }).click();
  const quantity = page.getByRole("textbox", { name: /^Jumlah/ });
  await quantity.waitFor();
  assert.equal(await quantity.getAttribute("aria-label"), `Jumlah ${productWithVariants.name}`);
  assert.equal(await quantity.inputValue(), "2");
  await page.getByText("KAWAN", { exact: true }).waitFor();
});
