// The studio that all goods are pictured in: one background, one light from the upper left, one soft shadow.

import { renderAsync } from "@resvg/resvg-js";
import sharp from "sharp";
import { getBrightness } from "./colorsAndPatterns.ts";

export type Drawing = {
  /** Flat shapes in their colours, back to front. */
  art: string;
  defs?: string;
  /** Shapes that catch the light at their edges and throw the shadow. */
  outline: string[];
  /** Small parts on them, such as a collar, with finer edges. */
  trims?: string[];
  /** Folds and hollows, drawn softly. */
  dark?: string;
  /** Where the light falls. */
  light?: string;
  /** Its main colour: pale things have pale shadows, dark ones a faint shine. */
  color: string;
  /** Height at which a standing thing meets the ground; lying things have none. */
  ground?: { y: number; width: number };
  /** Things drawn larger than the picture are brought to its size, and down by `drop`. */
  scale?: number;
  offsetY?: number;
};

const noFonts = { loadSystemFonts: false };

/**
 * Light and shadow are blurred, and blurring is slow: they are drawn a quarter as large and laid over the sharp shapes,
 * where nobody can tell.
 */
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

/** A drawing with its light and shadow, to be placed on any background. */
export const renderWithLighting = async (drawing: Drawing) =>
  `<g transform="${getTransform(drawing)}">${drawing.art}</g>${await renderLighting(drawing)}`;

export const createBackdrop = (top: string, bottom: string) =>
  `<linearGradient id="backdrop" x1="0" y1="0" x2=".3" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;

/** To lay one picture into another. */
export const toDataUrl = (png: Buffer) => `data:image/png;base64,${png.toString("base64")}`;

export async function toPng(svg: string, width: number, fontFiles: string[] = []) {
  const font = { ...noFonts, fontFiles, defaultFontFamily: "Poppins" };
  return (await renderAsync(svg, { font, fitTo: { mode: "width", value: width } })).asPng();
}

/** The finished picture, as a shop sends it: a tenth of the same picture as PNG. */
export const toWebp = async (...drawn: Parameters<typeof toPng>) =>
  sharp(await toPng(...drawn))
    .webp({ quality: 80 })
    .toBuffer();
