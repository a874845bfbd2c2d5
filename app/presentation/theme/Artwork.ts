import type { SvgProps } from "react-native-svg";

/** An SVG element: its name and its attributes. */
export type Shape = readonly [tag: string, attributes: object, ...children: unknown[]];

/**
 * What a drawing shows. Shapes without a colour of their own take the drawing's `ink`, and with it the colours that a
 * caller gives; shapes with one, such as those of a bank's mark, keep it.
 */
export type Artwork = {
  /** Natural size in points. */
  width: number;
  height: number;
  /** Size of the space that the shapes stand in, when it isn't the natural size. */
  box?: readonly [width: number, height: number];
  ink: Pick<SvgProps, "fill" | "stroke" | "strokeWidth">;
  /** Read when the drawing is first shown: no icon's data is loaded before. */
  shapes: () => readonly Shape[];
};

type LineIcon = { readonly node: readonly Shape[] };

/** An icon of the icon library, on its 24 by 24 grid. */
export function line(icon: () => LineIcon, size = 24, stroke = "#000000", strokeWidth = 1.6): Artwork {
  return {
    width: size,
    height: size,
    box: [24, 24],
    ink: { fill: "none", stroke, strokeWidth },
    shapes: () => icon().node,
  };
}
