import { getNextRange } from "./useRenderedCards";

/** Returns the range that is reached after 60 frames. */
function runFrames(from: number, inWindow: number, count: number) {
  let drawn = { from, to: from + 6 };
  for (let frame = 0; frame < 60; frame++) drawn = getNextRange(drawn, { from: inWindow, to: inWindow + 6 }, 4, count);
  return [drawn.from, drawn.to];
}

test.each([
  ["at the beginning", 0, 0, 100, [0, 10]],
  ["a little further", 0, 4, 100, [0, 14]],
  ["far ahead", 0, 80, 100, [76, 90]],
  ["back at the beginning", 80, 0, 100, [0, 10]],
  ["at the end", 10, 14, 20, [10, 20]],
  ["nothing left", 10, 0, 0, [0, 0]],
])("The cards around the window are drawn: %s", (_name, before, now, count, range) => {
  expect(runFrames(before, now, count)).toEqual(range);
});
