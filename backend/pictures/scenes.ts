// Banners and the pictures of categories and brands, composed of a background, products and texts.

import { join } from "node:path";
import { escapeHtml } from "../../app/domain/escapeHtml.ts";
import type { Look } from "../catalog/productKinds.ts";
import { darken, getBrightness, lighten, mixColors } from "./colorsAndPatterns.ts";
import { renderProductCutout } from "./productPictures.ts";
import { toWebp } from "./rendering.ts";

export type PlacedProduct = {
  look: Look;
  color: string;
  /** The centre of the product in the scene. */
  x: number;
  y: number;
  width: number;
  rotation?: number;
};

export type SceneText = {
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
  products?: PlacedProduct[];
  texts?: SceneText[];
  overlay?: string;
};

const fontFolder = join(import.meta.dirname, "../../node_modules/@expo-google-fonts/poppins");
const fontFiles = ["400Regular", "500Medium", "600SemiBold", "700Bold"].map((style) =>
  join(fontFolder, style, `Poppins_${style}.ttf`),
);

const renderSceneText = ({ x, y, size, text, weight = 600, ink, anchor = "start", spacing = 0 }: SceneText) =>
  `<text x="${x}" y="${y}" font-family="Poppins" font-size="${size}" font-weight="${weight}" fill="${ink}" text-anchor="${anchor}" letter-spacing="${spacing}">${escapeHtml(text)}</text>`;

async function renderPlacedProduct({ look, color, x, y, width, rotation = 0 }: PlacedProduct) {
  const height = width * 1.25;
  const picture = await renderProductCutout(look, color, Math.round(width));
  return `<image href="${picture}" x="${x - width / 2}" y="${y - height / 2}" width="${width}" height="${height}" transform="rotate(${rotation} ${x} ${y})"/>`;
}

export async function renderScene(
  { width, height, background, products = [], texts = [], overlay = "" }: Scene,
  requestedWidth?: number,
) {
  const productImages = await Promise.all(products.map(renderPlacedProduct));
  const content = background + productImages.join("") + overlay + texts.map(renderSceneText).join("");
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`;
  return toWebp(svg, requestedWidth ?? width, fontFiles);
}

/** A lighter area behind the products. Its `position` is 0 at the left edge of the picture, and 1 at the right edge. */
type WallShape = { shape?: "arch" | "sun"; position?: number; radius?: number };

export function drawWallBackground(
  width: number,
  height: number,
  color: string,
  { shape, position = 0.5, radius = Math.min(width, height) * 0.36 }: WallShape = {},
) {
  const isBright = getBrightness(color) > 0.55;
  const shapeColor = lighten(color, isBright ? 0.4 : 0.13);
  const x = width * position;
  const arch = `<path d="M${x - radius} ${height}V${height * 0.52}a${radius} ${radius} 0 0 1 ${2 * radius} 0V${height}Z" fill="${shapeColor}" opacity=".75"/>`;
  const sun = `<circle cx="${x}" cy="${height * 0.5}" r="${radius * 1.15}" fill="${shapeColor}" opacity=".75"/>`;
  const gradient = `<defs><linearGradient id="wall" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighten(color, 0.08)}"/><stop offset="1" stop-color="${darken(color, 0.14)}"/></linearGradient></defs>`;
  const wall = `<rect width="${width}" height="${height}" fill="url(#wall)"/>`;
  return gradient + wall + (shape ? { arch, sun }[shape] : "");
}

type Button = { x: number; y: number; width: number; height: number; fill: string; ink: string; text: string };

export function drawButton({ x, y, width, height, fill, ink, text }: Button): { overlay: string; label: SceneText } {
  return {
    overlay: `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${height / 2}" fill="${fill}"/>`,
    label: { x: x + width / 2, y: y + height * 0.66, size: height * 0.42, text, ink, anchor: "middle", weight: 600 },
  };
}

export const getReadableTextColor = (color: string) =>
  getBrightness(color) > 0.55 ? mixColors("#241c17", color, 0.08) : "#ffffff";
