import { appColor } from "../appColor.ts";
import {
  type Artwork,
  createArtwork,
  drawFilledPath,
  drawLettering,
  moveAndScaleShapes,
  type Shape,
} from "./Artwork.ts";
import { anglePath, monogramPath } from "./logoArtwork.ts";

const { Black, Hex, White } = appColor;

export const gemShapes: readonly Shape[] = [
  drawFilledPath("M0 7h24L12 20z", "#7FC3CB"),
  drawFilledPath("M0 7 5 0h14l5 7z", "#C8EDED"),
  drawFilledPath("M7.5 7h9L12 20z", "#A6DADF"),
  drawFilledPath("M5 0 7.5 7 12 0l4.5 7L19 0z", "#E9F9F9"),
  drawFilledPath("M24 7 12 20 16.5 7z", "#4A97A3"),
];

const drawRoundedRectangle = (width: number, height: number, rx: number, fill: string): Shape => [
  "rect",
  { width, height, rx, fill },
];

const textLinesPath = "M5 38h14v1.5H5zM5 41.5h9V43H5z";

export const redCard = createArtwork(32, 48, () => [
  drawRoundedRectangle(32, 48, 4, Hex.HexE4002B),
  ...moveAndScaleShapes([drawFilledPath(anglePath, "#F4405F")], 1.5, 4, 0.4),
  ...moveAndScaleShapes([drawFilledPath(monogramPath, White)], 5, 6, 0.12),
  drawFilledPath(textLinesPath, White),
]);

export const diamondCard = createArtwork(32, 48, () => [
  drawRoundedRectangle(32, 48, 4, Hex.Hex262130),
  ...moveAndScaleShapes([drawFilledPath(anglePath, "#3A3447")], 1.5, 4, 0.4),
  ...moveAndScaleShapes(gemShapes, 5, 7, 0.5),
  drawFilledPath(textLinesPath, "#C8EDED"),
]);

export const redTier = createArtwork(36, 20, () => [
  drawRoundedRectangle(36, 20, 10, Hex.HexE4002B),
  drawLettering("red", White),
]);

export const diamondTier = createArtwork(58, 20, () => [
  drawRoundedRectangle(58, 20, 10, Hex.Hex262130),
  ...moveAndScaleShapes(gemShapes, 7, 5.4, 0.46),
  drawLettering("diamond", White),
]);

export const gem: Artwork = createArtwork(24, 24, () => moveAndScaleShapes(gemShapes, 2, 4, 0.833));

export const rewardCoin = createArtwork(32, 32, () => [
  ["circle", { cx: 16, cy: 16, r: 16, fill: Hex.HexF7B500 }],
  ["circle", { cx: 16, cy: 16, r: 12.5, fill: Hex.HexFBCC20 }],
  ...moveAndScaleShapes([drawFilledPath(monogramPath, Black)], 10.6, 9, 0.14),
]);
