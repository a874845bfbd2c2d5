import { appColor } from "../appColor.ts";
import { type Artwork, createArtwork, drawFilledPath } from "./Artwork.ts";

/** The logo is a letter K. It consists of these two parts, and measures 81 × 100 units. */
const stemPath = "M0 0h17v100H0z";
export const anglePath = "M24 50 60 0h21L45 50l36 50H60z";
export const monogramPath = stemPath + anglePath;

const namePath = [
  stemPath,
  anglePath,
  "M103 0h62v15.5h-45v27h39v15h-39v27h45V100h-62z",
  "M191 0h17v84.5h41V100h-58z",
  "M257 0h19l28 76 28-76h19l-37 100h-20z",
  "M335 100h19l28-76 28 76h19L392 0h-20z",
  "M445 100V0h18l43 70V0h17v100h-18l-43-70v70z",
  "M543 0h74v15.5h-28.5V100h-17V15.5H543z",
  "M637 0h17v100h-17z",
].join("");

export const drawWordmark = (color: string): Artwork => ({
  ...createArtwork(131, 20, () => [drawFilledPath(namePath)], [0, 0, 654, 100]),
  color,
});

export const drawMonogram = (color: string): Artwork => ({
  ...createArtwork(24, 24, () => [drawFilledPath(monogramPath)], [-9.5, 0, 100, 100]),
  color,
});

export const drawMonogramOnDisc = (size: number) =>
  createArtwork(
    size,
    size,
    () => [
      drawFilledPath("M-58 50a100 100 0 1 0 200 0a100 100 0 1 0-200 0z", appColor.Hex.HexEB0029),
      drawFilledPath(monogramPath, appColor.White),
    ],
    [-58, -50, 200, 200],
  );
