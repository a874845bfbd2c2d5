import type { Look } from "../catalog/productKinds.ts";
import { createClothPainter, darken, getBrightness, getLineColor, lighten, mixColors } from "./colorsAndPatterns.ts";
import { boxPath, circlePath, createStripPaths, fillPath, strokePath } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

const watchStrapPaths = ["M152 30C168 22 232 22 248 30L258 190H142Z", "M142 310H258L248 470C232 478 168 478 152 470Z"];

function drawMetalLinks(metal: string, isMesh: boolean) {
  const rows = Array.from({ length: 13 }, (_, row) => 40 + row * 12).flatMap((y) => [y, 500 - y]);
  if (isMesh) return strokePath(rows.map((y) => `M150 ${y}H250`).join(""), darken(metal, 0.5), 1, 0.45);
  const lines = `${rows.map((y) => `M148 ${y}H252`).join("")}M180 30V190M220 30V190M180 310V470M220 310V470`;
  return strokePath(lines, darken(metal, 0.6), 1.6, 0.55);
}

function drawHourMarks(isSquare: boolean, handColor: string, metal: string) {
  const marks = Array.from({ length: 12 }, (_, hour) => {
    const isQuarter = hour % 3 === 0;
    return `<path d="M200 ${isSquare ? 194 : 190}v${isQuarter ? 13 : 8}" stroke="${isQuarter ? handColor : metal}" stroke-width="${isQuarter ? 4 : 2.4}" transform="rotate(${hour * 30} 200 250)"/>`;
  });
  return marks.join("");
}

const drawSmallDial = (x: number, y: number, fill: string, handColor: string) =>
  `<circle cx="${x}" cy="${y}" r="13" fill="${fill}" stroke="${handColor}" stroke-opacity=".5"/><path d="M${x} ${y}v-9" stroke="${handColor}" stroke-width="1.6"/>`;

export function drawWatch(look: Look, color: string): Drawing {
  const metal = getBrightness(color) < 0.25 ? "#33343a" : color;
  const isDark = getBrightness(metal) < 0.3;
  const isSquare = look.face === "square";
  const hasLeatherStrap = look.strap === "leather";
  const leather = isDark ? "#2a2523" : "#7a4e32";
  const stitches = `<path d="M160 40L152 186M240 40L248 186M152 314L160 462M248 314L240 462" stroke="#e8d3b4" stroke-opacity=".8" stroke-dasharray="7 5" stroke-width="1.8"/>`;
  const casePath = isSquare ? boxPath(126, 172, 148, 156, 26) : circlePath(200, 250, 82);
  const dialPath = isSquare ? boxPath(138, 184, 124, 132, 18) : circlePath(200, 250, 69);
  const crown = `<path d="${boxPath(278, 242, 16, 18, 4)}" fill="${darken(metal, 0.15)}"/>`;
  const dialColor = isDark ? "#1d1f24" : "#fbf8f1";
  const handColor = isDark ? "#f1ead9" : "#2b2724";
  const smallDialColor = mixColors(dialColor, handColor, 0.08);
  const smallDials =
    drawSmallDial(200, 284, smallDialColor, handColor) +
    drawSmallDial(168, 250, smallDialColor, handColor) +
    drawSmallDial(232, 250, smallDialColor, handColor);
  const hands = `<path d="M200 250L172 222" stroke="${handColor}" stroke-width="6" stroke-linecap="round"/><path d="M200 250L236 208" stroke="${handColor}" stroke-width="4" stroke-linecap="round"/><path d="M200 264L196 196" stroke="#c0392b" stroke-width="1.6"/><circle cx="200" cy="250" r="5" fill="${handColor}"/>`;
  const art = [
    ...watchStrapPaths.map((path) => fillPath(path, hasLeatherStrap ? leather : metal)),
    hasLeatherStrap ? stitches : drawMetalLinks(metal, look.strap === "mesh"),
    crown,
    fillPath(casePath, metal),
    `<path d="${dialPath}" fill="${dialColor}" stroke="${darken(metal, 0.45)}" stroke-width="2"/>`,
    drawHourMarks(isSquare, handColor, metal),
    look.face === "chrono" ? smallDials : "",
    hands,
  ].join("");
  return {
    art,
    color: metal,
    outline: [...watchStrapPaths, casePath],
    dark: createStripPaths([152, 178, 248, 178, 7], [152, 324, 248, 324, 7]),
    light: createStripPaths([170, 40, 166, 170, 9], [166, 340, 172, 462, 9], [150, 214, 190, 186, 8]),
    scale: look.size === "small" ? 0.86 : 0.96,
    offsetY: look.size === "small" ? 36 : 10,
  };
}

