import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { isSoldOut, type Product, products } from "../backend/catalog/products.ts";
import { journey } from "./journey.ts";

const addButton = (page: Page) => page.getByRole("button", { name: "Tambah", exact: true });
const option = (page: Page, name: string) => page.getByRole("dialog").getByRole("radio", { name, exact: true });

const isUncovered = (button: Element) => {
  const { x, y, width, height } = button.getBoundingClientRect();
  return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
};

const getAvailableSizes = ({ variants, sizes }: Product, color: string) =>
  sizes.filter((size) => variants.some((one) => one.size === size && one.color.label === color && one.stock > 0));

/** Finds a product with a size that is available in its first colour, but not in its second. */
function findProductWithUnevenSizes() {
  for (const product of products) {
    const [first, second] = product.colors.map(({ label }) => ({ label, sizes: getAvailableSizes(product, label) }));
    if (!first || !second || first.sizes.length < 2 || second.sizes.length < 2) continue;
    const onlyFirst = first.sizes.find((size) => !second.sizes.includes(size));
    if (onlyFirst) return { product, first, second, onlyFirst };
  }
  throw new Error("Every product has all sizes in all colours.");
}

journey("Adds the chosen colour and size to the cart", async ({ page, findRequests, waitForMessage }) => {
  const { product, second, onlyFirst } = findProductWithUnevenSizes();
  await page.goto(`/product/${product.id}`);
  const heading = page.getByRole("heading", { name: product.name });
  await page.getByText("Warna Terpilih:").waitFor();

  const place = await heading.boundingBox();
  await addButton(page).click();
  await page.getByText("Pilih Warna dan Ukuran").waitFor();
  const confirm = page.getByRole("button", { name: "Pilih", exact: true });
  assert.ok(await confirm.isDisabled());
  await option(page, onlyFirst.label).waitFor();
  await option(page, `Warna ${second.label}`).click();
  await option(page, onlyFirst.label).waitFor({ state: "detached" });
  const [size] = second.sizes;
  assert.ok(size);
  await option(page, size.label).click();
  await confirm.click();

  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
  assert.deepEqual(await heading.boundingBox(), place, "The page has moved under the sheet.");
  assert.equal((await findRequests("POST", "rest/V1/guest-carts")).length, 2, "One for the cart, one for the item.");
  const [item] = (await findRequests("POST", "rest/V1/guest-carts/")).map(({ body }) => body);
  const color = product.colors.find(({ label }) => label === second.label);
  const { sku, product_option } = (item as { cartItem: { sku: string; product_option: object } }).cartItem;
  assert.equal(sku, product.sku);
  assert.deepEqual(product_option, {
    extension_attributes: {
      configurable_item_options: [
        { option_id: "277", option_value: color?.id },
        { option_id: "558", option_value: size.id },
      ],
    },
  });

  await page.getByRole("button", { name: "Ke Keranjang" }).click();
  await page.getByText(`${second.label}/${size.label}`).waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await addButton(page).waitFor();
});

journey("Prevents adding sold-out products to the cart", async ({ page }) => {
  const soldOut = products.filter(isSoldOut);
  for (const hasSizes of [true, false]) {
    const product = soldOut.find(({ variants }) => variants.length > 0 === hasSizes);
    await page.goto(`/product/${product?.id}`);
    await page.getByText("SOLD OUT", { exact: true }).waitFor();
    assert.ok(await addButton(page).isDisabled());
  }
});

journey(
  "Lets the shopper try again when the back end rejects a product",
  async ({ page, interceptNextRequest, waitForMessage }) => {
    const product = products.find(({ variants, stock }) => variants.length === 0 && stock > 0);
    await page.goto(`/product/${product?.id}`);
    await interceptNextRequest({
      method: "POST",
      path: "rest/V1/guest-carts/",
      status: 400,
      body: { message: "Stok tidak cukup." },
    });
    await addButton(page).click();
    await waitForMessage("Stok tidak cukup.");
    await addButton(page).click();
    await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
    const isFree = await page.getByRole("button", { name: "Ke Keranjang" }).evaluate(isUncovered);
    assert.ok(isFree, "The message lies over the page.");
  },
);

journey("Opens a product from the cart, unless it is no longer sold", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const product = products.find(({ variants, stock }) => variants.length === 0 && stock > 0);
  const line = page.getByRole("button", { name: product?.name }).first();
  await page.goto(`/product/${product?.id}`);
  await addButton(page).click();
  await page.getByRole("button", { name: "Ke Keranjang" }).waitFor();
  await page.goto("/");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await line.click();
  await page.getByRole("heading", { name: "Penawaran Terbatas" }).waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await page.getByRole("button", { name: "Belanja Sekarang" }).waitFor();
  // The previous screen may request products too, so this response is used several times.
  await interceptNextRequest({ route: "/rest/V1/products", body: { items: [] }, times: 9 });
  await line.click();
  await page.getByText("Produk ini sudah tidak dijual.").waitFor();
});

