import { RequestError } from "../handler.ts";
import { type Brand, brands } from "./brands.ts";
import { allCategories, type Category, campaigns, getCategoryWithAncestors, rootCategoryId } from "./categories.ts";
import { type Color, getColorByName, getSizesOfSystem, type Option } from "./options.ts";
import type { Look, ProductKind } from "./productKinds.ts";
import { createRandomGenerator, type Random } from "./random.ts";

/** Some products only have colours, and others only have sizes. */
export type Variant = { id: number; sku: string; color?: Color; size?: Option; stock: number };

export type Product = {
  id: number;
  sku: string;
  name: string;
  brand: Brand;
  look: Look;
  material: string;
  price: number;
  /** Lower than `price` if the product has a discount. */
  finalPrice: number;
  /** If shoppers can't choose the colour, this is the colour of the picture. */
  colors: Color[];
  sizes: Option[];
  /** Empty for simple products. */
  variants: Variant[];
  /** Only for simple products: variants have their own stock. */
  stock: number;
  /** The root category, the department, `subcategoryIds`, and the campaigns that include the product. */
  categoryIds: number[];
  departmentId: number;
  /** The ids of the group, the subcategory and the product kind, which are the levels below the department. */
  subcategoryIds: number[];
  daysOld: number;
  sold: number;
  /** Not used. It is generated anyway, because one random number less would change the rest of the catalogue. */
  rating: number;
  promo?: string;
};

/** Keep these texts short, because narrow product cards cut them off. The voucher codes must exist in `vouchers.ts`. */
const promos = ["Kode ONGKIRGRATIS", "Ekstra 10%: GAJIAN", "Cicilan 0%"];

/** Materials that change the picture of a product, with the parameters of the drawing. */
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

const maxDaysNew = 30;

const toPriceEndingIn9000 = (thousands: number) => Math.round(thousands / 10) * 10_000 - 1_000;

type ProductWithOptions = Pick<Product, "id" | "sku" | "colors" | "sizes">;

function createVariants({ id, sku, colors, sizes }: ProductWithOptions, random: Random): Variant[] {
  if (colors.length + sizes.length === 0) return [];
  const colorChoices = colors.length > 0 ? colors : [undefined];
  const sizeChoices = sizes.length > 0 ? sizes : [undefined];
  const combinations = colorChoices.flatMap((color) => sizeChoices.map((size) => ({ color, size })));
  const isAlmostSoldOut = random.chance(0.08);
  return combinations.map(({ color, size }, index) => ({
    color,
    size,
    id: id * 100 + index,
    sku: `${sku}-${index + 1}`,
    stock: random.chance(isAlmostSoldOut ? 0.7 : 0.12) ? 0 : random.integer(1, 24),
  }));
}

function pickMaterialAndDetail({ materials, details }: ProductKind, index: number) {
  const material = materials[index % materials.length] ?? "";
  // Shift the details after each round through the materials. Otherwise, the same combinations would repeat too early.
  const round = Math.floor(index / materials.length);
  const detailEntries = Object.entries(details);
  const [detail, detailLook] = detailEntries[(index + round) % detailEntries.length] ?? ["", {}];
  return { material, detail, detailLook };
}

type NewProduct = { id: number; category: Category; kind: ProductKind; index: number };

/** `index` counts the products of the same kind. */
function createProduct({ id, category, kind, index }: NewProduct, random: Random): Product {
  const { material, detail, detailLook } = pickMaterialAndDetail(kind, index);
  const sku = String(100_000_000 + id);
  const price = toPriceEndingIn9000(random.integer(...kind.price));
  const discountPercent = random.chance(0.45) ? random.pick([10, 15, 20, 25, 30, 40, 50]) : 0;
  const reducedPrice = price * (1 - discountPercent / 100);
  const colorNames = random.shuffle(kind.colors);
  const hasColorChoice = kind.hasColorChoice ?? kind.sizes !== undefined;
  const colorCount = random.integer(1, hasColorChoice ? 5 : 1);
  const colors = colorNames.slice(0, colorCount).map(getColorByName);
  const sizes = kind.sizes ? getSizesOfSystem(kind.sizes) : [];
  const [departmentId = rootCategoryId, ...subcategoryIds] = getCategoryWithAncestors(category).map(
    (ancestor) => ancestor.id,
  );
  const daysOld = random.integer(0, 300);
  const isInFlashSale = discountPercent >= 30 && random.chance(0.5);
  return {
    id,
    sku,
    name: [kind.name, material, detail].join(" "),
    brand: random.pick(brands.filter(({ segments }) => segments.includes(kind.segment))),
    look: { ...kind.look, ...materialLooks[material], ...detailLook },
    material,
    price,
    finalPrice: discountPercent > 0 ? toPriceEndingIn9000(reducedPrice / 1000) : price,
    colors,
    sizes,
    variants: createVariants({ id, sku, colors: hasColorChoice ? colors : [], sizes }, random),
    stock: random.chance(0.08) ? 0 : random.integer(2, 40),
    categoryIds: [
      rootCategoryId,
      departmentId,
      ...subcategoryIds,
      ...(discountPercent > 0 ? [campaigns.sale.id] : []),
      ...(daysOld < maxDaysNew ? [campaigns.newest.id] : []),
      ...(isInFlashSale ? [campaigns.flashSale.id] : []),
    ],
    departmentId,
    subcategoryIds,
    daysOld,
    // The third power makes large numbers rare, so that there are only a few bestsellers.
    sold: Math.floor(random.next() ** 3 * 2000),
    rating: random.integer(72, 100),
    promo: kind.promo ?? (random.chance(0.3) ? random.pick(promos) : undefined),
  };
}

