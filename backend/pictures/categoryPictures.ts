/*
 * Builds the banner, header and thumbnail scenes of a category. The id determines the wall colour
 * and the order in which products are considered, without random numbers, while the level chooses
 * between the two thumbnail layouts. Each scene asks for a number of products and then adds
 * position, width and, in the larger pictures, rotation.
 */
import { type Product, pickOneOfEachKind, products } from "../catalog/products.ts";
import type { Scene } from "./scenes.ts";

type Category = { id: number; name: string; level?: number };

const wallColors = ["#ead7cb", "#cfd8dc", "#efdfb4", "#d5dccd", "#ecd5d8", "#dcd2c0"];
/**
 * Adds the last digit to the remaining digits. Ids 13 and 23 share a last digit but get the
 * colours at 4 and 5, and id 24 wraps around to 0.
 */
const getWallColor = (id: number) => wallColors[((id % 10) + Math.floor(id / 10)) % wallColors.length] ?? "#ead7cb";

function pickCategoryProducts(id: number, count: number) {
  // The order depends on the category's id, so that similar categories show different products.
  const getMixedIndex = (product: Product) => (product.id * 7919 + id * 31) % 10_007;
  // `filter` returns a new array, so sorting leaves the shared product list unchanged. For
  // category 5, product 2 (5986) comes before product 1 (8074). For category 70, product 1 wraps
  // around to 82 and comes first. A category with too few products gives a shorter list, without
  // padding.
  const categoryProducts = products
    .filter(({ categoryIds }) => categoryIds.includes(id))
    .sort((one, other) => getMixedIndex(one) - getMixedIndex(other));
  return pickOneOfEachKind(categoryProducts)
    .slice(0, count)
    .map(({ look, colors }) => ({ look, color: colors[0]?.hex ?? "#ffffff" }));
}

/**
 * The products stand at x 400, 545 and 690, turned by -6, 0 and 6. Names of up to seven characters
 * get size 54, and longer ones shrink: eight characters give 50.
 */
export const createCategoryBannerScene = ({ id, name }: Category): Scene => ({
  width: 780,
  height: 358,
  background: { color: getWallColor(id), shape: "sun", position: 0.7 },
  products: pickCategoryProducts(id, 3).map((product, index) => ({
    ...product,
    x: 400 + index * 145,
    y: 182,
    width: 250,
    rotation: index * 6 - 6,
  })),
  texts: [
    { x: 44, y: 176, size: Math.min(54, 400 / name.length), text: name, weight: 700, spacing: -1 },
    { x: 46, y: 214, size: 20, text: "Pilihan Kelvanti", weight: 400 },
  ],
});

/**
 * The four products stand at x 500 to 965, turned by -9, -3, 3 and 9.
 */
export const createCategoryHeaderScene = ({ id, name }: Category): Scene => ({
  width: 1074,
  height: 303,
  background: { color: getWallColor(id), shape: "sun", position: 0.76 },
  products: pickCategoryProducts(id, 4).map((product, index) => ({
    ...product,
    x: 500 + index * 155,
    y: 156,
    width: 205,
    rotation: index * 6 - 9,
  })),
  texts: [
    { x: 56, y: 154, size: name.length > 8 ? 52 : 68, text: name, weight: 700, spacing: -1 },
    { x: 58, y: 202, size: 26, text: "Pilihan Kelvanti", weight: 400 },
  ],
});

/** Departments show a row of products without a background. All other categories show one product on a tile. */
export const createCategoryThumbnailScene = ({ id, level = 1 }: Category): Scene =>
  level === 1
    ? {
        width: 400,
        height: 196,
        background: "",
        products: pickCategoryProducts(id, 3).map((product, index) => ({
          ...product,
          x: 72 + index * 126,
          y: 98,
          width: 148,
        })),
      }
    : {
        width: 160,
        height: 160,
        background: { color: getWallColor(id) },
        products: pickCategoryProducts(id, 1).map((product) => ({ ...product, x: 80, y: 80, width: 122 })),
      };
