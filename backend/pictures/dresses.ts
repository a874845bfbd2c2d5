/*
 * Draws a dress from its look and colour. The look first sets the main measurements, from which
 * the outlines of body, sleeves and collar follow, mostly as right halves that are mirrored around
 * x 200. These shapes are layered into the art, and they are returned again as outlines and trims,
 * together with strips for dark and light folds.
 */
import type { Look } from "../catalog/productKinds.ts";
import { createClothPainter, darken, getLineColor, lighten } from "./colorsAndPatterns.ts";
import {
  createArmFolds,
  createCollarPaths,
  createNeckSeamPath,
  createSleevePaths,
  drawFrontButtons,
  drawNeckInside,
  drawTierSeam,
  type GarmentFrame,
  getNeckline,
} from "./garmentParts.ts";
import {
  createStripPaths,
  fillPath,
  mirroredLines,
  type PathStep,
  type Strip,
  strokePath,
  symmetricPath,
} from "./paths.ts";
import type { Drawing } from "./rendering.ts";

/**
 * `bottom` and `halfHem` are measured before scaling. A longer dress needs a smaller scale: 690 ×
 * 0.69 is about 476.
 */
type DressLength = { bottom: number; halfHem: number; scale: number; offsetY: number };

/** Dresses are scaled down, because most of them are longer than 500, the height of the picture. */
const midi: DressLength = { bottom: 600, halfHem: 142, scale: 0.78, offsetY: -12 };

const lengths: Record<string, DressLength> = {
  mini: { bottom: 500, halfHem: 138, scale: 0.88, offsetY: 0 },
  midi,
  maxi: { bottom: 690, halfHem: 146, scale: 0.69, offsetY: -6 },
};

export function drawDress(look: Look, color: string): Drawing {
  const { bottom, halfHem, scale, offsetY } = lengths[look.length ?? ""] ?? midi;
  const neckStyle = look.neck ?? "round";
  const isLoose = look.waist === "none" || look.fit === "wide";
  const frame: GarmentFrame = { top: 60, neck: 38, shoulder: 84, chest: 80, armpit: 150, bottom };
  // A loose dress is slightly wider at the waist than at the chest, which is 80, so it hangs
  // without narrowing.
  const waist = isLoose ? 84 : 66;
  const waistline = 252;
  const neckline = getNeckline(frame, neckStyle);
  // Used for both the body's outline and the seam, so that the seam follows the edge exactly.
  const armhole: PathStep = [81, 106, 75, 126, frame.chest, frame.armpit + 6];
  // Runs from the neckline over the shoulder and down the side, then along the hem back to the
  // axis. The hem is 17 lower in the middle than at the sides.
  const body = symmetricPath(
    ...neckline,
    [frame.neck + 12, 64, 68, 68, frame.shoulder, 79],
    armhole,
    [frame.chest - 2, 190, waist + 2, 222, waist, waistline],
    [waist + 22, waistline + 60, halfHem - 14, bottom - 140, halfHem, bottom - 8],
    [halfHem * 0.7, bottom + 5, halfHem * 0.3, bottom + 9, 0, bottom + 9],
  );
  const { paint, defs } = createClothPainter(color, look.pattern);
  const sleeves = createSleevePaths(frame, look.sleeve ?? "short");
  const collar = createCollarPaths(frame, neckStyle, color);
  const lineColor = getLineColor(color);
  const belt = symmetricPath(
    [0, waistline - 7],
    [waist - 1, waistline - 10],
    [waist, waistline + 8],
    [0, waistline + 11],
  );
  // The coordinates are fixed for a waistline of 252. The belt and the buckle follow `waistline`,
  // but this path would have to be moved by hand.
  const knot = "M196 253c-22-16-40-8-34 4s24 6 38 0c14 6 32 10 38 0s-14-20-34-4l14 78h-12l-10-72-18 70h-12z";
  const buckle = `<rect x="190" y="${waistline - 9}" width="20" height="20" rx="3" fill="none" stroke="#c9a24a" stroke-width="3.4"/>`;
  const waistStyles: Record<string, string> = {
    tie:
      fillPath(belt, lighten(color, 0.1)) +
      fillPath(knot, lighten(color, 0.12), `stroke="${lineColor}" stroke-opacity=".4"`),
    belt: fillPath(belt, darken(color, 0.45)) + buckle,
    none: "",
  };
  // Used for waist values without an entry in `waistStyles`. A missing value counts as "tie", and
  // "none" has its own entry and so gets no seam.
  const waistSeam = strokePath(mirroredLines([0, waistline], [waist, waistline - 2]), lineColor);
  // `position` runs from 0 at the waist to 1 at the hem. For a fitted midi dress, 0.45 gives y
  // 408.6 and a half width of 108.2, which includes 8 extra to reach the edge.
  const drawTierSeamAt = (position: number) =>
    drawTierSeam(waistline + (bottom - waistline) * position, waist + (halfHem - waist) * position + 8, lineColor);
  const hasNeckSeam = neckStyle === "round" || neckStyle === "v";
  // The order is from back to front. The body covers the inner ends of the sleeves, and the collar
  // lies on top of the seams and buttons.
  const art = [
    drawNeckInside(frame, color),
    ...sleeves.map((path) => paint(path)),
    paint(body),
    strokePath(mirroredLines([frame.shoulder, 79], armhole), lineColor),
    hasNeckSeam ? strokePath(createNeckSeamPath(neckline, 5), lineColor) : "",
    drawFrontButtons(look, frame, color),
    look.hem === "tier" ? drawTierSeamAt(0.45) + drawTierSeamAt(0.74) : "",
    waistStyles[look.waist ?? "tie"] ?? waistSeam,
    ...collar.map(([path, fill]) =>
      fillPath(path, fill, `stroke="${lineColor}" stroke-opacity=".5" stroke-width="1.1"`),
    ),
  ].join("");
  // The skirt folds spread towards the hem, because the same position is multiplied by the waist
  // at the top and by the wider hem at the bottom.
  return {
    art,
    defs,
    color,
    outline: [body, ...sleeves],
    trims: collar.map(([path]) => path),
    dark: createStripPaths(
      ...[-0.78, -0.42, -0.08, 0.3, 0.66].map(
        (position, index): Strip => [
          200 + waist * position * 0.9,
          waistline + 8,
          200 + halfHem * position,
          bottom + 10,
          12 + (index % 2) * 5,
          position * 12,
        ],
      ),
      [150, 200, 182, waistline, 6],
      [252, 196, 222, waistline, 6],
      ...createArmFolds(frame),
    ),
    light: createStripPaths(
      ...[-0.6, -0.24, 0.1, 0.48].map(
        (position): Strip => [
          200 + waist * position,
          waistline + 14,
          200 + halfHem * position,
          bottom,
          13,
          position * 10,
        ],
      ),
      [166, 96, 164, 236, 11, 5],
      [200 - frame.shoulder - 14, 96, 200 - frame.shoulder - 34, 232, 9, -8],
      [200 + frame.shoulder + 10, 96, 200 + frame.shoulder + 30, 232, 8, 6],
    ),
    scale,
    offsetY,
  };
}
