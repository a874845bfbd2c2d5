import type { Look } from "../catalog/productKinds.ts";
import { createCloth, darker, getContrastColor, getLineColor, lighter } from "./colorsAndPatterns.ts";
import { fillPath, strokePath } from "./garmentParts.ts";
import { fold, mirroredLines, symmetricPath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

/** The bottom edge of a trouser leg: the distance of its outer and inner end from the vertical axis, and its y. */
const trouserCuts: Record<string, [outer: number, inner: number, bottom: number]> = {
  wide: [112, 14, 442],
  straight: [78, 18, 446],
  slim: [64, 20, 446],
  jogger: [60, 24, 436],
  short: [92, 8, 270],
};

export function drawTrousers(look: Look, color: string): Drawing {
  const [outer, inner, bottom] = trouserCuts[look.cut ?? "straight"] ?? [78, 18, 446];
  const hem = look.length === "short" ? bottom - 36 : bottom;
  const half = (hem - 164) / 2;
  const legs = symmetricPath(
    [0, 74],
    [61, 72],
    [68, 100, 78, 130, 80, 164],
    [83, 164 + half * 0.7, outer - 2, hem - half * 0.9, outer, hem],
    [inner, hem + 5],
    [inner - 4, hem - half, 5, 196 + half * 0.4, 0, 196],
  );
  const band = symmetricPath([0, 58], [30, 57, 46, 55, 60, 52], [62, 74], [46, 78, 30, 80, 0, 80]);
  const isDenim = look.fabric === "denim";
  const { paint, defs } = createCloth(color, isDenim ? "denim" : look.pattern);
  const line = getLineColor(color);
  const thread = isDenim
    ? `stroke="#d9a45c" stroke-width="1.4" stroke-dasharray="4 2.4" fill="none"`
    : `stroke="${line}" stroke-opacity=".5" stroke-width="1.3" fill="none"`;
  const loops = [150, 176, 224, 250].map(
    (x) =>
      `<rect x="${x - 3}" y="53" width="6" height="27" rx="1.5" fill="${darker(color, 0.1)}" stroke="${line}" stroke-opacity=".4" stroke-width=".8"/>`,
  );
  const cord = `<path d="M194 76c-10 22-16 44-12 66M206 76c8 20 14 36 10 58" stroke="${lighter(color, 0.7)}" stroke-width="3" fill="none" stroke-linecap="round"/>`;
  const creases = mirroredLines([40, 96], [(outer + inner) / 2, hem]);
  const art = [
    paint(legs),
    (isDenim ? paint : (path: string, more?: string) => fillPath(path, color, more))(
      band,
      `stroke="${line}" stroke-opacity=".45"`,
    ),
    `<path d="M200 80V196M${200 + 15} 80C217 130 214 150 201 164${mirroredLines([60, 96], [54, 116, 42, 126, 26, 128], [24, 80])}" ${thread}/>`,
    isDenim ? `<path d="${mirroredLines([outer - 5, hem - 9], [inner + 2, hem - 5])}" ${thread}/>` : "",
    look.front === "pleat" ? strokePath(creases, line, 1.6, 0.4) : "",
    look.cut === "jogger"
      ? `<path d="${mirroredLines([outer, hem - 16], [inner, hem - 12])}" stroke="${line}" stroke-opacity=".3" stroke-width="2"/>`
      : "",
    look.waist === "tie"
      ? cord
      : `${loops.join("")}<circle cx="200" cy="67" r="5" fill="${isDenim ? "#c98f4a" : getContrastColor(color, 0.4)}"/>`,
  ].join("");
  const middle = (outer + inner) / 2;
  return {
    art,
    defs,
    color,
    outline: [legs],
    trims: [band],
    dark: [
      ...[-1, 1].flatMap((side) => [
        fold(200 + side * 4, 196, 200 + side * 46, 236, 6),
        fold(200 + side * 2, 176, 200 + side * 52, 186, 5),
        fold(200 + side * (middle + 14), 250, 200 + side * (middle + 20), hem, 8, side * 4),
        fold(200 + side * (inner + 8), 280, 200 + side * (inner + 10), hem, 7),
      ]),
    ].join(""),
    light: [-1, 1].map((side) => fold(200 + side * 44, 110, 200 + side * middle, hem - 8, 14, side * 3)).join(""),
    ...(look.cut === "short" ? { scale: 1.45, offsetY: 14 } : {}),
  };
}

const skirtCuts: Record<string, [flare: number, bottom: number]> = {
  line: [122, 410],
  pleat: [132, 420],
  pencil: [72, 400],
  tier: [136, 420],
};

export function drawSkirt(look: Look, color: string): Drawing {
  const cut = look.cut ?? "line";
  const [flare, bottom] = skirtCuts[cut] ?? [122, 410];
  const hip = cut === "pencil" ? 84 : 82;
  const body = symmetricPath(
    [0, 98],
    [62, 94],
    [70, 130, hip - 2, 160, hip, 196],
    [hip + (flare - hip) * 0.5, 270, flare - 8, bottom - 70, flare, bottom - 8],
    [flare * 0.7, bottom + 6, flare * 0.3, bottom + 10, 0, bottom + 10],
  );
  const band = symmetricPath([0, 82], [30, 81, 46, 79, 60, 76], [63, 98], [46, 102, 30, 104, 0, 104]);
  const { paint, defs } = createCloth(color, look.pattern);
  const line = getLineColor(color);
  const places = Array.from({ length: 15 }, (_, index) => (index - 7) / 7.4);
  const pleats = places
    .map(
      (at) =>
        `M${200 + 60 * at} 104C${200 + 80 * at} 220 ${200 + (flare - 10) * at} ${bottom - 80} ${200 + flare * at} ${bottom + 8 - Math.abs(at) * 14}`,
    )
    .join("");
  const tier = (y: number, half: number) =>
    strokePath(mirroredLines([0, y + 7], [half * 0.4, y + 7, half * 0.8, y + 2, half, y - 6]), line, 2.4, 0.5);
  const art = [
    paint(body),
    cut === "pleat" ? strokePath(pleats, line, 1.6, 0.5) : "",
    cut === "tier" ? tier(206, 88) + tier(310, 116) : "",
    cut === "pencil" ? strokePath(`M200 ${bottom - 66}V${bottom + 8}`, line, 2, 0.6) : "",
    fillPath(band, color, `stroke="${line}" stroke-opacity=".45"`),
  ].join("");
  const sharp = cut === "pleat";
  const shares = sharp ? places.filter((_at, index) => index % 2 === 0) : [-0.72, -0.3, 0.16, 0.6];
  return {
    art,
    defs,
    color,
    outline: [body],
    trims: [band],
    dark: shares
      .map((at, index) =>
        fold(
          200 + 56 * at,
          sharp ? 120 : 130 + (index % 2) * 40,
          200 + flare * at,
          bottom + 8,
          sharp ? 6 : 13,
          at * 12,
        ),
      )
      .join(""),
    light: (sharp ? places.filter((_at, index) => index % 2 === 1) : [-0.5, -0.06, 0.4])
      .map((at) => fold(200 + 58 * at, 116, 200 + flare * at, bottom, sharp ? 6 : 14, at * 12))
      .join(""),
  };
}
