/*
 * Calculates the parts of a garment from a few shared measurements. The functions keep no state:
 * they take a `GarmentFrame` and return SVG paths, markup or strips, and the caller decides on the
 * layers. Most shapes are described as a right half, with x counted from the axis, and then
 * mirrored. The neckline depths link several parts, since they set both the neckline and the first
 * button.
 */
import type { Look } from "../catalog/productKinds.ts";
import { darken, getContrastColor, lighten } from "./colorsAndPatterns.ts";
import {
  type Curve,
  circlePath,
  fillPath,
  mirroredLines,
  mirroredPaths,
  type PathStep,
  type Point,
  type Strip,
  strokePath,
  symmetricPath,
} from "./paths.ts";

/** `top`, `armpit` and `bottom` are y coordinates. The others are distances from the vertical axis. */
export type GarmentFrame = {
  top: number;
  /**
   * Half the width of the neck opening, where the neckline meets the shoulder at `top`.
   */
  neck: number;
  shoulder: number;
  /**
   * Half the width of the body at the armpits. Sleeves end 4 inside it.
   */
  chest: number;
  armpit: number;
  /**
   * Of the functions below, `drawFrontButtons` alone reads this value.
   */
  bottom: number;
};

/** The lowest point of the neckline, and the curve from there to the right shoulder. */
export type Neckline = [lowest: Point, curve: Curve];

/** How far the neckline lies below the shoulders. */
const neckDepths: Record<string, number> = {
  v: 62,
  round: 24,
  bow: 20,
  collar: 30,
  polo: 26,
  mandarin: 22,
  turtle: 6,
  back: 8,
};

export function getNeckline({ top, neck }: GarmentFrame, neckStyle: string): Neckline {
  const depth = neckDepths[neckStyle] ?? 24;
  const lowest = top + depth;
  const isPointed = neckStyle === "v" || neckStyle === "collar";
  // A round curve leaves the lowest point horizontally, so the mirrored halves join smoothly. A
  // pointed one rises at once, which leaves a corner on the axis. With `top` 60, the "v" style has
  // its lowest point at 122.
  const curve: Curve = isPointed
    ? [neck * 0.5, lowest - depth * 0.45, neck * 0.9, top + 12, neck, top]
    : [neck * 0.62, lowest, neck * 0.94, top + 16, neck, top];
  return [[0, lowest], curve];
}

/**
 * Returns the paths of both sleeves, or an empty list for "none". An unknown kind gives short
 * sleeves. The paths begin and end slightly inside the body, so the body must be painted over them
 * to hide the joints.
 */
export function createSleevePaths({ top, shoulder, chest, armpit }: GarmentFrame, kind: string) {
  const start: Point = [shoulder - 6, top + 16];
  const inner: Point = [chest - 4, armpit];
  // Each list follows the outer edge down, crosses the cuff and returns to the armpit. Six numbers
  // describe a curve and two a straight line. With a shoulder of 84 and an armpit of 150, the
  // short sleeve's outer edge ends at 136, 202.
  const shapes: Record<string, PathStep[]> = {
    none: [],
    short: [
      [shoulder + 18, top + 28, shoulder + 32, top + 70, shoulder + 52, armpit + 52],
      [shoulder + 40, armpit + 62, shoulder + 24, armpit + 68, shoulder + 8, armpit + 68],
      inner,
    ],
    threeQuarter: [
      [shoulder + 18, top + 30, shoulder + 34, top + 92, shoulder + 54, armpit + 118],
      [shoulder + 44, armpit + 126, shoulder + 30, armpit + 130, shoulder + 18, armpit + 130],
      [shoulder + 12, armpit + 70, chest + 4, armpit + 30, ...inner],
    ],
    long: [
      [shoulder + 18, top + 30, shoulder + 36, top + 112, shoulder + 54, armpit + 196],
      [shoulder + 46, armpit + 203, shoulder + 32, armpit + 206, shoulder + 21, armpit + 205],
      [shoulder + 16, armpit + 110, chest + 6, armpit + 40, ...inner],
    ],
    balloon: [
      [shoulder + 26, top + 18, shoulder + 68, top + 104, shoulder + 66, armpit + 128],
      [shoulder + 64, armpit + 150, shoulder + 52, armpit + 156, shoulder + 46, armpit + 158],
      [shoulder + 46, armpit + 172],
      [shoulder + 16, armpit + 174],
      [shoulder + 16, armpit + 160],
      [shoulder - 6, armpit + 130, chest - 10, armpit + 60, ...inner],
    ],
  };
  const steps = shapes[kind] ?? shapes.short ?? [];
  return steps.length > 0 ? mirroredPaths(start, ...steps) : [];
}

