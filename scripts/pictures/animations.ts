import * as s from "./scenery.ts";

export type Animation = {
  width: number;
  height: number;
  scale: number;
  frames: readonly { drawing: string; seconds: number }[];
  isLooping: boolean;
};

const createTimeSteps = (count: number) => Array.from({ length: count }, (_none, step) => step / count);

/** Draws a frame of the swinging bag. `time` is between 0 and 1. */
function drawEmptyCart(time: number) {
  const turn = Math.sin(time * 2 * Math.PI);
  const floating = [
    { x: 70, y: 92, color: s.gold, at: 0 },
    { x: 232, y: 70, color: s.red, at: 0.35 },
    { x: 252, y: 150, color: s.teal, at: 0.6 },
    { x: 52, y: 168, color: s.rose, at: 0.8 },
  ].map(({ x, y, color, at }) => {
    const wave = Math.sin((time + at) * 2 * Math.PI);
    return s.disc(x, y + wave * 7, 5.5 + wave * 1.5, color);
  });
  return (
    s.disc(150, 130, 118, s.blush) +
    s.shadow(152 - turn * 4, 222, 62 - Math.abs(turn) * 4, 0.12) +
    `<g transform="rotate(${turn * 7} 146 64)">${s.placeAt(s.bag(), 82, 62, 150)}</g>` +
    floating.join("")
  );
}

/** Draws a frame of a green disc that grows and then gets a tick. `time` is between 0 and 1. */
function drawGreenTick(time: number) {
  const left = Math.min(1, time / 0.45) - 1;
  const size = 1 + 2.7 * left ** 3 + 1.7 * left ** 2;
  const drawn = Math.max(0, Math.min(1, (time - 0.4) / 0.4));
  const ring = Math.max(0, Math.min(1, (time - 0.3) / 0.7));
  return (
    (ring
      ? `<circle cx="80" cy="80" r="${50 + ring * 26}" fill="none" stroke="#11B443" stroke-width="${4 * (1 - ring)}" opacity="${0.6 * (1 - ring)}"/>`
      : "") +
    s.disc(80, 80, 52 * size, "#11B443") +
    (drawn
      ? s.strokedPath("m57 82 16 16 32-34", s.white, 9).replace("/>", ` stroke-dasharray="${drawn * 70} 200"/>`)
      : "")
  );
}

export const animations: Record<string, Animation> = {
  "cart/CartEmpty.gif": {
    width: 300,
    height: 260,
    scale: 2,
    frames: createTimeSteps(24).map((time) => ({ drawing: drawEmptyCart(time), seconds: 0.09 })),
    isLooping: true,
  },
  "check/GreenTickGif.gif": {
    width: 160,
    height: 160,
    scale: 3,
    frames: [...createTimeSteps(22), 1].map((time) => ({ drawing: drawGreenTick(time), seconds: 0.04 })),
    isLooping: false,
  },
};
