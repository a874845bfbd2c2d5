import type { Look } from "../catalog/productKinds.ts";
import { createClothPainter, getLineColor, lighten, mixColors } from "./colorsAndPatterns.ts";
import {
  createArmFolds,
  createCollarPaths,
  createCuffSeamPath,
  createNeckSeamPath,
  createSleevePaths,
  drawFrontButtons,
  drawNeckInside,
  type GarmentFrame,
  getNeckline,
  prints,
} from "./garmentParts.ts";
import { createStripPaths, fillPath, mirroredLines, type PathStep, strokePath, symmetricPath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

const mustard = "#d9a436";

export function drawTopGarment(look: Look, color: string): Drawing {
  const wideFit = look.fit === "wide" ? 10 : 0;
  const menSize = look.body === "men" ? 5 : 0;
  const waistDepth = look.body || wideFit ? 2 : 9;
  const neckStyle = look.neck ?? "round";
  const sleeve = look.sleeve ?? "short";
  const frame: GarmentFrame = {
    top: 96,
    neck: 38,
    shoulder: 92 + menSize,
    chest: 88 + wideFit + menSize,
    armpit: 192,
    bottom: { crop: 356, long: 456 }[look.length ?? ""] ?? 424,
  };
  const { chest, shoulder, armpit, top, bottom } = frame;
  const neckline = getNeckline(frame, neckStyle);
  const armhole: PathStep = [shoulder - 3, top + 46, chest - 5, armpit - 24, chest, armpit + 6];
  const body = symmetricPath(
    ...neckline,
    [frame.neck + 12, top + 4, shoulder * 0.8, top + 9, shoulder, top + 20],
    armhole,
    [chest - waistDepth, armpit + 80, chest - waistDepth + 3, bottom - 70, chest + 5 + wideFit / 2, bottom],
    [chest * 0.7, bottom + 7, chest * 0.3, bottom + 10, 0, bottom + 10],
  );
  const { paint, defs } = createClothPainter(color, look.pattern);
  const sleeves = createSleevePaths(frame, sleeve);
  const lineColor = getLineColor(color);
  const collarColor = look.trim === "light" ? lighten(color, 0.85) : color;
  const hem = mirroredLines([0, bottom], [chest * 0.5, bottom, chest * 0.8, bottom - 3, chest + 4, bottom - 9]);
  // Knitwear has broad, soft ribbing instead of seams.
  const isKnitted = look.pattern === "knit" || look.pattern === "cable";
  const hasNeckSeam = neckStyle === "round" || neckStyle === "v";
  const neckSeam = strokePath(createNeckSeamPath(neckline, 6), lineColor, isKnitted ? 7 : 1.2, isKnitted ? 0.16 : 0.4);
  const pocket = `<path d="M222 206h40v40l-20 8-20-8z" fill="${mixColors(color, "#000000", 0.05)}" stroke="${lineColor}" stroke-opacity=".4"/>`;
  // Most prints are yellow, which can't be seen on mustard.
  const printColor = color === mustard ? "#fff6e0" : "#e6b450";
  const collar = createCollarPaths(frame, neckStyle, collarColor);
  const art = [
    neckStyle === "turtle" ? "" : drawNeckInside(frame, color),
    ...sleeves.map((path) => paint(path)),
    paint(body),
    strokePath(mirroredLines([shoulder, top + 20], armhole), lineColor),
    strokePath(createCuffSeamPath(frame, sleeve), lineColor),
    strokePath(hem, lineColor, isKnitted ? 10 : 1.2, isKnitted ? 0.14 : 0.4),
    hasNeckSeam ? neckSeam : "",
    look.pocket ? pocket : "",
    prints[look.print ?? ""]?.(printColor) ?? "",
    drawFrontButtons(look, frame, color),
    ...collar.map(([path, fill]) =>
      fillPath(path, fill, `stroke="${lineColor}" stroke-opacity=".5" stroke-width="1.1" stroke-linejoin="round"`),
    ),
  ].join("");
  return {
    art,
    defs,
    color,
    outline: [body, ...sleeves],
    trims: collar.map(([path]) => path),
    dark: createStripPaths(
      [200 - chest + 4, armpit + 4, 200 - chest + 44, bottom, 14, 12],
      [200 + chest - 4, armpit + 4, 200 + chest - 40, bottom, 14, -12],
      [178, armpit + 60, 170, bottom + 6, 9, 6],
      [236, armpit + 96, 242, bottom + 6, 9, -5],
      [200 - shoulder + 8, armpit - 26, 200 - chest + 50, armpit + 30, 6],
      [200 + shoulder - 8, armpit - 26, 200 + chest - 46, armpit + 36, 6],
      ...createArmFolds(frame),
    ),
    light: createStripPaths(
      [160, top + 30, 150, bottom - 10, 15, 8],
      [214, armpit - 10, 208, bottom - 6, 12, -8],
      [250, top + 40, 262, armpit + 90, 10, 6],
      [200 - shoulder - 14, top + 34, 200 - shoulder - 36, armpit + 90, 9, -8],
      [200 + shoulder + 10, top + 34, 200 + shoulder + 30, armpit + 90, 8, 6],
    ),
    scale: 1.1,
    offsetY: look.length === "crop" ? -6 : -38,
  };
}