/** The two ends of the seam on the right sleeve. x is measured from the shoulder, and y from the armpit. */
const cuffSeams: Record<string, { outer: Point; inner: Point }> = {
  short: { outer: [50, 44], inner: [9, 60] },
  threeQuarter: { outer: [52, 110], inner: [19, 121] },
  long: { outer: [52, 186], inner: [21, 195] },
};

/**
 * Kinds without an entry, such as "balloon", get no seam. The long sleeve of the same frame gets a
 * seam from 136, 336 to 105, 345, about 10 above its edge. If a sleeve shape changes, its entry in
 * `cuffSeams` must follow.
 */
export function createCuffSeamPath({ shoulder, armpit }: GarmentFrame, kind: string) {
  const seam = cuffSeams[kind];
  if (!seam) return "";
  const [outerX, outerY] = [shoulder + seam.outer[0], armpit + seam.outer[1]];
  const [innerX, innerY] = [shoulder + seam.inner[0], armpit + seam.inner[1]];
  return mirroredLines([outerX, outerY], [outerX - 10, outerY + 8, innerX + 12, innerY, innerX, innerY]);
}

/**
 * Returns pairs of path and fill in painting order. Styles without a collar, such as "round" and
 * "v", give an empty list.
 */
export function createCollarPaths(
  { top, neck }: GarmentFrame,
  neckStyle: string,
  color: string,
): [path: string, fill: string][] {
  const standingCollar = symmetricPath(
    [0, top + 22],
    [neck * 0.6, top + 21, neck * 0.9, top + 10, neck + 1, top - 4],
    [neck - 5, top - 13],
    [neck * 0.7, top - 2, neck * 0.4, top + 4, 0, top + 5],
  );
  const turtleneck = symmetricPath(
    [0, top - 22],
    [neck * 0.5, top - 22, neck * 0.8, top - 23, neck - 4, top - 25],
    [neck + 1, top + 3],
    [neck * 0.6, top + 11, neck * 0.3, top + 12, 0, top + 12],
  );
  // Starts and ends at the same point beside the axis, so each half is a closed shape of its own.
  const collarHalves = mirroredPaths(
    [neck - 3, top - 14],
    [neck + 7, top - 3, neck + 11, top + 4, neck + 14, top + 12],
    [neck * 0.62, top + 47],
    [neck * 0.3, top + 38, 6, top + 32, 1, top + 25],
    [neck * 0.45, top + 14, neck * 0.8, top + 2, neck - 3, top - 14],
  );
  const bowLoops = mirroredPaths(
    [0, top + 24],
    [18, top + 4, 46, top + 2, 48, top + 18],
    [48, top + 38, 18, top + 38, 0, top + 26],
  );
  // The upper ends cross the axis slightly and are hidden by the knot, which comes last in the
  // list for "bow".
  const bowTails = mirroredPaths(
    [1, top + 26],
    [10, top + 50, 18, top + 74, 26, top + 104],
    [12, top + 108],
    [8, top + 80, 2, top + 54, -4, top + 28],
  );
  const withFill = (paths: string[], fill = color) => paths.map((path): [string, string] => [path, fill]);
  const shapes: Record<string, [string, string][]> = {
    mandarin: withFill([standingCollar]),
    turtle: withFill([turtleneck]),
    collar: withFill(collarHalves),
    polo: withFill(collarHalves),
    bow: withFill([...bowTails, ...bowLoops, circlePath(200, top + 26, 6)], lighten(color, 0.08)),
  };
  return shapes[neckStyle] ?? [];
}

