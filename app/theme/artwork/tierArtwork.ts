import { appColor } from "../appColor.ts";
import {
  type Artwork,
  createArtwork,
  createFilledPath,
  createLettering,
  type Shape,
  transformShapes,
} from "./Artwork.ts";
import { anglePath, monogramPath } from "./logoArtwork.ts";

const { Black, Hex, White } = appColor;

export const gemShapes: readonly Shape[] = [
  createFilledPath("M0 7h24L12 20z", "#7FC3CB"),
  createFilledPath("M0 7 5 0h14l5 7z", "#C8EDED"),
  createFilledPath("M7.5 7h9L12 20z", "#A6DADF"),
  createFilledPath("M5 0 7.5 7 12 0l4.5 7L19 0z", "#E9F9F9"),
  createFilledPath("M24 7 12 20 16.5 7z", "#4A97A3"),
];

const createPlate = (width: number, height: number, rx: number, fill: string): Shape => [
  "rect",
  { width, height, rx, fill },
];

export const redCard = createArtwork(32, 48, () => [
  createPlate(32, 48, 4, Hex.HexE4002B),
  ...transformShapes([createFilledPath(anglePath, "#F4405F")], 1.5, 4, 0.4),
  ...transformShapes([createFilledPath(monogramPath, White)], 5, 6, 0.12),
  createFilledPath("M5 38h14v1.5H5zM5 41.5h9V43H5z", White),
]);

export const diamondCard = createArtwork(32, 48, () => [
  createPlate(32, 48, 4, Hex.Hex262130),
  ...transformShapes([createFilledPath(anglePath, "#3A3447")], 1.5, 4, 0.4),
  ...transformShapes(gemShapes, 5, 7, 0.5),
  createFilledPath("M5 38h14v1.5H5zM5 41.5h9V43H5z", "#C8EDED"),
]);

export const redTier = createArtwork(36, 20, () => [
  createPlate(36, 20, 10, Hex.HexE4002B),
  createLettering("red", White),
]);

export const diamondTier = createArtwork(58, 20, () => [
  createPlate(58, 20, 10, Hex.Hex262130),
  ...transformShapes(gemShapes, 7, 5.4, 0.46),
  createLettering("diamond", White),
]);

export const gem: Artwork = createArtwork(24, 24, () => transformShapes(gemShapes, 2, 4, 0.833));

export const createRewardCoin = (size: number) =>
  createArtwork(
    size,
    size,
    () => [
      ["circle", { cx: 16, cy: 16, r: 16, fill: Hex.HexF7B500 }],
      ["circle", { cx: 16, cy: 16, r: 12.5, fill: Hex.HexFBCC20 }],
      ...transformShapes([createFilledPath(monogramPath, Black)], 10.6, 9, 0.14),
    ],
    [0, 0, 32, 32],
  );
