import type { Look } from "../catalog/productKinds.ts";
import { createCloth, darker, getBrightness, getLineColor, lighter, mixColors } from "./colorsAndPatterns.ts";
import { fillPath, strokePath } from "./garmentParts.ts";
import { box, circle, fold } from "./paths.ts";
import type { Drawing } from "./rendering.ts";

const divideCircle = (count: number) => Array.from({ length: count }, (_, index) => (index * 360) / count);

export function drawWatch(look: Look, color: string): Drawing {
  const metal = getBrightness(color) < 0.25 ? "#33343a" : color;
  const square = look.face === "square";
  const case_ = square ? box(126, 172, 148, 156, 26) : circle(200, 250, 82);
  const leather = look.strap === "leather";
  const bandColor = leather ? (getBrightness(metal) < 0.3 ? "#2a2523" : "#7a4e32") : metal;
  const band = ["M152 30C168 22 232 22 248 30L258 190H142Z", "M142 310H258L248 470C232 478 168 478 152 470Z"];
  const rows = Array.from({ length: 13 }, (_, row) => 40 + row * 12).flatMap((y) => [y, 500 - y]);
  const links =
    look.strap === "mesh"
      ? strokePath(rows.map((y) => `M150 ${y}H250`).join(""), darker(metal, 0.5), 1, 0.45)
      : strokePath(
          `${rows.map((y) => `M148 ${y}H252`).join("")}M180 30V190M220 30V190M180 310V470M220 310V470`,
          darker(metal, 0.6),
          1.6,
          0.55,
        );
  const stitches = `<path d="M160 40L152 186M240 40L248 186M152 314L160 462M248 314L240 462" stroke="#e8d3b4" stroke-opacity=".8" stroke-dasharray="7 5" stroke-width="1.8"/>`;
  const dial = getBrightness(metal) < 0.3 ? "#1d1f24" : "#fbf8f1";
  const hand = getBrightness(dial) < 0.3 ? "#f1ead9" : "#2b2724";
  const marks = divideCircle(12).map(
    (turn) =>
      `<path d="M200 ${square ? 194 : 190}v${turn % 90 === 0 ? 13 : 8}" stroke="${turn % 90 === 0 ? hand : metal}" stroke-width="${turn % 90 === 0 ? 4 : 2.4}" transform="rotate(${turn} 200 250)"/>`,
  );
  const small =
    look.face === "chrono"
      ? [
          [200, 284],
          [168, 250],
          [232, 250],
        ].map(
          ([x = 0, y = 0]) =>
            `<circle cx="${x}" cy="${y}" r="13" fill="${mixColors(dial, hand, 0.08)}" stroke="${hand}" stroke-opacity=".5"/><path d="M${x} ${y}v-9" stroke="${hand}" stroke-width="1.6"/>`,
        )
      : [];
  const art = [
    ...band.map((path) => fillPath(path, bandColor)),
    leather ? stitches : links,
    `<path d="${box(278, 242, 16, 18, 4)}" fill="${darker(metal, 0.15)}"/>`,
    fillPath(case_, metal),
    `<path d="${square ? box(138, 184, 124, 132, 18) : circle(200, 250, 69)}" fill="${dial}" stroke="${darker(metal, 0.45)}" stroke-width="2"/>`,
    ...marks,
    ...small,
    `<path d="M200 250L172 222" stroke="${hand}" stroke-width="6" stroke-linecap="round"/><path d="M200 250L236 208" stroke="${hand}" stroke-width="4" stroke-linecap="round"/><path d="M200 264L196 196" stroke="#c0392b" stroke-width="1.6"/><circle cx="200" cy="250" r="5" fill="${hand}"/>`,
  ].join("");
  return {
    art,
    color: metal,
    outline: [...band, case_],
    dark: fold(152, 178, 248, 178, 7) + fold(152, 324, 248, 324, 7),
    light: fold(170, 40, 166, 170, 9) + fold(166, 340, 172, 462, 9) + fold(150, 214, 190, 186, 8),
    scale: look.size === "small" ? 0.86 : 0.96,
    offsetY: look.size === "small" ? 36 : 10,
  };
}

export function drawNecklace(look: Look, color: string): Drawing {
  const chain =
    look.style === "choker" ? "M92 130C96 262 304 262 308 130" : "M86 84C92 230 168 318 200 324C232 318 308 230 314 84";
  const second = "M106 84C114 190 174 254 200 258C226 254 286 190 294 84";
  const y = look.style === "choker" ? 230 : 326;
  const charm =
    look.charm === "leaf"
      ? `M200 ${y}C228 ${y + 22} 226 ${y + 58} 200 ${y + 80}C174 ${y + 58} 172 ${y + 22} 200 ${y}Z`
      : circle(200, y + 28, 27);
  const links = (path: string) =>
    `<path d="${path}" stroke="${darker(color, 0.3)}" stroke-width="5" fill="none"/><path d="${path}" stroke="${lighter(color, 0.35)}" stroke-width="3.4" stroke-dasharray="5 3" fill="none"/>`;
  const art = [
    `<g transform="translate(5 10)" opacity=".18"><path d="${chain}" stroke="#3a2a1c" stroke-width="7" fill="none"/></g>`,
    look.rows ? links(second) : "",
    links(chain),
    fillPath(charm, color),
    look.charm === "leaf"
      ? strokePath(`M200 ${y + 8}V${y + 74}`, darker(color, 0.5), 2, 0.6)
      : `<circle cx="200" cy="${y + 28}" r="15" fill="${lighter(color, 0.6)}"/>`,
    `<circle cx="200" cy="${y - 1}" r="5" fill="none" stroke="${darker(color, 0.2)}" stroke-width="3"/>`,
  ].join("");
  return { art, color, outline: [charm], light: fold(184, y + 12, 200, y + 40, 7) };
}

export function drawScarf(look: Look, color: string): Drawing {
  const back = "M214 92C252 88 280 104 286 136L316 366C290 382 252 386 224 378L200 140Z";
  const front = "M198 88C156 84 126 102 120 136L90 404C122 420 168 422 200 412L220 152C222 118 216 92 198 88Z";
  const { paint, defs } = createCloth(color, look.pattern);
  const line = getLineColor(color);
  const fringe = (from: number, to: number, y: number, lean: number) =>
    Array.from({ length: 14 }, (_thread, index) => {
      const x = from + ((to - from) * index) / 13;
      return `M${x} ${y + Math.sin((index / 13) * Math.PI) * 10}l${lean} 16`;
    }).join("");
  const art = [
    strokePath(fringe(226, 314, 370, 2) + fringe(92, 198, 404, -2), color, 3, 1),
    paint(back),
    fillPath(back, darker(color, 0.4), 'opacity=".16"'),
    paint(front),
    strokePath("M92 388C124 404 168 406 201 397", line, 1.6, 0.5),
    `<path d="${box(172, 372, 22, 14, 2)}" fill="${lighter(color, 0.75)}" transform="rotate(4 183 379)"/>`,
  ].join("");
  return {
    art,
    defs,
    color,
    outline: [back, front],
    dark:
      fold(150, 96, 124, 404, 8, 8) +
      fold(180, 92, 160, 408, 9, -6) +
      fold(206, 110, 192, 400, 6, 6) +
      fold(244, 100, 262, 376, 8, -6) +
      fold(268, 112, 296, 368, 6, -4),
    light:
      fold(134, 112, 106, 396, 8, 4) +
      fold(166, 96, 142, 404, 9, 6) +
      fold(196, 96, 178, 400, 7, 4) +
      fold(256, 100, 280, 368, 8, -4),
  };
}
