import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { colorAttributeId, sizeAttributeId } from "../backend/catalog/productRecord.ts";
import { getDiscountPercent, isSoldOut, type Product, products } from "../backend/catalog/products.ts";
import { journey } from "./journey.ts";
import { chooseMethod } from "./openCheckout.ts";
import { productWithoutVariants } from "./productWithoutVariants.ts";
import { getButton, getByText } from "./visibleElements.ts";

const getAddToCartButton = (page: Page) => page.getByRole("button", { name: "Tambah", exact: true });
const getVariantOption = (page: Page, name: string) =>
  page.getByRole("dialog").getByRole("radio", { name, exact: true });

const isUncovered = (button: Element) => {
  const { x, y, width, height } = button.getBoundingClientRect();
  return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
};

function getAvailableSizes({ variants, sizes }: Product, color: string) {
  const availableVariants = variants.filter((variant) => variant.color?.label === color && variant.stock > 0);
  return sizes.filter((size) => availableVariants.some((variant) => variant.size === size));
}

/** Finds a product with a size that is available in its first colour, but not in its second. */
function findProductWithMissingSize() {
  for (const product of products) {
    const [firstColor, secondColor] = product.colors.map(({ id, label }) => ({
      id,
      label,
      sizes: getAvailableSizes(product, label),
    }));
    if (!firstColor || !secondColor || firstColor.sizes.length < 2 || secondColor.sizes.length < 2) continue;
    const missingSize = firstColor.sizes.find((size) => !secondColor.sizes.includes(size));
    if (missingSize) return { product, secondColor, missingSize };
  }
  throw new Error("Every product has all sizes in all colours.");
}

journey("Loads the names of the sizes again when the option sheet opens, and says when that fails", async (shop) => {
  const { page, waitForMessage } = shop;
  const { product, missingSize: size } = findProductWithMissingSize();
  let isOverloaded = true;
  const requests = "**/attribute-sets/**";
  await page.route(requests, (route) => (isOverloaded ? route.fulfill({ status: 504 }) : route.continue()));
  await page.goto(`/product/${product.id}`);
  await getAddToCartButton(page).click();
  const sheet = page.getByRole("dialog");
  await sheet.getByRole("button", { name: "Coba Lagi" }).waitFor();
  await sheet.getByRole("button", { name: "Tutup" }).click();
  await sheet.waitFor({ state: "detached" });
  isOverloaded = false;
  await getAddToCartButton(page).click();
  await getVariantOption(page, size.label).click();
  await page.getByRole("button", { name: "Pilih", exact: true }).click();
  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
});

journey("Sells a colour and size that the company has created after the app launch", async (shop) => {
  const { page, waitForMessage } = shop;
  const { product, secondColor } = findProductWithMissingSize();
  const size = secondColor.sizes[0]?.label ?? "";
  const namesAtLaunch = ["size", "color"].map((attribute_code) => ({
    attribute_code,
    options: [{ label: " ", value: "" }],
  }));
  await shop.interceptNextRequest({ path: "rest/V1/products/attribute-sets", body: namesAtLaunch });
  await page.goto(`/product/${product.id}`);
  await page.getByRole("radio", { name: `Warna ${secondColor.label}` }).click();
  await getAddToCartButton(page).click();
  await getVariantOption(page, size).click();
  await page.getByRole("button", { name: "Pilih", exact: true }).click();
  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
});

