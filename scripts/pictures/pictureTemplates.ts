/*
 * Builds the recurring kinds of pictures, such as icons, cards, product photos and tiles, as
 * descriptions with a size, scales and SVG text. Nothing is rendered here. The draw functions
 * return fragments, the create functions join them and pass them to `createPicture`, and larger
 * templates build on smaller ones. Later fragments cover earlier ones, so the order of joining is
 * the order of layers, from the background to the front.
 */
import type { Artwork } from "../../app/theme/artwork/Artwork.ts";
import { anglePath, drawMonogram, drawWordmark } from "../../app/theme/artwork/logoArtwork.ts";
import { gemShapes } from "../../app/theme/artwork/tierArtwork.ts";
import { artworkToSvg, shapeToSvg } from "./artworkToSvg.ts";
import {
  blush,
  drawBox,
  drawDisc,
  drawShadow,
  fillPath,
  gold,
  ink,
  placeObject,
  strokePath,
  white,
} from "./scenery.ts";

export type PictureFile = {
  width: number;
  height: number;
  /** The resolutions of the picture. A scale of 2 doubles its width and height, and creates the file `…@2x.png`. */
  scales: readonly number[];
  /**
   * A fragment without a root `<svg>`, so that it can also be placed inside another picture.
   */
  drawing: string;
};

export const createPicture = (width: number, height: number, drawing: string, scales = [1, 2, 3]): PictureFile => ({
  width,
  height,
  scales,
  drawing,
});

/**
 * The artwork is fitted into a square, whatever its own size is.
 */
export const createIconPicture = (artwork: Artwork, size = 24) =>
  createPicture(size, size, artworkToSvg(artwork, 0, 0, size, size));

export const createLogoPicture = (artwork: Artwork) =>
  createPicture(artwork.width, artwork.height, artworkToSvg(artwork));

/** Draws the "<" in the letter K of the shop's logo. `size` is the height. */
export const drawLogoAngle = (x: number, y: number, size: number, color: string) =>
  `<path transform="translate(${x} ${y}) scale(${size / 100})" d="${anglePath}" fill="${color}"/>`;

/**
 * The gem's shapes are scaled from a width of 24, so 48 doubles them. They stand in a plain group
 * without an artwork's inherited paint, so they rely on their own attributes.
 */
const drawGem = (x: number, y: number, width: number) =>
  `<g transform="translate(${x} ${y}) scale(${width / 24})">${gemShapes.map(shapeToSvg).join("")}</g>`;

/**
 * `y` is the baseline of the text, not its top. `text` and `attributes` go into the markup
 * unchanged, so they have to be valid SVG.
 */
