import { appColor } from "../appColor.ts";
import { type Artwork, type Icon, lettering, line, mark, painted, placed, type Shape, stroked } from "./Artwork.ts";

const { Hex, White } = appColor;

const disc = (middle: number, r: number, paint: object): Shape => ["circle", { cx: middle, cy: middle, r, ...paint }];

/** A square with its upper left corner at the same distance from both sides. */
const square = (edge: number, width: number, rx: number, paint: object): Shape => [
  "rect",
  { x: edge, y: edge, width, height: width, rx, ...paint },
];

const outlined = { fill: "none", strokeWidth: 1.5 };
const grey = { ...outlined, stroke: Hex.Hex909090 };

// What is black in them takes the drawing's own colour, which follows the system's contrast theme.
export const emptyCheckBox = (): Artwork => ({
  ...mark(18, 18, () => [square(1.75, 14.5, 2.5, outlined)]),
  color: grey.stroke,
});

export const tickedCheckBox = () =>
  mark(18, 18, () => [square(1, 16, 3, {}), stroked("m5 9.2 2.9 2.9L13.2 6", White, 1.8)]);

export const emptyRadio = () => mark(24, 24, () => [disc(12, 9.25, grey)]);

export const chosenRadio = () => mark(24, 24, () => [disc(12, 9.25, outlined), disc(12, 5, {})]);

export const pill = (width: number, height: number, color: string): Artwork => ({
  ...mark(width, height, () => [["rect", { width, height, rx: height / 2 }]]),
  color,
});

/** A library icon, white on a coloured disc. */
export const iconDisc = (color: string, icon: Icon, fill = "none") =>
  mark(32, 32, () => [
    disc(16, 16, { fill: color }),
    ...placed(painted(icon().node, { fill, stroke: White, strokeWidth: 2 }), 6.4, 6.4, 0.8),
  ]);

export const letterDisc = (color: string, letter: "letterF" | "letterX") =>
  mark(32, 32, () => [disc(16, 16, { fill: color }), lettering(letter, White)]);

/** The buttons at both ends of a slider. */
export const sliderButton = (icon: Icon): Artwork => ({
  ...line(icon, { size: 32, strokeWidth: 2 }),
  box: "-4 -4 32 32",
  shapes: () => [square(-3.5, 31, 6, { fill: White, stroke: Hex.HexD4D5D9, strokeWidth: 1 }), ...icon().node],
});