journey("Adds the chosen colour and size to the cart", async ({ page, findRequests, waitForMessage }) => {
  const { product, secondColor, missingSize } = findProductWithMissingSize();
  await page.goto(`/product/${product.id}`);
  const heading = page.getByRole("heading", { name: product.name });
  await page.getByText("Warna Terpilih:").waitFor();

  const headingBox = await heading.boundingBox();
  await getAddToCartButton(page).click();
  await page.getByText("Pilih Warna dan Ukuran").waitFor();
  const confirmButton = page.getByRole("button", { name: "Pilih", exact: true });
  assert.ok(await confirmButton.isDisabled());
  await getVariantOption(page, missingSize.label).waitFor();
  await getVariantOption(page, `Warna ${secondColor.label}`).click();
  await getVariantOption(page, missingSize.label).waitFor({ state: "detached" });
  const [size] = secondColor.sizes;
  assert.ok(size);
  await getVariantOption(page, size.label).click();
  await confirmButton.click();

  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
  assert.deepEqual(await heading.boundingBox(), headingBox, "The sheet must not move the page behind it.");
  const requests = await findRequests("POST", "rest/V1/guest-carts");
  assert.equal(requests.length, 2, "The first request creates the cart, and the second adds the item.");
  const [itemRequest] = await findRequests("POST", "rest/V1/guest-carts/");
  assert.ok(itemRequest);
  const { cartItem } = itemRequest.body as { cartItem: { sku: string; product_option: object } };
  assert.equal(cartItem.sku, product.sku);
  assert.deepEqual(cartItem.product_option, {
    extension_attributes: {
      configurable_item_options: [
        { option_id: colorAttributeId, option_value: secondColor.id },
        { option_id: sizeAttributeId, option_value: size.id },
      ],
    },
  });

  await page.getByRole("button", { name: "Ke Keranjang" }).click();
  await page.getByText(`${secondColor.label}/${size.label}`).waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await getAddToCartButton(page).waitFor();
});

journey("Keeps the option sheet open after a double tap on the size button", async ({ page, waitForMessage }) => {
  const hasOneSizeLeft = ({ variants }: Product) =>
    new Set(variants.flatMap(({ size, stock }) => (size && stock > 0 ? size.id : []))).size === 1;
  await page.goto(`/product/${products.find(hasOneSizeLeft)?.id}`);
  const confirmButton = page.getByRole("button", { name: "Pilih", exact: true });
  const sizeButton = page.getByRole("button", { name: /^Ukuran ./ });
  const box = await sizeButton.boundingBox();
  assert.ok(box);
  await sizeButton.click({ position: { x: 40, y: 3 } });
  // While the sheet slides in, this button is where the size button was.
  await confirmButton.waitFor();
  await page.mouse.click(box.x + 40, box.y + 3);
  await confirmButton.click();
  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
});

function findProductInStock(drawing: string) {
  const product = products.find(
    (candidate) =>
      candidate.look.drawing === drawing &&
      candidate.variants.length > 1 &&
      candidate.variants.every(({ stock }) => stock > 1) &&
      getDiscountPercent(candidate) > 0,
  );
  assert.ok(product);
  return product;
}

journey("Adds the colour that the shopper has tapped in a list to the cart", async ({ page, waitForMessage }) => {
  const lipstick = findProductInStock("lipstick");
  const tappedColor = lipstick.colors[1]?.label ?? "";
  const productButton = getButton(page, new RegExp(lipstick.name));
  const card = productButton.locator("..");
  await page.goto(`/category/${lipstick.subcategoryIds.at(-1)}`);
  await card.getByRole("radio").nth(1).click();
  await productButton.click();
  await page.getByText(`Warna Terpilih: ${tappedColor}`).waitFor();
  await getAddToCartButton(page).click();
  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
  await page.goto("/cart");
  await getByText(page, tappedColor).waitFor();
});

journey("Sells products that have only colours or only sizes, and orders them again", async (shop) => {
  const { page, waitForMessage } = shop;
  const lipstick = findProductInStock("lipstick");
  const perfume = findProductInStock("perfume");
  const chosenColor = lipstick.colors[1]?.label ?? "";
  const chosenSize = perfume.sizes[1]?.label ?? "";
  const waitForChosenOptions = () =>
    Promise.all([chosenColor, chosenSize].map((option) => getByText(page, option).waitFor()));
  await shop.signIn("sari@contoh.id");

  await page.goto(`/product/${lipstick.id}`);
  await getByText(page, `-${getDiscountPercent(lipstick)}%`).waitFor();
  await page.getByRole("radio", { name: `Warna ${chosenColor}` }).click();
  assert.equal(await page.getByRole("button", { name: /^Ukuran/ }).count(), 0);
  await getAddToCartButton(page).click();
  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");

  await page.goto(`/product/${perfume.id}`);
  await page.getByRole("button", { name: "Ukuran" }).waitFor();
  await page.getByRole("switch", { name: `Wishlist ${perfume.name}` }).click();
  await getButton(page, /^Wishlist, 1$/).click();
  await getButton(page, `Beli ${perfume.name}`).click();
  await getVariantOption(page, chosenSize).click();
  await getButton(page, "BELI").click();
  await waitForMessage("1 Produk Berhasil Masuk Keranjang");

  await page.goto("/cart");
  await waitForChosenOptions();
  await getButton(page, "Belanja Sekarang").click();
  await chooseMethod(page, "Pembayaran di Gerai Retail", /COD/);
  await getButton(page, "Bayar sekarang").click();
  await getButton(page, "Lihat Status Pesanan").click();
  await getButton(page, "BELI LAGI").click();
  await getButton(page, "Belanja Sekarang").waitFor();
  await waitForChosenOptions();
});

