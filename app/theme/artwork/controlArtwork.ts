import { appColor } from "../appColor.ts";
import {
  type Artwork,
  createArtwork,
  drawLettering,
  drawOutlineIcon,
  drawStrokedPath,
  type IconSource,
  moveAndScaleShapes,
  type Shape,
  withAttributes,
} from "./Artwork.ts";

const { Hex, White } = appColor;

const drawDisc = (center: number, radius: number, attributes: object): Shape => [
  "circle",
  { cx: center, cy: center, r: radius, ...attributes },
];

const drawSquare = (offset: number, width: number, cornerRadius: number, attributes: object): Shape => [
  "rect",
  { x: offset, y: offset, width, height: width, rx: cornerRadius, ...attributes },
];

/** Without a `stroke`, the shape has the colour of its `Artwork`. High-contrast themes can replace that colour. */
const outlined = { fill: "none", strokeWidth: 1.5 };
const grey = Hex.Hex909090;

export const drawEmptyCheckBox = (): Artwork => ({
  ...createArtwork(18, 18, () => [drawSquare(1.75, 14.5, 2.5, outlined)]),
  color: grey,
});

export const drawTickedCheckBox = () =>
  createArtwork(18, 18, () => [drawSquare(1, 16, 3, {}), drawStrokedPath("m5 9.2 2.9 2.9L13.2 6", White, 1.8)]);

export const drawEmptyRadioButton = (): Artwork => ({
  ...createArtwork(24, 24, () => [drawDisc(12, 9.25, outlined)]),
  color: grey,
});

export const drawSelectedRadioButton = () =>
  createArtwork(24, 24, () => [drawDisc(12, 9.25, outlined), drawDisc(12, 5, {})]);

export const drawPill = (width: number, height: number, color: string): Artwork => ({
  ...createArtwork(width, height, () => [["rect", { width, height, rx: height / 2 }]]),
  color,
});

export const drawIconOnDisc = (color: string, icon: IconSource, fill = "none") =>
  createArtwork(32, 32, () => [
    drawDisc(16, 16, { fill: color }),
    ...moveAndScaleShapes(withAttributes(icon().node, { fill, stroke: White, strokeWidth: 2 }), 6.4, 6.4, 0.8),
  ]);

export const drawLetterOnDisc = (color: string, letter: "letterF" | "letterX") =>
  createArtwork(32, 32, () => [drawDisc(16, 16, { fill: color }), drawLettering(letter, White)]);

export const drawSliderButton = (icon: IconSource): Artwork => ({
  ...drawOutlineIcon(icon, { size: 32, strokeWidth: 2 }),
  viewBox: "-4 -4 32 32",
  shapes: () => [drawSquare(-3.5, 31, 6, { fill: White, stroke: Hex.HexD4D5D9, strokeWidth: 1 }), ...icon().node],
});
