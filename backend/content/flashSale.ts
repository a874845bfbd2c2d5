// The flash sale runs in turns of some hours, so that one always runs and the next is near.

const hour = 3_600_000;
const turn = 6 * hour;

/** Turns begin at 0, 6, 12 and 18 o'clock Western Indonesian Time. */
const offset = 7 * hour;

export function flashTimes(now = Date.now()) {
  const start = Math.floor((now + offset) / turn) * turn - offset;
  return { start, end: start + turn, nextStart: start + turn };
}

export const clock = (time: number) => new Date(time + offset).toISOString().slice(11, 16);
