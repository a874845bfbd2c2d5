// Shoes: high ones from the side, with the twin behind; low ones from above.

import type { Look } from "../catalog/goods.ts";
import { contrast, darker, lighter, lineOn, mix } from "./ink.ts";
import { both, fold, pair } from "./paths.ts";
import type { Drawing } from "./studio.ts";
import { seam, shape } from "./upper.ts";

type Shoe = { art: string; outline: string[]; dark?: string; light?: string };

/** The twin stands further back, in the shade. Both fit into the narrow cards of a listing, which cut off the sides. */
function twins({ art, outline, dark, light }: Shoe, color: string): Drawing {
  const behind = `<g transform="translate(20 -20) scale(.96)">${art}${outline.map((path) => shape(path, "#1c1410", 'opacity=".16"')).join("")}</g>`;
  return { art: behind + art, color, outline, dark, light, ground: { y: 344, width: 290 }, scale: 0.9, drop: 48 };
}

const sneakerBody: Record<string, string> = {
  low: "M62 306C54 284 70 266 104 260C142 252 168 232 190 202C198 192 212 190 224 196C248 206 286 204 318 180C330 178 336 186 338 200C344 240 346 276 344 306Z",
  high: "M62 306C54 284 70 266 104 260C142 252 170 232 184 196C196 166 200 140 204 112C236 104 280 102 322 112C330 150 336 190 338 210C344 246 346 276 344 306Z",
};

function sneaker(look: Look, color: string): Shoe {
  const high = look.style === "high";
  const upper = sneakerBody[high ? "high" : "low"] ?? "";
  const line = lineOn(color);
  const rubber = look.style === "run" ? lighter(color, 0.75) : "#f4f1ea";
  const thick = look.sole === "thick" ? 18 : 0;
  const sole = `M50 300C48 ${324 + thick} 56 ${338 + thick} 78 ${340 + thick}L330 ${340 + thick}C348 ${340 + thick} 354 324 350 298C250 314 140 316 50 300Z`;
  const toe = "M62 306C54 284 70 266 104 260C122 270 128 290 124 310C102 312 80 310 62 306Z";
  const heel = "M318 180C330 178 336 186 338 200C344 240 346 276 344 304L300 308C300 262 306 214 318 180Z";
  const laces = [0, 1, 2, 3, 4].map((row) => {
    const [x, y] = high ? [166 + row * 9, 236 - row * 25] : [146 + row * 13, 250 - row * 12];
    return `M${x} ${y}l34 ${12 - row}`;
  });
  const isSlip = look.style === "slip";
  const band = "M170 226C186 238 206 244 226 242L252 204C240 204 232 200 224 196C212 190 198 192 190 202Z";
  const art = [
    shape(upper, color),
    shape(toe, look.style === "run" ? mix(color, "#ffffff", 0.16) : "#f4f1ea", `stroke="${line}" stroke-opacity=".35"`),
    shape(heel, darker(color, 0.22)),
    isSlip ? shape(band, darker(color, 0.35)) : "",
    look.style === "run"
      ? `<path d="M150 296C190 262 240 240 296 226L300 244C250 258 214 276 190 300Z" fill="${contrast(color, 0.65)}"/>`
      : seam("M176 302C196 272 226 248 262 236M196 304C214 280 240 260 270 250", line, 3, 0.4),
    isSlip
      ? ""
      : `<path d="${laces.join("")}" stroke="#fbf9f4" stroke-width="6.5" stroke-linecap="round"/><path d="${laces.join("")}" stroke="#1c1410" stroke-opacity=".16" stroke-width="1"/>`,
    shape(sole, rubber),
    seam("M52 314C140 328 256 326 350 312", look.style === "run" ? color : darker(color, 0.1), 3.4, 0.9),
  ].join("");
  return {
    art,
    outline: [upper, sole],
    dark: fold(130, 292, 300, 286, 6, 10) + fold(184, 214, 300, 214, 4),
    light: fold(86, 282, 150, 256, 8) + fold(230, 220, 300, 240, 10) + fold(210, 170, 216, 130, high ? 16 : 0),
  };
}