export function drawNecklace(look: Look, color: string): Drawing {
  const isChoker = look.style === "choker";
  const hasLeaf = look.charm === "leaf";
  const chain = isChoker ? "M92 130C96 262 304 262 308 130" : "M86 84C92 230 168 318 200 324C232 318 308 230 314 84";
  const innerChain = "M106 84C114 190 174 254 200 258C226 254 286 190 294 84";
  /** The lowest point of the chain, from which the charm hangs. */
  const y = isChoker ? 230 : 326;
  const charm = hasLeaf
    ? `M200 ${y}C228 ${y + 22} 226 ${y + 58} 200 ${y + 80}C174 ${y + 58} 172 ${y + 22} 200 ${y}Z`
    : circlePath(200, y + 28, 27);
  const drawChain = (path: string) =>
    `<path d="${path}" stroke="${darken(color, 0.3)}" stroke-width="5" fill="none"/><path d="${path}" stroke="${lighten(color, 0.35)}" stroke-width="3.4" stroke-dasharray="5 3" fill="none"/>`;
  const art = [
    `<g transform="translate(5 10)" opacity=".18"><path d="${chain}" stroke="#3a2a1c" stroke-width="7" fill="none"/></g>`,
    look.rows ? drawChain(innerChain) : "",
    drawChain(chain),
    fillPath(charm, color),
    hasLeaf
      ? strokePath(`M200 ${y + 8}V${y + 74}`, darken(color, 0.5), 2, 0.6)
      : `<circle cx="200" cy="${y + 28}" r="15" fill="${lighten(color, 0.6)}"/>`,
    `<circle cx="200" cy="${y - 1}" r="5" fill="none" stroke="${darken(color, 0.2)}" stroke-width="3"/>`,
  ].join("");
  return { art, color, outline: [charm], light: createStripPaths([184, y + 12, 200, y + 40, 7]) };
}

export function drawScarf(look: Look, color: string): Drawing {
  const back = "M214 92C252 88 280 104 286 136L316 366C290 382 252 386 224 378L200 140Z";
  const front = "M198 88C156 84 126 102 120 136L90 404C122 420 168 422 200 412L220 152C222 118 216 92 198 88Z";
  const { paint, defs } = createClothPainter(color, look.pattern);
  const lineColor = getLineColor(color);
  const createFringePath = (left: number, right: number, y: number, lean: number) =>
    Array.from({ length: 14 }, (_thread, index) => {
      const x = left + ((right - left) * index) / 13;
      return `M${x} ${y + Math.sin((index / 13) * Math.PI) * 10}l${lean} 16`;
    }).join("");
  const label = `<path d="${boxPath(172, 372, 22, 14, 2)}" fill="${lighten(color, 0.75)}" transform="rotate(4 183 379)"/>`;
  const art = [
    strokePath(createFringePath(226, 314, 370, 2) + createFringePath(92, 198, 404, -2), color, 3, 1),
    paint(back),
    fillPath(back, darken(color, 0.4), 'opacity=".16"'),
    paint(front),
    strokePath("M92 388C124 404 168 406 201 397", lineColor, 1.6, 0.5),
    label,
  ].join("");
  return {
    art,
    defs,
    color,
    outline: [back, front],
    dark: createStripPaths(
      [150, 96, 124, 404, 8, 8],
      [180, 92, 160, 408, 9, -6],
      [206, 110, 192, 400, 6, 6],
      [244, 100, 262, 376, 8, -6],
      [268, 112, 296, 368, 6, -4],
    ),
    light: createStripPaths(
      [134, 112, 106, 396, 8, 4],
      [166, 96, 142, 404, 9, 6],
      [196, 96, 178, 400, 7, 4],
      [256, 100, 280, 368, 8, -4],
    ),
  };
}
