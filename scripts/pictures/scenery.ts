// Draws the objects in the shop's pictures. Each object fits into 100 by 100 units, with its base on the lower edge.

import { drawMonogram } from "../../app/theme/artwork/logoArtwork.ts";
import { artworkToSvg } from "./artworkToSvg.ts";

/**
 * Builds pictures as strings of SVG markup. Small helpers turn numbers and colours into single
 * elements, and the larger functions join these into objects. The order of joining matters, since
 * SVG paints later elements over earlier ones. The result has no svg element around it, so the
 * caller must supply one. Values go in unescaped, so colours and paths must be valid attribute
 * text.
 */
export const ink = "#1C1C1C";
export const red = "#EB0029";
export const wine = "#B3001F";
export const rose = "#F8B8C4";
export const blush = "#FDE6EA";
export const cream = "#FBF4EC";
export const sand = "#EAD9C6";
const tan = "#C99A6B";
export const gold = "#F7B500";
const ice = "#C8EDED";
export const teal = "#5FA9B3";
const leaf = "#5B8A62";
export const white = "#FFFFFF";

/**
 * `attributes` is pasted in as it is, so it needs its own quotes and must not set `fill` again,
 * because XML forbids a repeated attribute.
 */
export const fillPath = (d: string, fill: string, attributes = "") => `<path d="${d}" fill="${fill}" ${attributes}/>`;
export const strokePath = (d: string, color: string, width: number, attributes = "") =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${attributes}/>`;
export const drawDisc = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
export const drawBox = (x: number, y: number, width: number, height: number, fill: string, rx = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}"/>`;

