// Larger pictures: banners with their words, category and brand pictures. They are set from the shop's own goods.

import { join } from "node:path";
import type { Look } from "../catalog/goods.ts";
import { cutOut } from "./goodsPictures.ts";
import { brightness, darker, lighter, mix } from "./ink.ts";
import { toWebp } from "./studio.ts";

export type Placed = {
  look: Look;
  color: string;
  /** Middle and width in the scene. */
  x: number;
  y: number;
  width: number;
  turn?: number;
};

export type Words = {
  x: number;
  y: number;
  size: number;
  text: string;
  weight?: 400 | 500 | 600 | 700;
  ink: string;
  anchor?: "start" | "middle" | "end";
  spacing?: number;
};

export type Scene = {
  width: number;
  height: number;
  background: string;
  goods?: Placed[];
  words?: Words[];
  over?: string;
};

const fontFolder = join(import.meta.dirname, "../../node_modules/@expo-google-fonts/poppins");
const fontFiles = ["400Regular", "500Medium", "600SemiBold", "700Bold"].map((style) =>
  join(fontFolder, style, `Poppins_${style}.ttf`),
);

const plain = (text: string) => text.replace(/&/g, "&amp;").replace(/</g, "&lt;");

const write = ({ x, y, size, text, weight = 600, ink, anchor = "start", spacing = 0 }: Words) =>
  `<text x="${x}" y="${y}" font-family="Poppins" font-size="${size}" font-weight="${weight}" fill="${ink}" text-anchor="${anchor}" letter-spacing="${spacing}">${plain(text)}</text>`;

async function place({ look, color, x, y, width, turn = 0 }: Placed) {
  const height = width * 1.25;
  const picture = await cutOut(look, color, Math.round(width));
  return `<image href="${picture}" x="${x - width / 2}" y="${y - height / 2}" width="${width}" height="${height}" transform="rotate(${turn} ${x} ${y})"/>`;
}

export async function scenePicture(
  { width, height, background, goods = [], words = [], over = "" }: Scene,
  wanted?: number,
) {
  const placed = await Promise.all(goods.map(place));
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${background}${placed.join("")}${over}${words.map(write).join("")}</svg>`;
  return toWebp(svg, wanted ?? width, fontFiles);
}

/** A wall in the given colour, lit from the upper left, with a paler arch or sun behind the goods. */
export function wall(
  width: number,
  height: number,
  color: string,
  shape: "arch" | "sun" | "none" = "none",
  at = 0.5,
  radius = Math.min(width, height) * 0.36,
) {
  const pale = brightness(color) > 0.55 ? lighter(color, 0.4) : lighter(color, 0.13);
  const x = width * at;
  const arch = `<path d="M${x - radius} ${height}V${height * 0.52}a${radius} ${radius} 0 0 1 ${2 * radius} 0V${height}Z" fill="${pale}" opacity=".75"/>`;
  const sun = `<circle cx="${x}" cy="${height * 0.5}" r="${radius * 1.15}" fill="${pale}" opacity=".75"/>`;
  return `<defs><linearGradient id="wall" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighter(color, 0.08)}"/><stop offset="1" stop-color="${darker(color, 0.14)}"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#wall)"/>${{ arch, sun, none: "" }[shape]}`;
}

/** A rounded plate with words, as a button looks. */
export function plate(
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  ink: string,
  text: string,
): { over: string; words: Words } {
  return {
    over: `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${height / 2}" fill="${fill}"/>`,
    words: { x: x + width / 2, y: y + height * 0.66, size: height * 0.42, text, ink, anchor: "middle", weight: 600 },
  };
}

export const inkOn = (color: string) => (brightness(color) > 0.55 ? mix("#241c17", color, 0.08) : "#ffffff");
