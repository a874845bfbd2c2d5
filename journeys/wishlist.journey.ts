import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { disabledProducts } from "../backend/catalog/products.ts";
import { journey, type Shop } from "./journey.ts";
import { getButton } from "./visibleElements.ts";
import { holdNextRequest, waitUntilRequestsAreSent } from "./waits.ts";

const getVariantOption = (page: Page, name: string | RegExp) => page.getByRole("dialog").getByRole("radio", { name });

/** Ignores product cards with the badge "Beli 3 & Hemat", because their names start with "Beli", too. */
const getFirstBuyButton = (page: Page) => getButton(page, /^Beli \D/).first();

async function signInAndOpenWishlist({ page, signIn }: Shop) {
  await signIn();
  await page.goto("/");
  await page.getByRole("heading", { name: "Terlaris Minggu Ini" }).waitFor();
  await getButton(page, /^Wishlist/i)
    .first()
    .click();
  await getFirstBuyButton(page).waitFor();
}

journey("Adds a wishlist product to the cart after size and colour are chosen", async (shop) => {
  const { page, findRequests } = shop;
  await signInAndOpenWishlist(shop);
  await getFirstBuyButton(page).click();
  const buyButton = getButton(page, "BELI");
  await getVariantOption(page, /^M$/).waitFor();
  assert.ok(await buyButton.isDisabled());
  await getVariantOption(page, /^M$/).click();
  await buyButton.click();
  await shop.waitForMessage("Pilih Ukuran dan Warna");
  await getVariantOption(page, /^Warna/)
    .first()
    .click();
  await shop.interceptNextRequest({ method: "POST", path: "rest/V1/carts/mine/items", delay: 1500 });
  await buyButton.press("Enter");
  await shop.waitForMessage("Sedang Proses");
  // While the request is pending, Tab must not move the focus into the page.
  await page.keyboard.press("Tab");
  assert.equal(await page.evaluate(() => document.activeElement?.closest("main")), null);
  await shop.waitForMessage("1 Produk Berhasil Masuk Keranjang");
  assert.equal((await findRequests("POST", "rest/V1/carts/mine/items")).length, 1);
  await page.getByText("LIHAT", { exact: true }).click();
  await page.getByRole("heading", { name: /KERANJANG/i }).waitFor();
});

journey("Says that a wishlist product is no longer sold", async (shop) => {
  const { page } = shop;
  const [product] = disabledProducts;
  await signInAndOpenWishlist(shop);
  await getButton(page, `Beli ${product?.name}`).click();
  await shop.waitForMessage("Produk ini sudah tidak dijual.");
  await getButton(page, product?.name ?? "").click();
  await page.getByRole("main").getByText("Produk ini sudah tidak dijual.").waitFor();
});

journey("Opens the wishlist before the member's profile is loaded", async (shop) => {
  await shop.interceptNextRequest({ method: "GET", path: "rest/V1/customers/me", delay: 5000 });
  await signInAndOpenWishlist(shop);
});

journey("Preselects the colour that the member chose on the wishlist", async (shop) => {
  const { page } = shop;
  await signInAndOpenWishlist(shop);
  const color = page.getByRole("radio", { name: /^Warna/ }).nth(1);
  const colorName = (await color.getAttribute("aria-label")) ?? "";
  await color.click();
  // Removing another product must not reset the chosen colour.
  const removeOtherProduct = page.getByRole("switch", { name: /^Wishlist / }).nth(1);
  const otherProduct = (await removeOtherProduct.getAttribute("aria-label")) ?? "";
  const { x = 0, y = 0 } = (await removeOtherProduct.boundingBox()) ?? {};
  await removeOtherProduct.click();
  await page.getByRole("switch", { name: otherProduct }).waitFor({ state: "detached" });
  // The next product's button is at this position now.
  await page.touchscreen.tap(x + 10, y + 10);
  await getFirstBuyButton(page).click();
  await page.getByRole("dialog").getByRole("radio", { name: colorName, checked: true }).waitFor();
  const removals = await shop.findRequests("POST", "rest/V1/wishlists/remove");
  assert.equal(removals.length, 1, "The second tap has removed the next product, too.");
});

