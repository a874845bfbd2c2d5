import { appColor } from "../appColor.ts";
import type { letteringPaths } from "./letteringPaths.ts";

/** An SVG element. The additional tag `lettering` draws a text from `letteringPaths`. */
export type Shape = readonly [tag: string, attributes: object, ...children: unknown[]];

/** An icon or logo as data. `createDrawingComponent` turns it into a component. */
export type Artwork = {
  width: number;
  height: number;
  viewBox: string;
  /** Default colour of all shapes that have no colour of their own. */
  color: string;
  isFilled: boolean;
  strokeWidth: number;
  /** A function, so that the data of an icon is loaded only when the icon is first rendered. */
  shapes: () => readonly Shape[];
};

export type IconSource = () => { readonly node: readonly Shape[] };

type IconOptions = {
  size?: number;
  color?: string;
  strokeWidth?: number;
  /** Margin to remove from each side of the icon's 24 × 24 grid, so that a small symbol fills the whole size. */
  trim?: number;
};

const GRID_SIZE = 24;

export function drawOutlineIcon(icon: IconSource, options: IconOptions = {}): Artwork {
  const { size = 24, color = appColor.Black, strokeWidth = 1.6, trim = 0 } = options;
  // For example, `trim: 3` shows the 18 × 18 area in the middle of the grid.
  const shownGridSize = GRID_SIZE - 2 * trim;
  return {
    width: size,
    height: size,
    viewBox: `${trim} ${trim} ${shownGridSize} ${shownGridSize}`,
    color,
    isFilled: false,
    strokeWidth,
    shapes: () => icon().node,
  };
}

export function drawFilledIcon(
  icon: IconSource,
  options: IconOptions & { whiteLineIndexes?: readonly number[] } = {},
): Artwork {
  const { whiteLineIndexes = [] } = options;
  const shapes = () => {
    const { node } = icon();
    const filledShapes = node.filter((_shape, index) => !whiteLineIndexes.includes(index));
    const whiteLines = node.filter((_shape, index) => whiteLineIndexes.includes(index));
    // Draw the white lines last, otherwise the filled shapes would cover them.
    return [...filledShapes, ...withAttributes(whiteLines, { fill: "none", stroke: appColor.White })];
  };
  return { ...drawOutlineIcon(icon, options), isFilled: true, shapes };
}

export function createArtwork(
  width: number,
  height: number,
  shapes: () => readonly Shape[],
  viewBox = [0, 0, width, height],
): Artwork {
  return { width, height, viewBox: viewBox.join(" "), color: appColor.Black, isFilled: true, strokeWidth: 0, shapes };
}

export const drawFilledPath = (d: string, fill?: string): Shape => ["path", fill ? { d, fill } : { d }];

/** Draws the text of a logo. Its path is loaded only when needed, because most screens show no such text. */
export const drawLettering = (name: keyof typeof letteringPaths, fill?: string): Shape => [
  "lettering",
  fill ? { name, fill } : { name },
];

export const drawStrokedPath = (d: string, stroke: string, strokeWidth: number): Shape => [
  "path",
  { d, stroke, strokeWidth, fill: "none" },
];

export const withAttributes = (shapes: readonly Shape[], changes: object): readonly Shape[] =>
  shapes.map(([tag, attributes]) => [tag, { ...attributes, ...changes }]);

export const moveAndScaleShapes = (shapes: readonly Shape[], x: number, y: number, scale = 1) =>
  withAttributes(shapes, { transform: `translate(${x} ${y}) scale(${scale})` });
