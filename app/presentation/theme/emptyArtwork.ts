/*
 * Draws the pictures for empty states in layers. SVG paints shapes in their order, so the pale
 * background has to come first and the object's details last.
 */
import { area, mark, stroked } from "./Artwork.ts";
import { appColor } from "./appColor.ts";

const { Black, Hex, White } = appColor;

export const emptyBag = mark(120, 120, () => [
  ["circle", { cx: 60, cy: 60, r: 56, fill: Hex.HexFDE6EA }],
  area("M34 46h52l5 48a6 6 0 0 1-6 6H35a6 6 0 0 1-6-6z", Hex.HexEB0029),
  stroked("M46 56V42a14 14 0 0 1 28 0v14", Black, 3),
]);

export const emptyVoucher = mark(160, 120, () => [
  ["ellipse", { cx: 80, cy: 62, rx: 74, ry: 54, fill: Hex.HexFDE6EA }],
  area(
    "M30 42a6 6 0 0 1 6-6h88a6 6 0 0 1 6 6v10a9 9 0 0 0 0 18v10a6 6 0 0 1-6 6H36a6 6 0 0 1-6-6V70a9 9 0 0 0 0-18z",
    White,
  ),
]);
