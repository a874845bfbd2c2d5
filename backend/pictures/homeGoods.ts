/*
 * Draws vases, lamps, cushions, candles, mugs, plates, pans and folded cloth as SVG fragments on
 * the 400 by 500 canvas. Each exported function turns a look and a colour into path strings,
 * paints them into `art` and hands the main shapes on again as `outline`, with strips for light
 * and, for some goods, dark. SVG paints in text order, so the order in which the pieces are joined
 * decides what covers what. Goods that stand also return a `ground`, which keeps them upright in
 * the tilted scene of goodsPictures.ts. No function changes shared state.
 */
import type { Look } from "../catalog/productKinds.ts";
import { createClothPainter, darken, getLineColor, lighten, mixColors } from "./colorsAndPatterns.ts";
import {
  boxPath,
  circlePath,
  createStripPaths,
  fillPath,
  mirroredLines,
  type PathStep,
  type Strip,
  strokePath,
  symmetricPath,
} from "./paths.ts";
import type { Drawing } from "./rendering.ts";

/**
 * `width` and `height` are radii, not full sizes. The path starts at the left end and returns
 * there in two half arcs: a radius of 30 around x = 200 starts at 170 and runs 60 to the right and
 * back.
 */
const ellipsePath = (x: number, y: number, width: number, height: number) =>
  `M${x - width} ${y}a${width} ${height} 0 1 0 ${2 * width} 0a${width} ${height} 0 1 0 ${-2 * width} 0Z`;

/**
 * The x values are distances from the axis at 200. `start` lies on the axis at the height of the
 * rim, and the steps run down the right side back to the axis. `mouth` has to equal the x of the
 * first step, or the rim ellipse no longer meets the body.
 */
type VaseShape = { start: [number, number]; steps: PathStep[]; mouth: number };

/**
 * Kept outside the table because drawVase also falls back to it.
 */
const tall: VaseShape = {
  start: [0, 176],
  mouth: 30,
  steps: [
    [30, 176],
    [40, 220, 62, 250, 60, 306],
    [58, 350, 44, 380, 40, 404],
    [26, 412, 12, 413, 0, 413],
  ],
};

/**
 * Every shape ends at [0, 413], so vases of different heights stand on the same ground.
 */
const vaseShapes: Record<string, VaseShape> = {
  tall,
  round: {
    start: [0, 214],
    mouth: 26,
    steps: [
      [26, 214],
      [30, 236, 96, 246, 96, 318],
      [96, 372, 60, 404, 46, 406],
      [30, 412, 14, 413, 0, 413],
    ],
  },
  neck: {
    start: [0, 160],
    mouth: 16,
    steps: [
      [16, 160],
      [18, 230, 22, 252, 30, 262],
      [84, 284, 88, 390, 42, 404],
      [28, 412, 12, 413, 0, 413],
    ],
  },
};

/**
 * Places five leaves alternately left and right of a curved stem. A positive `lean` bends the twig
 * to the right, a negative one to the left.
 */
function drawTwig(x: number, y: number, lean: number) {
  const leaves = [0, 1, 2, 3, 4].map((index) => {
    // With x = 198, y = 180 and a lean of 46, the first leaf is attached at (207.2, 154) and the
    // last at (244, 50), 20 units below the tip of the stem.
    const [leafX, leafY] = [x + lean * (index + 1) * 0.2, y - 26 - index * 26];
    const isOnRight = index % 2 === 1;
    // The centre sits 13 units from the attachment point and the leaf is 14 long on each side, so
    // its inner end just overlaps that point. Turning around the same point raises the outer tip
    // on both sides.
    return `<ellipse cx="${leafX + (isOnRight ? 13 : -13)}" cy="${leafY}" rx="14" ry="6" fill="${isOnRight ? "#8d9a78" : "#7b8a67"}" transform="rotate(${isOnRight ? -34 : 34} ${leafX} ${leafY})"/>`;
  });
  const stem = `<path d="M${x} ${y}Q${x + lean * 0.3} ${y - 80} ${x + lean} ${y - 150}" stroke="#6d7355" stroke-width="3" fill="none"/>`;
  return stem + leaves.join("");
}

