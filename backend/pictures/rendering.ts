// All products are rendered in the same style, with light from the upper left and a soft shadow.

import { renderAsync } from "@resvg/resvg-js";
import sharp from "sharp";
import { getBrightness } from "./colorsAndPatterns.ts";

export type Drawing = {
  /** SVG shapes without light and shadow, from back to front. */
  art: string;
  defs?: string;
  /** Paths of the large shapes, which get shaded edges and cast the shadow. */
  outline: string[];
  /** Paths of small parts, such as a collar, which get finer shaded edges. */
  trims?: string[];
  /** The path of the areas to darken, such as folds. */
  dark?: string;
  light?: string;
  color: string;
  /** Where a standing product touches the ground. Products that lie flat have none. */
  ground?: { y: number; width: number };
  /** The drawing is resized by this factor to fill the picture, and then moved by `offsetY`. */
  scale?: number;
  offsetY?: number;
};

const shadowColor = "#3a2a1c";
const shadeColor = "#1c1410";

const drawPaths = (paths: string[] = []) => paths.map((path) => `<path d="${path}"/>`).join("");

function drawShadow({ ground, outline, trims }: Drawing) {
  if (!ground)
    return `<g transform="translate(6 13)" fill="${shadowColor}" opacity=".34" filter="url(#wide)">${drawPaths(outline)}${drawPaths(trims)}</g>`;
  const { y, width } = ground;
  const darkPart = `<ellipse cx="204" cy="${y}" rx="${width / 2}" ry="11" fill="${shadowColor}" opacity=".5" filter="url(#soft)"/>`;
  const softPart = `<ellipse cx="214" cy="${y + 3}" rx="${width * 0.66}" ry="17" fill="${shadowColor}" opacity=".2" filter="url(#wide)"/>`;
  return darkPart + softPart;
}

/** Pale products have weaker shades and stronger highlights. */
function drawShading({ dark = "", light = "", color, outline, trims }: Drawing) {
  const brightness = getBrightness(color);
  const edges = `<g stroke="${shadeColor}" stroke-opacity="${0.5 - 0.28 * brightness}" stroke-width="13" fill="none">${drawPaths(outline)}<g stroke-width="5">${drawPaths(trims)}</g></g>`;
  const shades = `<path d="${dark}" fill="${shadeColor}" opacity="${0.5 - 0.22 * brightness}"/>`;
  const highlights = `<path d="${light}" fill="#fff" opacity="${0.22 + 0.34 * brightness}"/>`;
  return edges + shades + highlights;
}

/** Blurring is slow. So light and shadow are rendered at a quarter of the size, and enlarged over the sharp shapes. */
async function renderLighting(drawing: Drawing) {
  const shapes = drawPaths(drawing.outline) + drawPaths(drawing.trims);
  const transform = getDrawingTransform(drawing);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500">
<defs>
  <filter id="soft"><feGaussianBlur stdDeviation="5"/></filter>
  <filter id="wide"><feGaussianBlur stdDeviation="10"/></filter>
  <clipPath id="inside" transform="${transform}">${shapes}</clipPath>
  <mask id="outside"><path d="M0 0H400V500H0Z" fill="#fff"/><g transform="${transform}">${shapes}</g></mask>
</defs>
<g mask="url(#outside)"><g transform="${transform}">${drawShadow(drawing)}</g></g>
<g clip-path="url(#inside)"><g filter="url(#soft)"><g transform="${transform}">${drawShading(drawing)}</g></g></g>
</svg>`;
  return `<image href="${toDataUrl(await toPng(svg, 100))}" width="400" height="500"/>`;
}

const getDrawingTransform = ({ scale = 1, offsetY = 0 }: Drawing) =>
  `translate(${200 - 200 * scale} ${offsetY}) scale(${scale})`;

export const renderDrawingWithLighting = async (drawing: Drawing) =>
  `<g transform="${getDrawingTransform(drawing)}">${drawing.art}</g>${await renderLighting(drawing)}`;

export const createBackdropGradient = (topColor: string, bottomColor: string) =>
  `<linearGradient id="backdrop" x1="0" y1="0" x2=".3" y2="1"><stop offset="0" stop-color="${topColor}"/><stop offset="1" stop-color="${bottomColor}"/></linearGradient>`;

export const toDataUrl = (png: Buffer) => `data:image/png;base64,${png.toString("base64")}`;

export async function toPng(svg: string, width: number, fontFiles: string[] = []) {
  const font = { loadSystemFonts: false, fontFiles, defaultFontFamily: "Poppins" };
  return (await renderAsync(svg, { font, fitTo: { mode: "width", value: width } })).asPng();
}

/** WebP files are a tenth of the size of PNG files. */
export const toWebp = async (...options: Parameters<typeof toPng>) =>
  sharp(await toPng(...options))
    .webp({ quality: 80 })
    .toBuffer();