function createProducts(): Product[] {
  const random = createRandomGenerator(20_251);
  const created: Product[] = [];
  for (const category of allCategories) {
    const { productKind: kind } = category;
    if (!kind) continue;
    for (let index = 0; index < kind.count; index++) {
      created.push(createProduct({ id: 1001 + created.length, category, kind, index }, random));
    }
  }
  return created;
}

const catalogue = createProducts();

/** The shop has stopped selling these products, but members still have them in their wishlists. */
export const disabledProducts = catalogue.slice(-1);
export const products = catalogue.slice(0, -1);

/** The picked products are far apart in the catalogue, so they are of different kinds. */
export const pickScatteredProducts = ({ first, distance }: { first: number; distance: number }) =>
  products.filter((_product, index) => index % distance === first);

/** For example, one dress and one shoe. */
export const pickOneOfEachKind = (candidates: Product[]) => [
  ...new Map(candidates.map((product) => [product.look.drawing, product])).values(),
];

const productsById = new Map(catalogue.map((product) => [product.id, product]));
const productsBySku = new Map(catalogue.map((product) => [product.sku, product]));
const variantsBySku = new Map(
  catalogue.flatMap((product) => product.variants.map((variant) => [variant.sku, { product, variant }] as const)),
);

/** Also accepts the id of a variant, which consists of the product's id and two more digits. */
export const findProductById = (id: number) => productsById.get(id) ?? productsById.get(Math.floor(id / 100));
export const findProductBySku = (sku: string) => productsBySku.get(sku) ?? variantsBySku.get(sku)?.product;

function requireProduct(product: Product | undefined): Product {
  if (!product)
    throw new RequestError(404, "The product that was requested doesn't exist. Verify the product and try again.");
  return product;
}

export const getProductById = (id: number) => requireProduct(findProductById(id));
export const getProductBySku = (sku: string) => requireProduct(findProductBySku(sku));
export const findVariantBySku = (sku: string) => variantsBySku.get(sku)?.variant;
export const findVariantById = (id: number) => findProductById(id)?.variants.find((variant) => variant.id === id);

export const isNew = ({ daysOld }: Product) => daysOld < maxDaysNew;
export const getDiscountPercent = ({ price, finalPrice }: Product) => Math.round((1 - finalPrice / price) * 100);
export const isSoldOut = ({ variants, stock }: Product) =>
  variants.length > 0 ? variants.every((variant) => variant.stock === 0) : stock === 0;

const matchesOptionIds = (option: Option | undefined, ids = "") =>
  ids === "" || ids.split(",").includes(String(option?.id));

/** `size` and `color` are option ids, separated by commas. An empty text matches all options. */
export function hasVariantInStock(
  { variants, colors, stock }: Product,
  { size, color }: { size?: string; color?: string },
) {
  const choices: Omit<Variant, "id" | "sku">[] = variants.length > 0 ? variants : [{ stock }];
  return choices.some(
    (choice) =>
      choice.stock > 0 && matchesOptionIds(choice.size, size) && matchesOptionIds(choice.color ?? colors[0], color),
  );
}

const productsAndVariants = products.flatMap((product) => [product, ...product.variants]);
const initialStocks = productsAndVariants.map((item) => ({ item, stock: item.stock }));

/** Restores the initial stock when the data of the back end is reset, because earlier orders have changed the stock. */
export function resetStock() {
  for (const { item, stock } of initialStocks) item.stock = stock;
}