export function drawVase(look: Look, color: string): Drawing {
  // A missing or unknown shape gives the tall vase.
  const { start, steps, mouth } = vaseShapes[look.shape ?? ""] ?? tall;
  const body = symmetricPath(start, ...steps);
  const rim = ellipsePath(200, start[1], mouth, mouth / 4);
  // The twigs start 4 units below the rim and come first, so the body and the dark mouth cover
  // their lower ends. Painted later, they would stand in front of the vase.
  const art =
    drawTwig(198, start[1] + 4, 46) +
    drawTwig(202, start[1] + 4, -40) +
    fillPath(body, color) +
    fillPath(rim, darken(color, 0.45)) +
    strokePath(mirroredLines([0, 336], [30, 336, 60, 332, 70, 326]), getLineColor(color), 1.4, 0.2);
  return {
    art,
    color,
    outline: [body],
    dark: createStripPaths([238, 260, 236, 400, 16, 8]),
    light: createStripPaths([172, 240, 168, 390, 12, -8]),
    ground: { y: 410, width: 130 },
    scale: 0.98,
    offsetY: 22,
  };
}

export function drawLamp(look: Look, color: string): Drawing {
  // Both shades end at the same bottom curve, so the foot and the trim line fit either one. The
  // cone has a straight side from 34 to 110 units off the axis.
  const shade =
    look.shape === "cone"
      ? symmetricPath([0, 96], [34, 96], [110, 232], [60, 242, 30, 243, 0, 243])
      : symmetricPath([0, 92], [60, 92, 108, 130, 112, 232], [60, 242, 30, 243, 0, 243]);
  const foot = symmetricPath(
    [0, 262],
    [20, 262],
    [24, 290, 70, 312, 66, 356],
    [64, 390, 48, 402, 40, 406],
    [26, 411, 12, 412, 0, 412],
  );
  // The pole runs from y = 236 to 268 and is painted first. The foot starts at 262 and the shade
  // ends at 243, so they hide both of its ends.
  const art =
    fillPath("M196 236h8v32h-8z", "#b99a5b") +
    fillPath(foot, color) +
    fillPath(shade, "#f6ead3") +
    strokePath(mirroredLines([0, 238], [40, 238, 80, 234, 110, 228]), "#b99a5b", 3, 0.8);
  // The shade keeps its cream colour whatever the lamp's colour is, so the colour reported here is
  // halfway between the two.
  return {
    art,
    color: mixColors(color, "#f6ead3", 0.5),
    outline: [shade, foot],
    light: createStripPaths([160, 120, 140, 226, 16], [176, 300, 168, 390, 10]),
    dark: createStripPaths([254, 140, 276, 230, 12], [236, 310, 232, 400, 10]),
    ground: { y: 410, width: 130 },
  };
}

export function drawCushion(look: Look, color: string): Drawing {
  const body = "M74 132C120 146 280 146 326 132C312 180 312 320 326 368C280 354 120 354 74 368C88 320 88 180 74 132Z";
  // `defs` has to be returned with the art, since the picture puts it into the SVG's own defs
  // block.
  const { paint, defs } = createClothPainter(color, look.pattern);
  const seam = "M82 140C122 152 278 152 318 140C306 184 306 316 318 360C278 348 122 348 82 360C94 316 94 184 82 140Z";
  // The tassel is drawn hanging straight down from its corner and then turned around it. At the
  // top left, 135 degrees clockwise points it up and outwards.
  const drawTassel = (x: number, y: number, rotation: number) =>
    `<g transform="rotate(${rotation} ${x} ${y})"><path d="M${x - 7} ${y}h14l6 32h-26z" fill="${lighten(color, 0.4)}"/></g>`;
  const tassels =
    drawTassel(74, 132, 135) + drawTassel(326, 132, -135) + drawTassel(326, 368, -45) + drawTassel(74, 368, 45);
  // Tassels go below the cloth, so the body covers their inner ends.
  const art = (look.trim === "tassel" ? tassels : "") + paint(body) + strokePath(seam, getLineColor(color), 1.6, 0.4);
  return {
    art,
    defs,
    color,
    outline: [body],
    dark: createStripPaths(
      [86, 146, 150, 196, 8],
      [314, 146, 250, 196, 8],
      [86, 356, 150, 304, 8],
      [314, 356, 250, 304, 8],
      [200, 330, 310, 250, 12, 16],
    ),
    light: createStripPaths([130, 200, 230, 180, 22]),
  };
}

