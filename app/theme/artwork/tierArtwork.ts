import { appColor } from "../appColor.ts";
import { type Artwork, area, lettering, mark, placed, type Shape } from "./Artwork.ts";
import { angle, monogramShape } from "./logoArtwork.ts";

const { Black, Hex, White } = appColor;

/** A cut stone, 24 by 20. */
export const stone: readonly Shape[] = [
  area("M0 7h24L12 20z", "#7FC3CB"),
  area("M0 7 5 0h14l5 7z", "#C8EDED"),
  area("M7.5 7h9L12 20z", "#A6DADF"),
  area("M5 0 7.5 7 12 0l4.5 7L19 0z", "#E9F9F9"),
  area("M24 7 12 20 16.5 7z", "#4A97A3"),
];

const plate = (width: number, height: number, rx: number, fill: string): Shape => ["rect", { width, height, rx, fill }];

export const redCard = mark(32, 48, () => [
  plate(32, 48, 4, Hex.HexE4002B),
  ...placed([area(angle, "#F4405F")], 1.5, 4, 0.4),
  ...placed([area(monogramShape, White)], 5, 6, 0.12),
  area("M5 38h14v1.5H5zM5 41.5h9V43H5z", White),
]);

export const diamondCard = mark(32, 48, () => [
  plate(32, 48, 4, Hex.Hex262130),
  ...placed([area(angle, "#3A3447")], 1.5, 4, 0.4),
  ...placed(stone, 5, 7, 0.5),
  area("M5 38h14v1.5H5zM5 41.5h9V43H5z", "#C8EDED"),
]);

export const redTier = mark(36, 20, () => [plate(36, 20, 10, Hex.HexE4002B), lettering("red", White)]);

export const diamondTier = mark(58, 20, () => [
  plate(58, 20, 10, Hex.Hex262130),
  ...placed(stone, 7, 5.4, 0.46),
  lettering("diamond", White),
]);

export const gem: Artwork = mark(24, 24, () => placed(stone, 2, 4, 0.833));

export const rewardCoin = (size: number) =>
  mark(
    size,
    size,
    () => [
      ["circle", { cx: 16, cy: 16, r: 16, fill: Hex.HexF7B500 }],
      ["circle", { cx: 16, cy: 16, r: 12.5, fill: Hex.HexFBCC20 }],
      ...placed([area(monogramShape, Black)], 10.6, 9, 0.14),
    ],
    [0, 0, 32, 32],
  );
