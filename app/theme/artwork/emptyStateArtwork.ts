import { appColor } from "../appColor.ts";
import { createArtwork, drawFilledPath, drawStrokedPath, moveAndScaleShapes, type Shape } from "./Artwork.ts";
import { monogramPath } from "./logoArtwork.ts";

const { Black, Hex, White } = appColor;

const drawDot = (cx: number, cy: number, r: number, fill: string): Shape => ["circle", { cx, cy, r, fill }];

export const emptyBag = createArtwork(120, 120, () => [
  drawDot(60, 60, 58, Hex.HexFDE6EA),
  drawDot(22, 46, 2.5, Hex.HexF7B500),
  drawDot(99, 34, 3, Hex.HexEB0029),
  drawStrokedPath("M46 48V36a11 11 0 0 1 22 0v12", Black, 2.6),
  drawFilledPath("M86 44 98 50v44l-12 6z", "#B3001F"),
  drawFilledPath("M28 44h58v56H31a3 3 0 0 1-3-3z", Hex.HexEB0029),
  ...moveAndScaleShapes([drawFilledPath(monogramPath, White)], 46, 59, 0.26),
]);

export const emptyVoucher = createArtwork(160, 120, () => [
  ["ellipse", { cx: 80, cy: 60, rx: 78, ry: 58, fill: Hex.HexFDE6EA }],
  drawDot(36, 22, 2.5, Hex.HexF7B500),
  drawDot(128, 24, 3, Hex.HexEB0029),
  drawDot(118, 98, 2.5, "#5FA9B3"),
  drawFilledPath("M60 34h67a5 5 0 0 1 5 5v12a9 9 0 0 0 0 18v12a5 5 0 0 1-5 5H60z", White),
  drawFilledPath("M60 34H33a5 5 0 0 0-5 5v12a9 9 0 0 1 0 18v12a5 5 0 0 0 5 5h27z", Hex.HexEB0029),
  drawStrokedPath("M52 53 42 67m1-12h.01M51 65h.01", White, 3),
  drawStrokedPath("M72 50h36M72 60h46M72 70h22", Hex.HexD4D5D9, 4),
]);
