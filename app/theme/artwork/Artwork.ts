import { appColor } from "../appColor.ts";
import type { markNames } from "./markNames.ts";

/** An SVG element, or a `lettering`: its name and its attributes. */
export type Shape = readonly [tag: string, attributes: object, ...children: unknown[]];

/** What a drawing shows, without the component that shows it. */
export type Artwork = {
  /** Natural size in points. */
  width: number;
  height: number;
  /** The part of the shapes' own space that is seen: left, top, width and height. */
  box: string;
  /** Colour of every shape that has none of its own; callers may replace it. */
  color: string;
  /** Whether the colour fills the shapes or only draws their outlines. */
  solid: boolean;
  strokeWidth: number;
  /** Read when the drawing is first shown, so that no icon's data is loaded before. */
  shapes: () => readonly Shape[];
};

export type Icon = () => { readonly node: readonly Shape[] };

type IconOptions = {
  size?: number;
  color?: string;
  strokeWidth?: number;
  /** Units to cut away on each side of the icon's 24 by 24 grid: small marks then fill the size they are given. */
  trim?: number;
};

/** An icon of the icon library in outlines. */
export function line(icon: Icon, options: IconOptions = {}): Artwork {
  const { size = 24, color = appColor.Black, strokeWidth = 1.6, trim = 0 } = options;
  const side = 24 - 2 * trim;
  return {
    width: size,
    height: size,
    box: `${trim} ${trim} ${side} ${side}`,
    color,
    solid: false,
    strokeWidth,
    shapes: () => icon().node,
  };
}

/** The same icon filled. `details` are the positions of its shapes that stay visible on it, as white lines. */
export function filled(icon: Icon, options: IconOptions & { details?: readonly number[] } = {}): Artwork {
  const { details = [] } = options;
  const shapes = () => {
    const { node } = icon();
    const areas = node.filter((_shape, index) => !details.includes(index));
    const lines = node.filter((_shape, index) => details.includes(index));
    return [...areas, ...painted(lines, { fill: "none", stroke: appColor.White })];
  };
  return { ...line(icon, options), solid: true, shapes };
}

/** A drawing of our own in areas, whose space is its natural size unless `box` says otherwise. */
export function mark(
  width: number,
  height: number,
  shapes: () => readonly Shape[],
  box = [0, 0, width, height],
): Artwork {
  return { width, height, box: box.join(" "), color: appColor.Black, solid: true, strokeWidth: 0, shapes };
}

/** One area; without a colour it takes the drawing's. */
export const area = (d: string, fill?: string): Shape => ["path", fill ? { d, fill } : { d }];

/** A name on a mark, such as a bank's. The outlines are fetched when the first one shows: most pages have none. */
export const lettering = (name: keyof typeof markNames, fill?: string): Shape => [
  "lettering",
  fill ? { name, fill } : { name },
];

export const stroked = (d: string, stroke: string, strokeWidth: number): Shape => [
  "path",
  { d, stroke, strokeWidth, fill: "none" },
];

export const painted = (shapes: readonly Shape[], paint: object): readonly Shape[] =>
  shapes.map(([tag, own]) => [tag, { ...own, ...paint }]);

/** The same shapes, moved and then made smaller or larger. */
export const placed = (shapes: readonly Shape[], x: number, y: number, scale = 1) =>
  painted(shapes, { transform: `translate(${x} ${y}) scale(${scale})` });
