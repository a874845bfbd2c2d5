// Brand tiles carry the brand's word mark; each brand has its own colour and style of lettering.

import type { Brand } from "../catalog/brands.ts";
import { products } from "../catalog/products.ts";
import { brightness } from "./ink.ts";
import { inkOn, type Scene, type Words, wall } from "./scenes.ts";

const tones = ["#1f2f52", "#7c2331", "#6a6f45", "#c0643f", "#23232a", "#1f6b55", "#7a5237", "#5a2a3c", "#24476b"];

type Lettering = { weight: Words["weight"]; spacing: number; text: (label: string) => string };

const letterings: Lettering[] = [
  { weight: 700, spacing: -1, text: (label) => label.toLowerCase() },
  { weight: 400, spacing: 7, text: (label) => label.toUpperCase() },
  { weight: 600, spacing: 0, text: (label) => label },
  { weight: 500, spacing: 4, text: (label) => label.toUpperCase() },
];

function mark({ id, label }: Brand, x: number, y: number, room: number, ink: string): Words {
  const { weight, spacing, text } = letterings[id % letterings.length] as Lettering;
  const size = Math.min(room / 5, room / (label.length * 0.66 + (label.length * spacing) / 44));
  return { x, y: y + size * 0.34, size, text: text(label), ink, weight, spacing, anchor: "middle" };
}

const toneOf = ({ id }: Brand) => tones[id % tones.length] ?? "#23232a";

export const brandTile = (brand: Brand): Scene => {
  const tone = toneOf(brand);
  const isFull = brand.id % 3 === 0;
  return {
    width: 480,
    height: 360,
    background: `<rect x="4" y="4" width="472" height="352" rx="32" fill="${isFull ? tone : "#f6f2ec"}"/>`,
    words: [mark(brand, 240, 180, 380, isFull ? "#ffffff" : tone)],
  };
};

/** Letters only, in two lines where there are two words, for small plates. */
export const brandMark = (brand: Brand): Scene => {
  const words = brand.label.split(/ (.+)/, 2);
  const letters = words.map((label) => mark({ ...brand, label }, 130, 0, 250, "#23232a"));
  const size = Math.min(...letters.map((word) => word.size));
  const line = size * 1.2;
  return {
    width: 260,
    height: 160,
    background: "",
    words: letters.map((word, place) => ({
      ...word,
      size,
      y: 80 + size * 0.34 + (place - (words.length - 1) / 2) * line,
    })),
  };
};

/** Some of the brand's goods, of different kinds, in their palest colour: they stand before a dark wall. */
function goodsOf(brand: Brand, count: number) {
  const own = products.filter((product) => product.brand === brand);
  const kinds = new Map(own.map((product) => [product.look.drawing, product]));
  return [...kinds.values()].slice(0, count).map(({ look, colors }) => {
    const pale = [...colors].sort((one, other) => brightness(other.hex) - brightness(one.hex));
    return { look, color: pale[0]?.hex ?? "#ffffff" };
  });
}

/** Broken near the middle, so that a long text ends before the goods. */
function inTwoLines(text: string): string[] {
  const gap = text.indexOf(" ", text.length / 2);
  return text.length < 28 || gap < 0 ? [text] : [text.slice(0, gap), text.slice(gap + 1)];
}

export const brandBanner = (brand: Brand): Scene => {
  const tone = toneOf(brand);
  return {
    width: 780,
    height: 358,
    background: wall(780, 358, tone, "sun", 0.74),
    goods: goodsOf(brand, 2).map((goods, place) => ({
      ...goods,
      x: 520 + place * 150,
      y: 184 + place * 10,
      width: 270 - place * 50,
      turn: place ? 7 : -5,
    })),
    words: [
      { ...mark(brand, 50, 160, 330, inkOn(tone)), anchor: "start" },
      ...inTwoLines(brand.story).map(
        (text, place): Words => ({ x: 50, y: 226 + place * 28, size: 20, text, ink: inkOn(tone), weight: 400 }),
      ),
    ],
  };
};

/** A tall card; the application writes the name over it. */
export const brandCard = (brand: Brand): Scene => ({
  width: 240,
  height: 400,
  background: wall(240, 400, toneOf(brand), "arch"),
  goods: goodsOf(brand, 1).map((goods) => ({ ...goods, x: 120, y: 178, width: 214 })),
});
