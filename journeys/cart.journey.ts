import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { addProductToCart } from "./checkOutAsGuest.ts";
import { journey, type Shop } from "./journey.ts";
import { productWithoutVariants } from "./productWithoutVariants.ts";
import { waitUntilFullyVisible } from "./waits.ts";

async function openCartWithVoucher({ page, signIn }: Shop) {
  const headers = await signIn();
  await page.request.put("/rest/V1/carts/mine/coupons/HEMAT25", { headers });
  await page.goto("/");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await getQuantityFields(page).first().waitFor();
}

const getQuantityFields = (page: Page) => page.getByRole("textbox", { name: /^Jumlah/ });
const parseAmounts = (text: string | null) =>
  (text?.match(/Rp [\d.]+/g) ?? []).map((amount) => Number(amount.replace(/\D/g, "")));

const readSummaryAmount = async (page: Page, label: string) =>
  parseAmounts(await page.getByText(label, { exact: true }).locator("..").textContent())[0];

async function readCartItem(quantityField: Locator) {
  const item = quantityField.locator("xpath=ancestor::div[contains(., 'Rp')][1]");
  const prices = parseAmounts(await item.textContent());
  const quantity = Number(await quantityField.inputValue());
  // The original price comes last. An item without a discount has only one price.
  return { quantity, price: prices[0] ?? 0, originalPrice: prices.at(-1) ?? 0 };
}

async function assertTotalsAreCorrect(page: Page) {
  const fields = await getQuantityFields(page).all();
  const items = await Promise.all(fields.map(readCartItem));
  const calculateSum = (values: number[]) => values.reduce((sum, value) => sum + value, 0);
  const originalTotal = calculateSum(items.map(({ quantity, originalPrice }) => quantity * originalPrice));
  const discountedTotal = calculateSum(items.map(({ quantity, price }) => quantity * price));
  const voucherValue = 25_000;
  assert.ok(originalTotal > discountedTotal && discountedTotal > voucherValue);
  assert.equal(await readSummaryAmount(page, "Total Harga"), originalTotal);
  assert.equal(await readSummaryAmount(page, "Total Diskon"), originalTotal - discountedTotal);
  assert.equal(await readSummaryAmount(page, "Total Promo"), voucherValue);
  assert.equal(await readSummaryAmount(page, "Total Pembayaran"), discountedTotal - voucherValue);
  const productCount = calculateSum(items.map(({ quantity }) => quantity));
  await page.getByText(`${productCount} Produk`).waitFor();
}

journey("Updates the totals after each change of a quantity", async (shop) => {
  const { page, interceptNextRequest, findRequests } = shop;
  await openCartWithVoucher(shop);
  await assertTotalsAreCorrect(page);
  const field = getQuantityFields(page).first();
  const plusButton = page.getByRole("button", { name: /^Tambah/ }).first();
  const minusButton = page.getByRole("button", { name: /^Kurangi/ }).first();
  const loadingIndicator = page.getByText("Sedang Proses, harap tunggu");

  const changes = [
    {
      name: "plus button while the field has the focus",
      quantity: "3",
      act: () => field.click().then(() => plusButton.click()),
    },
    { name: "minus button", quantity: "2", act: () => minusButton.click() },
    { name: "typing", quantity: "4", act: () => field.fill("4").then(() => field.press("Enter")) },
  ];
  for (const { name, quantity, act } of changes) {
    const previousQuantity = await field.inputValue();
    await interceptNextRequest({ method: "PUT", path: "rest/V1/carts/mine/items", delay: 1500 });
    const totalsResponse = page.waitForResponse(/totals/);
    await act();
    await loadingIndicator.waitFor();
    assert.equal(await field.inputValue(), previousQuantity, `${name}: the back end hasn't responded yet`);
    await totalsResponse;
    await loadingIndicator.waitFor({ state: "detached" });
    assert.equal(await field.inputValue(), quantity, name);
    await assertTotalsAreCorrect(page);
  }

  // Tapping the button also submits the typed quantity. The checkout must open only if the back end accepts this
  // quantity.
  const checkoutButton = page.getByRole("button", { name: "Belanja Sekarang" });
  await field.fill("999");
  await checkoutButton.click();
  await shop.waitForMessage("Stok produk ini tidak cukup");
  assert.equal(await field.inputValue(), "4");
  await assertTotalsAreCorrect(page);
  await field.fill("2");
  await interceptNextRequest({ method: "PUT", path: "rest/V1/carts/mine/items", delay: 1500 });
  await checkoutButton.hover();
  await page.mouse.down();
  // The loading indicator covers the button before the finger is lifted. The tap must still count.
  await loadingIndicator.waitFor();
  await page.mouse.up();
  await page.getByText("Alamat Pengiriman").waitFor();
  assert.equal((await findRequests("PUT", "rest/V1/carts/mine/items")).length, 5, "Each change must be sent once.");
});

journey("Keeps the quantity visible when the on-screen keyboard opens", async (shop) => {
  const { page } = shop;
  await openCartWithVoucher(shop);
  const lastQuantity = getQuantityFields(page).last();
  await lastQuantity.click();
  await page.setViewportSize({ width: 390, height: 480 });
  await waitUntilFullyVisible(lastQuantity);
});