export function drawCandle(_look: Look, color: string): Drawing {
  const glass = "M116 196H284V384C284 398 276 404 262 404H138C124 404 116 398 116 384Z";
  // The ellipse has to span the top of the glass: its radius of 84 is half the distance from 116
  // to 284.
  const wax = ellipsePath(200, 196, 84, 17);
  const wick = "M198 176h4v22h-4z";
  const flame = "M200 128C214 152 214 170 200 178C186 170 186 152 200 128Z";
  const flameCore = "M200 148C207 160 207 170 200 174C193 170 193 160 200 148Z";
  const label = boxPath(146, 262, 108, 84, 4);
  const labelText = "M164 288H236M174 304H226M182 322H218";
  // The wick stands on the wax, and the flame ends at y = 178, just over the top of the wick at
  // 176. The label comes late because it lies on the glass.
  const art =
    fillPath(glass, color) +
    fillPath(wax, lighten(color, 0.55)) +
    fillPath(wick, "#4a3a2a") +
    fillPath(flame, "#f6a93b") +
    fillPath(flameCore, "#fff0c4") +
    fillPath(label, "#fbf7ef") +
    strokePath(labelText, "#4a3a2a", 3, 0.6);
  return {
    art,
    color,
    outline: [glass],
    light: createStripPaths([134, 210, 134, 392, 12]),
    dark: createStripPaths([272, 220, 270, 396, 12]),
    ground: { y: 406, width: 186 },
  };
}

export function drawMug(look: Look, color: string): Drawing {
  // The body is centred on x = 182 rather than 200, which leaves room for the handle. Both
  // ellipses at the top use the same centre.
  const body = "M92 186H272V352C272 382 250 396 224 396H140C114 396 92 382 92 352Z";
  const handle = "M270 222C332 214 344 322 270 336L270 314C312 304 308 240 270 246Z";
  // Repeats the lower contour of `body`, so the two have to be changed together.
  const paintedPart = "M92 304C150 316 214 312 272 300V352C272 382 250 396 224 396H140C114 396 92 382 92 352Z";
  // The handle begins 2 units inside the body and is painted first, which hides the joint.
  const art =
    fillPath(handle, darken(color, 0.06)) +
    fillPath(body, color) +
    (look.pattern === "half" ? fillPath(paintedPart, "#c49a6c") : "") +
    fillPath(ellipsePath(182, 186, 90, 20), lighten(color, 0.25)) +
    fillPath(ellipsePath(182, 190, 80, 15), "#5b3a26");
  return {
    art,
    color,
    outline: [body, handle],
    light: createStripPaths([116, 216, 116, 376, 13]),
    dark: createStripPaths([254, 216, 246, 388, 14]),
    ground: { y: 398, width: 190 },
  };
}