/** Runs in the page. Taps another button on the same spot before, and lifts the finger when the heart has moved away. */
function tapMovingHeart(heart: Element) {
  const { x, y } = heart.getBoundingClientRect();
  const tap = (element: Element | null, ...events: string[]) => {
    for (const event of events)
      element?.dispatchEvent(new PointerEvent(event, { clientX: x, clientY: y, bubbles: true }));
  };
  tap(document.querySelector("button"), "pointerdown", "pointerup");
  tap(heart, "pointerdown");
  tap(document.body, "pointerup", "mouseup");
}

journey("Keeps a product if its heart moves away during a second tap", async (shop) => {
  const { page, findRequests } = shop;
  await signInAndOpenWishlist(shop);
  await page
    .getByRole("switch", { name: /^Wishlist / })
    .first()
    .evaluate(tapMovingHeart);
  await waitUntilRequestsAreSent(page);
  assert.deepEqual(await findRequests("POST", "rest/V1/wishlists/remove"), []);
});

journey("Removes several wishlist products in a single request", async (shop) => {
  const { page, findRequests, interceptNextRequest, waitForMessage } = shop;
  await signInAndOpenWishlist(shop);
  const checkboxes = page.getByRole("checkbox");
  await getButton(page, /^hapus dari wishlist$/i).click();
  // The second tap on the first product deselects it.
  for (const index of [2, 0, 1, 0]) await checkboxes.nth(index).click();
  const selectedProducts = await Promise.all([2, 1].map((index) => checkboxes.nth(index).getAttribute("aria-label")));
  await getButton(page, "HAPUS DARI WISHLIST").last().click();
  const removeRequest = { method: "POST", path: "rest/V1/wishlists/remove" };
  await interceptNextRequest({ ...removeRequest, status: 400, body: { message: "Coba sebentar lagi" } });
  await getButton(page, "HAPUS").click();
  await waitForMessage("Coba sebentar lagi");
  await getButton(page, "BATALKAN").waitFor();
  const releaseRequest = await holdNextRequest(page, `**/${removeRequest.path}`);
  await getButton(page, "HAPUS").click();
  await getButton(page, "BATALKAN").waitFor({ state: "detached" });
  await getButton(page, "TUTUP").click();
  await waitForMessage("Sedang Proses");
  await releaseRequest();
  await waitForMessage("Barang berhasil dihapus dari Wishlist");
  const requests = await findRequests(removeRequest.method, removeRequest.path);
  const [firstBody, ...otherBodies] = requests.map(({ body }) => body);
  assert.match(JSON.stringify(firstBody), /^{"items":"\d+,\d+"}$/);
  assert.deepEqual(otherBodies, [firstBody], "The second attempt must remove the same products.");
  for (const name of selectedProducts) await getButton(page, name ?? "").waitFor({ state: "detached" });
  await getButton(page, /^hapus dari wishlist$/i).waitFor();
});

journey("Asks before each removal, even if the response to the previous one got lost", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await signInAndOpenWishlist(shop);
  await getButton(page, /^hapus dari wishlist$/i).click();
  const checkboxes = page.getByRole("checkbox");
  const removedProduct = (await checkboxes.first().getAttribute("aria-label")) ?? "";
  const removeSelection = getButton(page, "HAPUS DARI WISHLIST").last();
  await checkboxes.first().click();
  await removeSelection.click();
  await interceptNextRequest({ method: "POST", path: "rest/V1/wishlists/remove", cut: true });
  await getButton(page, "HAPUS").click();
  await page.getByRole("checkbox", { name: removedProduct }).waitFor({ state: "detached" });
  await checkboxes.first().click();
  // An open dialog would cover this button.
  await removeSelection.click();
  await getButton(page, "HAPUS").waitFor();
});
