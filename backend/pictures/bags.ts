/*
 * Builds bags as SVG markup from fixed path data that is centred on x = 200. A look's style,
 * strap, pattern and size pick the shapes and layers, and the colour supplies the shades for
 * cloth, seams and handles. In the joined markup later elements cover earlier ones, so parts
 * behind the bag come before its body and fittings come after it. Each exported function returns
 * the markup with its `defs`, outlines, light and dark strips and ground line, and keeps no state
 * between calls.
 */
import type { Look } from "../catalog/productKinds.ts";
import { createClothPainter, darken, getLineColor, lighten } from "./colorsAndPatterns.ts";
import { boxPath, createStripPaths, fillPath, strokePath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

const gold = "#cfae63";
const leather = "#a9794f";
const drawMetalRing = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="6" fill="none" stroke="${gold}" stroke-width="3.4"/>`;

/**
 * Strokes the same path twice: a wide darkened band, then a half-transparent highlight a fifth as
 * wide, so the default 11 gives a highlight of 2.2.
 */
const drawStrap = (path: string, color: string, width = 11) =>
  `<path d="${path}" stroke="${darken(color, 0.12)}" stroke-width="${width}" fill="none" stroke-linecap="round"/><path d="${path}" stroke="${lighten(color, 0.25)}" stroke-opacity=".5" stroke-width="${width / 5}" fill="none"/>`;

const drawChainStrap = (path: string) =>
  `<path d="${path}" stroke="${gold}" stroke-width="7" stroke-dasharray="9 5" fill="none"/><path d="${path}" stroke="#7d6127" stroke-width="1.6" fill="none"/>`;

/**
 * `flap` repeats the upper edge of `body`, so change both together. The strap's ends must lie
 * inside the body, which is painted over them.
 */
type HandbagShape = { body: string; flap: string; strap: string; clasp: [x: number, y: number] };

/**
 * Kept as a separate constant because `drawHandbag` also needs it when the style is absent or
 * unknown.
 */
const box: HandbagShape = {
  body: "M78 214C78 204 84 198 94 198H306C316 198 322 204 322 214L332 372C332 386 324 392 312 392H88C76 392 68 386 68 372Z",
  flap: "M78 214C78 204 84 198 94 198H306C316 198 322 204 322 214L324 276C300 312 100 312 76 276Z",
  strap: "M96 206C100 70 300 70 304 206",
  clasp: [200, 300],
};

const handbagShapes: Record<string, HandbagShape> = {
  box,
  hobo: {
    body: "M60 236C84 214 118 262 200 262S316 214 340 236C356 330 300 398 200 398S44 330 60 236Z",
    flap: "M60 236C84 214 118 262 200 262S316 214 340 236L336 262C300 262 270 288 200 288S100 262 64 262Z",
    strap: "M68 236C90 84 310 84 332 236",
    clasp: [200, 276],
  },
  saddle: {
    body: "M74 214C110 200 290 200 326 214C344 300 324 392 262 392H138C76 392 56 300 74 214Z",
    flap: "M74 214C110 200 290 200 326 214C332 300 286 348 200 348S68 300 74 214Z",
    strap: "M86 214C96 84 304 84 314 214",
    clasp: [200, 330],
  },
};

export function drawHandbag(look: Look, color: string): Drawing {
  const { body, flap, strap, clasp } = handbagShapes[look.style ?? ""] ?? box;
  const { paint, defs } = createClothPainter(color, look.pattern);
  const lineColor = getLineColor(color);
  const [x, y] = clasp;
  // The dashed seam is the flap's own path shrunk around x = 200: scaling comes first, so x = 78
  // becomes 78 × 0.96 + 8 = 82.9 while 200 stays 200. The clasp is two nested boxes placed
  // relative to `clasp`, the inner one inset by 6 at the sides.
  const art = [
    look.strap === "chain" ? drawChainStrap(strap) : drawStrap(strap, color),
    paint(body),
    paint(flap, `stroke="${lineColor}" stroke-opacity=".45" stroke-width="1.6"`),
    `<path d="${flap}" fill="none" stroke="${lineColor}" stroke-opacity=".4" stroke-dasharray="5 3.4" transform="translate(8 6) scale(.96)"/>`,
    `<path d="${boxPath(x - 15, y - 9, 30, 22, 5)}" fill="${gold}"/><path d="${boxPath(x - 9, y - 4, 18, 12, 3)}" fill="${darken(gold, 0.25)}"/>`,
  ].join("");
  // The strips and the ground are the same for each shape, so a new body should end near y = 394,
  // as the present ones do at 392 to 398.
  return {
    art,
    defs,
    color,
    outline: [body],
    trims: [flap],
    dark: createStripPaths([90, 320, 310, 320, 9, 0], [84, 372, 316, 372, 6]),
    light: createStripPaths([106, 216, 108, 376, 12, -4], [150, 226, 270, 222, 8]),
    ground: { y: 394, width: 264 },
    ...(look.size === "small" ? { scale: 0.86, offsetY: 54 } : { scale: 1, offsetY: 4 }),
  };
}

export function drawTote(look: Look, color: string): Drawing {
  // "half" is handled here with a leather panel, so the cloth painter gets no pattern for it.
  const hasLeatherPart = look.pattern === "half";
  const body = "M86 186H314L334 396C334 404 328 408 320 408H80C72 408 66 404 66 396Z";
  const { paint, defs } = createClothPainter(color, hasLeatherPart ? undefined : look.pattern);
  const lineColor = getLineColor(color);
  // Repeats the bottom corners of `body` and meets its slanting sides at y = 300. If the body
  // changes, this path must follow.
  const leatherPart = "M76 300H324L334 396C334 404 328 408 320 408H80C72 408 66 404 66 396Z";
  // One handle is painted before the body and one after it, which puts the bag between them. The
  // rear one is darkened here and again in `drawStrap`.
  const art = [
    drawStrap("M136 190C138 58 262 58 264 190", darken(color, 0.2), 12),
    paint(body),
    hasLeatherPart ? fillPath(leatherPart, leather) : "",
    strokePath("M84 204H316", lineColor, 1.6, 0.5),
    drawStrap("M128 232V196C128 70 272 70 272 196V232", hasLeatherPart ? leather : color, 13),
    [128, 272].map((x) => `<circle cx="${x}" cy="226" r="3.4" fill="${gold}"/>`).join(""),
    `<path d="${boxPath(178, 246, 44, 18, 3)}" fill="${darken(color, 0.16)}"/>`,
  ].join("");
  return {
    art,
    defs,
    color,
    outline: [body],
    dark: createStripPaths([96, 250, 110, 404, 11, 10], [300, 240, 286, 404, 11, -8], [190, 300, 196, 408, 7]),
    light: createStripPaths([140, 240, 136, 396, 16], [244, 270, 250, 396, 13]),
    ground: { y: 410, width: 268 },
  };
}

export function drawBackpack(look: Look, color: string): Drawing {
  const isRollTop = look.style === "roll";
  // Both bodies end at y = 406, so the pocket, shoulder straps and ground fit either one.
  const body = isRollTop
    ? "M104 118H296L300 150C322 180 328 300 320 382C318 398 308 406 292 406H108C92 406 82 398 80 382C72 300 78 180 100 150Z"
    : "M92 182C92 122 136 92 200 92S308 122 308 182C322 250 326 320 320 380C318 398 308 406 292 406H108C92 406 82 398 80 380C74 320 78 250 92 182Z";
  const pocket =
    "M108 272C108 262 116 256 126 256H274C284 256 292 262 292 272V366C292 378 284 384 272 384H128C116 384 108 378 108 366Z";
  const { paint, defs } = createClothPainter(color, look.pattern);
  const lineColor = getLineColor(color);
  // The shoulder straps come before the body, which hides their inner edges. The leather strip of
  // a roll top ends at y = 192, just above the label that starts at 196.
  const art = [
    drawStrap("M176 96C176 60 224 60 224 96", leather, 10),
    `<path d="M84 210C56 260 56 340 78 384M316 210C344 260 344 340 322 384" stroke="${darken(color, 0.3)}" stroke-width="13" fill="none" stroke-linecap="round"/>`,
    paint(body),
    isRollTop
      ? strokePath("M102 134H298M101 150H299", lineColor, 3, 0.5)
      : strokePath("M100 214C110 150 150 122 200 122S290 150 300 214", lineColor, 3, 0.5),
    paint(pocket, `stroke="${lineColor}" stroke-opacity=".5" stroke-width="1.6"`),
    strokePath("M116 286H284", lineColor, 3, 0.6),
    `<path d="M268 286l10 20" stroke="${leather}" stroke-width="5" stroke-linecap="round"/>`,
    fillPath(boxPath(178, 196, 44, 30, 4), leather),
    isRollTop ? fillPath("M192 118h16v74h-16z", leather) : "",
    drawMetalRing(200, 236),
  ].join("");
  return {
    art,
    defs,
    color,
    outline: [body],
    trims: [pocket],
    dark: createStripPaths([96, 230, 100, 396, 8], [120, 246, 280, 246, 5]),
    light: createStripPaths([134, 130, 116, 250, 12, -8], [150, 300, 152, 376, 14]),
    ground: { y: 408, width: 240 },
    scale: 0.98,
  };
}
