import type { Artwork, Shape } from "../../app/theme/artwork/Artwork.ts";
import { letteringPaths } from "../../app/theme/artwork/letteringPaths.ts";

const toSvgAttributeName = (name: string) =>
  name === "viewBox" ? name : name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

export function shapeToSvg([tag, paint]: Shape): string {
  if (tag === "lettering") {
    const { name, ...rest } = paint as { name: keyof typeof letteringPaths };
    return shapeToSvg(["path", { d: letteringPaths[name], ...rest }]);
  }
  const attributes = Object.entries(paint).map(([name, value]) => ` ${toSvgAttributeName(name)}="${value}"`);
  return `<${tag}${attributes.join("")}/>`;
}

export function artworkToSvg(artwork: Artwork, x = 0, y = 0, width = artwork.width, height = artwork.height) {
  const { viewBox, color, isFilled, strokeWidth } = artwork;
  const paint = `color="${color}" stroke="${color}" fill="${isFilled ? color : "none"}" stroke-width="${strokeWidth}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${viewBox}" ${paint} stroke-linecap="round" stroke-linejoin="round">${artwork.shapes().map(shapeToSvg).join("")}</svg>`;
}