function heel(look: Look, color: string): Shoe {
  const low = look.height === "low";
  const rise = low ? 40 : 0;
  const upper = `M52 326C60 304 100 300 146 294C196 ${286 + rise / 3} 246 ${250 + rise / 2} 288 ${190 + rise}C300 ${176 + rise} 320 ${172 + rise} 330 ${182 + rise}C340 ${206 + rise} 338 ${236 + rise} 328 ${258 + rise}C286 ${262 + rise} 240 318 168 332L70 334C58 334 52 332 52 326Z`;
  const inside = `M146 294C196 ${286 + rise / 3} 246 ${250 + rise / 2} 288 ${190 + rise}C300 ${178 + rise} 318 ${174 + rise} 328 ${182 + rise}C300 ${196 + rise} 262 ${286 + rise / 4} 176 304C160 306 148 302 146 294Z`;
  const spike = `M300 ${250 + rise}C318 ${252 + rise} 328 ${254 + rise} 330 ${250 + rise}C328 290 322 316 320 340L308 340C308 310 306 280 300 ${250 + rise}Z`;
  const strap = {
    ankle: `M330 ${184 + rise}C300 ${150 + rise} 244 ${150 + rise} 230 ${166 + rise}C250 ${176 + rise} 300 ${168 + rise} 330 ${196 + rise}Z`,
    back: "",
  }[look.strap ?? ""];
  const art = [
    shape(spike, darker(color, 0.2)),
    shape(upper, color),
    shape(inside, mix("#d8b892", darker(color, 0.2), 0.25)),
    strap ? `${shape(strap, color)}<circle cx="318" cy="${176 + rise}" r="4" fill="#d5b25e"/>` : "",
    seam("M58 331L168 330C226 318 270 280 300 262", "#2a1c14", 3, 0.7),
  ].join("");
  return {
    art,
    outline: [upper, spike],
    light: fold(74, 314, 160, 306, 7) + fold(296, 226 + rise, 318, 200 + rise, 7),
    dark: fold(180, 322, 280, 270, 7),
  };
}

function flat(look: Look, color: string): Shoe {
  const upper =
    "M48 322C54 288 92 276 140 280C176 284 190 300 214 300C250 300 290 270 322 248C336 242 346 252 348 268C350 290 350 308 346 322C260 332 140 334 48 322Z";
  const inside =
    "M140 280C176 284 190 300 214 300C250 300 290 270 322 248C330 246 334 248 336 250C306 268 272 316 210 316C174 316 150 300 140 280Z";
  const sole = "M46 318C44 332 52 340 66 340L336 340C348 340 352 330 348 316C250 330 140 332 46 318Z";
  const bow = "M112 284C96 264 76 272 84 284S102 296 112 288C124 298 142 296 142 284S124 268 112 284Z";
  const bar = "M206 306C212 284 226 262 246 262S274 276 282 290L270 296C262 284 254 276 246 276S228 286 220 308Z";
  const edge = `stroke="${lineOn(color)}" stroke-opacity=".4"`;
  const art = [
    shape(inside, mix("#d8b892", darker(color, 0.2), 0.25)),
    shape(upper, color),
    shape(inside, mix("#d8b892", darker(color, 0.2), 0.25)),
    look.strap === "bar" ? shape(bar, color, edge) : "",
    look.trim === "bow" ? shape(bow, lighter(color, 0.08), edge) : "",
    shape(sole, darker(mix(color, "#7a5237", 0.5), 0.3)),
  ].join("");
  return {
    art,
    outline: [upper, sole],
    light: fold(70, 304, 150, 298, 8) + fold(300, 282, 336, 270, 8),
    dark: fold(150, 318, 320, 312, 5),
  };
}

/** The foot's bed of a right sandal; the left one mirrors it. */
const bed = pair(
  [76, 92],
  [118, 88, 140, 130, 136, 186],
  [132, 236, 120, 262, 122, 310],
  [126, 370, 112, 402, 82, 402],
  [50, 402, 40, 370, 42, 320],
  [44, 270, 26, 240, 24, 186],
  [22, 130, 40, 94, 76, 92],
);

const straps: Record<string, string[]> = {
  slide: pair([18, 170], [50, 150, 112, 150, 142, 172], [142, 238], [110, 218, 52, 218, 20, 238]),
  thong: pair(
    [74, 132],
    [92, 150, 124, 180, 140, 224],
    [126, 232],
    [112, 196, 90, 168, 78, 158],
    [64, 170, 44, 196, 34, 232],
    [20, 224],
    [30, 182, 56, 150, 70, 132],
  ),
  crossed: [
    ...pair([22, 156], [60, 160, 112, 190, 140, 232], [134, 262], [104, 220, 56, 192, 22, 188]),
    ...pair([140, 152], [104, 160, 52, 190, 28, 232], [34, 262], [62, 220, 108, 192, 138, 184]),
    ...pair([34, 318], [60, 296, 104, 296, 126, 318], [126, 334], [104, 314, 60, 314, 36, 334]),
  ],
};

