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
  /** The path of the areas to lighten. */
  light?: string;
  /** The main colour. Light and shadow depend on its brightness. */
  color: string;
  /** Where a standing product touches the ground. Products that lie flat have none. */
  ground?: { y: number; width: number };
  /** The drawing is resized by this factor to fill the picture, and then moved by `offsetY`. */
  scale?: number;
  offsetY?: number;
};

const noFonts = { loadSystemFonts: false };

/** Blurring is slow. So light and shadow are rendered at a quarter of the size, and enlarged over the sharp shapes. */
async function renderLighting(drawing: Drawing) {
  const { outline, trims = [], dark = "", light = "", color, ground } = drawing;
  const pale = getBrightness(color);
  const large = outline.map((path) => `<path d="${path}"/>`).join("");
  const small = trims.map((path) => `<path d="${path}"/>`).join("");
  const shapes = large + small;
  const shadow = ground
    ? `<ellipse cx="204" cy="${ground.y}" rx="${ground.width / 2}" ry="11" fill="#3a2a1c" opacity=".5" filter="url(#soft)"/><ellipse cx="214" cy="${ground.y + 3}" rx="${ground.width * 0.66}" ry="17" fill="#3a2a1c" opacity=".2" filter="url(#wide)"/>`
    : `<g transform="translate(6 13)" fill="#3a2a1c" opacity=".34" filter="url(#wide)">${shapes}</g>`;
  const transform = getTransform(drawing);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500"><defs>
<filter id="soft"><feGaussianBlur stdDeviation="5"/></filter><filter id="wide"><feGaussianBlur stdDeviation="10"/></filter>
<clipPath id="in" transform="${transform}">${shapes}</clipPath>
<mask id="out"><path d="M0 0H400V500H0Z" fill="#fff"/><g transform="${transform}">${shapes}</g></mask></defs>
<g mask="url(#out)"><g transform="${transform}">${shadow}</g></g>
<g clip-path="url(#in)"><g filter="url(#soft)"><g transform="${transform}">
<g stroke="#1c1410" stroke-opacity="${0.5 - 0.28 * pale}" stroke-width="13" fill="none">${large}<g stroke-width="5">${small}</g></g>
<path d="${dark}" fill="#1c1410" opacity="${0.5 - 0.22 * pale}"/><path d="${light}" fill="#fff" opacity="${0.22 + 0.34 * pale}"/>
</g></g></g></svg>`;
  return `<image href="${toDataUrl(await toPng(svg, 100))}" width="400" height="500"/>`;
}

const getTransform = ({ scale = 1, offsetY = 0 }: Drawing) =>
  `translate(${200 - 200 * scale} ${offsetY}) scale(${scale})`;

export const renderWithLighting = async (drawing: Drawing) =>
  `<g transform="${getTransform(drawing)}">${drawing.art}</g>${await renderLighting(drawing)}`;

export const createBackdrop = (top: string, bottom: string) =>
  `<linearGradient id="backdrop" x1="0" y1="0" x2=".3" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;

export const toDataUrl = (png: Buffer) => `data:image/png;base64,${png.toString("base64")}`;

export async function toPng(svg: string, width: number, fontFiles: string[] = []) {
  const font = { ...noFonts, fontFiles, defaultFontFamily: "Poppins" };
  return (await renderAsync(svg, { font, fitTo: { mode: "width", value: width } })).asPng();
}

/** WebP files have a tenth of the size of PNG files. */
export const toWebp = async (...drawn: Parameters<typeof toPng>) =>
  sharp(await toPng(...drawn))
    .webp({ quality: 80 })
    .toBuffer();
