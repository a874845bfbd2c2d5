import type { Look } from "../catalog/productKinds.ts";
import { darken, getBrightness, getContrastColor, getLineColor, lighten, mixColors } from "./colorsAndPatterns.ts";
import { createStripPaths, fillPath, mirroredLines, mirroredPaths, strokePath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

type SingleShoe = { art: string; outline: string[]; dark?: string; light?: string };

/** The second shoe is close behind the first, because the narrow cards of a listing cut off the picture's sides. */
function drawShoePair({ art, outline, dark, light }: SingleShoe, color: string): Drawing {
  const shade = outline.map((path) => fillPath(path, "#1c1410", 'opacity=".16"')).join("");
  const secondShoe = `<g transform="translate(20 -20) scale(.96)">${art}${shade}</g>`;
  const ground = { y: 344, width: 290 };
  return { art: secondShoe + art, color, outline, dark, light, ground, scale: 0.9, offsetY: 48 };
}

/** Paths of the parts of a sneaker. `upperEdge` runs from the toe to the heel. */
const sneakerCuts = {
  low: {
    upperEdge:
      "C43 276 58 266 90 262C122 258 148 248 170 234L230 196C246 210 264 222 288 222C308 222 320 214 330 204C339 198 347 204 347 214C346 242 351 270 354 298",
    lining: "M222 200C250 186 310 184 336 202C324 216 308 222 288 222C262 222 240 216 222 200Z",
    tongue: "M176 230C194 212 212 188 230 170C242 164 254 170 253 182L240 222Z",
    heelPanel: "M347 228C347 252 351 274 354 298C334 302 314 304 294 305C290 268 314 240 347 228Z",
    heelTab: "M325 209C335 198 347 204 347 214C346 226 347 234 348 242L325 242C323 230 322 218 325 209Z",
    eyeletPanel: "M142 248C152 244 162 240 170 234L230 196C236 203 244 210 252 214C230 238 204 256 172 266Z",
    laces: "M160 234l20 13M175 225l20 13M190 215l20 13M205 206l20 13M220 196l20 13",
  },
  high: {
    upperEdge:
      "C43 276 58 266 90 262C122 258 148 246 168 224C184 198 194 162 202 122C240 110 292 108 330 118C336 160 340 198 343 222C346 250 351 274 354 298",
    lining: "M202 122C236 102 296 102 330 118C322 134 220 136 202 122Z",
    tongue: "M170 222C182 190 190 150 196 104C210 96 226 98 232 108L222 214Z",
    heelPanel: "M343 222C346 250 351 274 354 298C334 302 314 304 294 305C290 266 312 236 343 222Z",
    heelTab: "M312 114L330 118C334 148 338 174 340 198L320 198C320 168 316 140 312 114Z",
    eyeletPanel: "M168 224C184 198 194 162 202 122L228 117C224 160 214 208 188 248L156 236C160 232 164 228 168 224Z",
    laces: "M172 222l28 5M180 198l28 5M188 174l28 5M196 150l28 5M204 126l28 5",
  },
};

const rubberColor = "#f6f3ec";
const rubberEdgeColor = "#938a7e";

function drawSneaker(look: Look, color: string): Drawing {
  const isHigh = look.style === "high";
  const isSport = look.style === "run";
  const cut = sneakerCuts[isHigh ? "high" : "low"];
  const isPale = getBrightness(color) > 0.85;
  const lineColor = isPale ? rubberEdgeColor : getLineColor(color);
  const outlineStyle = `stroke="${lineColor}" stroke-opacity=".75" stroke-width="1.8" stroke-linejoin="round"`;
  const panel = isPale ? darken(color, 0.05) : getContrastColor(color, 0.12);
  const accent = isPale ? "#7d92ad" : getContrastColor(color, 0.35);
  const groundY = look.sole === "thick" ? 352 : 336;
  const upperEdge = `M50 300${cut.upperEdge}`;
  const soleEdge = `C362 300 362 310 359 ${groundY - 14}C356 ${groundY - 3} 347 ${groundY} 334 ${groundY}L112 ${groundY}C76 ${groundY} 50 ${groundY - 10} 42 310C39 302 43 298 50 300Z`;
  const toeCap = "M50 300C43 276 58 266 90 262C102 261 112 259 122 256C138 268 146 286 144 307C112 306 80 304 50 300Z";
  const elasticPart = "M190 222L230 196C244 208 256 216 270 220C262 236 248 250 232 258C216 250 200 238 190 222Z";
  const sportStripe = "M196 309C222 268 264 240 322 234L326 242C288 256 254 278 238 311Z";
  const sportSole =
    "M44 314C110 336 190 304 260 312C300 316 336 314 360 306L359 318C300 330 210 314 150 326C104 334 64 332 44 314Z";
  // Very short lines, which look like dots because of their round ends.
  const airHoles = "M96 276v.1M110 274v.1M100 288v.1M114 286v.1M128 286v.1";
  const closure =
    look.style === "slip"
      ? fillPath(elasticPart, darken(color, 0.3), outlineStyle)
      : fillPath(cut.eyeletPanel, panel, outlineStyle) +
        strokePath(cut.laces, lineColor, 8.6, 1) +
        strokePath(cut.laces, "#fffdf8", 6, 1);
  const shoe = [
    fillPath(cut.lining, isPale ? darken("#d8d0c4", 0.06) : darken(color, 0.45)),
    fillPath(cut.tongue, panel, outlineStyle),
    fillPath(`${upperEdge}C262 312 140 312 50 300Z`, color, outlineStyle),
    isSport ? fillPath(sportStripe, accent) : "",
    fillPath(toeCap, isHigh ? rubberColor : panel, outlineStyle),
    isSport ? "" : strokePath(airHoles, lineColor, 4, 0.8),
    fillPath(cut.heelPanel, panel, outlineStyle),
    fillPath(cut.heelTab, accent, outlineStyle),
    closure,
    fillPath(
      `M50 300C140 312 262 312 354 298${soleEdge}`,
      rubberColor,
      `stroke="${rubberEdgeColor}" stroke-width="1.8"`,
    ),
    isSport ? fillPath(sportSole, accent) : strokePath("M46 314C140 326 262 326 358 312", rubberEdgeColor, 1.8, 0.7),
  ].join("");
  const outline = `${upperEdge}${soleEdge}`;
  // The second sneaker is so far back that two white sneakers don't look like one pale spot.
  const distance = isHigh ? 78 : 136;
  const shade = fillPath(outline, "#1c1410", 'opacity=".07"');
  const secondShadow = `<ellipse cx="222" cy="${groundY - distance}" rx="160" ry="14" fill="url(#floor)"/>`;
  const secondShoe = `<g transform="translate(44 ${14 - distance}) scale(.94)">${shoe}${shade}</g>`;
  return {
    defs: `<radialGradient id="floor"><stop stop-color="#3a2a1c" stop-opacity=".45"/><stop offset="1" stop-color="#3a2a1c" stop-opacity="0"/></radialGradient>`,
    art: secondShadow + secondShoe + shoe,
    color,
    outline: [outline],
    dark: createStripPaths([140, 302, 300, 298, 5]),
    light: createStripPaths([70, 288, 124, 272, 7], [220, 254, 300, 256, 10]),
    ground: { y: groundY + 4, width: 290 },
    scale: 0.84,
    offsetY: isHigh ? 66 : 90,
  };
}

function drawHighHeel(look: Look, color: string): SingleShoe {
  const lowering = look.height === "low" ? 40 : 0;
  const upper = `M52 326C60 304 100 300 146 294C196 ${286 + lowering / 3} 246 ${250 + lowering / 2} 288 ${190 + lowering}C300 ${176 + lowering} 320 ${172 + lowering} 330 ${182 + lowering}C340 ${206 + lowering} 338 ${236 + lowering} 328 ${258 + lowering}C286 ${262 + lowering} 240 318 168 332L70 334C58 334 52 332 52 326Z`;
  const inside = `M146 294C196 ${286 + lowering / 3} 246 ${250 + lowering / 2} 288 ${190 + lowering}C300 ${178 + lowering} 318 ${174 + lowering} 328 ${182 + lowering}C300 ${196 + lowering} 262 ${286 + lowering / 4} 176 304C160 306 148 302 146 294Z`;
  const heel = `M300 ${250 + lowering}C318 ${252 + lowering} 328 ${254 + lowering} 330 ${250 + lowering}C328 290 322 316 320 340L308 340C308 310 306 280 300 ${250 + lowering}Z`;
  const ankleStrap = `M330 ${184 + lowering}C300 ${150 + lowering} 244 ${150 + lowering} 230 ${166 + lowering}C250 ${176 + lowering} 300 ${168 + lowering} 330 ${196 + lowering}Z`;
  const buckle = `<circle cx="318" cy="${176 + lowering}" r="4" fill="#d5b25e"/>`;
  const art = [
    fillPath(heel, darken(color, 0.2)),
    fillPath(upper, color),
    fillPath(inside, mixColors("#d8b892", darken(color, 0.2), 0.25)),
    look.strap === "ankle" ? fillPath(ankleStrap, color) + buckle : "",
    strokePath("M58 331L168 330C226 318 270 280 300 262", "#2a1c14", 3, 0.7),
  ].join("");
  return {
    art,
    outline: [upper, heel],
    light: createStripPaths([74, 314, 160, 306, 7], [296, 226 + lowering, 318, 200 + lowering, 7]),
    dark: createStripPaths([180, 322, 280, 270, 7]),
  };
}

function drawFlatShoe(look: Look, color: string): SingleShoe {
  const upper =
    "M48 322C54 288 92 276 140 280C176 284 190 300 214 300C250 300 290 270 322 248C336 242 346 252 348 268C350 290 350 308 346 322C260 332 140 334 48 322Z";
  const inside =
    "M140 280C176 284 190 300 214 300C250 300 290 270 322 248C330 246 334 248 336 250C306 268 272 316 210 316C174 316 150 300 140 280Z";
  const sole = "M46 318C44 332 52 340 66 340L336 340C348 340 352 330 348 316C250 330 140 332 46 318Z";
  const bow = "M112 284C96 264 76 272 84 284S102 296 112 288C124 298 142 296 142 284S124 268 112 284Z";
  const bar = "M206 306C212 284 226 262 246 262S274 276 282 290L270 296C262 284 254 276 246 276S228 286 220 308Z";
  const outlineStyle = `stroke="${getLineColor(color)}" stroke-opacity=".4"`;
  const art = [
    fillPath(upper, color),
    fillPath(inside, mixColors("#d8b892", darken(color, 0.2), 0.25)),
    look.strap === "bar" ? fillPath(bar, color, outlineStyle) : "",
    look.trim === "bow" ? fillPath(bow, lighten(color, 0.08), outlineStyle) : "",
    fillPath(sole, darken(mixColors(color, "#7a5237", 0.5), 0.3)),
  ].join("");
  return {
    art,
    outline: [upper, sole],
    light: createStripPaths([70, 304, 150, 298, 8], [300, 282, 336, 270, 8]),
    dark: createStripPaths([150, 318, 320, 312, 5]),
  };
}

const footbeds = mirroredPaths(
  [76, 92],
  [118, 88, 140, 130, 136, 186],
  [132, 236, 120, 262, 122, 310],
  [126, 370, 112, 402, 82, 402],
  [50, 402, 40, 370, 42, 320],
  [44, 270, 26, 240, 24, 186],
  [22, 130, 40, 94, 76, 92],
);

const crossedStraps = [
  ...mirroredPaths([22, 156], [60, 160, 112, 190, 140, 232], [134, 262], [104, 220, 56, 192, 22, 188]),
  ...mirroredPaths([140, 152], [104, 160, 52, 190, 28, 232], [34, 262], [62, 220, 108, 192, 138, 184]),
  ...mirroredPaths([34, 318], [60, 296, 104, 296, 126, 318], [126, 334], [104, 314, 60, 314, 36, 334]),
];

const sandalStraps: Record<string, string[]> = {
  slide: mirroredPaths([18, 170], [50, 150, 112, 150, 142, 172], [142, 238], [110, 218, 52, 218, 20, 238]),
  thong: mirroredPaths(
    [74, 132],
    [92, 150, 124, 180, 140, 224],
    [126, 232],
    [112, 196, 90, 168, 78, 158],
    [64, 170, 44, 196, 34, 232],
    [20, 224],
    [30, 182, 56, 150, 70, 132],
  ),
  crossed: crossedStraps,
};

function drawSandal(look: Look, color: string): Drawing {
  const leather = mixColors("#c99e70", color, 0.12);
  const straps = sandalStraps[look.style ?? ""] ?? crossedStraps;
  const lineColor = getLineColor(color);
  const footbedSeams = mirroredLines([80, 108], [112, 106, 126, 140, 122, 186], [118, 240, 108, 262, 110, 312]);
  const art = [
    ...footbeds.map((path) => fillPath(path, leather, `stroke="${darken(leather, 0.4)}" stroke-width="5"`)),
    strokePath(footbedSeams, darken(leather, 0.5), 1.6, 0.4),
    ...straps.map((path) =>
      fillPath(path, color, `stroke="${lineColor}" stroke-opacity=".45" stroke-linejoin="round"`),
    ),
  ].join("");
  return {
    art,
    color,
    outline: footbeds,
    trims: straps,
    light: createStripPaths(
      [60, 180, 120, 176, 8],
      [250, 180, 320, 176, 8],
      [88, 340, 92, 392, 9],
      [288, 340, 292, 392, 9],
    ),
    dark: createStripPaths([66, 250, 130, 250, 5], [270, 250, 334, 250, 5]),
  };
}

/** Loafers are drawn from above, because a low, dark shoe looks like a shadow from the side. */
function drawLoafer(look: Look, color: string): Drawing {
  const body = mirroredPaths(
    [78, 84],
    [120, 82, 142, 128, 140, 190],
    [138, 240, 126, 268, 126, 318],
    [128, 376, 112, 408, 83, 408],
    [52, 408, 38, 376, 40, 318],
    [40, 268, 24, 240, 22, 190],
    [20, 128, 40, 86, 78, 84],
  );
  const opening = mirroredPaths(
    [82, 232],
    [108, 232, 116, 266, 113, 318],
    [113, 366, 104, 392, 83, 392],
    [62, 392, 52, 366, 53, 318],
    [50, 266, 58, 232, 82, 232],
  );
  const insole = mirroredPaths(
    [84, 262],
    [100, 262, 106, 286, 104, 322],
    [104, 362, 98, 384, 83, 384],
    [68, 384, 60, 362, 61, 322],
    [60, 286, 66, 262, 84, 262],
  );
  const strap = mirroredPaths([24, 200], [56, 186, 108, 186, 139, 200], [134, 240], [106, 226, 58, 226, 30, 240]);
  const slot = mirroredPaths([62, 210], [81, 204], [100, 210], [81, 217]);
  const tassels = mirroredPaths(
    [70, 214],
    [58, 252],
    [76, 256],
    [80, 216],
    [84, 216],
    [90, 256],
    [108, 250],
    [94, 214],
  );
  const lineColor = getLineColor(color);
  const art = [
    ...body.map((path) => fillPath(path, color)),
    ...opening.map((path) => fillPath(path, darken(mixColors(color, "#7a5237", 0.6), 0.35))),
    ...insole.map((path) => fillPath(path, "#c99e70")),
    strokePath(
      mirroredLines([38, 192], [40, 138, 56, 110, 80, 110], [106, 110, 124, 138, 126, 192]),
      lineColor,
      2.6,
      0.7,
    ),
    ...strap.map((path) =>
      fillPath(path, mixColors(color, "#ffffff", 0.06), `stroke="${lineColor}" stroke-opacity=".5"`),
    ),
    ...(look.trim === "tassel" ? tassels : slot).map((path) => fillPath(path, darken(color, 0.4))),
  ].join("");
  return {
    art,
    color,
    outline: body,
    trims: strap,
    light: createStripPaths(
      [54, 178, 78, 118, 7, -6],
      [254, 178, 278, 118, 7, -6],
      [84, 300, 92, 384, 4],
      [324, 300, 330, 384, 4],
    ),
    dark: createStripPaths([66, 256, 140, 256, 4], [260, 256, 334, 256, 4]),
  };
}

export const shoes: Record<string, (look: Look, color: string) => Drawing> = {
  heel: (look, color) => drawShoePair(drawHighHeel(look, color), color),
  flat: (look, color) => drawShoePair(drawFlatShoe(look, color), color),
  sneaker: drawSneaker,
  sandal: drawSandal,
  loafer: drawLoafer,
};
