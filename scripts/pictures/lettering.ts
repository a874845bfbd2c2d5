// Converts the texts of logos to SVG paths, so that no font is needed to draw them. Run this after changing
// `letterings`: npx node scripts/pictures/lettering.ts

import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { createSvgRenderer } from "./svgRenderer.ts";

/**
 * `width` and `height` are the most room that the text may take in a logo of `logoSize`. The text
 * keeps its proportions, so usually only one of the two is reached.
 */
type Lettering = {
  text: string;
  weight?: number;
  width?: number;
  height?: number;
  logoSize?: [number, number];
};

/**
 * The keys become the keys of `letteringPaths`, by which shapes of the kind "lettering" find their
 * path. A line break in a text starts a new centred line.
 */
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
  letterF: { text: "f", height: 17, logoSize: [32, 32] },
  letterG: { text: "G", height: 16, logoSize: [24, 24] },
  letterX: { text: "X", weight: 600, height: 13, logoSize: [32, 32] },
  red: { text: "RED", height: 8, logoSize: [36, 20] },
  diamond: { text: "DIAMOND", width: 30, height: 7, logoSize: [74, 20] },
};

const roundToHundredths = (value: number) => Math.round(value * 100) / 100;

/**
 * "0.5" becomes ".5" and "-0.25" becomes "-.25". A plain "0" has no point after it and stays.
 */
const removeLeadingZero = (value: number) => String(value).replace(/^(-?)0\./, "$1.");

type PathCommand = { letter: string; numbers: number[] };

/**
 * Finds only capital letters, so the path must have absolute coordinates. "M10 10L25 10Z" gives M
 * with 10 and 10, L with 25 and 10, and Z without numbers.
 */
const parsePath = (path: string): PathCommand[] =>
  [...path.matchAll(/([A-Z])([^A-Z]*)/g)].map(([, letter = "", numbers = ""]) => ({
    letter,
    numbers: (numbers.match(/-?[\d.]+/g) ?? []).map(Number),
  }));

function toRelativeCommand(letter: string, offsets: number[]): PathCommand {
  const [x = 0, y = 0] = offsets;
  // A line along one axis needs one number instead of two. The exact comparison with 0 works
  // because the offsets are already rounded.
  if (letter === "L" && y === 0) return { letter: "h", numbers: [x] };
  if (letter === "L" && x === 0) return { letter: "v", numbers: [y] };
  return { letter: letter.toLowerCase(), numbers: offsets };
}

function formatCompactPath(commands: PathCommand[]) {
  const texts = commands.map(({ letter, numbers }, index) => {
    // SVG lets a command's letter be left out when it is the same as the one before. The space
    // keeps the numbers apart.
    const isRepeated = letter === commands[index - 1]?.letter;
    return (isRepeated ? " " : letter) + numbers.map(removeLeadingZero).join(" ");
  });
  // The spaces can only be shortened once everything is joined, since they also occur between
  // commands. "1 .4" keeps its space, because "1.4" would be a single number.
  const path = texts.join("");
  // Remove spaces that SVG doesn't need: "1 -2" becomes "1-2", and ".3 .4" becomes ".3.4".
  return path.replace(/ -/g, "-").replace(/(\.\d+) (?=\.)/g, "$1");
}

/** Also makes the path shorter, with relative coordinates: "M10 10L25 10Z" becomes "m10 10h15z". */
function scaleAndMovePath(path: string, scale: number, [dx, dy]: [number, number]) {
  // The current point in the new, rounded coordinates. Offsets are taken from it and not from the
  // unrounded path, so rounding errors don't add up along a long outline.
  let [x, y] = [0, 0];
  let subpathStart = [0, 0];
  const commands = parsePath(path).map(({ letter, numbers }) => {
    if (letter === "Z") {
      // Closing a subpath moves the current point back to its start, and the next relative command
      // counts from there.
      [x = 0, y = 0] = subpathStart;
      return { letter: "z", numbers: [] };
    }
    // Numbers at odd places are y coordinates. This holds only for commands made of x and y pairs,
    // such as M, L, Q and C.
    const isY = (index: number) => index % 2 === 1;
    const coordinates = numbers.map((value, index) => roundToHundredths(value * scale + (isY(index) ? dy : dx)));
    // Rounded again, because subtracting decimals leaves noise: 2.01 - 1 gives 1.0099999999999998.
    const offsets = coordinates.map((value, index) => roundToHundredths(value - (isY(index) ? y : x)));
    // The last pair is where the command ends. The pairs before it are control points of a curve,
    // and they are measured from the same start.
    [x = 0, y = 0] = coordinates.slice(-2);
    if (letter === "M") subpathStart = [x, y];
    return toRelativeCommand(letter, offsets);
  });
  return formatCompactPath(commands);
}

/**
 * Both are in units of the temporary drawing, which is large enough to measure text of size 100. A
 * second line has its baseline at 296.
 */
const firstBaseline = 200;
const lineHeight = 96;

function createLetteringPath({ text, weight = 700, width = 39, height = 11, logoSize = [48, 32] }: Lettering) {
  const lines = text
    .split("\n")
    .map((line, row) => `<text x="500" y="${firstBaseline + row * lineHeight}" font-weight="${weight}">${line}</text>`);
  const svg = createSvgRenderer(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 500" font-family="Poppins" font-size="100" text-anchor="middle">${lines.join("")}</svg>`,
  );
  const box = svg.getBBox();
  // Stops the script before it writes anything, so the existing file isn't replaced by one with a
  // missing path.
  if (!box) throw new Error(`${text} has no outline.`);
  // Ignore the part of letters such as "y" that is below the baseline, so that the name looks centred.
  const lastBaseline = firstBaseline + (lines.length - 1) * lineHeight;
  // Round letters such as "O" reach slightly below the baseline, and that part should still count.
  const roundLetterOvershoot = 2;
  // If the box began at 130 and were 90 high, with one line only 202 - 130 = 72 would count. A
  // text without descenders keeps its own height.
  const visibleHeight = Math.min(box.height, lastBaseline + roundLetterOvershoot - box.y);
  // The smaller factor makes the text fit both limits.
  const scale = Math.min(width / box.width, height / visibleHeight);
  // Collects the outlines from the renderer's SVG output. The space before `d` keeps attributes
  // that merely end in that letter, such as `id`, from matching.
  const path = [...svg.toString().matchAll(/ d="([^"]+)"/g)].map(([, d]) => d).join(" ");
  const [centreX, centreY] = [box.x + box.width / 2, box.y + visibleHeight / 2];
  // Scaling comes first and moving second, so the text's centre has to be scaled too. In a logo of
  // 48 by 32, the centre lands on 24, 16.
  return scaleAndMovePath(path, scale, [logoSize[0] / 2 - centreX * scale, logoSize[1] / 2 - centreY * scale]);
}

/**
 * All paths are made before the file is opened, so a failing text leaves the old file as it was.
 */
const rows = Object.entries(letterings).map(([key, lettering]) => `  ${key}: "${createLetteringPath(lettering)}",\n`);
const heading = `// biome-ignore-all format: written by scripts/pictures/lettering.ts

/** The texts of logos, as SVG paths. */
`;
// Replaces the whole file on every run, so changes made there by hand are lost. `as const` keeps
// the keys and paths as exact types.
writeFileSync(
  join(import.meta.dirname, "../../app/theme/artwork/letteringPaths.ts"),
  `${heading}export const letteringPaths = {\n${rows.join("")}} as const;\n`,
);
