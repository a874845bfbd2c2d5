/*
 * Builds the artwork of small controls from a few helpers that turn numbers and paint into SVG
 * shapes. Controls with two states take a flag and return a separate drawing of the same size for
 * each state.
 */
import { type Artwork, area, type Icon, line, mark, type Shape, stroked } from "./Artwork.ts";
import { appColor } from "./appColor.ts";

const { Black, White } = appColor;

const circle = (cx: number, cy: number, r: number, paint: object): Shape => ["circle", { cx, cy, r, ...paint }];

const box = (x: number, y: number, width: number, height: number, rx: number, paint: object): Shape => [
  "rect",
  { x, y, width, height, rx, ...paint },
];

const outlined = (stroke: string, strokeWidth = 1.5) => ({ fill: White, stroke, strokeWidth });

/**
 * A stroke lies half outside its shape. The empty box therefore starts at 1.75 and is 14.5 wide:
 * with 0.75 of stroke on each side it spans 1 to 17, exactly like the filled box.
 */
export const checkBox = (on: boolean) =>
  mark(18, 18, () =>
    on
      ? [box(1, 1, 16, 16, 3, { fill: Black }), stroked("m5 9.2 2.9 2.9L13.2 6", White, 1.8)]
      : [box(1.75, 1.75, 14.5, 14.5, 2.5, outlined(appColor.Hex.Hex909090))],
  );

export const radio = (on: boolean) =>
  mark(24, 24, () =>
    on
      ? [circle(12, 12, 9.25, outlined(Black)), circle(12, 12, 5, { fill: Black })]
      : [circle(12, 12, 9.25, outlined(appColor.Hex.Hex909090))],
  );

/**
 * Half the height as corner radius makes the ends round: a pill of 40 by 20 gets corners of 10.
 */
export const pill = (width: number, height: number, color: string): Artwork => ({
  ...mark(width, height, () => [["rect", { width, height, rx: height / 2 }]]),
  color,
});

/** A library icon, white on a coloured disc of 32 by 32. */
export const iconDisc = (color: string, icon: Icon, fill = "none"): Artwork => ({
  ...mark(32, 32, () => [
    circle(12, 12, 20, { fill: color }),
    ...icon().node.map(([tag, paint]): Shape => [tag, { ...paint, fill, stroke: White, strokeWidth: 2 }]),
  ]),
  box: "-8 -8 40 40",
});

export const letterDisc = (color: string, letter: string) =>
  mark(32, 32, () => [circle(16, 16, 16, { fill: color }), area(letter, White)]);

/** The buttons at both ends of a slider. */
export const sliderButton = (icon: Icon): Artwork => ({
  ...line(icon, { size: 32, strokeWidth: 2 }),
  box: "-4 -4 32 32",
  // Replaces the shapes from `line` to put the button's face behind the icon. The face with its
  // stroke spans -4 to 28, which exactly fills `box`.
  shapes: () => [
    box(-3.5, -3.5, 31, 31, 6, { fill: White, stroke: appColor.Hex.HexD4D5D9, strokeWidth: 1 }),
    ...icon().node,
  ],
});
