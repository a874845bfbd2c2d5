// Carts and what lies in them.

import { randomBytes } from "node:crypto";
import { type Call, fieldsOf, isFields, listOf, numberOf, Refusal, signedIn, textOf } from "../answer.ts";
import { colorAttribute, sizeAttribute } from "../catalog/productRecord.ts";
import { isSoldOut, type Product, productBySku, products, type Variant, variantBySku } from "../catalog/products.ts";
import type { Cart, Fields, Line, Member, Shop } from "../records.ts";

export function newCart(shop: Shop, memberId?: number): Cart {
  const cart: Cart = {
    id: shop.nextId(),
    guestId: randomBytes(16).toString("hex"),
    memberId,
    lines: [],
    coupons: [],
    usesPoints: false,
    method: {},
    shippingMethod: "kelvanti_shipping",
    address: {},
  };
  shop.carts.push(cart);
  return cart;
}

function lost(): never {
  throw new Refusal(404, "Current customer does not have an active cart.");
}

/** The cart that a path means: by guest cart id, by quote id, or else the member's own. */
export function cartOf(call: Call): Cart {
  const { guestCartId, quoteId } = call.params;
  const { carts } = call.shop;
  if (guestCartId) return carts.find((cart) => cart.guestId === guestCartId) ?? lost();
  if (quoteId) return carts.find((cart) => cart.id === numberOf(quoteId)) ?? lost();
  const member = signedIn(call);
  return carts.find((cart) => cart.memberId === member.id) ?? lost();
}

type Goods = Pick<Line, "product" | "variant">;

const stockOf = ({ product, variant }: Goods) => variant?.stock ?? product.stock;
export const isOutOfStock = (line: Line) => stockOf(line) <= 0;

export function checkQuantity(line: Line) {
  if (!Number.isInteger(line.qty) || line.qty < 1) throw new Refusal(400, "Jumlah barang harus lebih dari 0.");
  if (isOutOfStock(line)) throw new Refusal(400, `${line.product.name} sudah habis.`);
  if (line.qty > stockOf(line)) {
    throw new Refusal(400, `Jumlah yang diminta melebihi stok. Tersisa ${stockOf(line)} barang.`);
  }
}

/** The variant is named by its own SKU, or by its parent's and the chosen options. */
function chosenVariant(product: Product, item: Fields): Variant | undefined {
  if (product.variants.length === 0) return undefined;
  const named = variantBySku(textOf(item.sku));
  if (named) return named;
  const options = fieldsOf(fieldsOf(item.product_option).extension_attributes).configurable_item_options;
  const chosen = (attribute: string) =>
    numberOf(
      listOf(options)
        .filter(isFields)
        .find(({ option_id }) => textOf(option_id) === attribute)?.option_value,
    );
  const [color, size] = [chosen(colorAttribute), chosen(sizeAttribute)];
  const variant = product.variants.find((one) => one.color.id === color && one.size.id === size);
  if (!variant) throw new Refusal(400, "Pilih warna dan ukuran terlebih dahulu.");
  return variant;
}

const lineWith = ({ lines }: Cart, { product, variant }: Goods) =>
  lines.find((line) => line.product === product && line.variant === variant);

export function addItem(cart: Cart, item: Fields, shop: Shop): Line {
  const product = productBySku(textOf(item.sku));
  if (!product) throw new Refusal(404, "Produk ini sudah tidak tersedia.");
  const variant = chosenVariant(product, item);
  const present = lineWith(cart, { product, variant });
  const qty = (present?.qty ?? 0) + (numberOf(item.qty) || 1);
  const line = { item_id: present?.item_id ?? shop.nextId(), product, variant, qty };
  checkQuantity(line);
  cart.lines = present ? cart.lines.map((other) => (other === present ? line : other)) : [...cart.lines, line];
  return line;
}

/** As far as the stock goes. What is sold out comes along too: the cart shows it apart. */
export function bringLine(cart: Cart, { qty, product, variant }: Omit<Line, "item_id">, shop: Shop) {
  const goods = { product, variant };
  const present = lineWith(cart, goods);
  const stock = stockOf(goods);
  if (present) present.qty = Math.max(present.qty, Math.min(stock, present.qty + qty));
  else cart.lines.push({ item_id: shop.nextId(), ...goods, qty: Math.min(stock, qty) || qty });
}

export function lineOf(cart: Cart, itemId: string | undefined): Line {
  const line = cart.lines.find(({ item_id }) => item_id === numberOf(itemId));
  if (!line) throw new Refusal(404, "Barang ini sudah tidak ada di keranjang.");
  return line;
}

/** Something from all over the shop. */
export function fillCart(shop: Shop, member: Member) {
  const cart = newCart(shop, member.id);
  const wanted = products.filter((product, place) => place % 83 === 5 && !isSoldOut(product)).slice(0, 4);
  wanted.forEach((product, place) => {
    const variant = product.variants.find(({ stock }) => stock > 2);
    if (variant || (product.variants.length === 0 && product.stock > 2)) {
      cart.lines.push({ item_id: shop.nextId(), product, variant, qty: place === 0 ? 2 : 1 });
    }
  });
}
