// Banners and the pictures of categories and brands, composed of a background, products and texts.

import { join } from "node:path";
import { escapeHtml } from "../../app/domain/escapeHtml.ts";
import type { Look } from "../catalog/productKinds.ts";
import { darken, getBrightness, lighten, mixColors } from "./colorsAndPatterns.ts";
import { renderProductCutout } from "./productPictures.ts";
import { toWebp } from "./rendering.ts";

export type ColoredProduct = { look: Look; color: string };

type PlacedProduct = ColoredProduct & {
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
  anchor?: "start" | "middle" | "end";
  spacing?: number;
};

export const placeProducts = (
  ...entries: [product: ColoredProduct | undefined, x: number, y: number, width: number, rotation: number][]
): PlacedProduct[] =>
  entries.flatMap(([product, x, y, width, rotation]) => (product ? { ...product, x, y, width, rotation } : []));

/** A wall behind the products, with a lighter shape. Its `position` is 0 at the left edge, and 1 at the right edge. */
type Wall = { color: string; shape?: "arch" | "sun"; position?: number; radius?: number };

export type Scene = {
  width: number;
  height: number;
  /** A wall, or any SVG. */
  background: Wall | string;
  /** The colour of the texts. By default, they are readable on the wall. */
  ink?: string;
  products?: PlacedProduct[];
  texts?: SceneText[];
  button?: { x: number; y: number; width: number; height: number; text: string };
};

const fontFolder = join(import.meta.dirname, "../../node_modules/@expo-google-fonts/poppins");
const fontFiles = ["400Regular", "500Medium", "600SemiBold", "700Bold"].map((style) =>
  join(fontFolder, style, `Poppins_${style}.ttf`),
);

const renderText = ({ x, y, size, text, weight = 600, anchor = "start", spacing = 0 }: SceneText, ink: string) =>
  `<text x="${x}" y="${y}" font-family="Poppins" font-size="${size}" font-weight="${weight}" fill="${ink}" text-anchor="${anchor}" letter-spacing="${spacing}">${escapeHtml(text)}</text>`;

async function renderPlacedProduct({ look, color, x, y, width, rotation = 0 }: PlacedProduct) {
  const height = width * 1.25;
  const picture = await renderProductCutout(look, color, Math.round(width));
  return `<image href="${picture}" x="${x - width / 2}" y="${y - height / 2}" width="${width}" height="${height}" transform="rotate(${rotation} ${x} ${y})"/>`;
}

function drawWall({ width, height }: Scene, { color, shape, position = 0.5, radius }: Wall) {
  const isBright = getBrightness(color) > 0.55;
  const shapeStyle = `fill="${lighten(color, isBright ? 0.4 : 0.13)}" opacity=".75"`;
  const x = width * position;
  const r = radius ?? Math.min(width, height) * 0.36;
  const shapes = {
    arch: `<path d="M${x - r} ${height}V${height * 0.52}a${r} ${r} 0 0 1 ${2 * r} 0V${height}Z" ${shapeStyle}/>`,
    sun: `<circle cx="${x}" cy="${height * 0.5}" r="${r * 1.15}" ${shapeStyle}/>`,
  };
  const gradient = `<defs><linearGradient id="wall" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighten(color, 0.08)}"/><stop offset="1" stop-color="${darken(color, 0.14)}"/></linearGradient></defs>`;
  return `${gradient}<rect width="${width}" height="${height}" fill="url(#wall)"/>${shape ? shapes[shape] : ""}`;
}

function drawButton({ x, y, width, height, text }: NonNullable<Scene["button"]>, color: string, textColor: string) {
  const label: SceneText = { x: x + width / 2, y: y + height * 0.66, size: height * 0.42, text, anchor: "middle" };
  const shape = `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${height / 2}" fill="${color}"/>`;
  return shape + renderText(label, textColor);
}

const getReadableTextColor = (color: string) =>
  getBrightness(color) > 0.55 ? mixColors("#241c17", color, 0.08) : "#ffffff";

export async function renderScene(scene: Scene, requestedWidth = scene.width) {
  const { width, height, background, products = [], texts = [], button } = scene;
  const wall = typeof background === "string" ? undefined : background;
  const wallColor = wall?.color ?? "#ffffff";
  const ink = scene.ink ?? getReadableTextColor(wallColor);
  const content = [
    wall ? drawWall(scene, wall) : background,
    ...(await Promise.all(products.map(renderPlacedProduct))),
    ...texts.map((text) => renderText(text, ink)),
    button ? drawButton(button, ink, wallColor) : "",
  ].join("");
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`;
  return toWebp(svg, requestedWidth, fontFiles);
}
