// Brands have no logos. Their names are written in a colour and a style that depend on the brand's id.

import type { Brand } from "../catalog/brands.ts";
import { pickOneOfEachKind, products } from "../catalog/products.ts";
import { getBrightness } from "./colorsAndPatterns.ts";
import { type ColoredProduct, placeProducts, type Scene, type SceneText } from "./scenes.ts";

/**
 * The index is the brand's id modulo the nine entries, so a brand with id 12 gets entry 3,
 * "#c0643f". Adding, removing or reordering entries therefore recolours existing brands.
 */
const brandColors = ["#1f2f52", "#7c2331", "#6a6f45", "#c0643f", "#23232a", "#1f6b55", "#7a5237", "#5a2a3c", "#24476b"];

type Lettering = { weight: SceneText["weight"]; spacing: number; formatName: (name: string) => string };

const letterings: Lettering[] = [
  { weight: 700, spacing: -1, formatName: (name) => name.toLowerCase() },
  { weight: 400, spacing: 7, formatName: (name) => name.toUpperCase() },
  { weight: 600, spacing: 0, formatName: (name) => name },
  { weight: 500, spacing: 4, formatName: (name) => name.toUpperCase() },
];

/**
 * The cast holds for whole ids from 0 upwards, because the remainder then lies within the list. Id
 * 12 gives entry 0, the heavy lower-case style.
 */
const getLettering = ({ id }: Brand) => letterings[id % letterings.length] as Lettering;

/**
 * Divides the available width by the estimated width of the text at font size 1. Ten letters
 * without spacing in a width of 380 give 380 / 6.6, about 57. The limit of a fifth of the width,
 * here 76, keeps short names from becoming huge, and it also applies to an empty text, where the
 * division gives Infinity.
 */
function getLargestFittingFontSize(brand: Brand, text: string, width: number) {
  // Both values are estimates. `letterWidth` is relative to the font size.
  const letterWidth = 0.66;
  // The spacing is not relative to the font size, so it is divided by this size before it is added
  // to the letter widths. The estimate is closest for results near 44.
  const typicalFontSize = 44;
  const { spacing } = getLettering(brand);
  const widthAtSizeOne = text.length * letterWidth + (text.length * spacing) / typicalFontSize;
  return Math.min(width / 5, width / widthAtSizeOne);
}

type TextPosition = { x: number; centreY: number; size: number; anchor?: SceneText["anchor"] };

function createBrandText(brand: Brand, text: string, { x, centreY, size, anchor = "middle" }: TextPosition): SceneText {
  const { weight, spacing, formatName } = getLettering(brand);
  // Moves the baseline below the centre, so that the letters look vertically centred. Size 50 at
  // centre 180 gives 197.
  const baseline = centreY + size * 0.34;
  return { x, y: baseline, size, text: formatName(text), weight, spacing, anchor };
}

const getBrandColor = ({ id }: Brand) => brandColors[id % brandColors.length] ?? "#23232a";

export const createBrandTileScene = (brand: Brand): Scene => {
  const color = getBrandColor(brand);
  // Every third id gets a filled tile. Since nine is a multiple of three, filled tiles use just
  // the colours at positions 0, 3 and 6.
  const isFilled = brand.id % 3 === 0;
  const size = getLargestFittingFontSize(brand, brand.label, 380);
  return {
    width: 480,
    height: 360,
    background: `<rect x="4" y="4" width="472" height="352" rx="32" fill="${isFilled ? color : "#f6f2ec"}"/>`,
    ink: isFilled ? "#ffffff" : color,
    texts: [createBrandText(brand, brand.label, { x: 240, centreY: 180, size })],
  };
};

export const createBrandNameScene = (brand: Brand): Scene => {
  const [firstWord = "", ...otherWords] = brand.label.split(" ");
  const lines = [firstWord, otherWords.join(" ")].filter(Boolean);
  // Both lines share the smaller of their two sizes, so the longer line still fits. A label of one
  // word gives one line.
  const size = Math.min(...lines.map((line) => getLargestFittingFontSize(brand, line, 250)));
  const lineHeight = size * 1.2;
  // Places the lines symmetrically around y 80. Two lines of size 40 are 48 apart, so their
  // centres are 56 and 104.
  const firstCentreY = 80 - ((lines.length - 1) / 2) * lineHeight;
  return {
    width: 260,
    height: 160,
    background: "",
    ink: "#23232a",
    texts: lines.map((line, index) =>
      createBrandText(brand, line, { x: 130, centreY: firstCentreY + index * lineHeight, size }),
    ),
  };
};

/** Picks the brightest colour of each product, because the wall behind the products is dark. */
function pickBrandProducts(brand: Brand): ColoredProduct[] {
  // Compares object identity, so a copy of a brand would match no products.
  const brandProducts = products.filter((product) => product.brand === brand);
  return pickOneOfEachKind(brandProducts).map(({ look, colors }) => {
    // `sort` works in place, so the spread protects the product's own list of colours.
    const [brightest] = [...colors].sort((one, other) => getBrightness(other.hex) - getBrightness(one.hex));
    return { look, color: brightest?.hex ?? "#ffffff" };
  });
}

/** A long text in a single line would cover the products beside it. */
function splitIntoTwoLines(text: string): string[] {
  // Searches from the middle onwards, so the first line gets at least half of the text. With
  // spaces at 18 and 23, a text of 40 characters is split at 23, and that space is dropped.
  const middleSpace = text.indexOf(" ", text.length / 2);
  if (text.length < 28 || middleSpace < 0) return [text];
  return [text.slice(0, middleSpace), text.slice(middleSpace + 1)];
}

export const createBrandBannerScene = (brand: Brand): Scene => {
  // Either value is undefined if the brand has too few kinds of products.
  const [first, second] = pickBrandProducts(brand);
  const size = getLargestFittingFontSize(brand, brand.label, 330);
  return {
    width: 780,
    height: 358,
    background: { color: getBrandColor(brand), shape: "sun", position: 0.74 },
    products: placeProducts([first, 520, 184, 270, -5], [second, 670, 194, 220, 7]),
    texts: [
      createBrandText(brand, brand.label, { x: 50, centreY: 160, size, anchor: "start" }),
      ...splitIntoTwoLines(brand.story).map(
        (text, index): SceneText => ({ x: 50, y: 226 + index * 28, size: 20, text, weight: 400 }),
      ),
    ],
  };
};

/** Contains no text, because the application shows the brand's name on this picture. */
export const createBrandCardScene = (brand: Brand): Scene => ({
  width: 240,
  height: 400,
  background: { color: getBrandColor(brand), shape: "arch" },
  products: placeProducts([pickBrandProducts(brand)[0], 120, 178, 214, 0]),
});