journey("Shows a description with the page builder's styles and a wide table", async ({ page }) => {
  const dress = products.find(({ look }) => look.drawing === "dress");
  await page.goto(`/product/${dress?.id}`);
  await getButton(page, "Detail").click();
  const description = page.frameLocator('iframe[title="Detail"]');
  const panel = description.locator("[data-pb-style]").first();
  await description.getByText("mudah dicuci").waitFor();
  assert.equal(await panel.evaluate((element) => getComputedStyle(element).backgroundColor), "rgb(0, 0, 0)");
  assert.ok(await description.getByText("Promo ini sudah berakhir").isHidden());
  assert.equal(await description.getByText("{{").count(), 0);

  const lastCell = description.getByRole("cell", { name: "Pinggul" });
  await lastCell.scrollIntoViewIfNeeded();
  const hasOnlyTableScrolled = await lastCell.evaluate((cell) => {
    const { right } = cell.getBoundingClientRect();
    return right <= window.innerWidth && window.scrollX === 0;
  });
  assert.ok(hasOnlyTableScrolled);
});

journey("Prevents adding sold-out products to the cart", async ({ page }) => {
  const soldOutProducts = products.filter(isSoldOut);
  for (const hasVariants of [true, false]) {
    const product = soldOutProducts.find(({ variants }) => variants.length > 0 === hasVariants);
    await page.goto(`/product/${product?.id}`);
    await page.getByText("SOLD OUT", { exact: true }).waitFor();
    assert.ok(await getAddToCartButton(page).isDisabled());
  }
});

journey(
  "Lets the shopper try again when the back end rejects a product",
  async ({ page, interceptNextRequest, waitForMessage }) => {
    await page.goto(`/product/${productWithoutVariants.id}`);
    await interceptNextRequest({
      method: "POST",
      path: "rest/V1/guest-carts/",
      status: 400,
      body: { message: "Stok tidak cukup." },
    });
    await getAddToCartButton(page).click();
    await waitForMessage("Stok tidak cukup.");
    await getAddToCartButton(page).click();
    await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
    const isButtonVisible = await page.getByRole("button", { name: "Ke Keranjang" }).evaluate(isUncovered);
    assert.ok(isButtonVisible, "The message covers the button.");
  },
);

journey("Opens a product from the cart, unless it is no longer sold", async (shop) => {
  const { page, interceptNextRequest } = shop;
  const cartItem = page.getByRole("button", { name: productWithoutVariants.name }).first();
  await page.goto(`/product/${productWithoutVariants.id}`);
  await getAddToCartButton(page).click();
  await page.getByRole("button", { name: "Ke Keranjang" }).waitFor();
  await page.goto("/");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await cartItem.click();
  await page.getByRole("heading", { name: "Penawaran Terbatas" }).waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await page.getByRole("button", { name: "Belanja Sekarang" }).waitFor();
  // The previous screen may request products too, so return an empty list several times.
  await interceptNextRequest({ route: "/rest/V1/products", body: { items: [] }, times: 9 });
  await cartItem.click();
  await page.getByText("Produk ini sudah tidak dijual.").waitFor();
});

journey("Opens a recommended product on top, and replaces the product by a related one", async ({ page }) => {
  const { product, secondColor } = findProductWithMissingSize();
  const title = page.getByRole("heading", { name: product.name, exact: true });
  const chosenPicture = page.locator(`img[src*="-${product.id}-${secondColor.id}-1.png"]`).first();
  const getFirstProductIn = (row: string) =>
    page.getByText(row, { exact: true }).locator("..").getByRole("button").first();

  await page.goto(`/product/${product.id}`);
  await page.getByRole("radio", { name: `Warna ${secondColor.label}` }).click();
  await chosenPicture.waitFor();
  await getFirstProductIn("Baru Untukmu").click();
  await title.waitFor({ state: "hidden" });
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await title.waitFor();
  assert.ok(await chosenPicture.isVisible());

  await getAddToCartButton(page).click();
  await getVariantOption(page, secondColor.sizes[0]?.label ?? "").click();
  await page.getByRole("button", { name: "Pilih", exact: true }).click();
  await page.getByRole("button", { name: "Ke Keranjang" }).waitFor();
  await getFirstProductIn("Kamu Mungkin Suka").click();
  await chosenPicture.waitFor({ state: "detached" });
  await getAddToCartButton(page).waitFor();
  await page.getByRole("button", { name: "Kembali" }).last().click();
  await page.getByRole("tab", { name: "Beranda" }).waitFor();
});

