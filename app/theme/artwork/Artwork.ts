import { appColor } from "../appColor.ts";
import type { letteringPaths } from "./letteringPaths.ts";

/** An SVG element, or `lettering`: its name and its attributes. */
export type Shape = readonly [tag: string, attributes: object, ...children: unknown[]];

/** What a drawing shows, without the component that shows it. */
export type Artwork = {
  /** Natural size in points. */
  width: number;
  height: number;
  /** The part of the shapes' own space that is seen: left, top, width and height. */
  viewBox: string;
  /** Colour of every shape that has none of its own; callers may replace it. */
  color: string;
  /** Whether the colour fills the shapes or only draws their outlines. */
  isFilled: boolean;
  strokeWidth: number;
  /** Read when the drawing is first shown, so that no icon's data is loaded before. */
  shapes: () => readonly Shape[];
};

export type IconSource = () => { readonly node: readonly Shape[] };

type IconOptions = {
  size?: number;
  color?: string;
  strokeWidth?: number;
  /** Units to cut away on each side of the icon's 24 by 24 grid: small marks then fill the size they are given. */
  trim?: number;
};

/** An icon of the icon library in outlines. */
export function createOutlineIcon(icon: IconSource, options: IconOptions = {}): Artwork {
  const { size = 24, color = appColor.Black, strokeWidth = 1.6, trim = 0 } = options;
  const side = 24 - 2 * trim;
  return {
    width: size,
    height: size,
    viewBox: `${trim} ${trim} ${side} ${side}`,
    color,
    isFilled: false,
    strokeWidth,
    shapes: () => icon().node,
  };
}

/** The same icon filled. `details` are the positions of its shapes that stay visible on it, as white lines. */
export function createFilledIcon(
  icon: IconSource,
  options: IconOptions & { details?: readonly number[] } = {},
): Artwork {
  const { details = [] } = options;
  const shapes = () => {
    const { node } = icon();
    const areas = node.filter((_shape, index) => !details.includes(index));
    const lines = node.filter((_shape, index) => details.includes(index));
    return [...areas, ...withAttributes(lines, { fill: "none", stroke: appColor.White })];
  };
  return { ...createOutlineIcon(icon, options), isFilled: true, shapes };
}

/** A drawing of our own in areas, whose space is its natural size unless `viewBox` says otherwise. */
export function createArtwork(
  width: number,
  height: number,
  shapes: () => readonly Shape[],
  box = [0, 0, width, height],
): Artwork {
  return { width, height, viewBox: box.join(" "), color: appColor.Black, isFilled: true, strokeWidth: 0, shapes };
}

/** One area; without a colour it takes the drawing's. */
export const createFilledPath = (d: string, fill?: string): Shape => ["path", fill ? { d, fill } : { d }];

/** A name on a mark, such as a bank's. The outlines are fetched when the first one shows: most pages have none. */
export const createLettering = (name: keyof typeof letteringPaths, fill?: string): Shape => [
  "lettering",
  fill ? { name, fill } : { name },
];

export const createStrokedPath = (d: string, stroke: string, strokeWidth: number): Shape => [
  "path",
  { d, stroke, strokeWidth, fill: "none" },
];

export const withAttributes = (shapes: readonly Shape[], paint: object): readonly Shape[] =>
  shapes.map(([tag, own]) => [tag, { ...own, ...paint }]);

/** The same shapes, moved and then made smaller or larger. */
export const transformShapes = (shapes: readonly Shape[], x: number, y: number, scale = 1) =>
  withAttributes(shapes, { transform: `translate(${x} ${y}) scale(${scale})` });
