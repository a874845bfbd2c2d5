/*
 * Turns an artwork description into SVG markup as text. An artwork becomes one nested `<svg>`
 * whose paint attributes are inherited by its shapes, and each shape becomes one element that can
 * override them. Shapes that hold the name of a lettering are first turned into ordinary paths.
 */
import type { Artwork, Shape } from "../../app/theme/artwork/Artwork.ts";
import { letteringPaths } from "../../app/theme/artwork/letteringPaths.ts";

/**
 * SVG writes attributes with hyphens: `strokeWidth` becomes `stroke-width`.
 */
const toSvgAttributeName = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

export function shapeToSvg([tag, attributes]: Shape): string {
  if (tag === "lettering") {
    // Only `name` is taken out, because it isn't an SVG attribute. The others, such as a fill, go
    // on to the path.
    const { name, ...otherAttributes } = attributes as { name: keyof typeof letteringPaths };
    return shapeToSvg(["path", { d: letteringPaths[name], ...otherAttributes }]);
  }
  const attributeTexts = Object.entries(attributes).map(([name, value]) => ` ${toSvgAttributeName(name)}="${value}"`);
  return `<${tag}${attributeTexts.join("")}/>`;
}

/**
 * The view box keeps the artwork's own coordinates, so a different `width` and `height` scale the
 * drawing without changing its shapes. `x` and `y` matter when the result is put inside another
 * drawing.
 */
export function artworkToSvg(artwork: Artwork, x = 0, y = 0, width = artwork.width, height = artwork.height) {
  const { viewBox, color, isFilled, strokeWidth } = artwork;
  const paint = `color="${color}" stroke="${color}" fill="${isFilled ? color : "none"}" stroke-width="${strokeWidth}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${viewBox}" ${paint} stroke-linecap="round" stroke-linejoin="round">${artwork.shapes().map(shapeToSvg).join("")}</svg>`;
}