journey(
  "Shows coupons and installment plans, and keeps the focused element visible",
  async ({ page, interceptNextRequest }) => {
    const product = products.find(({ variants }) => variants.length > 0);
    const getCopyButton = (code: string) => page.getByRole("button", { name: `SALIN ${code}` });
    await interceptNextRequest({
      path: "rest/V1/getAtomeInstallmentPlan",
      status: 500,
      body: { message: "Layanan ditutup" },
    });
    await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
    await page.goto(`/product/${product?.id}`);
    await getCopyButton("HEMAT25").click();
    assert.equal(await page.evaluate(() => navigator.clipboard.readText()), "HEMAT25");
    // In the Tab order, the buttons at the bottom must come before the coupons.
    await getCopyButton("HEMAT25").focus();
    await page.keyboard.press("Shift+Tab");
    assert.ok(await getAddToCartButton(page).evaluate((button) => button === document.activeElement));
    await page.getByRole("heading", { name: "Kamu Mungkin Suka" }).waitFor();
    for (let count = 1; count <= 12; count++) {
      await page.keyboard.press("Tab");
      assert.ok(await page.locator(":focus").evaluate(isUncovered), `The element after ${count} tabs is covered.`);
    }
    // The pictures repeat endlessly, but Tab must visit each of them only once.
    const [firstPicture = "", ...otherPictures] = [1, 2, 3, 4].map((number) => `${product?.name} ${number}`);
    await page.getByRole("button", { name: firstPicture, exact: true }).focus();
    for (const name of [...otherPictures, "Bagikan"]) {
      const nextButton = page.getByRole("button", { name, exact: true });
      await nextButton.waitFor();
      await page.keyboard.press("Tab");
      assert.ok(await nextButton.evaluate((button) => button === document.activeElement), name);
    }

    await page.getByRole("button", { name: /^Bayar 30 hari 0% Rp/ }).click();
    await page.getByText("Simulasi Pembayaran").waitFor();
    await page.getByText("12 bulan").waitFor();
    await page.goBack();
    await page.getByText("Simulasi Pembayaran").waitFor({ state: "detached" });
    await getCopyButton("GAJIAN").waitFor();
    assert.equal(await page.getByRole("button", { name: /^3x Cicilan/ }).count(), 0);
  },
);

journey("Restores earlier products without requests when the shopper goes back", async ({ page, ...shop }) => {
  const currentScreen = page.locator("main:not([inert])");
  const productName = currentScreen.getByRole("heading").first();
  const deliverySection = currentScreen.getByRole("button", { name: "Pengiriman dan Pembayaran" });
  const recommendations = "Baru Untukmu";
  await page.goto("/product/1001");
  await deliverySection.click();
  const previousNames: string[] = [];
  for (let depth = 0; depth < 5; depth++) {
    const previousName = await productName.innerText();
    const row = currentScreen.getByRole("heading", { name: recommendations }).locator("..");
    await row
      .getByRole("button", { name: /Rp/ })
      .nth(depth % 2)
      .click();
    await productName.filter({ hasNotText: previousName }).waitFor();
    previousNames.unshift(previousName);
  }
  await currentScreen.getByRole("heading", { name: recommendations }).waitFor();
  // Only the three newest product screens may stay rendered, to save memory.
  assert.equal(await page.getByText(recommendations).count(), 3);

  await shop.clearRequestLog();
  for (const previousName of previousNames) {
    await page.goBack();
    await productName.filter({ hasText: previousName }).waitFor();
  }
  await deliverySection.and(page.getByRole("button", { expanded: true })).waitFor();
  assert.deepEqual(await shop.findRequests("GET", "rest"), []);
});
