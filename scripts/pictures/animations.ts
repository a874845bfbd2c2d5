import {
  blush,
  drawBag,
  drawDisc,
  drawShadow,
  gold,
  placeObject,
  red,
  rose,
  strokePath,
  teal,
  white,
} from "./scenery.ts";

type Animation = {
  width: number;
  height: number;
  scale: number;
  frames: readonly { drawing: string; seconds: number }[];
  isLooping: boolean;
};

const createTimeFractions = (count: number) => Array.from({ length: count }, (_none, index) => index / count);

/** `time` runs from 0 to 1 while the bag swings once. */
function drawSwingingBagFrame(time: number) {
  const swing = Math.sin(time * 2 * Math.PI);
  const floatingDots = [
    { x: 70, y: 92, color: gold, delay: 0 },
    { x: 232, y: 70, color: red, delay: 0.35 },
    { x: 252, y: 150, color: teal, delay: 0.6 },
    { x: 52, y: 168, color: rose, delay: 0.8 },
  ].map(({ x, y, color, delay }) => {
    const wave = Math.sin((time + delay) * 2 * Math.PI);
    return drawDisc(x, y + wave * 7, 5.5 + wave * 1.5, color);
  });
  return (
    drawDisc(150, 130, 118, blush) +
    drawShadow(152 - swing * 4, 222, 62 - Math.abs(swing) * 4, 0.12) +
    `<g transform="rotate(${swing * 7} 146 64)">${placeObject(drawBag(), 82, 62, 150)}</g>` +
    floatingDots.join("")
  );
}

/** `time` runs from 0 to 1 while a green disc grows and then gets a tick. */
function drawGreenTickFrame(time: number) {
  const getProgress = (start: number, duration: number) => Math.max(0, Math.min(1, (time - start) / duration));
  // The disc grows a little too large, and then shrinks to its final size.
  const remaining = getProgress(0, 0.45) - 1;
  const discSize = 1 + 2.7 * remaining ** 3 + 1.7 * remaining ** 2;
  const disc = drawDisc(80, 80, 52 * discSize, "#11B443");

  const tickProgress = getProgress(0.4, 0.4);
  const tickDash = `stroke-dasharray="${tickProgress * 70} 200"`;
  const tick = tickProgress ? strokePath("m57 82 16 16 32-34", white, 9, tickDash) : "";

  const ringProgress = getProgress(0.3, 0.7);
  const ring = `<circle cx="80" cy="80" r="${50 + ringProgress * 26}" fill="none" stroke="#11B443" stroke-width="${4 * (1 - ringProgress)}" opacity="${0.6 * (1 - ringProgress)}"/>`;
  return (ringProgress ? ring : "") + disc + tick;
}

export const animations: Record<string, Animation> = {
  "cart/CartEmpty.gif": {
    width: 300,
    height: 260,
    scale: 2,
    frames: createTimeFractions(24).map((time) => ({ drawing: drawSwingingBagFrame(time), seconds: 0.09 })),
    isLooping: true,
  },
  "check/GreenTickGif.gif": {
    width: 160,
    height: 160,
    scale: 3,
    frames: [...createTimeFractions(22), 1].map((time) => ({ drawing: drawGreenTickFrame(time), seconds: 0.04 })),
    isLooping: false,
  },
};
