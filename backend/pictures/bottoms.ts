/*
 * Draws trousers and skirts from a few measurements per cut instead of a full path for each. The
 * chosen cut fixes the width and hem, and the silhouette, seams and fold strips are all calculated
 * from those numbers, so they move together when a cut changes. Garments are symmetrical around x
 * = 200, and their shapes are given as distances from that axis. The waistband is painted after
 * the cloth to cover its upper edge.
 */
import type { Look } from "../catalog/productKinds.ts";
import { createClothPainter, darken, getContrastColor, getLineColor, lighten } from "./colorsAndPatterns.ts";
import { drawTierSeam } from "./garmentParts.ts";
import { createStripPaths, fillPath, mirroredLines, type Strip, strokePath, symmetricPath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

/** `outer` and `inner` are the distances of a leg's two edges from the vertical axis, at the height `bottom`. */
type TrouserCut = [outer: number, inner: number, bottom: number];

/**
 * Also the fallback for a missing or unknown `cut`.
 */
const straight: TrouserCut = [78, 18, 446];

const trouserCuts: Record<string, TrouserCut> = {
  straight,
  wide: [112, 14, 442],
  slim: [64, 20, 446],
  jogger: [60, 24, 436],
  short: [92, 8, 270],
};

function drawBeltLoops(color: string, lineColor: string) {
  // Left edges of loops that are 6 wide, so their centres lie 24 and 50 units to each side of x =
  // 200.
  const loops = [147, 173, 221, 247].map(
    (x) =>
      `<rect x="${x}" y="53" width="6" height="27" rx="1.5" fill="${darken(color, 0.1)}" stroke="${lineColor}" stroke-opacity=".4" stroke-width=".8"/>`,
  );
  return loops.join("");
}

export function drawTrousers(look: Look, color: string): Drawing {
  const [outer, inner, bottom] = trouserCuts[look.cut ?? ""] ?? straight;
  const middle = (outer + inner) / 2;
  // `length` only lifts the hem by 36, so wide trousers end at 406 instead of 442. It is separate
  // from the cut "short", which has its own measurements.
  const hem = look.length === "short" ? bottom - 36 : bottom;
  // Half the distance from the hip at y = 164 to the hem, 141 for the straight cut and 53 for
  // shorts. The curve points below use it, so they stay between hip and hem on a short leg.
  const halfLeg = (hem - 164) / 2;
  const legs = symmetricPath(
    [0, 74],
    [61, 72],
    [68, 100, 78, 130, 80, 164],
    [83, 164 + halfLeg * 0.7, outer - 2, hem - halfLeg * 0.9, outer, hem],
    [inner, hem + 5],
    [inner - 4, hem - halfLeg, 5, 196 + halfLeg * 0.4, 0, 196],
  );
  const waistband = symmetricPath([0, 58], [30, 57, 46, 55, 60, 52], [62, 74], [46, 78, 30, 80, 0, 80]);

  const isDenim = look.fabric === "denim";
  // Denim takes precedence over a pattern in the look.
  const { paint, defs } = createClothPainter(color, isDenim ? "denim" : look.pattern);
  // Only denim continues into the waistband. Patterned trousers get a plain one.
  const paintWaistband = isDenim ? paint : createClothPainter(color).paint;
  const lineColor = getLineColor(color);
  const seamStyle = isDenim
    ? `stroke="#d9a45c" stroke-width="1.4" stroke-dasharray="4 2.4" fill="none"`
    : `stroke="${lineColor}" stroke-opacity=".5" stroke-width="1.3" fill="none"`;
  const fly = "M200 80V196M215 80C217 130 214 150 201 164";
  const pockets = mirroredLines([60, 96], [54, 116, 42, 126, 26, 128], [24, 80]);
  const hemSeams = mirroredLines([outer - 5, hem - 9], [inner + 2, hem - 5]);
  const cuffs = mirroredLines([outer, hem - 16], [inner, hem - 12]);
  // A crease ends in the middle of the leg, 48 units from the axis for the straight cut: (78 + 18)
  // / 2.
  const creases = mirroredLines([40, 96], [middle, hem]);
  const cord = `<path d="M194 76c-10 22-16 44-12 66M206 76c8 20 14 36 10 58" stroke="${lighten(color, 0.7)}" stroke-width="3" fill="none" stroke-linecap="round"/>`;
  const button = `<circle cx="200" cy="67" r="5" fill="${isDenim ? "#c98f4a" : getContrastColor(color, 0.4)}"/>`;
  const art = [
    paint(legs),
    paintWaistband(waistband, `stroke="${lineColor}" stroke-opacity=".45"`),
    `<path d="${fly}${pockets}" ${seamStyle}/>`,
    isDenim ? `<path d="${hemSeams}" ${seamStyle}/>` : "",
    look.front === "pleat" ? strokePath(creases, lineColor, 1.6, 0.4) : "",
    look.cut === "jogger" ? `<path d="${cuffs}" stroke="${lineColor}" stroke-opacity=".3" stroke-width="2"/>` : "",
    look.waist === "tie" ? cord : drawBeltLoops(color, lineColor) + button,
  ].join("");

  // Each side gives four strips, mirrored by the sign of `side`. The `Strip[]` annotation is
  // needed, because the arrays would otherwise be inferred as lists of numbers of any length.
  const darkFolds = [-1, 1].flatMap((side): Strip[] => [
    [200 + side * 4, 196, 200 + side * 46, 236, 6],
    [200 + side * 2, 176, 200 + side * 52, 186, 5],
    [200 + side * (middle + 14), 250, 200 + side * (middle + 20), hem, 8, side * 4],
    [200 + side * (inner + 8), 280, 200 + side * (inner + 10), hem, 7],
  ]);
  const lightFolds = [-1, 1].map((side): Strip => [200 + side * 44, 110, 200 + side * middle, hem - 8, 14, side * 3]);
  // Shorts end at y = 270, so they are enlarged to fill more of the picture. This depends on the
  // cut, not on `length`.
  return {
    art,
    defs,
    color,
    outline: [legs],
    trims: [waistband],
    dark: createStripPaths(...darkFolds),
    light: createStripPaths(...lightFolds),
    ...(look.cut === "short" ? { scale: 1.45, offsetY: 14 } : {}),
  };
}

type SkirtCut = [halfWidth: number, bottom: number];

const aLine: SkirtCut = [122, 410];

const skirtCuts: Record<string, SkirtCut> = {
  aLine,
  pleat: [132, 420],
  pencil: [72, 400],
  tier: [136, 420],
};

/** Horizontal positions of the pleats, from -1 at the left edge of the skirt to 1 at the right edge. */
const pleatPositions = Array.from({ length: 15 }, (_, index) => (index - 7) / 7.4);

export function drawSkirt(look: Look, color: string): Drawing {
  const { cut = "" } = look;
  const [halfWidth, bottom] = skirtCuts[cut] ?? aLine;
  // The pencil skirt is wider at the hip (84) than at the hem (72), so its sides taper inwards.
  // The other cuts flare out from 82.
  const hip = cut === "pencil" ? 84 : 82;
  const body = symmetricPath(
    [0, 98],
    [62, 94],
    [70, 130, hip - 2, 160, hip, 196],
    [hip + (halfWidth - hip) * 0.5, 270, halfWidth - 8, bottom - 70, halfWidth, bottom - 8],
    [halfWidth * 0.7, bottom + 6, halfWidth * 0.3, bottom + 10, 0, bottom + 10],
  );
  const waistband = symmetricPath([0, 82], [30, 81, 46, 79, 60, 76], [63, 98], [46, 102, 30, 104, 0, 104]);
  const { paint, defs } = createClothPainter(color, look.pattern);
  const lineColor = getLineColor(color);
  // Pleats fan out from 60 units at the waist to the full width at the hem. The last term follows
  // the curved hem: in the "pleat" cut the middle pleat ends at y = 428, and the outermost, at
  // position 0.946, at 414.8.
  const pleats = pleatPositions.map(
    (position) =>
      `M${200 + 60 * position} 104C${200 + 80 * position} 220 ${200 + (halfWidth - 10) * position} ${bottom - 80} ${200 + halfWidth * position} ${bottom + 8 - Math.abs(position) * 14}`,
  );
  // The waistband comes last to hide the top of the cloth, and uses `fillPath` so that it stays
  // free of the pattern.
  const art = [
    paint(body),
    cut === "pleat" ? strokePath(pleats.join(""), lineColor, 1.6, 0.5) : "",
    cut === "tier" ? drawTierSeam(205, 88, lineColor) + drawTierSeam(309, 116, lineColor) : "",
    cut === "pencil" ? strokePath(`M200 ${bottom - 66}V${bottom + 8}`, lineColor, 2, 0.6) : "",
    fillPath(waistband, color, `stroke="${lineColor}" stroke-opacity=".45"`),
  ].join("");
  const folds = cut === "pleat" ? createSharpFoldPaths(halfWidth, bottom) : createSoftFoldPaths(halfWidth, bottom);
  return { art, defs, color, outline: [body], trims: [waistband], ...folds };
}

/**
 * Even pleats become dark strips and odd ones light, so shadow and light alternate. The middle
 * pleat has index 7 and position 0, which makes it a light, vertical strip.
 */
function createSharpFoldPaths(halfWidth: number, bottom: number) {
  const dark = pleatPositions
    .filter((_position, index) => index % 2 === 0)
    .map((position): Strip => [200 + 56 * position, 120, 200 + halfWidth * position, bottom + 8, 6, position * 12]);
  const light = pleatPositions
    .filter((_position, index) => index % 2 === 1)
    .map((position): Strip => [200 + 58 * position, 116, 200 + halfWidth * position, bottom, 6, position * 12]);
  return { dark: createStripPaths(...dark), light: createStripPaths(...light) };
}

/**
 * Uneven positions make the folds look less regular than pleats. Each light position lies between
 * two dark ones, and the dark strips start alternately at y = 130 and 170.
 */
function createSoftFoldPaths(halfWidth: number, bottom: number) {
  const dark = [-0.72, -0.3, 0.16, 0.6].map((position, index): Strip => {
    const top = index % 2 === 0 ? 130 : 170;
    return [200 + 56 * position, top, 200 + halfWidth * position, bottom + 8, 13, position * 12];
  });
  const light = [-0.5, -0.06, 0.4].map(
    (position): Strip => [200 + 58 * position, 116, 200 + halfWidth * position, bottom, 14, position * 12],
  );
  return { dark: createStripPaths(...dark), light: createStripPaths(...light) };
}