journey("Opens a recommended product on top, and replaces the product by a related one", async ({ page }) => {
  const { product, second } = findProductWithUnevenSizes();
  const title = page.getByRole("heading", { name: product.name, exact: true });
  const color = product.colors.find(({ label }) => label === second.label);
  const chosenPicture = page.locator(`img[src*="-${product.id}-${color?.id}-1.png"]`).first();
  const firstOf = (row: string) => page.getByText(row, { exact: true }).locator("..").getByRole("button").first();

  await page.goto(`/product/${product.id}`);
  await page.getByRole("radio", { name: `Warna ${second.label}` }).click();
  await chosenPicture.waitFor();
  await firstOf("Baru Untukmu").click();
  await title.waitFor({ state: "hidden" });
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await title.waitFor();
  assert.ok(await chosenPicture.isVisible());

  await addButton(page).click();
  await option(page, second.sizes[0]?.label ?? "").click();
  await page.getByRole("button", { name: "Pilih", exact: true }).click();
  await page.getByRole("button", { name: "Ke Keranjang" }).waitFor();
  await firstOf("Kamu Mungkin Suka").click();
  await chosenPicture.waitFor({ state: "detached" });
  await addButton(page).waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await page.getByRole("tab", { name: "Beranda" }).waitFor();
});

journey(
  "Shows coupons and installment plans, and keeps the focused element visible",
  async ({ page, interceptNextRequest }) => {
    const product = products.find(({ variants }) => variants.length > 0);
    const copy = (code: string) => page.getByRole("button", { name: `SALIN ${code}` });
    await interceptNextRequest({
      path: "rest/V1/getAtomeInstallmentPlan",
      status: 500,
      body: { message: "Layanan ditutup" },
    });
    await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
    await page.goto(`/product/${product?.id}`);
    await copy("HEMAT25").click();
    assert.equal(await page.evaluate(() => navigator.clipboard.readText()), "HEMAT25");
    // In the Tab order, the buttons at the bottom come before the coupons and the recommendations.
    await copy("HEMAT25").focus();
    await page.keyboard.press("Shift+Tab");
    assert.ok(await addButton(page).evaluate((button) => button === document.activeElement));
    // The focused element must not be covered by these buttons or lie outside the screen.
    await page.getByRole("heading", { name: "Kamu Mungkin Suka" }).waitFor();
    for (let stop = 0; stop < 12; stop++) {
      await page.keyboard.press("Tab");
      assert.ok(await page.locator(":focus").evaluate(isUncovered), `Stop ${stop}`);
    }
    // The pictures repeat endlessly, but Tab must visit each of them only once.
    const [first = "", ...others] = ["1", "2", "3", "4"].map((place) => `${product?.name} ${place}`);
    await page.getByRole("button", { name: first, exact: true }).focus();
    for (const name of [...others, "Bagikan"]) {
      const following = page.getByRole("button", { name, exact: true });
      await following.waitFor();
      await page.keyboard.press("Tab");
      assert.ok(await following.evaluate((button) => button === document.activeElement), name);
    }

    await page.getByRole("button", { name: /^Bayar 30 hari 0% Rp/ }).click();
    await page.getByText("Simulasi Pembayaran").waitFor();
    await page.getByText("12 bulan").waitFor();
    await page.goBack();
    await page.getByText("Simulasi Pembayaran").waitFor({ state: "detached" });
    await copy("GAJIAN").waitFor();
    assert.equal(await page.getByRole("button", { name: /^3x Cicilan/ }).count(), 0);
  },
);

journey("Restores earlier products without requests when the shopper goes back", async ({ page, ...shop }) => {
  const shown = page.locator("main:not([inert])");
  const name = shown.getByRole("heading").first();
  const delivery = shown.getByRole("button", { name: "Pengiriman dan Pembayaran" });
  const recommended = "Baru Untukmu";
  await page.goto("/product/1001");
  await delivery.click();
  const names: string[] = [];
  for (let depth = 0; depth < 5; depth++) {
    const last = await name.innerText();
    const row = shown.getByRole("heading", { name: recommended }).locator("..");
    await row
      .getByRole("button", { name: /Rp/ })
      .nth(depth % 2)
      .click();
    await name.filter({ hasNotText: last }).waitFor();
    names.unshift(last);
  }
  await shown.getByRole("heading", { name: recommended }).waitFor();
  assert.equal(await page.getByText(recommended).count(), 3);

  await shop.clearRequestLog();
  for (const last of names) {
    await page.goBack();
    await name.filter({ hasText: last }).waitFor();
  }
  await delivery.and(page.getByRole("button", { expanded: true })).waitFor();
  assert.deepEqual(await shop.findRequests("GET", "rest"), []);
});