export function drawPlates(look: Look, color: string): Drawing {
  const plate = circlePath(200, 250, 148);
  const rimColor = look.trim === "gold" ? "#cfae63" : darken(color, 0.16);
  // A 4 unit line at radius 143 covers 141 to 145 and leaves a narrow edge of the plate's own
  // colour up to 148.
  const rim = `<circle cx="200" cy="250" r="143" fill="none" stroke="${rimColor}" stroke-width="4"/>`;
  const centre = fillPath(circlePath(200, 250, 98), mixColors(color, "#ffffff", 0.12));
  const centreEdge = `<circle cx="200" cy="250" r="98" fill="none" stroke="${darken(color, 0.3)}" stroke-opacity=".25" stroke-width="3"/>`;
  const art = fillPath(plate, color) + rim + centre + centreEdge;
  return {
    art,
    color,
    outline: [plate],
    light: createStripPaths([110, 190, 200, 120, 16], [150, 260, 220, 190, 12]),
  };
}

export function drawPan(_look: Look, color: string): Drawing {
  const pan = circlePath(172, 284, 122);
  const handle = "M252 190L330 84C340 74 356 86 350 98L276 214Z";
  // The radius of 104 inside a pan of 122 leaves an 18 unit ring in the chosen colour.
  const inside = fillPath(circlePath(172, 284, 104), darken(mixColors(color, "#3a3a3d", 0.5), 0.3));
  const handleHole = `<circle cx="338" cy="96" r="5" fill="#f0ece6"/>`;
  const reflection = strokePath("M110 250C124 214 156 200 190 206", "#ffffff", 4, 0.25);
  const art = fillPath(handle, "#b0835a") + fillPath(pan, color) + inside + handleHole + reflection;
  return {
    art,
    color,
    outline: [pan, handle],
    light: createStripPaths([92, 250, 150, 180, 12]),
    dark: createStripPaths([200, 390, 280, 310, 14]),
  };
}

type Layer = [x: number, y: number, width: number, height: number];

/** `layers` contains the folded pieces from top to bottom. */
function drawFoldedPile(look: Look, color: string, layers: Layer[]): Drawing {
  // Paints the layers in the order given, so where two overlap the lower piece covers the edge of
  // the one above.
  const { paint, defs } = createClothPainter(color, look.pattern);
  // The radius has to stay below half the height. Dividing by 2.4 leaves a short straight side,
  // about 8 units for a layer 50 high.
  const paths = layers.map(([x, y, width, height]) => boxPath(x, y, width, height, height / 2.4));
  const cloths = paths.map((path, index) => {
    // The shade deepens by 0.05 per layer: none on the top piece, 0.15 on the fourth.
    const shade = fillPath(path, "#1c1410", `opacity="${index * 0.05}"`);
    return paint(path) + shade;
  });
  const foldLines = layers.map(([x, y, width, height]) => `M${x + 12} ${y + height * 0.62}H${x + width - 6}`);
  const lightFolds = layers.flatMap(([x, y, width, height]): Strip[] => [
    [x + 20, y + height * 0.3, x + width * 0.8, y + height * 0.3, 2],
    [x + 30, y + height * 0.24, x + width * 0.7, y + height * 0.2, 6],
  ]);
  return {
    art: cloths.join("") + strokePath(foldLines.join(""), getLineColor(color), 1.6, 0.35),
    defs,
    color,
    outline: paths,
    light: createStripPaths(...lightFolds),
    ground: { y: 392, width: 280 },
  };
}

/**
 * Each layer starts 4 units before the previous one ends, so no gap shows. The last one ends at
 * 340 + 52 = 392, the fixed ground height of the pile.
 */
export const drawTowel = (look: Look, color: string) =>
  drawFoldedPile(look, color, [
    [84, 200, 232, 50],
    [74, 246, 252, 52],
    [80, 294, 244, 50],
    [70, 340, 262, 52],
  ]);

/**
 * The thick top piece is 82 high. The overlap of 4 units and the lower end at 392 are the same as
 * for towels.
 */
export const drawBedding = (look: Look, color: string) =>
  drawFoldedPile(look, color, [
    [92, 168, 220, 82],
    [60, 246, 280, 50],
    [66, 292, 270, 50],
    [54, 338, 292, 54],
  ]);