export const drawText = (text: string, x: number, y: number, size: number, fill: string, attributes: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="Poppins" ${attributes}>${text}</text>`;

type Card = { width: number; height: number; color: string; radius?: number };

/** Draws `content` on a coloured background, and cuts off what covers the rounded corners. */
export const createCardPicture = ({ width, height, color, radius = 12 }: Card, content: string) =>
  createPicture(
    width,
    height,
    `<clipPath id="edge"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath><g clip-path="url(#edge)">${drawBox(0, 0, width, height, color)}${content}</g>`,
  );

/**
 * `pattern` has the colours of the angles from left to right, and `emblem` is finished SVG that is
 * already in its place on the card.
 */
type MemberCard = { color: string; pattern: string[]; emblem: string; tier: string };

function createMemberCard(width: number, height: number, { color, pattern, emblem, tier }: MemberCard) {
  // The angles are 1.4 times as high as the card and start a fifth of its height above it, so
  // their ends are cut off at both edges. On a card 300 wide they begin at 108, 170 and 232, each
  // over the one before.
  const angles = pattern.map((angleColor, index) =>
    drawLogoAngle(width * 0.36 + index * 62, -height * 0.2, height * 1.4, angleColor),
  );
  const wordmark = artworkToSvg(drawWordmark(white), 25, 26, 105, 16);
  const tierName = drawText(tier, 25, height - 26, 11, white, 'font-weight="600" letter-spacing="2.4"');
  // The clip path of a card has a fixed id, so a picture that includes a card's drawing should
  // include only one.
  return createCardPicture({ width, height, color, radius: 10 }, angles.join("") + wordmark + emblem + tierName);
}

export const createRedCard = (width: number, height: number) =>
  createMemberCard(width, height, {
    color: "#E4002B",
    pattern: ["#D4002A", "#C30027", "#B00023"],
    emblem: artworkToSvg(drawMonogram(white), width - 68, height - 66, 42, 42),
    tier: "RED MEMBER",
  });

export const createDiamondCard = (width: number, height: number) =>
  createMemberCard(width, height, {
    color: "#262130",
    pattern: ["#2F293B", "#393247", "#443C54"],
    emblem: drawGem(width - 74, height - 64, 48),
    tier: "DIAMOND MEMBER",
  });

/**
 * The same proportions as a member card, worked out for a height of 180: 252 is 1.4 times that,
 * and -36 is a fifth of it above the edge.
 */
export function createBankCardPicture(color: string, pattern: string[]) {
  const angles = pattern.map((angleColor, index) => drawLogoAngle(120 + index * 52, -36, 252, angleColor));
  const chip = drawBox(242, 22, 36, 27, gold, 5);
  const chipLines = strokePath("M242 31h11v9h-11m36-9h-11v9h11m-18-18v5m0 17v5", "#B98700", 1.2);
  return createCardPicture({ width: 300, height: 180, color, radius: 10 }, angles.join("") + chip + chipLines);
}

/** Creates a light background for black text, with a darker band at the bottom if `bandHeight` is set. */
export function createRewardsBackground(width: number, height: number, colors: string[], bandHeight = 0) {
  // Expects four colours from light to dark: the background, the left angle, the right angle with
  // the band, and the border.
  const [lightest = "", light = "", dark = "", darkest = ""] = colors;
  // Only the drawing is kept, because the border has to lie on top of it and the scales depend on
  // the width.
  const { drawing } = createCardPicture(
    { width, height, color: lightest },
    drawLogoAngle(width - height * 1.5, -height * 0.2, height * 1.4, light) +
      drawLogoAngle(width - height * 0.95, -height * 0.2, height * 1.4, dark) +
      (bandHeight ? drawBox(0, height - bandHeight, width, bandHeight, dark) : ""),
  );
  // A line is drawn half to each side of its path. Half a unit inwards, the whole line stays
  // within the picture, and the radius shrinks from 12 to 11.5 to match.
  const border = `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="11.5" fill="none" stroke="${darkest}"/>`;
  // Wide backgrounds have no third scale, which keeps them from becoming huge: 1006 would grow to
  // 3018 pixels.
  return createPicture(width, height, drawing + border, width > 400 ? [1, 2] : [1, 2, 3]);
}

/**
 * The object is centred on 150, 196. With a size of 190 it starts at 55, 101 and its shadow lies
 * at 295, just below it and on the floor that begins at 285. The shadow comes before the object,
 * so that the object covers it.
 */
export const createProductPicture = (object: string, background: string, size = 190) =>
  createPicture(
    300,
    375,
    drawBox(0, 0, 300, 375, background) +
      fillPath("M0 285h300v90H0z", ink, 'opacity=".05"') +
      drawShadow(150, 196 + size / 2 + 4, size * 0.46) +
      placeObject(object, 150 - size / 2, 196 - size / 2, size),
    [1, 2],
  );

/**
 * The object is 90 wide and starts at 35, so it is centred in the 160 of the tile.
 */
export const createDepartmentTile = (object: string, color: string) =>
  createPicture(
    160,
    160,
    drawBox(0, 0, 160, 160, color, 16) + drawShadow(80, 132, 46) + placeObject(object, 35, 40, 90),
  );

export const createOnboardingPicture = (content: string, color = blush) =>
  createPicture(320, 320, drawDisc(160, 160, 150, color) + content);

/**
 * The position in the list decides the look: odd places give circles, since 3.5 is half of 7, and
 * even places give rounded squares. Each piece is turned 25 degrees further than the one before,
 * so reordering the points changes their shapes.
 */
export const drawConfetti = (points: [number, number, string][]) =>
  points
    .map(
      ([x, y, color], index) =>
        `<rect x="${x}" y="${y}" width="7" height="7" rx="${index % 2 ? 3.5 : 1.5}" fill="${color}" transform="rotate(${index * 25} ${x + 3} ${y + 3})"/>`,
    )
    .join("");

/**
 * `namePath` has to be made for a logo of 48 by 32. Three times as large it is 144 by 96, and the
 * offsets of 18 and 42 centre it in the square of 180.
 */
export const createWalletLogoPicture = (color: string, namePath: string) =>
  createPicture(
    180,
    180,
    `${drawBox(0, 0, 180, 180, color, 36)}<g transform="translate(18 42) scale(3)">${fillPath(namePath, white)}</g>`,
  );
