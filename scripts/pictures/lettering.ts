// Converts the names on payment and tier logos to outlines, so that no font is needed to draw them. Run this after
// changing `letterings`: npx node scripts/pictures/lettering.ts

import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { createSvgRenderer } from "./svgRenderer.ts";

type Lettering = {
  text: string;
  weight?: number;
  width?: number;
  height?: number;
  /** The size of the logo. */
  markSize?: [number, number];
};

const letterings: Record<string, Lettering> = {
  visa: { text: "VISA", weight: 800 },
  mastercard: { text: "mastercard", weight: 600 },
  amex: { text: "AMEX", weight: 800 },
  jcb: { text: "JCB", weight: 800 },
  bca: { text: "BCA", weight: 800 },
  klikpay: { text: "BCA\nKlikPay", height: 16 },
  mandiri: { text: "mandiri" },
  permata: { text: "Permata" },
  bri: { text: "BRI", weight: 800 },
  bni: { text: "BNI", weight: 800 },
  cimb: { text: "CIMB\nNIAGA", height: 15.5 },
  nobu: { text: "NOBU", weight: 800 },
  prima: { text: "PRIMA", weight: 800 },
  qris: { text: "QRIS", weight: 800 },
  indomaret: { text: "Indomaret" },
  kredivo: { text: "Kredivo" },
  atome: { text: "atome" },
  gopay: { text: "GoPay" },
  ovo: { text: "OVO", weight: 800 },
  shopeePay: { text: "Shopee\nPay", height: 19 },
  letterF: { text: "f", height: 17, markSize: [32, 32] },
  letterG: { text: "G", height: 16, markSize: [24, 24] },
  letterX: { text: "X", weight: 600, height: 13, markSize: [32, 32] },
  red: { text: "RED", height: 8, markSize: [36, 20] },
  diamond: { text: "DIAMOND", width: 30, height: 7, markSize: [74, 20] },
};

/** Scales and moves the path, and writes it as short as possible, with relative coordinates. */
function transformPath(path: string, scale: number, dx: number, dy: number) {
  const tokens = path.match(/[A-Z]|-?[\d.]+/g) ?? [];
  let [x, y] = [0, 0];
  let start = [0, 0];
  let text = "";
  let last = "";
  const write = (command: string, steps: number[]) => {
    const digits = steps.map((step) => String(step).replace(/^(-?)0\./, "$1.")).join(" ");
    text += command === last ? ` ${digits}` : command + digits;
    last = command;
  };
  for (let at = 0; at < tokens.length; ) {
    const command = tokens[at++] ?? "";
    if (command === "Z") {
      write("z", []);
      [x = 0, y = 0] = start;
      continue;
    }
    const points: number[] = [];
    while (at < tokens.length && !/[A-Z]/.test(tokens[at] ?? "")) {
      points.push(round(Number(tokens[at++]) * scale + dx), round(Number(tokens[at++]) * scale + dy));
    }
    const steps = points.map((value, index) => round(value - (index % 2 ? y : x)));
    const [stepX = 0, stepY = 0] = steps;
    if (command === "L" && stepY === 0) write("h", [stepX]);
    else if (command === "L" && stepX === 0) write("v", [stepY]);
    else write(command.toLowerCase(), steps);
    [x = 0, y = 0] = points.slice(-2);
    if (command === "M") start = [x, y];
  }
  return text.replace(/ -/g, "-").replace(/(\.\d+) (?=\.)/g, "$1");
}

const round = (value: number) => Math.round(value * 100) / 100;

function createOutline({ text, weight = 700, width = 39, height = 11, markSize = [48, 32] }: Lettering) {
  const lines = text
    .split("\n")
    .map((line, row) => `<text x="500" y="${200 + row * 96}" font-weight="${weight}">${line}</text>`);
  const markup = createSvgRenderer(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 500" font-family="Poppins" font-size="100" text-anchor="middle">${lines.join("")}</svg>`,
  );
  const box = markup.getBBox();
  if (!box) throw new Error(`${text} has no outline.`);
  // Centre the name without the part of letters such as "y" that is below the line.
  const tall = Math.min(box.height, 202 + (lines.length - 1) * 96 - box.y);
  const scale = Math.min(width / box.width, height / tall);
  const path = [...markup.toString().matchAll(/ d="([^"]+)"/g)].map(([, d]) => d).join(" ");
  return transformPath(
    path,
    scale,
    markSize[0] / 2 - (box.x + box.width / 2) * scale,
    markSize[1] / 2 - (box.y + tall / 2) * scale,
  );
}

const rows = Object.entries(letterings).map(([key, name]) => `  ${key}: "${createOutline(name)}",\n`);
const heading = `// biome-ignore-all format: written by scripts/pictures/lettering.ts

/** The names on payment and tier marks, as outlines. */
`;
writeFileSync(
  join(import.meta.dirname, "../../app/theme/artwork/letteringPaths.ts"),
  `${heading}export const letteringPaths = {\n${rows.join("")}} as const;\n`,
);
