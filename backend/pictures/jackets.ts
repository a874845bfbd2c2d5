/*
 * Draws a jacket in one of several styles as an SVG fragment. drawJacket works out the length,
 * width and neckline, builds the body and sleeves that the styles share, and asks the
 * `jacketStyles` table for what is particular to one style. That answer comes back as neck shapes,
 * which are painted and outlined like a collar, and as finished lines, which go on top of
 * everything. The height of the hem is computed once and passed down, so zips, seams and ribbing
 * follow a cropped or long jacket.
 */
import type { Look } from "../catalog/productKinds.ts";
import { createClothPainter, darken, getContrastColor, getLineColor, lighten, mixColors } from "./colorsAndPatterns.ts";
import {
  createArmFolds,
  createCollarPaths,
  createCuffSeamPath,
  createSleevePaths,
  drawNeckInside,
  type GarmentFrame,
  getNeckline,
  type Neckline,
} from "./garmentParts.ts";
import { createStripPaths, fillPath, mirroredLines, mirroredPaths, strokePath, symmetricPath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

/**
 * `y` is the hem of the jacket. The band reaches from 24 units above it to 7 below, so it covers
 * the edge of the body.
 */
function drawRibbing(y: number, color: string) {
  const halfWidth = 99;
  const band = symmetricPath(
    [0, y - 18],
    [halfWidth, y - 24],
    [halfWidth, y - 4],
    [halfWidth * 0.7, y + 4, halfWidth * 0.3, y + 7, 0, y + 7],
  );
  // The ribs are 9.9 units apart, from x = 105 to 293.1, which keeps them within the band from 101
  // to 299.
  const ribs = Array.from({ length: 20 }, (_, index) => `M${204 - halfWidth + (index * halfWidth) / 10} ${y - 20}v20`);
  const ribLines = `<path d="${ribs.join("")}" stroke="${darken(color, 0.4)}" stroke-opacity=".3"/>`;
  return fillPath(band, darken(color, 0.16)) + ribLines;
}

function drawJacketButtons(points: [x: number, y: number][], fill: string) {
  const buttons = points.map(
    ([x, y]) => `<circle cx="${x}" cy="${y}" r="4.4" fill="${fill}" stroke="#1c1410" stroke-opacity=".4"/>`,
  );
  return buttons.join("");
}

/**
 * Needs a count of at least 2, because the distance is divided by count - 1. Five buttons from 208
 * to 404 are 49 apart: 208, 257, 306, 355 and 404.
 */
function drawJacketButtonRow(count: number, firstY: number, lastY: number, fill: string) {
  const distance = (lastY - firstY) / (count - 1);
  const points = Array.from({ length: count }, (_, index): [number, number] => [200, firstY + index * distance]);
  return drawJacketButtons(points, fill);
}

/** What a style adds to the body of the jacket: shapes at the neck, such as lapels, and lines on top of everything. */
type JacketParts = { neckParts: [path: string, fill: string][]; lines: string };

function drawBlazer(look: Look, color: string, bottom: number): JacketParts {
  const lineColor = getLineColor(color);
  // The outline starts and ends at the neck. Its lower tip at y = 252 matches `neckBottom` for the
  // blazer in drawJacket, so the lapels meet where the opening ends.
  const lapels = mirroredPaths(
    [33, 82],
    [50, 96, 58, 122, 66, 148],
    [48, 152],
    [56, 166],
    [42, 200, 20, 232, 2, 252],
    [14, 190, 30, 130, 33, 82],
  );
  // These are absolute positions, unlike the lapels and pocket flaps, whose x values are distances
  // from the axis.
  const doubleBreastedButtons: [number, number][] = [
    [180, 272],
    [222, 272],
    [180, 318],
    [222, 318],
  ];
  const singleBreastedButtons: [number, number][] = [
    [206, 268],
    [206, 312],
  ];
  // The height is fixed, and the lowest point at 346 still lies above the hem of a cropped jacket
  // at 356.
  const pocketFlaps = mirroredPaths([36, 330], [82, 326], [83, 342], [37, 346]);
  const breastPocket = "M236 206l26-4";
  const lines = [
    strokePath(`M202 252C206 320 206 380 214 ${bottom + 6}`, lineColor, 1.6, 0.6),
    ...pocketFlaps.map((path) => strokePath(path, lineColor, 1.4, 0.6)),
    strokePath(breastPocket, lineColor, 2.4, 0.5),
    drawJacketButtons(
      look.front === "double" ? doubleBreastedButtons : singleBreastedButtons,
      getContrastColor(color, 0.45),
    ),
  ].join("");
  return { neckParts: lapels.map((path) => [path, mixColors(color, "#ffffff", 0.04)]), lines };
}

/**
 * A wide dark line lies under a narrow light one, so a dark edge shows on both sides of the metal.
 * The rectangle is the slider near the top.
 */
function drawZip(color: string, bottom: number) {
  return (
    strokePath(`M200 112V${bottom}`, darken(color, 0.6), 5, 0.5) +
    strokePath(`M200 112V${bottom}`, "#c9ccd0", 1.6, 0.9) +
    `<rect x="197" y="126" width="6" height="14" rx="2" fill="#c9ccd0"/>`
  );
}

/**
 * The key is the style of the look. A new style may also need an entry in `neckByStyle` and in the
 * lists in drawJacket that decide on a short or an open jacket.
 */
const jacketStyles: Record<string, (look: Look, color: string, bottom: number) => JacketParts> = {
  blazer: drawBlazer,
  // goodsPictures.ts sets this style for the view from behind. It has no front details, just a
  // seam down the middle.
  back: (_look, color, bottom) => ({
    neckParts: [],
    lines: strokePath(`M200 104V${bottom + 8}`, getLineColor(color), 1.4, 0.4),
  }),
  plain: (_look, color, bottom) => ({
    neckParts: [],
    lines:
      strokePath(`M200 120V${bottom + 8}`, getLineColor(color), 1.6, 0.6) +
      strokePath("M128 318h42M230 318h42", getLineColor(color), 3, 0.4),
  }),
  // The two lines lie 9 units either side of the axis and form the band on which the buttons sit.
  cardigan: (_look, color, bottom) => ({
    neckParts: [],
    lines:
      strokePath(`M191 186V${bottom + 8}M209 186V${bottom + 8}`, darken(color, 0.5), 1.2, 0.4) +
      drawJacketButtonRow(5, 208, bottom - 28, darken(color, 0.5)) +
      strokePath("M118 330h46v52h-46zM236 330h46v52h-46z", darken(color, 0.5), 1.4, 0.35),
  }),
  // The ribbing goes first, so the zip runs over it down to the hem.
  bomber: (_look, color, bottom) => ({
    neckParts: [],
    lines:
      drawRibbing(bottom, color) +
      drawZip(color, bottom) +
      strokePath("M136 300l22 48M264 300l-22 48", darken(color, 0.6), 3, 0.5),
  }),
  // The last button sits at bottom - 18, on the seam of the waistband. With the usual hem at 392,
  // the six buttons run from 142 to 374 and are 46.4 apart.
  denim: (_look, color, bottom) => {
    const seams = `<path d="M112 186H288M194 126V${bottom}M206 126V${bottom}M150 236L162 ${bottom}M250 236L238 ${bottom}M106 ${bottom - 18}H294" stroke="#d9a45c" stroke-width="1.3" stroke-dasharray="4 2.4" fill="none"/>`;
    const pockets = `<path d="M134 186h44v34l-22 14-22-14zM222 186h44v34l-22 14-22-14z" fill="${darken(color, 0.08)}" stroke="#d9a45c" stroke-width="1.2" stroke-dasharray="4 2.4"/>`;
    return { neckParts: [], lines: seams + pockets + drawJacketButtonRow(6, 142, bottom - 18, "#c98f4a") };
  },
  // The cords follow the zip so that they hang over it. The left one ends at y = 204 and the right
  // one at 194, so they are not a mirrored pair.
  hoodie: (_look, color, bottom) => {
    const cords = `<path d="M186 128c-4 30-6 50-4 76M214 128c4 30 6 46 3 66" stroke="${lighten(color, 0.75)}" stroke-width="3.4" fill="none" stroke-linecap="round"/>`;
    const pockets = strokePath("M126 372l18-60h44v60M274 372l-18-60h-44v60", darken(color, 0.5), 1.6, 0.5);
    return { neckParts: [], lines: drawRibbing(bottom, color) + drawZip(color, bottom) + cords + pockets };
  },
};

/**
 * Styles without an entry, such as the hoodie, get a round neck.
 */
const neckByStyle: Record<string, string> = {
  back: "back",
  denim: "collar",
  cardigan: "v",
  plain: "round",
  bomber: "mandarin",
};

export function drawJacket(look: Look, color: string): Drawing {
  const style = look.style ?? "blazer";
  const extraWidth = look.fit === "wide" ? 8 : 0;
  const isShort = ["bomber", "hoodie", "denim"].includes(style);
  // A length of the look wins over the style: a long bomber ends at 462, not at 392. Without one,
  // short styles end at 392 and the others at 432.
  const bottom = { crop: 356, long: 462 }[look.length ?? ""] ?? (isShort ? 392 : 432);
  // A wide fit adds 4 units to each shoulder and 8 to each side of the chest, which makes both
  // 100.
  const [shoulder, chest] = [96 + extraWidth / 2, 92 + extraWidth];
  const frame: GarmentFrame = { top: 92, neck: 36, shoulder, chest, armpit: 194, bottom };
  const isHoodie = style === "hoodie";
  const neckStyle = neckByStyle[style] ?? "round";
  const isOpen = style === "blazer" || style === "cardigan";
  const neckBottom = style === "blazer" ? 252 : 190;
  // Starts on the axis at the bottom of the opening and ends at the neck at y = 92, where the
  // steps of `body` carry on.
  const openNeckline: Neckline = [
    [0, neckBottom],
    [12, neckBottom - 60, 32, 130, frame.neck, 92],
  ];
  const neckline = isOpen ? openNeckline : getNeckline(frame, neckStyle);
  // The neckline brings the starting point with it, so it has to come first. The steps then go
  // over the shoulder to the armpit and the hem, and end on the axis 9 units below `bottom`.
  const body = symmetricPath(
    ...neckline,
    [frame.neck + 12, 95, shoulder * 0.8, 99, shoulder, 110],
    [shoulder - 2, 138, chest - 4, 170, chest, 200],
    [chest - 7, 270, chest - 4, bottom - 70, chest + 6, bottom],
    [chest * 0.7, bottom + 7, chest * 0.3, bottom + 9, 0, bottom + 9],
  );
  // A denim jacket keeps its denim cloth even if the look names another pattern.
  const { paint, defs } = createClothPainter(color, style === "denim" ? "denim" : look.pattern);
  const parts = jacketStyles[style]?.(look, color, bottom) ?? drawBlazer(look, color, bottom);
  const sleeves = createSleevePaths(frame, "long");
  // An open front or a hood takes the place of the collar.
  const collar = isOpen || isHoodie ? [] : createCollarPaths(frame, neckStyle, color);
  const neckParts = [...collar, ...parts.neckParts];
  const hood = "M150 100C146 40 176 22 200 22S254 40 250 100C236 126 164 126 150 100Z";
  const hoodInside = "M166 98C164 60 180 44 200 44S236 60 234 98C224 112 176 112 166 98Z";
  const lineColor = getLineColor(color);
  // Passed as extra attributes with the fill "none", so a neck part keeps its edge whether it is
  // painted with the cloth or with a plain colour.
  const outlineStyle = `stroke="${lineColor}" stroke-opacity=".6" stroke-width="1.4" stroke-linejoin="round"`;
  // The lining reaches 8 units below the opening. The body is painted later and covers the
  // surplus, so no gap shows at the tip.
  const lining = `<path d="M160 88C180 100 220 100 240 88L236 ${neckBottom - 40}L200 ${neckBottom + 8}L164 ${neckBottom - 40}Z" fill="${darken(color, 0.38)}"/>`;
  // Runs from back to front: hood, inside of the neck, sleeves, body, seams, neck parts and the
  // lines of the style. The body has to follow the sleeves, because it covers their inner edges.
  const art = [
    isHoodie ? fillPath(hood, color) + fillPath(hoodInside, darken(color, 0.4)) : "",
    isOpen ? lining + drawNeckInside(frame, mixColors(color, "#1c1410", 0.15)) : drawNeckInside(frame, color),
    ...sleeves.map((path) => paint(path)),
    paint(body),
    strokePath(mirroredLines([shoulder, 110], [shoulder - 2, 138, chest - 4, 170, chest, 200]), lineColor),
    strokePath(createCuffSeamPath(frame, "long"), lineColor),
    ...neckParts.map(
      ([path, fill]) => (look.pattern ? paint(path) : fillPath(path, fill)) + fillPath(path, "none", outlineStyle),
    ),
    parts.lines,
  ].join("");
  // The hood joins the outline because it rises above the body. Strips that end relative to
  // `bottom` grow with the length, while those on the sleeves stay fixed.
  return {
    art,
    defs,
    color,
    outline: [body, ...sleeves, ...(isHoodie ? [hood] : [])],
    trims: neckParts.map(([path]) => path),
    dark: createStripPaths(
      [112, 204, 148, bottom, 12, 10],
      [288, 204, 254, bottom, 12, -10],
      [172, 280, 166, bottom, 7, 5],
      ...createArmFolds(frame),
    ),
    light: createStripPaths(
      [146, 130, 140, bottom - 10, 13, 7],
      [254, 150, 262, bottom - 40, 10, 6],
      [88, 130, 66, 300, 8, -8],
      [312, 130, 332, 300, 8, 6],
    ),
    scale: 1.08,
    offsetY: isHoodie ? 4 : -22,
  };
}
