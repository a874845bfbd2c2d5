// Pictures of the goods: the front, the back, a closer look, and a free one.

import { isWorn, type Look } from "../catalog/goods.ts";
import { drawings } from "./drawings.ts";
import { lighter, mix } from "./ink.ts";
import { asLink, backdrop, lit, toPng, toWebp } from "./studio.ts";

const head = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500">`;
const paper = `<rect width="400" height="500" fill="url(#backdrop)"/>`;

/**
 * Spreading this fixed pair into a scene supplies its top and bottom colours, which leaves the art
 * as the third entry.
 */
const daylight = ["#f7f4f0", "#e8e2da"] as const;

/** Nothing that belongs to the front. */
function backOf(look: Look): Look {
  // The pocket, print and front are dropped into unused names, so the caller's look stays
  // unchanged. A jacket also takes the style "back", which has its own entry in the jacket styles.
  const { pocket: _pocket, print: _print, front: _front, ...rest } = look;
  return { ...rest, neck: "back", ...(look.drawing === "jacket" ? { style: "back" } : {}) };
}

async function picture(look: Look, color: string, view: number) {
  const drawing = drawings[look.drawing]?.(view === 2 && isWorn(look) ? backOf(look) : look, color);
  if (!drawing) throw new Error(`Nothing draws ${look.drawing}.`);
  const goods = await lit(drawing);
  const own = mix("#ffffff", color, 0.16);
  // The close-up keeps this height in the centre. For worn goods the shift is 250 - 1.95 * 195 =
  // -130.25, so the point (200, 195) lands on (200, 250).
  const middle = isWorn(look) ? 195 : 250;
  // What stands keeps standing.
  const turn = drawing.ground ? 0 : -7;
  const scenes: Record<number, [top: string, bottom: string, art: string]> = {
    2: [...daylight, `<g transform="translate(400 0) scale(-1 1)">${goods}</g>`],
    3: [...daylight, `<g transform="translate(-190 ${250 - 1.95 * middle}) scale(1.95)">${goods}</g>`],
    4: [lighter(own, 0.3), own, `<g transform="rotate(${turn} 200 250) translate(28 35) scale(.86)">${goods}</g>`],
  };
  // A view without a scene, such as 1, shows the goods unmoved in daylight.
  const [top, bottom, art] = scenes[view] ?? [...daylight, goods];
  return `${head}<defs>${backdrop(top, bottom)}${drawing.defs ?? ""}</defs>${paper}${art}</svg>`;
}

export const goodsPicture = async (look: Look, color: string, view: number, width: number) =>
  toWebp(await picture(look, color, view), width);

/** The goods alone, to be laid into a larger picture. */
export async function cutOut(look: Look, color: string, width: number) {
  // The look is used as it is, and neither backdrop nor paper is added around the goods.
  const drawing = drawings[look.drawing]?.(look, color);
  if (!drawing) throw new Error(`Nothing draws ${look.drawing}.`);
  return asLink(await toPng(`${head}<defs>${drawing.defs ?? ""}</defs>${await lit(drawing)}</svg>`, width));
}
