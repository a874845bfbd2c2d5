// Generates the application's picture files: npx node scripts/pictures/make.ts

import { mkdirSync, writeFileSync } from "node:fs";
import { registerHooks } from "node:module";
import { dirname, join } from "node:path";
import sharp from "sharp";
import { animations } from "./animations.ts";
import { createSvgRenderer } from "./svgRenderer.ts";

// Replaces react-native-svg with an empty module. The icon library imports it, but it doesn't run in Node.
registerHooks({
  // `shortCircuit` tells Node that this answer is final, without asking further resolvers. Every
  // other name goes on to the normal resolution.
  resolve: (name, context, next) =>
    name === "react-native-svg" ? { url: "data:text/javascript,", shortCircuit: true } : next(name, context),
});

/**
 * Must be a dynamic import after the hook is registered. Static imports are loaded before any line
 * of this module runs, so the icon library would still get the real react-native-svg.
 */
const { pictureFiles, placeholder } = await import("./pictures.ts");
const folder = join(import.meta.dirname, "../../app/theme/assets/image");

/**
 * Drawings are only fragments of SVG, so they need this root element, which also sets the size at
 * a scale of 1.
 */
const wrapInSvg = (drawing: string, width: number, height: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`;

/**
 * The zoom enlarges the vector drawing before it becomes pixels, so large versions stay sharp: a
 * width of 300 becomes 600 at a scale of 2.
 */
const renderPng = (markup: string, scale: number) =>
  createSvgRenderer(markup, { fitTo: { mode: "zoom", value: scale } })
    .render()
    .asPng();

function writePicture(path: string, data: Uint8Array) {
  // Paths contain subfolders such as "home/", which may not exist yet.
  mkdirSync(dirname(join(folder, path)), { recursive: true });
  writeFileSync(join(folder, path), data);
}

for (const [path, { width, height, scales, drawing }] of Object.entries(pictureFiles)) {
  for (const scale of scales) {
    const name = scale === 1 ? path : path.replace(".png", `@${scale}x.png`);
    const picture = sharp(renderPng(wrapInSvg(drawing, width, height), scale));
    writePicture(name, await picture.png({ palette: true, dither: 0, compressionLevel: 9 }).toBuffer());
  }
}

const endlessLoop = 0;

for (const [path, { width, height, scale, frames, isLooping }] of Object.entries(animations)) {
  // Lies under every frame, so that the frames are opaque and nothing of an earlier one shows
  // through.
  const white = `<rect width="${width}" height="${height}" fill="#FFFFFF"/>`;
  const pictures = frames.map(({ drawing }) => renderPng(wrapInSvg(white + drawing, width, height), scale));
  // Joins the separate pictures as frames of one animation. `delay` has one entry in milliseconds
  // for each frame, in the same order.
  const animation = sharp(pictures, { join: { animated: true } }).gif({
    delay: frames.map(({ seconds }) => seconds * 1000),
    loop: isLooping ? endlessLoop : 1,
    dither: 0,
    // Lets frames with similar colours share a palette, which makes the files smaller.
    interPaletteMaxError: 8,
  });
  writePicture(path, await animation.toBuffer());
}

/**
 * Written separately as a JPEG, at twice the size of its drawing: 600 by 750 pixels.
 */
const placeholderPhoto = sharp(
  renderPng(wrapInSvg(placeholder.drawing, placeholder.width, placeholder.height), 2),
).jpeg({
  quality: 80,
});
writePicture("logo/product-placeholder.jpg", await placeholderPhoto.toBuffer());
