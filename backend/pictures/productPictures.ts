import { hasBackView, type Look, pictureViews } from "../catalog/productKinds.ts";
import { lighten, mixColors } from "./colorsAndPatterns.ts";
import { drawings } from "./drawings.ts";
import {
  createBackdropGradient,
  type Drawing,
  renderDrawingWithLighting,
  toDataUrl,
  toPng,
  toWebp,
} from "./rendering.ts";

const svgStart = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500">`;
const backgroundRect = `<rect width="400" height="500" fill="url(#backdrop)"/>`;

const closeUpScale = 1.95;

/** Leaves out the parts that only the front of a garment has, such as pockets. */
function toBackViewLook(look: Look): Look {
  const { pocket: _pocket, print: _print, front: _front, ...rest } = look;
  return { ...rest, neck: "back", ...(look.drawing === "jacket" ? { style: "back" } : {}) };
}

function drawProduct(look: Look, color: string): Drawing {
  const draw = drawings[look.drawing];
  if (!draw) throw new Error(`backend/pictures/drawings.ts has no drawing "${look.drawing}".`);
  return draw(look, color);
}

async function createProductPictureSvg(look: Look, color: string, view: number) {
  const { back, closeUp, onColor } = pictureViews;
  const drawing = drawProduct(view === back && hasBackView(look) ? toBackViewLook(look) : look, color);
  const paleColor = mixColors("#ffffff", color, 0.16);
  const detailY = hasBackView(look) ? 195 : 250;
  // Products with a `ground` stand upright. If they were tilted, they would seem to fall over.
  const rotation = drawing.ground ? 0 : -7;
  const transforms: Record<number, string> = {
    [back]: "translate(400 0) scale(-1 1)",
    [closeUp]: `translate(${200 - 200 * closeUpScale} ${250 - detailY * closeUpScale}) scale(${closeUpScale})`,
    [onColor]: `rotate(${rotation} 200 250) translate(28 35) scale(.86)`,
  };
  const backdrop =
    view === onColor
      ? createBackdropGradient(lighten(paleColor, 0.3), paleColor)
      : createBackdropGradient("#f7f4f0", "#e8e2da");
  const product = `<g transform="${transforms[view] ?? ""}">${await renderDrawingWithLighting(drawing)}</g>`;
  return `${svgStart}<defs>${backdrop}${drawing.defs ?? ""}</defs>${backgroundRect}${product}</svg>`;
}

export const renderProductPicture = async (look: Look, color: string, view: number, width: number) =>
  toWebp(await createProductPictureSvg(look, color, view), width);

export async function renderProductCutout(look: Look, color: string, width: number) {
  const drawing = drawProduct(look, color);
  const svg = `${svgStart}<defs>${drawing.defs ?? ""}</defs>${await renderDrawingWithLighting(drawing)}</svg>`;
  return toDataUrl(await toPng(svg, width));
}
