import { randomBytes } from "node:crypto";
import { colorAttributeId, sizeAttributeId } from "../catalog/productRecord.ts";
import {
  findProductBySku,
  findVariantBySku,
  isSoldOut,
  type Product,
  products,
  type Variant,
} from "../catalog/products.ts";
import {
  type HandlerRequest,
  isJsonObject,
  RequestError,
  requireMember,
  toArray,
  toJsonObject,
  toNumber,
  toText,
} from "../handler.ts";
import type { Cart, CartItem, JsonObject, Member, Shop } from "../records.ts";

export function createCart(shop: Shop, memberId?: number): Cart {
  const cart: Cart = {
    id: shop.nextId(),
    guestCartId: randomBytes(16).toString("hex"),
    memberId,
    items: [],
    coupons: [],
    usesPoints: false,
    paymentMethod: {},
    shippingMethod: "kelvanti_shipping",
    address: {},
  };
  shop.carts.push(cart);
  return cart;
}

function throwCartNotFound(): never {
  throw new RequestError(404, "Current customer does not have an active cart.");
}

/** Finds the cart by the id in the path. A path without an id means the cart of the signed-in member. */
export function getCart(request: HandlerRequest): Cart {
  const { guestCartId, quoteId } = request.params;
  const { carts } = request.shop;
  if (guestCartId) return carts.find((cart) => cart.guestCartId === guestCartId) ?? throwCartNotFound();
  if (quoteId) return carts.find((cart) => cart.id === toNumber(quoteId)) ?? throwCartNotFound();
  const member = requireMember(request);
  return carts.find((cart) => cart.memberId === member.id) ?? throwCartNotFound();
}

type ProductSelection = Pick<CartItem, "product" | "variant">;

const getStock = ({ product, variant }: ProductSelection) => variant?.stock ?? product.stock;
export const isOutOfStock = (item: CartItem) => getStock(item) <= 0;

export function checkQuantity(item: CartItem) {
  if (!Number.isInteger(item.qty) || item.qty < 1) throw new RequestError(400, "Jumlah barang harus lebih dari 0.");
  if (isOutOfStock(item)) throw new RequestError(400, `${item.product.name} sudah habis.`);
  if (item.qty > getStock(item)) {
    throw new RequestError(400, `Jumlah yang diminta melebihi stok. Tersisa ${getStock(item)} barang.`);
  }
}

/** The application sends either the variant's SKU, or the product's SKU and the chosen options. */
function getChosenVariant(product: Product, requestedItem: JsonObject): Variant | undefined {
  if (product.variants.length === 0) return undefined;
  const named = findVariantBySku(toText(requestedItem.sku));
  if (named) return named;
  const options = toJsonObject(
    toJsonObject(requestedItem.product_option).extension_attributes,
  ).configurable_item_options;
  const getChosenValue = (attribute: string) =>
    toNumber(
      toArray(options)
        .filter(isJsonObject)
        .find(({ option_id }) => toText(option_id) === attribute)?.option_value,
    );
  const [color, size] = [getChosenValue(colorAttributeId), getChosenValue(sizeAttributeId)];
  const variant = product.variants.find((one) => one.color.id === color && one.size.id === size);
  if (!variant) throw new RequestError(400, "Pilih warna dan ukuran terlebih dahulu.");
  return variant;
}

const findItemWithProduct = ({ items }: Cart, { product, variant }: ProductSelection) =>
  items.find((item) => item.product === product && item.variant === variant);

export function addItem(cart: Cart, requestedItem: JsonObject, shop: Shop): CartItem {
  const product = findProductBySku(toText(requestedItem.sku));
  if (!product) throw new RequestError(404, "Produk ini sudah tidak tersedia.");
  const variant = getChosenVariant(product, requestedItem);
  const present = findItemWithProduct(cart, { product, variant });
  const qty = (present?.qty ?? 0) + (toNumber(requestedItem.qty) || 1);
  const item = { item_id: present?.item_id ?? shop.nextId(), product, variant, qty };
  checkQuantity(item);
  cart.items = present ? cart.items.map((other) => (other === present ? item : other)) : [...cart.items, item];
  return item;
}

/** Sold-out products are added too, because the cart page lists them in a section of their own. */
export function addItemUpToStock(cart: Cart, { qty, product, variant }: Omit<CartItem, "item_id">, shop: Shop) {
  const selection = { product, variant };
  const present = findItemWithProduct(cart, selection);
  const stock = getStock(selection);
  if (present) present.qty = Math.max(present.qty, Math.min(stock, present.qty + qty));
  else cart.items.push({ item_id: shop.nextId(), ...selection, qty: Math.min(stock, qty) || qty });
}

export function getCartItem(cart: Cart, itemId: string | undefined): CartItem {
  const item = cart.items.find(({ item_id }) => item_id === toNumber(itemId));
  if (!item) throw new RequestError(404, "Barang ini sudah tidak ada di keranjang.");
  return item;
}

export function seedCart(shop: Shop, member: Member) {
  const cart = createCart(shop, member.id);
  const wanted = products.filter((product, index) => index % 83 === 5 && !isSoldOut(product)).slice(0, 4);
  wanted.forEach((product, index) => {
    const variant = product.variants.find(({ stock }) => stock > 2);
    if (variant || (product.variants.length === 0 && product.stock > 2)) {
      cart.items.push({ item_id: shop.nextId(), product, variant, qty: index === 0 ? 2 : 1 });
    }
  });
}
