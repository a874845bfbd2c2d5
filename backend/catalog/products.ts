// The catalogue: made from the tables of goods, the same at each start.

import { type Brand, brands } from "./brands.ts";
import { allCategories, type Category, campaigns, pathOf, rootCategory } from "./categories.ts";
import type { Goods, Look } from "./goods.ts";
import { type Color, colorNamed, type Option, sizesOf } from "./options.ts";
import { type Random, randomFrom } from "./random.ts";

export type Variant = { id: number; sku: string; color: Color; size: Option; stock: number };

export type Product = {
  id: number;
  sku: string;
  name: string;
  brand: Brand;
  look: Look;
  material: string;
  price: number;
  /** What it costs today; below `price` when reduced. */
  finalPrice: number;
  colors: Color[];
  sizes: Option[];
  /** Empty for a simple product. */
  variants: Variant[];
  /** Of a simple product. */
  stock: number;
  /** Ids from the department down, and those of the campaigns it takes part in. */
  categories: number[];
  department: number;
  /** The categories below the department, down to its own. */
  shelves: number[];
  daysOld: number;
  sold: number;
  /** In percent. */
  rating: number;
  promo?: string;
};

/** Each is true and fits the card of a narrow phone: two of them name a voucher's code, which must not be cut. */
const promos = ["Kode ONGKIRGRATIS", "Ekstra 10%: GAJIAN", "Cicilan 0%"];

/** Some materials show. */
const materialLooks: Record<string, Record<string, string>> = {
  Kawung: { pattern: "kawung" },
  Parang: { pattern: "parang" },
  Truntum: { pattern: "truntum" },
  "Mega Mendung": { pattern: "megamendung" },
  Tenun: { pattern: "tenun" },
  Pandan: { pattern: "weave" },
  Flanel: { pattern: "check" },
  Tweed: { pattern: "weave" },
  Kelinci: { ears: "long" },
  Mobil: { toy: "car" },
  Kereta: { toy: "train" },
};

const toPrice = (thousands: number) => Math.round(thousands / 10) * 10_000 - 1_000;

function makeVariants(id: number, sku: string, colors: Color[], sizes: Option[], random: Random): Variant[] {
  const pairs = colors.flatMap((color) => sizes.map((size) => ({ color, size })));
  const scarce = random.chance(0.08);
  return pairs.map((pair, place) => ({
    ...pair,
    id: id * 100 + place,
    sku: `${sku}-${place + 1}`,
    stock: random.chance(scarce ? 0.7 : 0.12) ? 0 : random.whole(1, 24),
  }));
}

function makeProduct(id: number, category: Category, goods: Goods, place: number, random: Random): Product {
  const details = Object.entries(goods.details);
  // Each pair of material and detail comes up once before any repeats.
  const material = goods.materials[place % goods.materials.length] ?? "";
  const round = Math.floor(place / goods.materials.length);
  const [detail, traits] = details[(place + round) % details.length] ?? ["", {}];
  const sku = String(100_000_000 + id);
  const price = toPrice(random.whole(...goods.price));
  const discount = random.chance(0.45) ? random.pick([10, 15, 20, 25, 30, 40, 50]) : 0;
  const finalPrice = discount ? toPrice((price * (1 - discount / 100)) / 1000) : price;
  const mostColors = goods.sizes ? 5 : 1;
  const colors = random.shuffle(goods.colors).slice(0, random.whole(1, mostColors)).map(colorNamed);
  const sizes = goods.sizes ? sizesOf(goods.sizes) : [];
  const path = pathOf(category).map((step) => step.id);
  const daysOld = random.whole(0, 300);
  const flash = discount >= 30 && random.chance(0.5);
  return {
    id,
    sku,
    name: [goods.name, material, detail].join(" "),
    brand: random.pick(brands.filter(({ fields }) => fields.includes(goods.field))),
    look: { ...goods.look, ...materialLooks[material], ...traits },
    material,
    price,
    finalPrice,
    colors,
    sizes,
    variants: sizes.length > 0 ? makeVariants(id, sku, colors, sizes, random) : [],
    stock: random.chance(0.08) ? 0 : random.whole(2, 40),
    categories: [
      rootCategory,
      ...path,
      ...(discount ? [campaigns.sale.id] : []),
      ...(daysOld < 30 ? [campaigns.newest.id] : []),
      ...(flash ? [campaigns.flashSale.id] : []),
    ],
    department: path[0] ?? rootCategory,
    shelves: path.slice(1),
    daysOld,
    sold: Math.floor(random.next() ** 3 * 2000),
    rating: random.whole(72, 100),
    promo: goods.promo ?? (random.chance(0.3) ? random.pick(promos) : undefined),
  };
}

function makeProducts(): Product[] {
  const random = randomFrom(20_251);
  const made: Product[] = [];
  for (const category of allCategories()) {
    const { goods } = category;
    if (!goods) continue;
    for (let place = 0; place < goods.count; place++) {
      made.push(makeProduct(1001 + made.length, category, goods, place, random));
    }
  }
  return made;
}

export const products = makeProducts();

const byId = new Map(products.map((product) => [product.id, product]));
const bySku = new Map(products.map((product) => [product.sku, product]));
const byVariant = new Map(
  products.flatMap((product) => product.variants.map((variant) => [variant.sku, { product, variant }] as const)),
);

export const productById = (id: number) => byId.get(id) ?? byId.get(Math.floor(id / 100));
export const productBySku = (sku: string) => bySku.get(sku) ?? byVariant.get(sku)?.product;
export const variantBySku = (sku: string) => byVariant.get(sku)?.variant;
export const variantById = (id: number) => productById(id)?.variants.find((variant) => variant.id === id);

export const isNew = ({ daysOld }: Product) => daysOld < 30;
export const discountOf = ({ price, finalPrice }: Product) => Math.round((1 - finalPrice / price) * 100);
export const isSoldOut = ({ variants, stock }: Product) =>
  variants.length > 0 ? variants.every((variant) => variant.stock === 0) : stock === 0;

const isOneOf = (option: Option | undefined, ids = "") => ids === "" || ids.split(",").includes(String(option?.id));

/** Whether one is left in any of these sizes and colours, which are given by their ids. */
export function hasPiece({ variants, colors, stock }: Product, { size, color }: { size?: string; color?: string }) {
  const pieces = variants.length > 0 ? variants : [{ stock, size: undefined, color: colors[0] }];
  return pieces.some((piece) => piece.stock > 0 && isOneOf(piece.size, size) && isOneOf(piece.color, color));
}

const stocks = products.flatMap((product) =>
  [product, ...product.variants].map((item) => ({ item, stock: item.stock })),
);

/** Orders take from the stock; a new start has everything again. */
export function restock() {
  for (const { item, stock } of stocks) item.stock = stock;
}
