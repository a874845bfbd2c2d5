import { appColor } from "../appColor.ts";
import {
  type Artwork,
  createArtwork,
  createLettering,
  createOutlineIcon,
  createStrokedPath,
  type IconSource,
  type Shape,
  transformShapes,
  withAttributes,
} from "./Artwork.ts";

const { Hex, White } = appColor;

const createDisc = (center: number, radius: number, attributes: object): Shape => [
  "circle",
  { cx: center, cy: center, r: radius, ...attributes },
];

const createSquare = (offset: number, width: number, cornerRadius: number, attributes: object): Shape => [
  "rect",
  { x: offset, y: offset, width, height: width, rx: cornerRadius, ...attributes },
];

const outlined = { fill: "none", strokeWidth: 1.5 };
const grey = { ...outlined, stroke: Hex.Hex909090 };

// Don't give these shapes a colour of their own: high-contrast themes can replace only the colour of the whole drawing.
export const createEmptyCheckBox = (): Artwork => ({
  ...createArtwork(18, 18, () => [createSquare(1.75, 14.5, 2.5, outlined)]),
  color: grey.stroke,
});

export const createTickedCheckBox = () =>
  createArtwork(18, 18, () => [createSquare(1, 16, 3, {}), createStrokedPath("m5 9.2 2.9 2.9L13.2 6", White, 1.8)]);

export const createEmptyRadioButton = () => createArtwork(24, 24, () => [createDisc(12, 9.25, grey)]);

export const createSelectedRadioButton = () =>
  createArtwork(24, 24, () => [createDisc(12, 9.25, outlined), createDisc(12, 5, {})]);

export const createPill = (width: number, height: number, color: string): Artwork => ({
  ...createArtwork(width, height, () => [["rect", { width, height, rx: height / 2 }]]),
  color,
});

export const createIconDisc = (color: string, icon: IconSource, fill = "none") =>
  createArtwork(32, 32, () => [
    createDisc(16, 16, { fill: color }),
    ...transformShapes(withAttributes(icon().node, { fill, stroke: White, strokeWidth: 2 }), 6.4, 6.4, 0.8),
  ]);

export const createLetterDisc = (color: string, letter: "letterF" | "letterX") =>
  createArtwork(32, 32, () => [createDisc(16, 16, { fill: color }), createLettering(letter, White)]);

export const createSliderButton = (icon: IconSource): Artwork => ({
  ...createOutlineIcon(icon, { size: 32, strokeWidth: 2 }),
  viewBox: "-4 -4 32 32",
  shapes: () => [createSquare(-3.5, 31, 6, { fill: White, stroke: Hex.HexD4D5D9, strokeWidth: 1 }), ...icon().node],
});
