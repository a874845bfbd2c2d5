// Each product has four pictures: 1 is the front, 2 the back, 3 a detail, and 4 has a coloured background.

import { hasBackView, type Look } from "../catalog/productKinds.ts";
import { lighten, mixColors } from "./colorsAndPatterns.ts";
import { drawings } from "./drawings.ts";
import { createBackdrop, renderWithLighting, toDataUrl, toPng, toWebp } from "./rendering.ts";

const svgStart = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500">`;
const backgroundRect = `<rect width="400" height="500" fill="url(#backdrop)"/>`;

const daylightColors = ["#f7f4f0", "#e8e2da"] as const;

/** Removes what only the front of a garment has. */
function toBackView(look: Look): Look {
  const { pocket: _pocket, print: _print, front: _front, ...rest } = look;
  return { ...rest, neck: "back", ...(look.drawing === "jacket" ? { style: "back" } : {}) };
}

async function createPictureSvg(look: Look, color: string, view: number) {
  const drawing = drawings[look.drawing]?.(view === 2 && hasBackView(look) ? toBackView(look) : look, color);
  if (!drawing) throw new Error(`Nothing draws ${look.drawing}.`);
  const goods = await renderWithLighting(drawing);
  const own = mixColors("#ffffff", color, 0.16);
  const middle = hasBackView(look) ? 195 : 250;
  // Standing products must not be tilted.
  const turn = drawing.ground ? 0 : -7;
  const scenes: Record<number, [top: string, bottom: string, art: string]> = {
    2: [...daylightColors, `<g transform="translate(400 0) scale(-1 1)">${goods}</g>`],
    3: [...daylightColors, `<g transform="translate(-190 ${250 - 1.95 * middle}) scale(1.95)">${goods}</g>`],
    4: [lighten(own, 0.3), own, `<g transform="rotate(${turn} 200 250) translate(28 35) scale(.86)">${goods}</g>`],
  };
  const [top, bottom, art] = scenes[view] ?? [...daylightColors, goods];
  return `${svgStart}<defs>${createBackdrop(top, bottom)}${drawing.defs ?? ""}</defs>${backgroundRect}${art}</svg>`;
}

export const renderProductPicture = async (look: Look, color: string, view: number, width: number) =>
  toWebp(await createPictureSvg(look, color, view), width);

/** The product on a transparent background, to be placed in a larger picture. */
export async function renderProductCutout(look: Look, color: string, width: number) {
  const drawing = drawings[look.drawing]?.(look, color);
  if (!drawing) throw new Error(`Nothing draws ${look.drawing}.`);
  return toDataUrl(
    await toPng(`${svgStart}<defs>${drawing.defs ?? ""}</defs>${await renderWithLighting(drawing)}</svg>`, width),
  );
}
