/**
 * Calculates colours and turns SVG paths into painted cloth. Colours are split into channels,
 * mixed and joined again, and the brightness decides whether a contrasting colour becomes darker
 * or lighter. The cloth painter combines these colours with a pattern tile and returns two parts
 * that belong together: the definition of the pattern and a function whose markup refers to it.
 * Both must therefore end up in the same SVG picture.
 */
type Channels = [number, number, number];

/**
 * Expects "#" and six digits: "#7c2331" gives 124, 35 and 49. The short form with three digits
 * would give NaN.
 */
const toRgb = (hex: string): Channels =>
  [1, 3, 5].map((index) => Number.parseInt(hex.slice(index, index + 2), 16)) as Channels;

/** `share` is the part of the second colour, from 0 to 1. */
export function mixColors(one: string, other: string, share: number) {
  const [from, to] = [toRgb(one), toRgb(other)];
  // Mixing black with white at a share of 0.25 gives 63.75 for each channel, rounded to 64, or
  // "40". Shares outside 0 to 1 can leave the range of two hexadecimal digits.
  const mixed = from.map((value, index) => Math.round(value + ((to[index] ?? 0) - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, "0")).join("")}`;
}

/**
 * The targets are a brownish near-black and a warm white, so even a share of 1 gives neither pure
 * black nor pure white.
 */
export const darken = (color: string, share: number) => mixColors(color, "#1c1410", share);
export const lighten = (color: string, share: number) => mixColors(color, "#fffaf2", share);

/**
 * The weights add up to 1000, so dividing by 255,000 gives a value from 0 to 1. Green counts most.
 * "#7c2331" gives about 0.25.
 */
export function getBrightness(color: string) {
  const [red, green, blue] = toRgb(color);
  return (red * 299 + green * 587 + blue * 114) / 255_000;
}

export const getContrastColor = (color: string, share: number) =>
  getBrightness(color) > 0.6 ? darken(color, share) : lighten(color, share);

/** The colour of seams and edges. Dark lines would be invisible on very dark cloth. */
export const getLineColor = (color: string) => (getBrightness(color) < 0.22 ? lighten(color, 0.4) : darken(color, 0.5));

/**
 * `draw` fills the area from 0, 0 to the tile's width and height. Lines that leave one edge must
 * continue at the opposite edge, or the repeated pattern shows breaks.
 */
type PatternTile = { width: number; height: number; rotation?: number; draw: (ink: string, softInk: string) => string };

const drawLine = (path: string, ink: string, width: number) =>
  `<path d="${path}" stroke="${ink}" stroke-width="${width}" fill="none" stroke-linecap="round"/>`;

/**
 * The petal lies above the point x, y and turns around it, so its tip is 9.6 away from that point
 * at every rotation.
 */
const drawPetal = (x: number, y: number, rotation: number, ink: string) =>
  `<ellipse cx="${x}" cy="${y - 5}" rx="2.6" ry="4.6" fill="${ink}" transform="rotate(${rotation} ${x} ${y})"/>`;

function drawFlower(x: number, y: number, petalColor: string, centreColor: string) {
  const petals = [0, 72, 144, 216, 288].map((rotation) => drawPetal(x, y, rotation, petalColor));
  const centre = `<circle cx="${x}" cy="${y}" r="2" fill="${centreColor}"/>`;
  return petals.join("") + centre;
}

/**
 * Each line crosses the centre, so four lines give eight rays. `centre` serves as both x and y.
 */
function drawStar(centre: number, ink: string) {
  const rays = [0, 45, 90, 135].map(
    (rotation) =>
      `<path d="M${centre - 4} ${centre}h8" stroke="${ink}" stroke-width="1.3" transform="rotate(${rotation} ${centre} ${centre})"/>`,
  );
  return rays.join("");
}

const patternTiles: Record<string, PatternTile> = {
  stripe: { width: 18, height: 18, draw: (ink) => `<rect width="18" height="5" fill="${ink}"/>` },
  check: {
    width: 30,
    height: 30,
    // The bands are half transparent, so the ink is stronger where they cross.
    draw: (ink, softInk) =>
      `<rect width="30" height="9" fill="${ink}" opacity=".45"/><rect width="9" height="30" fill="${ink}" opacity=".45"/><path d="M19 0v30M0 19h30" stroke="${softInk}" stroke-width="1.2"/>`,
  },
  dot: {
    width: 22,
    height: 22,
    // The dots lie at one and three quarters of the tile, which staggers the rows.
    draw: (ink) => `<circle cx="5.5" cy="5.5" r="3" fill="${ink}"/><circle cx="16.5" cy="16.5" r="3" fill="${ink}"/>`,
  },
  flower: {
    width: 54,
    height: 54,
    // The second flower swaps the two inks. Both flowers keep their petals inside the tile, so no
    // petal is cut off.
    draw: (ink, softInk) =>
      drawFlower(14, 16, ink, softInk) +
      drawFlower(42, 40, softInk, ink) +
      drawLine("M24 34q4-8 10-8M46 14q-5 2-5 8", softInk, 1.3),
  },
  kawung: {
    width: 30,
    height: 30,
    draw: (ink, softInk) => {
      const petals = [45, 135, 225, 315].map(
        (rotation) =>
          `<ellipse cx="15" cy="6.5" rx="4.6" ry="7" fill="${ink}" transform="rotate(${rotation} 15 15)"/><ellipse cx="15" cy="7" rx="1" ry="3" fill="${softInk}" transform="rotate(${rotation} 15 15)"/>`,
      );
      const dots = `<circle cx="15" cy="15" r="1.6" fill="${ink}"/><circle r="1.8" fill="${ink}"/>`;
      return petals.join("") + dots;
    },
  },
  parang: {
    width: 26,
    height: 20,
    rotation: -42,
    // The line at x 24 runs through the full height and joins the tiles above and below. The
    // rotation turns the whole grid, so the art is drawn upright.
    draw: (ink, softInk) =>
      `<path d="M3 4c8-5 10 3 7 7s2 9 9 5c-4 7-15 5-14-2 1-5-5-5-2-10z" fill="${ink}"/><path d="M24 0v20" stroke="${softInk}" stroke-width="1.6"/>`,
  },
  truntum: {
    width: 24,
    height: 24,
    draw: (ink, softInk) => {
      const dots = `<circle cx="18" cy="6" r="1.2" fill="${softInk}"/><circle cx="6" cy="18" r="1.2" fill="${softInk}"/>`;
      return drawStar(6, ink) + drawStar(18, ink) + dots;
    },
  },
  megamendung: {
    width: 72,
    height: 52,
    draw: (ink, softInk) =>
      [0, 1]
        .flatMap((index) => {
          // The second cloud is shifted by half a tile in both directions, which staggers the
          // rows.
          const [x, y] = [index * 36, index * 26];
          // The smaller outline starts further right, at 11.5 instead of 5, so that it sits inside
          // the larger one on the same base line.
          const createCloudPath = (size: number) =>
            `M${x + 22 - 17 * size} ${y + 19}c${-4 * size} ${-9 * size} ${6 * size} ${-14 * size} ${11 * size} ${-10 * size}c${4 * size} ${-9 * size} ${18 * size} ${-6 * size} ${16 * size} ${2 * size}c${8 * size} ${-1 * size} ${9 * size} ${8 * size} ${5 * size} ${8 * size}z`;
          return [drawLine(createCloudPath(1), ink, 2.2), drawLine(createCloudPath(0.62), softInk, 2)];
        })
        .join(""),
  },
  knit: {
    width: 8,
    height: 9,
    draw: (ink) => drawLine("M0 2l4 5 4-5", ink, 1.4),
  },
  cable: {
    width: 34,
    height: 26,
    // The strands swap sides between x 8 and 20, and they leave the tile where the next tile's
    // strands begin.
    draw: (ink, softInk) =>
      drawLine("M8 0c0 9 12 9 12 18v8M20 0c0 9-12 9-12 18v8", ink, 2.4) + drawLine("M30 0v26", softInk, 1.2),
  },
  weave: {
    width: 16,
    height: 16,
    draw: (ink, softInk) =>
      `<rect width="8" height="8" fill="${ink}" opacity=".55"/><rect x="8" y="8" width="8" height="8" fill="${ink}" opacity=".55"/><path d="M0 8h16M8 0v16" stroke="${softInk}" stroke-width=".8"/>`,
  },
  tenun: {
    width: 24,
    height: 40,
    draw: (ink, softInk) =>
      `<rect width="24" height="5" fill="${ink}"/><rect y="9" width="24" height="2" fill="${softInk}"/><path d="M0 25l12-9 12 9-12 9z" fill="${ink}"/><path d="M6 25l6-4.5 6 4.5-6 4.5z" fill="${softInk}"/><rect y="37" width="24" height="2" fill="${softInk}"/>`,
  },
  denim: { width: 5, height: 5, rotation: 30, draw: (ink) => `<path d="M0 2.5h5" stroke="${ink}" stroke-width="1"/>` },
};

/**
 * These patterns imitate the texture of the cloth, so their ink stays close to its colour.
 */
const faintPatterns = new Set(["knit", "cable", "denim"]);

type ClothPainter = { defs: string; paint: (path: string, attributes?: string) => string };

/**
 * The id "cloth" is fixed, so one picture has room for one patterned painter. A missing or unknown
 * pattern gives plain cloth. `attributes` apply to the plain layer, not to the pattern above it.
 */
export function createClothPainter(color: string, pattern?: string): ClothPainter {
  const paintPlain = (path: string, attributes = "") => `<path d="${path}" fill="${color}" ${attributes}/>`;
  const tile = patternTiles[pattern ?? ""];
  if (!tile) return { defs: "", paint: paintPlain };
  const ink = getContrastColor(color, faintPatterns.has(pattern ?? "") ? 0.16 : 0.55);
  const tileArt = tile.draw(ink, mixColors(ink, color, 0.4));
  const transform = tile.rotation ? ` patternTransform="rotate(${tile.rotation})"` : "";
  // With `userSpaceOnUse`, the tile is measured in the units of the drawing. The pattern thus has
  // the same scale on a sleeve as on the body.
  const defs = `<pattern id="cloth" width="${tile.width}" height="${tile.height}" patternUnits="userSpaceOnUse"${transform}>${tileArt}</pattern>`;
  return {
    defs,
    // Paint the plain colour below the pattern. Otherwise, thin gaps would be visible between the pattern's tiles.
    paint: (path, attributes) => `${paintPlain(path, attributes)}<path d="${path}" fill="url(#cloth)"/>`,
  };
}