/** `x` and `y` are the upper left corner of the object. */
export const placeObject = (object: string, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">${object}</g>`;

/**
 * `y` is the middle of the ellipse, and an `rx` of 36 gives an `ry` of 4. Join it before the
 * object, or it darkens the object's base.
 */
export const drawShadow = (x: number, y: number, rx: number, opacity = 0.1) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${rx / 9}" fill="${ink}" opacity="${opacity}"/>`;

/**
 * The handle comes first so that the front, which begins at 32, hides its ends at 36.
 */
export const drawBag = (color = red, sideColor = wine, logoColor = white, handleColor = ink) =>
  strokePath("M32 36V24a11 11 0 0 1 22 0v12", handleColor, 2.6) +
  fillPath("M72 32 86 38V92L72 99z", sideColor) +
  fillPath("M14 32H72V99H17a3 3 0 0 1-3-3z", color) +
  fillPath("M72 32 79 62 72 99z", sideColor, 'opacity=".55"') +
  artworkToSvg(drawMonogram(logoColor), 29, 50, 28, 28);

/**
 * The dark strip under the lid is drawn before the ribbon, which therefore keeps its full colour.
 */
export const drawGift = (color = red, ribbon = white) =>
  drawBox(14, 50, 72, 49, color, 3) +
  drawBox(9, 36, 82, 17, color, 3) +
  fillPath("M9 50h82v4H9z", ink, 'opacity=".12"') +
  drawBox(44, 36, 12, 63, ribbon) +
  fillPath("M50 36C38 36 24 32 26 22 28 13 43 17 50 36z", ribbon) +
  fillPath("M50 36c12 0 26-4 24-14-2-9-17-5-24 14z", ribbon) +
  strokePath("M50 36C42 34 33 30 33 25M50 36c8-2 17-6 17-11", color, 1.4);

export const drawBlouse = (color = rose, trim = red) =>
  strokePath("M50 12c0-6 7-5 6-10-1-4-8-3-8 1M24 20 50 11l26 9", tan, 2.4) +
  fillPath(
    "M38 16 22 23C13 27 9 46 6 62l15 5 6-19v49a2 2 0 0 0 2 2h42a2 2 0 0 0 2-2V48l6 19 15-5C91 46 87 27 78 23L62 16 50 30z",
    color,
  ) +
  fillPath("M38 16 50 30 62 16l5 3-9 21-8-8-8 8-9-21z", white) +
  strokePath("M50 34v62", trim, 1.4) +
  [46, 58, 70, 82].map((y) => drawDisc(50, y, 1.8, trim)).join("") +
  strokePath("M27 48l2-12M73 48l-2-12", ink, 1, 'opacity=".2"');

/**
 * The laces use relative moves: each goes 7 left and the next starts 13 further right, so they
 * begin at 46, 52, 58 and 64.
 */
export const drawSneaker = () =>
  fillPath(
    "M6 56c8 4 20 4 28-6l8-9c3 2 6 2 9 0l21 20c7 5 17 5 21 11 2 4 2 8 1 12H6z",
    white,
    `stroke="${ink}" stroke-width="1.2"`,
  ) +
  fillPath("M6 56c8 4 20 4 28-6l3-3 14 22c-16 8-32 8-45 5z", red) +
  fillPath("M4 82h91c2 6 0 12-6 12H12c-5 0-8-4-8-12z", sand) +
  fillPath("M4 82h91l.5 4H4z", white) +
  strokePath("m46 46-7 6m13 0-7 6m13 0-7 6m13 0-7 6", ink, 1.8);

export const drawHandbag = () =>
  strokePath("M28 46C28 8 72 8 72 46", wine, 4.5) +
  fillPath("M14 44h72l8 48a6 6 0 0 1-6 7H12a6 6 0 0 1-6-7z", red) +
  fillPath("M12 44h76l3 18c-14 12-68 12-82 0z", wine) +
  drawBox(43, 60, 14, 17, gold, 3) +
  drawBox(47, 65, 6, 7, wine, 2);

/**
 * The liquid's lower corners repeat the bottle's radius of 7. Change both together, or the liquid
 * sticks out of the glass.
 */
export const drawPerfume = () =>
  drawBox(41, 24, 18, 15, ink, 2) +
  drawBox(37, 37, 26, 6, gold, 1) +
  drawBox(24, 42, 52, 57, blush, 7) +
  fillPath("M24 64h52v28a7 7 0 0 1-7 7H31a7 7 0 0 1-7-7z", rose) +
  drawBox(36, 58, 28, 24, white, 2) +
  artworkToSvg(drawMonogram(red), 42, 62, 16, 16);

export const drawLamp = (color = red) =>
  fillPath("M34 8h32l14 36H20z", color) +
  fillPath("M20 44h60l-2-5H22z", wine) +
  drawBox(47.5, 44, 5, 48, ink) +
  drawBox(32, 92, 36, 7, ink, 3);

export const drawPlant = () =>
  strokePath("M50 72V34", leaf, 2.5) +
  fillPath("M50 46C34 46 24 36 22 20c16 0 28 10 28 26z", leaf) +
  fillPath("M50 38C50 22 60 8 76 6c2 18-8 32-26 32z", "#6FA377") +
  fillPath("M50 62c0-14 12-24 28-24 0 16-12 26-28 24z", leaf) +
  fillPath("M50 66c-4-10-16-16-30-14 4 12 16 18 30 14z", "#6FA377") +
  fillPath("M30 70h40l-5 27a2 2 0 0 1-2 2H37a2 2 0 0 1-2-2z", sand) +
  drawBox(28, 67, 44, 8, tan, 2);

export const drawTruck = () =>
  drawBox(4, 30, 58, 48, red, 3) +
  artworkToSvg(drawMonogram(white), 21, 41, 24, 24) +
  fillPath("M64 44h17a4 4 0 0 1 3.4 2L95 62v16H64z", ink) +
  fillPath("M70 50h10l7 12H70z", ice) +
  drawBox(2, 76, 95, 6, ink, 3) +
  [22, 78].map((x) => drawDisc(x, 84, 10, ink) + drawDisc(x, 84, 4.5, "#D4D5D9")).join("");

/**
 * Eight stripes of 11.5 units fill the sign's width of 92. Stripe 3 starts at 4 + 34.5 = 38.5 and
 * is white, as it is odd. The arc's radius must stay half the stripe's width. Both bags stand on
 * the window's lower edge at 86: 62 + 24 and 66 + 20.
 */
export const drawShopFront = () =>
  drawBox(8, 34, 84, 65, white) +
  drawBox(16, 50, 40, 36, ice) +
  drawBox(62, 50, 22, 49, ink, 1) +
  drawBox(65, 54, 16, 28, ice) +
  drawDisc(66.5, 90, 1.6, gold) +
  placeObject(drawBag(), 20, 62, 24) +
  placeObject(drawBag(ink, "#000", white), 34, 66, 20) +
  drawBox(4, 12, 92, 14, ink, 2) +
  [0, 1, 2, 3, 4, 5, 6, 7]
    .map((stripe) => fillPath(`M${4 + stripe * 11.5} 24h11.5v14a5.75 5.75 0 0 1-11.5 0z`, stripe % 2 ? white : red))
    .join("") +
  drawBox(0, 97, 100, 3, sand);

/**
 * `screen` is markup, not a colour. It is drawn last and not clipped, so it must keep within 27 to
 * 73 across and 4 to 96 down.
 */
export const drawPhone = (screen: string) =>
  drawBox(24, 0, 52, 100, ink, 8) + drawBox(27, 4, 46, 92, white, 5) + drawBox(42, 6.5, 16, 2.6, ink, 1.3) + screen;

export const drawTeddy = () =>
  drawDisc(31, 18, 10, tan) +
  drawDisc(69, 18, 10, tan) +
  drawDisc(31, 18, 5, sand) +
  drawDisc(69, 18, 5, sand) +
  drawDisc(22, 62, 10, tan) +
  drawDisc(78, 62, 10, tan) +
  drawDisc(50, 70, 27, tan) +
  drawDisc(50, 72, 17, sand) +
  drawDisc(50, 33, 25, tan) +
  drawDisc(50, 41, 11, sand) +
  drawDisc(41, 30, 2.6, ink) +
  drawDisc(59, 30, 2.6, ink) +
  fillPath("M46 37h8l-4 5z", ink) +
  strokePath("M50 42v3m-5 1c2 2 8 2 10 0", ink, 1.4) +
  drawDisc(31, 92, 9, tan) +
  drawDisc(69, 92, 9, tan) +
  fillPath("M50 59 36 52v14zM50 59l14-7v14z", red) +
  drawDisc(50, 59, 3.4, wine);

export const drawCoin = () =>
  drawDisc(50, 50, 48, gold) + drawDisc(50, 50, 38, "#FBCC20") + artworkToSvg(drawMonogram(ink), 26, 26, 48, 48);

/**
 * The tip is at 50, 99. To mark a spot with a `size` of 40, place the pin 20 units left of it and
 * 39.6 above.
 */
export const drawMapPin = () =>
  fillPath("M50 99C34 82 16 62 16 38a34 34 0 0 1 68 0c0 24-18 44-34 61z", red) +
  drawDisc(50, 38, 17, white) +
  artworkToSvg(drawMonogram(red), 39, 27, 22, 22);

export const drawTick = () => drawDisc(50, 50, 48, "#11B443") + strokePath("m29 52 14 14 29-31", white, 8);