journey("Asks for confirmation before it removes an item from the cart", async (shop) => {
  const { page, findRequests } = shop;
  await openCartWithVoucher(shop);
  const itemCount = await getQuantityFields(page).count();
  const confirmation = page.getByText("Hapus dari keranjang?");
  for (const buttonName of ["BATALKAN", "HAPUS"]) {
    await page
      .getByRole("button", { name: /^Kurangi/ })
      .last()
      .click();
    await confirmation.waitFor();
    assert.equal((await findRequests("DELETE", "rest/V1/carts/mine/items")).length, 0);
    await page.getByRole("button", { name: buttonName, exact: true }).click();
    await confirmation.waitFor({ state: "detached" });
  }
  await getQuantityFields(page)
    .nth(itemCount - 1)
    .waitFor({ state: "detached" });
  await assertTotalsAreCorrect(page);
});

journey("Removes a sold-out product that the wishlist refuses, and opens the checkout", async (shop) => {
  const { page } = shop;
  await openCartWithVoucher(shop);
  const { name } = await (await page.request.post("/_control/sold-out-item")).json();
  await page.reload();
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await page.getByText(name, { exact: true }).waitFor();
  await page.getByRole("button", { name: "Belanja Sekarang" }).click();
  await page.getByRole("button", { name: "HAPUS", exact: true }).click();
  await shop.waitForMessage(`tidak bisa disimpan di wishlist: ${name}.`);
  await page.getByText("Lihat Detail Pesanan").click();
  await page.getByText(name, { exact: true }).filter({ visible: true }).waitFor({ state: "detached" });
});

journey("Opens the home page from an empty cart", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await page.getByText("Wah, keranjang kamu masih kosong nih").waitFor();
  await page.getByText("Pilihan Untukmu").waitFor();
  await page.getByRole("button", { name: "Belanja Sekarang" }).click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
});

journey("Keeps a guest's cart after a reload", async ({ page, waitForMessage }) => {
  await page.goto(`/product/${productWithoutVariants.id}`);
  await page.getByRole("button", { name: "Tambah", exact: true }).click();
  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
  await page.reload();
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await getQuantityFields(page).waitFor();
  await page.getByText(productWithoutVariants.name, { exact: true }).first().waitFor();
});

journey("Gives a guest a new cart after the back end has deleted the old one", async ({ page }) => {
  await addProductToCart(page);
  await getQuantityFields(page).waitFor();
  // The back end deletes carts that haven't changed for 30 days. After a reset, it doesn't know the cart, either.
  await page.request.post("/_control/reset");
  await addProductToCart(page);
  await getQuantityFields(page).waitFor();
  assert.equal(await getQuantityFields(page).inputValue(), "1");
});

journey("Keeps the keyboard focus in the cart when its items change", async (shop) => {
  const { page } = shop;
  await openCartWithVoucher(shop);
  const getFieldLabel = async (index: number) =>
    (await getQuantityFields(page).nth(index).getAttribute("aria-label")) ?? "";
  const [firstField, secondField] = [await getFieldLabel(0), await getFieldLabel(1)];
  const [firstProduct, secondProduct] = [firstField, secondField].map((label) => label.replace("Jumlah ", ""));
  const pressKeys = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  const waitForFocus = (label?: string) =>
    page.waitForFunction((expected) => document.activeElement?.ariaLabel === expected, label);
  await getQuantityFields(page).first().focus();
  // Coming back to the field with the keyboard selects its text, so that the typed quantity replaces the old one.
  await pressKeys("Tab", "Shift+Tab");
  for (const quantity of ["3", "1"]) {
    await Promise.all([page.waitForResponse(/totals/), pressKeys(quantity, "Enter")]);
    await page.getByText("Sedang Proses").waitFor({ state: "detached" });
    await waitForFocus(firstField);
    assert.equal(await getQuantityFields(page).first().inputValue(), quantity);
  }
  // Leaving the field with the quantity 0 opens a dialog. When the dialog closes, the focus must return to the field.
  await pressKeys("0", "Tab");
  await page.getByRole("dialog").waitFor();
  await pressKeys("Escape");
  await waitForFocus(firstField);
  await pressKeys("Shift+Tab", "Shift+Tab");
  await waitForFocus(`Hapus ${firstProduct}`);
  await pressKeys("Enter");
  await page.getByRole("dialog").waitFor();
  await pressKeys("Tab", "Tab", "Enter");
  await waitForFocus(secondProduct);
});

journey("Keeps the bar at the bottom readable when the text is twice as large", async (shop) => {
  const { page } = shop;
  await page.setViewportSize({ width: 360, height: 740 });
  await openCartWithVoucher(shop);
  await page.addStyleTag({ content: "html { text-size-adjust: 200% !important }" });
  for (const title of ["Belanja Sekarang", "Bayar sekarang"]) {
    const button = page.getByRole("button", { name: title });
    await button.click({ trial: true });
    const readBox = (locator: Locator) => locator.filter({ visible: true }).last().boundingBox();
    const totalBox = await readBox(page.getByText(/^Total:/));
    const taxBox = await readBox(page.getByText("(Termasuk PPN)"));
    const buttonBox = await readBox(button);
    assert.ok(totalBox && taxBox && buttonBox);
    assert.ok(totalBox.y > 300, "The bar covers the products.");
    assert.ok(totalBox.y + totalBox.height <= taxBox.y, "The tax note covers the total.");
    assert.ok(taxBox.y + taxBox.height <= buttonBox.y, "The button covers the tax note.");
    await button.click();
  }
  await page.getByText("Menunggu Pembayaran").waitFor();
});
