// Brands have no logos. Their names are written in a colour and a style that depend on the brand's id.

import type { Brand } from "../catalog/brands.ts";
import { products } from "../catalog/products.ts";
import { getBrightness } from "./colorsAndPatterns.ts";
import { drawWallBackground, getReadableTextColor, type Scene, type SceneText } from "./scenes.ts";

const brandColors = ["#1f2f52", "#7c2331", "#6a6f45", "#c0643f", "#23232a", "#1f6b55", "#7a5237", "#5a2a3c", "#24476b"];

type Lettering = { weight: SceneText["weight"]; spacing: number; formatName: (name: string) => string };

const letterings: Lettering[] = [
  { weight: 700, spacing: -1, formatName: (name) => name.toLowerCase() },
  { weight: 400, spacing: 7, formatName: (name) => name.toUpperCase() },
  { weight: 600, spacing: 0, formatName: (name) => name },
  { weight: 500, spacing: 4, formatName: (name) => name.toUpperCase() },
];

/** x and y are the centre of the name. The font size is chosen so that the name fits into the width. */
function createBrandNameText({ id, label }: Brand, x: number, y: number, width: number, ink: string): SceneText {
  const { weight, spacing, formatName } = letterings[id % letterings.length] as Lettering;
  const widthAtSizeOne = label.length * 0.66 + (label.length * spacing) / 44;
  const size = Math.min(width / 5, width / widthAtSizeOne);
  return { x, y: y + size * 0.34, size, text: formatName(label), ink, weight, spacing, anchor: "middle" };
}

const getBrandColor = ({ id }: Brand) => brandColors[id % brandColors.length] ?? "#23232a";

export const createBrandTileScene = (brand: Brand): Scene => {
  const color = getBrandColor(brand);
  const isFilled = brand.id % 3 === 0;
  return {
    width: 480,
    height: 360,
    background: `<rect x="4" y="4" width="472" height="352" rx="32" fill="${isFilled ? color : "#f6f2ec"}"/>`,
    texts: [createBrandNameText(brand, 240, 180, 380, isFilled ? "#ffffff" : color)],
  };
};

/** Only the name, without a background. A name of several words takes two lines. */
export const createBrandNameScene = (brand: Brand): Scene => {
  const parts = brand.label.split(/ (.+)/, 2);
  const lines = parts.map((label) => createBrandNameText({ ...brand, label }, 130, 0, 250, "#23232a"));
  const size = Math.min(...lines.map((line) => line.size));
  const lineHeight = size * 1.2;
  const middleLine = (lines.length - 1) / 2;
  const middleBaseline = 80 + size * 0.34;
  return {
    width: 260,
    height: 160,
    background: "",
    texts: lines.map((line, index) => ({ ...line, size, y: middleBaseline + (index - middleLine) * lineHeight })),
  };
};

/** Picks products of different kinds, each in its brightest colour, because the wall behind them is dark. */
function pickBrandProducts(brand: Brand, count: number) {
  const brandProducts = products.filter((product) => product.brand === brand);
  const productByKind = new Map(brandProducts.map((product) => [product.look.drawing, product]));
  return [...productByKind.values()].slice(0, count).map(({ look, colors }) => {
    const [brightest] = [...colors].sort((one, other) => getBrightness(other.hex) - getBrightness(one.hex));
    return { look, color: brightest?.hex ?? "#ffffff" };
  });
}

/** A long text in a single line would cover the products beside it. */
function splitIntoTwoLines(text: string): string[] {
  const middleSpace = text.indexOf(" ", text.length / 2);
  if (text.length < 28 || middleSpace < 0) return [text];
  return [text.slice(0, middleSpace), text.slice(middleSpace + 1)];
}

export const createBrandBannerScene = (brand: Brand): Scene => {
  const color = getBrandColor(brand);
  return {
    width: 780,
    height: 358,
    background: drawWallBackground(780, 358, color, "sun", 0.74),
    products: pickBrandProducts(brand, 2).map((product, index) => ({
      ...product,
      x: 520 + index * 150,
      y: 184 + index * 10,
      width: 270 - index * 50,
      rotation: index ? 7 : -5,
    })),
    texts: [
      { ...createBrandNameText(brand, 50, 160, 330, getReadableTextColor(color)), anchor: "start" },
      ...splitIntoTwoLines(brand.story).map(
        (text, index): SceneText => ({
          x: 50,
          y: 226 + index * 28,
          size: 20,
          text,
          ink: getReadableTextColor(color),
          weight: 400,
        }),
      ),
    ],
  };
};

/** Contains no text, because the application shows the brand's name on this picture. */
export const createBrandCardScene = (brand: Brand): Scene => ({
  width: 240,
  height: 400,
  background: drawWallBackground(240, 400, getBrandColor(brand), "arch"),
  products: pickBrandProducts(brand, 1).map((product) => ({ ...product, x: 120, y: 178, width: 214 })),
});