function sandal(look: Look, color: string): Drawing {
  const leather = mix("#c99e70", color, 0.12);
  const shapes = straps[look.style ?? ""] ?? (straps.crossed as string[]);
  const line = lineOn(color);
  const art = [
    ...bed.map((path) => shape(path, leather, `stroke="${darker(leather, 0.4)}" stroke-width="5"`)),
    seam(
      both([80, 108], [112, 106, 126, 140, 122, 186], [118, 240, 108, 262, 110, 312]),
      darker(leather, 0.5),
      1.6,
      0.4,
    ),
    ...shapes.map((path) => shape(path, color, `stroke="${line}" stroke-opacity=".45" stroke-linejoin="round"`)),
  ].join("");
  return {
    art,
    color,
    outline: bed,
    trims: shapes,
    light:
      fold(60, 180, 120, 176, 8) +
      fold(250, 180, 320, 176, 8) +
      fold(88, 340, 92, 392, 9) +
      fold(288, 340, 292, 392, 9),
    dark: fold(66, 250, 130, 250, 5) + fold(270, 250, 334, 250, 5),
  };
}

/** From above, as sandals: from the side a low dark shoe is only a shadow. */
function loafer(look: Look, color: string): Drawing {
  const body = pair(
    [78, 84],
    [120, 82, 142, 128, 140, 190],
    [138, 240, 126, 268, 126, 318],
    [128, 376, 112, 408, 83, 408],
    [52, 408, 38, 376, 40, 318],
    [40, 268, 24, 240, 22, 190],
    [20, 128, 40, 86, 78, 84],
  );
  const opening = pair(
    [82, 232],
    [108, 232, 116, 266, 113, 318],
    [113, 366, 104, 392, 83, 392],
    [62, 392, 52, 366, 53, 318],
    [50, 266, 58, 232, 82, 232],
  );
  const insole = pair(
    [84, 262],
    [100, 262, 106, 286, 104, 322],
    [104, 362, 98, 384, 83, 384],
    [68, 384, 60, 362, 61, 322],
    [60, 286, 66, 262, 84, 262],
  );
  const strap = pair([24, 200], [56, 186, 108, 186, 139, 200], [134, 240], [106, 226, 58, 226, 30, 240]);
  const slot = pair([62, 210], [81, 204], [100, 210], [81, 217]);
  const tassels = pair([70, 214], [58, 252], [76, 256], [80, 216], [84, 216], [90, 256], [108, 250], [94, 214]);
  const line = lineOn(color);
  const art = [
    ...body.map((path) => shape(path, color)),
    ...opening.map((path) => shape(path, darker(mix(color, "#7a5237", 0.6), 0.35))),
    ...insole.map((path) => shape(path, "#c99e70")),
    seam(both([38, 192], [40, 138, 56, 110, 80, 110], [106, 110, 124, 138, 126, 192]), line, 2.6, 0.7),
    ...strap.map((path) => shape(path, mix(color, "#ffffff", 0.06), `stroke="${line}" stroke-opacity=".5"`)),
    ...(look.trim === "tassel" ? tassels : slot).map((path) => shape(path, darker(color, 0.4))),
  ].join("");
  return {
    art,
    color,
    outline: body,
    trims: strap,
    light:
      fold(54, 178, 78, 118, 7, -6) +
      fold(254, 178, 278, 118, 7, -6) +
      fold(84, 300, 92, 384, 4) +
      fold(324, 300, 330, 384, 4),
    dark: fold(66, 256, 140, 256, 4) + fold(260, 256, 334, 256, 4),
  };
}

const fromTheSide = { sneaker, heel, flat };

export const shoes: Record<string, (look: Look, color: string) => Drawing> = {
  ...Object.fromEntries(
    Object.entries(fromTheSide).map(([name, draw]) => [
      name,
      (look: Look, color: string) => twins(draw(look, color), color),
    ]),
  ),
  sandal,
  loafer,
};
