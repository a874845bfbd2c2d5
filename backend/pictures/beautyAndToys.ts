/*
 * Draws cosmetics, soft toys and wooden toys as layered SVG shapes around x = 200. Each function
 * defines its main silhouettes once and uses them twice, as filled shapes and as the `outline` of
 * the result, so the two cannot drift apart. Fills are joined from back to front, and neighbouring
 * parts overlap by a few units so that no gap shows at the joints. Wooden toys share one entry
 * function, which decides how parts are coloured and passes that choice on as a callback.
 */
import type { Look } from "../catalog/productKinds.ts";
import { darken, getLineColor, lighten, mixColors } from "./colorsAndPatterns.ts";
import { boxPath, circlePath, createStripPaths, fillPath, strokePath, symmetricPath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

const gold = "#cfae63";
/**
 * `width` is half the length of the upper line. With y = 330 and width 22, the first line runs
 * from x = 178 to 222, and the second, 14 lower and 60% as long, from 186.8 to 213.2.
 */
const drawLabelLines = (y: number, width: number, ink: string) =>
  strokePath(`M${200 - width} ${y}H${200 + width}M${200 - width * 0.6} ${y + 14}H${200 + width * 0.6}`, ink, 3, 0.6);

export function drawLipstick(_look: Look, color: string): Drawing {
  const base = boxPath(156, 262, 88, 148, 6);
  const collar = boxPath(164, 206, 72, 62, 3);
  // The slanted tip has the same corner points, (172, 132) and (228, 92), as the lighter facet
  // painted over it, so move both together.
  const bullet = "M172 208V132C172 112 206 88 228 92V208Z";
  const art =
    fillPath(bullet, color) +
    fillPath("M172 132C172 112 206 88 228 92C226 112 200 132 172 132Z", lighten(color, 0.22)) +
    fillPath(collar, gold) +
    fillPath(base, "#2b2523") +
    drawLabelLines(330, 22, gold);
  // The reported colour is a blend, because the dark case covers much of the picture and the
  // bullet's colour alone would not represent it.
  return {
    art,
    color: mixColors(color, "#2b2523", 0.4),
    outline: [bullet, collar, base],
    light: createStripPaths([182, 130, 182, 206, 7], [174, 274, 172, 400, 9], [178, 210, 178, 262, 6]),
    dark: createStripPaths([230, 274, 230, 404, 10]),
    ground: { y: 412, width: 112 },
  };
}

export function drawPowderCompact(_look: Look, color: string): Drawing {
  const lid = circlePath(200, 176, 108);
  const pot = circlePath(200, 318, 112);
  // The pot comes after the lid and covers its lower part: the lid reaches down to y = 284 and the
  // pot starts at 206. The gold rims are what remains around the smaller circles, 14 units on the
  // lid and 16 on the pot.
  const art =
    fillPath(lid, gold) +
    fillPath(circlePath(200, 176, 94), "#dfe9ee") +
    fillPath("M140 140L206 96L250 110L130 214Z", "#ffffff", 'opacity=".5"') +
    fillPath(pot, gold) +
    fillPath(circlePath(200, 318, 96), color) +
    strokePath(
      "M158 296C186 282 216 284 244 298M150 322C186 306 218 308 250 324M160 346C188 334 214 334 240 346",
      darken(color, 0.3),
      3,
      0.3,
    );
  return {
    art,
    color,
    outline: [lid, pot],
    light: createStripPaths([130, 340, 180, 250, 10]),
    dark: createStripPaths([220, 410, 300, 340, 10]),
  };
}

export function drawSerumBottle(_look: Look, color: string): Drawing {
  const bottle =
    "M140 214C140 200 152 194 166 192H234C248 194 260 200 260 214V390C260 402 252 408 240 408H160C148 408 140 402 140 390Z";
  const neck = boxPath(172, 152, 56, 44, 4);
  const bulb = "M178 154V106C178 84 188 74 200 74S222 84 222 106V154Z";
  // The glass tube inside the bottle runs down to y = 346, but the label starts at 262 and is
  // painted later, so the lower part of the tube almost disappears behind it.
  const art =
    fillPath(bulb, "#f3efe8") +
    fillPath(neck, gold) +
    fillPath(bottle, mixColors(color, "#fff3dc", 0.2), 'opacity=".92"') +
    fillPath("M196 196h8v150h-8z", "#ffffff", 'opacity=".45"') +
    fillPath(boxPath(152, 262, 96, 96, 3), "#fffdf8", 'opacity=".94"') +
    drawLabelLines(292, 30, "#4a3a2a");
  return {
    art,
    color,
    outline: [bottle, neck, bulb],
    light: createStripPaths([156, 212, 156, 396, 10], [188, 90, 188, 150, 5]),
    dark: createStripPaths([250, 216, 248, 396, 10]),
    ground: { y: 410, width: 136 },
  };
}

export function drawCreamJar(_look: Look, color: string): Drawing {
  const jar = "M98 262H302V372C302 394 290 402 268 402H132C110 402 98 394 98 372Z";
  const lid = boxPath(90, 196, 220, 74, 10);
  // The lid ends at y = 270 and the jar starts at 262, so the lid must come second to cover the
  // jar's upper edge.
  const art =
    fillPath(jar, mixColors(color, "#ffffff", 0.35)) +
    fillPath(lid, mixColors(color, "#c49a6c", 0.45)) +
    fillPath(boxPath(140, 296, 120, 74, 3), "#fffdf8", 'opacity=".9"') +
    drawLabelLines(324, 34, "#4a3a2a");
  return {
    art,
    color,
    outline: [jar, lid],
    light: createStripPaths([118, 206, 118, 262, 9], [118, 280, 120, 390, 9], [130, 206, 270, 204, 5]),
    dark: createStripPaths([290, 210, 290, 392, 10]),
    ground: { y: 404, width: 222 },
  };
}

export function drawPerfume(_look: Look, color: string): Drawing {
  const glass =
    "M104 226C104 212 114 206 128 206H272C286 206 296 212 296 226V384C296 398 288 404 274 404H126C112 404 104 398 104 384Z";
  const cap = boxPath(160, 108, 80, 70, 8);
  // The neck piece reaches 2 units under both the cap and the glass. The liquid starts at y = 268
  // while the glass starts at 206, which leaves a pale empty space above it.
  const art =
    fillPath(cap, gold) +
    fillPath("M178 176h44v32h-44z", lighten(gold, 0.4)) +
    fillPath(glass, lighten(color, 0.45)) +
    fillPath("M120 268H280V378C280 386 276 390 268 390H132C124 390 120 386 120 378Z", color, 'opacity=".75"') +
    fillPath(boxPath(156, 284, 88, 62, 2), "#fffdf8", 'opacity=".92"') +
    drawLabelLines(306, 26, "#4a3a2a");
  return {
    art,
    color,
    outline: [glass, cap],
    light: createStripPaths([124, 216, 122, 394, 11], [174, 116, 174, 172, 7]),
    dark: createStripPaths([284, 220, 284, 394, 10]),
    ground: { y: 406, width: 206 },
  };
}

export function drawTeddy(look: Look, color: string): Drawing {
  const paleColor = lighten(color, 0.45);
  const isRabbit = look.ears === "long";
  // `width` is half the ear's width. The control points at y = 10 only pull the curve upwards: the
  // tip lies at 108 × 0.25 + 10 × 0.75 = 34.5.
  const createEarPath = (x: number, width: number) =>
    `M${x - width} 108C${x - width} 10 ${x + width} 10 ${x + width} 108Z`;
  const ears = isRabbit
    ? [createEarPath(164, 24), createEarPath(236, 24)]
    : [circlePath(138, 108, 31), circlePath(262, 108, 31)];
  const head = circlePath(200, 162, 79);
  const body = symmetricPath([0, 220], [60, 220, 86, 270, 84, 322], [82, 374, 44, 396, 0, 396]);
  const arms = [
    "M132 246C96 250 70 286 66 322C72 342 98 340 106 324C112 300 126 282 140 276Z",
    "M268 246C304 250 330 286 334 322C328 342 302 340 294 324C288 300 274 282 260 276Z",
  ];
  const feet = [circlePath(142, 382, 38), circlePath(258, 382, 38)];
  // Inner ears, soles and muzzle. They need the same ear type as `ears`, and the last path is an
  // ellipse around (200, 188).
  const palePaths = [
    ...(isRabbit
      ? [createEarPath(164, 12), createEarPath(236, 12)]
      : [circlePath(138, 110, 16), circlePath(262, 110, 16)]),
    circlePath(142, 384, 22),
    circlePath(258, 384, 22),
    `M164 188a36 30 0 1 0 72 0a36 30 0 1 0 -72 0Z`,
  ];
  const scarf = "M140 222C170 246 230 246 260 222L266 244C232 268 168 268 134 244ZM226 250l34 74-26 10-28-78z";
  const bow = "M200 234C176 210 146 222 158 238S186 254 200 240C214 254 242 254 242 238S224 210 200 234Z";
  const eyesAndNose = `<circle cx="170" cy="156" r="7" fill="#2b211b"/><circle cx="230" cy="156" r="7" fill="#2b211b"/><ellipse cx="200" cy="178" rx="11" ry="8" fill="#2b211b"/>`;
  // The head is the last part in the main colour, so it covers the lower ears and the top of the
  // body. The pale parts follow, and the eyes and nose come after them because the nose lies on
  // the muzzle.
  const art = [
    ...[...ears, ...arms, body, ...feet, head].map((path) => fillPath(path, color)),
    ...palePaths.map((path) => fillPath(path, paleColor)),
    eyesAndNose,
    strokePath("M200 186V198M184 200C192 208 208 208 216 200", "#2b211b", 3, 0.9),
    fillPath(look.trim === "scarf" ? scarf : bow, "#b5483c"),
  ].join("");
  return {
    art,
    color,
    outline: [...ears, ...arms, body, ...feet, head],
    light: createStripPaths([150, 130, 200, 100, 14], [170, 270, 170, 350, 14]),
    dark: createStripPaths([150, 234, 250, 234, 9]),
    ground: { y: 414, width: 250 },
  };
}

const toyColors = ["#d9694f", "#e6b450", "#7fa08a", "#6d93b8", "#d8a7a0"];

/**
 * The hub is 45% of the radius, so a wheel of 38 has a hub of 17.1. Both shades derive from the
 * one colour passed in.
 */
const drawWheel = (x: number, y: number, radius: number, color: string) =>
  fillPath(circlePath(x, y, radius), darken(color, 0.35)) +
  fillPath(circlePath(x, y, radius * 0.45), lighten(color, 0.3));

/**
 * Gives the colour of a part by its number. Parts with equal numbers match, as the two wheels of
 * the car do.
 */
type GetPartColor = (index: number) => string;

function drawToyCar(color: string, getPartColor: GetPartColor): Drawing {
  const body =
    "M60 340C60 300 78 290 112 286C132 250 150 236 190 236H238C268 236 280 256 292 286C326 290 340 304 340 340Z";
  const windows = "M140 284C152 262 164 254 188 254H232C250 254 258 266 266 284Z";
  return {
    art:
      fillPath(body, getPartColor(0)) +
      fillPath(windows, lighten(color, 0.7)) +
      strokePath("M200 254V336", getLineColor(color), 2, 0.3) +
      drawWheel(122, 346, 38, getPartColor(1)) +
      drawWheel(278, 346, 38, getPartColor(1)),
    color,
    outline: [body, circlePath(122, 346, 38), circlePath(278, 346, 38)],
    light: createStripPaths([90, 306, 310, 304, 7]),
    ground: { y: 386, width: 270 },
  };
}

function drawToyTrain(color: string, getPartColor: GetPartColor): Drawing {
  const engine = "M54 350V246H104V206H88V196H128V206H124V246H150V350Z";
  const wagons = [boxPath(168, 262, 80, 88, 8), boxPath(266, 262, 80, 88, 8)];
  const wheels = [78, 126, 188, 228, 286, 326].map((x) => drawWheel(x, 356, 19, getPartColor(3)));
  // The coupling rod is painted first as one line and shows only in the two gaps of 18 units
  // between the engine and the wagons. The engine takes colour 0, the wagons 1 and 2, and the
  // wheels 3.
  return {
    art:
      strokePath("M150 336H266", "#6b4a30", 7, 1) +
      fillPath(engine, getPartColor(0)) +
      wagons.map((path, index) => fillPath(path, getPartColor(index + 1))).join("") +
      fillPath(circlePath(104, 286, 17), lighten(color, 0.7)) +
      wheels.join(""),
    color,
    outline: [engine, ...wagons],
    light: createStripPaths([66, 262, 138, 260, 6], [178, 274, 238, 272, 5], [276, 274, 336, 272, 5]),
    ground: { y: 378, width: 290 },
  };
}

function drawBuildingBlocks(color: string, getPartColor: GetPartColor): Drawing {
  // The bottom row ends at y = 404 (316 + 88 and 340 + 64). Higher rows end 4 units above the
  // block they rest on, such as 224 + 88 = 312 above 316, so a changed height needs a new y.
  const blocks = [
    { x: 76, y: 316, width: 92, height: 88 },
    { x: 172, y: 316, width: 92, height: 88 },
    { x: 268, y: 340, width: 64, height: 64 },
    { x: 112, y: 224, width: 92, height: 88 },
    { x: 208, y: 252, width: 64, height: 60 },
    { x: 140, y: 152, width: 68, height: 68 },
  ];
  const paths = blocks.map(({ x, y, width, height }) => boxPath(x, y, width, height, 7));
  const roof = "M132 152L174 88L216 152Z";
  // Each line starts 12 units from the left edge and ends 14 from the right: the first block, 76
  // to 168, gets a line from 88 to 154.
  const woodGrain = blocks.map(
    ({ x, y, width, height }) => `M${x + 12} ${y + height * 0.4}q${width * 0.3}-6 ${width - 26} 0`,
  );
  // The roof uses the first toy colour unblended, so it stays coloured on an unpainted toy too.
  return {
    art:
      paths.map((path, index) => fillPath(path, getPartColor(index))).join("") +
      fillPath(roof, toyColors[0] ?? color) +
      strokePath(woodGrain.join(""), getLineColor(color), 1.4, 0.2),
    color,
    outline: [...paths, roof],
    light: blocks.map(({ x, y, width }) => createStripPaths([x + 10, y + 14, x + width - 14, y + 12, 5])).join(""),
    ground: { y: 406, width: 270 },
  };
}

export function drawWoodenToy(look: Look, color: string): Drawing {
  // Painted toys cycle through five colours, each blended with the product's colour, so the sixth
  // block (index 5) matches the first. Without `paint`, all indexes give the product's colour.
  const getPartColor = (index: number) =>
    look.paint ? mixColors(toyColors[index % toyColors.length] ?? color, color, 0.2) : color;
  if (look.toy === "car") return drawToyCar(color, getPartColor);
  if (look.toy === "train") return drawToyTrain(color, getPartColor);
  // An absent or unknown `toy` also ends up here.
  return drawBuildingBlocks(color, getPartColor);
}
