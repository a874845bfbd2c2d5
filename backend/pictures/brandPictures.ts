// The brands have no drawn logos. Each one gets a colour and a style of lettering, which depend on its id.

import type { Brand } from "../catalog/brands.ts";
import { products } from "../catalog/products.ts";
import { getBrightness } from "./colorsAndPatterns.ts";
import { drawWall, getTextColor, type Scene, type SceneText } from "./scenes.ts";

const brandColors = ["#1f2f52", "#7c2331", "#6a6f45", "#c0643f", "#23232a", "#1f6b55", "#7a5237", "#5a2a3c", "#24476b"];

type Lettering = { weight: SceneText["weight"]; spacing: number; text: (label: string) => string };

const letterings: Lettering[] = [
  { weight: 700, spacing: -1, text: (label) => label.toLowerCase() },
  { weight: 400, spacing: 7, text: (label) => label.toUpperCase() },
  { weight: 600, spacing: 0, text: (label) => label },
  { weight: 500, spacing: 4, text: (label) => label.toUpperCase() },
];

function createWordMark({ id, label }: Brand, x: number, y: number, room: number, ink: string): SceneText {
  const { weight, spacing, text } = letterings[id % letterings.length] as Lettering;
  const size = Math.min(room / 5, room / (label.length * 0.66 + (label.length * spacing) / 44));
  return { x, y: y + size * 0.34, size, text: text(label), ink, weight, spacing, anchor: "middle" };
}

const getBrandColor = ({ id }: Brand) => brandColors[id % brandColors.length] ?? "#23232a";

export const createBrandTile = (brand: Brand): Scene => {
  const tone = getBrandColor(brand);
  const isFull = brand.id % 3 === 0;
  return {
    width: 480,
    height: 360,
    background: `<rect x="4" y="4" width="472" height="352" rx="32" fill="${isFull ? tone : "#f6f2ec"}"/>`,
    texts: [createWordMark(brand, 240, 180, 380, isFull ? "#ffffff" : tone)],
  };
};

/** Only the name, without a background. A name of several words takes two lines. */
export const createBrandMark = (brand: Brand): Scene => {
  const words = brand.label.split(/ (.+)/, 2);
  const letters = words.map((label) => createWordMark({ ...brand, label }, 130, 0, 250, "#23232a"));
  const size = Math.min(...letters.map((word) => word.size));
  const line = size * 1.2;
  return {
    width: 260,
    height: 160,
    background: "",
    texts: letters.map((word, index) => ({
      ...word,
      size,
      y: 80 + size * 0.34 + (index - (words.length - 1) / 2) * line,
    })),
  };
};

/** Picks products of different kinds, each in its brightest colour, because the wall behind them is dark. */
function pickBrandProducts(brand: Brand, count: number) {
  const own = products.filter((product) => product.brand === brand);
  const kinds = new Map(own.map((product) => [product.look.drawing, product]));
  return [...kinds.values()].slice(0, count).map(({ look, colors }) => {
    const pale = [...colors].sort((one, other) => getBrightness(other.hex) - getBrightness(one.hex));
    return { look, color: pale[0]?.hex ?? "#ffffff" };
  });
}

/** A long text in a single line would cover the products beside it. */
function splitIntoTwoLines(text: string): string[] {
  const gap = text.indexOf(" ", text.length / 2);
  return text.length < 28 || gap < 0 ? [text] : [text.slice(0, gap), text.slice(gap + 1)];
}

export const createBrandBanner = (brand: Brand): Scene => {
  const tone = getBrandColor(brand);
  return {
    width: 780,
    height: 358,
    background: drawWall(780, 358, tone, "sun", 0.74),
    products: pickBrandProducts(brand, 2).map((goods, index) => ({
      ...goods,
      x: 520 + index * 150,
      y: 184 + index * 10,
      width: 270 - index * 50,
      rotation: index ? 7 : -5,
    })),
    texts: [
      { ...createWordMark(brand, 50, 160, 330, getTextColor(tone)), anchor: "start" },
      ...splitIntoTwoLines(brand.story).map(
        (text, index): SceneText => ({
          x: 50,
          y: 226 + index * 28,
          size: 20,
          text,
          ink: getTextColor(tone),
          weight: 400,
        }),
      ),
    ],
  };
};

/** The application writes the brand's name on this picture. */
export const createBrandCard = (brand: Brand): Scene => ({
  width: 240,
  height: 400,
  background: drawWall(240, 400, getBrandColor(brand), "arch"),
  products: pickBrandProducts(brand, 1).map((goods) => ({ ...goods, x: 120, y: 178, width: 214 })),
});
