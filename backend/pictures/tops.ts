import type { Look } from "../catalog/productKinds.ts";
import { createCloth, getLineColor, lighten, mixColors } from "./colorsAndPatterns.ts";
import {
  createArmFolds,
  createCollar,
  createCuffSeam,
  createNeckSeam,
  createSleeves,
  drawFrontButtons,
  drawNeckInside,
  type Frame,
  fillPath,
  getNeckline,
  prints,
  strokePath,
} from "./garmentParts.ts";
import { foldPath, mirroredLines, symmetricPath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

export function drawTop(look: Look, color: string): Drawing {
  const wide = look.fit === "wide" ? 10 : 0;
  const men = look.body === "men" ? 5 : 0;
  const waist = look.body || wide ? 2 : 9;
  const kind = look.neck ?? "round";
  const sleeve = look.sleeve ?? "short";
  const frame: Frame = { top: 96, neck: 38, shoulder: 92 + men, chest: 88 + wide + men, armpit: 192 };
  const bottom = { crop: 356, long: 456 }[look.length ?? ""] ?? 424;
  const neckEdge = getNeckline(frame, kind);
  const body = symmetricPath(
    neckEdge.start,
    ...neckEdge.steps,
    [frame.neck + 12, frame.top + 4, frame.shoulder * 0.8, frame.top + 9, frame.shoulder, frame.top + 20],
    [frame.shoulder - 3, frame.top + 46, frame.chest - 5, frame.armpit - 24, frame.chest, frame.armpit + 6],
    [frame.chest - waist, frame.armpit + 80, frame.chest - waist + 3, bottom - 70, frame.chest + 5 + wide / 2, bottom],
    [frame.chest * 0.7, bottom + 7, frame.chest * 0.3, bottom + 10, 0, bottom + 10],
  );
  const { paint, defs } = createCloth(color, look.pattern);
  const arms = createSleeves(frame, sleeve);
  const line = getLineColor(color);
  const trim = look.trim === "light" ? lighten(color, 0.85) : color;
  const hem = mirroredLines(
    [0, bottom],
    [frame.chest * 0.5, bottom, frame.chest * 0.8, bottom - 3, frame.chest + 4, bottom - 9],
  );
  const ribs = look.pattern === "knit" || look.pattern === "cable";
  const neckBand = ["round", "v"].includes(kind)
    ? strokePath(createNeckSeam(neckEdge, 6), line, ribs ? 7 : 1.2, ribs ? 0.16 : 0.4)
    : "";
  const neckwear = createCollar(frame, kind, color, trim);
  const art = [
    kind === "turtle" ? "" : drawNeckInside(frame, color),
    ...arms.map((path) => paint(path)),
    paint(body),
    strokePath(
      mirroredLines(
        [frame.shoulder, frame.top + 20],
        [frame.shoulder - 3, frame.top + 46, frame.chest - 5, frame.armpit - 24, frame.chest, frame.armpit + 6],
      ),
      line,
    ),
    strokePath(createCuffSeam(frame, sleeve), line),
    strokePath(hem, line, ribs ? 10 : 1.2, ribs ? 0.14 : 0.4),
    neckBand,
    look.pocket
      ? `<path d="M222 206h40v40l-20 8-20-8z" fill="${mixColors(color, "#000000", 0.05)}" stroke="${line}" stroke-opacity=".4"/>`
      : "",
    prints[look.print ?? ""]?.(color === "#d9a436" ? "#fff6e0" : "#e6b450") ?? "",
    drawFrontButtons(frame, look.front, kind, bottom, color),
    ...neckwear.map(([path, fill]) =>
      fillPath(path, fill, `stroke="${line}" stroke-opacity=".5" stroke-width="1.1" stroke-linejoin="round"`),
    ),
  ].join("");
  const { chest, shoulder, armpit, top } = frame;
  return {
    art,
    defs,
    color,
    outline: [body, ...arms],
    trims: neckwear.map(([path]) => path),
    dark: [
      foldPath(200 - chest + 4, armpit + 4, 200 - chest + 44, bottom, 14, 12),
      foldPath(200 + chest - 4, armpit + 4, 200 + chest - 40, bottom, 14, -12),
      foldPath(178, armpit + 60, 170, bottom + 6, 9, 6),
      foldPath(236, armpit + 96, 242, bottom + 6, 9, -5),
      foldPath(200 - shoulder + 8, armpit - 26, 200 - chest + 50, armpit + 30, 6),
      foldPath(200 + shoulder - 8, armpit - 26, 200 + chest - 46, armpit + 36, 6),
      ...createArmFolds(200 + shoulder, armpit, 1),
      ...createArmFolds(200 - shoulder, armpit, -1),
    ].join(""),
    light: [
      foldPath(160, top + 30, 150, bottom - 10, 15, 8),
      foldPath(214, armpit - 10, 208, bottom - 6, 12, -8),
      foldPath(250, top + 40, 262, armpit + 90, 10, 6),
      foldPath(200 - shoulder - 14, top + 34, 200 - shoulder - 36, armpit + 90, 9, -8),
      foldPath(200 + shoulder + 10, top + 34, 200 + shoulder + 30, armpit + 90, 8, 6),
    ].join(""),
    scale: 1.1,
    offsetY: look.length === "crop" ? -6 : -38,
  };
}