export function drawFrontButtons({ front, neck = "round" }: Look, { top, bottom }: GarmentFrame, color: string) {
  const lineColor = darken(color, 0.5);
  // Starts 2 below the neckline, using the same depths as `getNeckline`.
  const start = top + (neckDepths[neck] ?? 24) + 2;
  const drawButtonRow = (end: number, distance: number) => {
    const buttons: string[] = [];
    // Adds a button only if a full distance remains before the end. A polo collar with `top` 60
    // starts at 88 and ends at 152, which gives two buttons, at 102 and 124.
    for (let y = start; y + distance <= end; y += distance) {
      buttons.push(
        `<circle cx="200" cy="${y + 14}" r="2.7" fill="${getContrastColor(color, 0.5)}" stroke="${lineColor}" stroke-opacity=".4" stroke-width=".6"/>`,
      );
    }
    return buttons.join("");
  };
  // Checked first, so a polo neck with a full row of buttons gets no short placket.
  if (front === "buttons") {
    const seams = `M192 ${start - 4}V${bottom}M208 ${start - 4}V${bottom}`;
    return strokePath(seams, lineColor, 1, 0.32) + drawButtonRow(bottom, 42);
  }
  if (neck === "polo") {
    const seam = `M193 ${start}V${start + 62}H207V${start}`;
    return strokePath(seam, lineColor, 1, 0.45) + drawButtonRow(start + 64, 22);
  }
  return "";
}

/**
 * The prints have fixed coordinates around x 200 and do not follow a garment's frame.
 */
export const prints: Record<string, (ink: string) => string> = {
  star: (ink) => `<path d="M200 196l13 27 30 4-22 21 5 30-26-14-26 14 5-30-22-21 30-4z" fill="${ink}"/>`,
  sun: (ink) =>
    `<circle cx="200" cy="238" r="22" fill="${ink}"/><path d="M200 200v-10M200 286v-10M162 238h-10M248 238h-10M173 211l-7-7M234 272l-7-7M227 211l7-7M166 272l7-7" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>`,
  hill: (ink) =>
    `<path d="M150 268l32-50 18 26 14-18 36 42z" fill="${ink}"/><circle cx="228" cy="208" r="9" fill="${ink}"/>`,
};

/** The inside of the back is visible through the neckline. */
export function drawNeckInside(frame: GarmentFrame, color: string) {
  const { top, neck } = frame;
  // Reaches 66 below the top, just deeper than the deepest neckline, which is 62. A deeper
  // neckline would show a gap. It has to be painted before the body, which covers the rest.
  const back = symmetricPath(
    [0, top + 3],
    [neck * 0.5, top + 3, neck * 0.8, top, neck, top - 3],
    [neck, top + 2],
    [neck * 0.9, top + 40, neck * 0.4, top + 66, 0, top + 66],
  );
  const label = `<rect x="190" y="${top + 6}" width="20" height="8" rx="1" fill="${lighten(color, 0.7)}"/>`;
  return fillPath(back, darken(color, 0.3)) + label;
}

/**
 * The seam hangs 13 lower in the middle than at its ends, which suggests a round skirt.
 */
export const drawTierSeam = (y: number, halfWidth: number, lineColor: string) =>
  strokePath(
    mirroredLines([0, y + 8], [halfWidth * 0.4, y + 8, halfWidth * 0.8, y + 3, halfWidth, y - 5]),
    lineColor,
    2.4,
    0.5,
  );

/**
 * `side` mirrors two short folds on each arm. With a shoulder of 84 and an armpit of 150, the
 * upper right fold runs from 292, 176 to 318, 194.
 */
export const createArmFolds = ({ shoulder, armpit }: GarmentFrame) =>
  [1, -1].flatMap((side): Strip[] => [
    [200 + side * (shoulder + 8), armpit + 26, 200 + side * (shoulder + 34), armpit + 44, 4],
    [200 + side * (shoulder + 16), armpit + 78, 200 + side * (shoulder + 40), armpit + 92, 4],
  ]);

/** A line along the neckline, some distance below it. */
export function createNeckSeamPath([[x, y], [x1, y1, x2, y2, endX, endY]]: Neckline, distance: number) {
  // Also moves the curve outwards, by 3 for a distance of 5. Moved down alone, the line would come
  // too close to the neckline where that is steep.
  const side = distance * 0.6;
  return mirroredLines(
    [x, y + distance],
    [x1 + side, y1 + distance, x2 + side, y2 + distance, endX + side, endY + distance],
  );
}
