import { appColor } from "../appColor.ts";
import { area, mark, placed, type Shape, stroked } from "./Artwork.ts";
import { monogramShape } from "./logoArtwork.ts";

const { Black, Hex, White } = appColor;

const dot = (cx: number, cy: number, r: number, fill: string): Shape => ["circle", { cx, cy, r, fill }];

export const emptyBag = mark(120, 120, () => [
  dot(60, 60, 58, Hex.HexFDE6EA),
  dot(22, 46, 2.5, Hex.HexF7B500),
  dot(99, 34, 3, Hex.HexEB0029),
  stroked("M46 48V36a11 11 0 0 1 22 0v12", Black, 2.6),
  area("M86 44 98 50v44l-12 6z", "#B3001F"),
  area("M28 44h58v56H31a3 3 0 0 1-3-3z", Hex.HexEB0029),
  ...placed([area(monogramShape, White)], 46, 59, 0.26),
]);

export const emptyVoucher = mark(160, 120, () => [
  ["ellipse", { cx: 80, cy: 60, rx: 78, ry: 58, fill: Hex.HexFDE6EA }],
  dot(36, 22, 2.5, Hex.HexF7B500),
  dot(128, 24, 3, Hex.HexEB0029),
  dot(118, 98, 2.5, "#5FA9B3"),
  area("M60 34h67a5 5 0 0 1 5 5v12a9 9 0 0 0 0 18v12a5 5 0 0 1-5 5H60z", White),
  area("M60 34H33a5 5 0 0 0-5 5v12a9 9 0 0 1 0 18v12a5 5 0 0 0 5 5h27z", Hex.HexEB0029),
  stroked("M52 53 42 67m1-12h.01M51 65h.01", White, 3),
  stroked("M72 50h36M72 60h46M72 70h22", Hex.HexD4D5D9, 4),
]);
