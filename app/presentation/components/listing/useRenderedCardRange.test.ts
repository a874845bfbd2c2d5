import { getNextRenderedRange } from "./useRenderedCardRange";

const VISIBLE_CARDS = 6;
const CARDS_AHEAD = 4;

function renderUntilComplete(firstRendered: number, firstVisible: number, count: number) {
  const visible = { from: firstVisible, to: firstVisible + VISIBLE_CARDS };
  const grid = { visible, ahead: CARDS_AHEAD, count };
  let rendered = { from: firstRendered, to: firstRendered + VISIBLE_CARDS };
  for (let frame = 0; frame < 60; frame++) rendered = getNextRenderedRange(rendered, grid);
  return [rendered.from, rendered.to];
}

test.each([
  ["at the beginning", 0, 0, 100, [0, 10]],
  ["after scrolling a little", 0, 4, 100, [0, 14]],
  ["after jumping far ahead", 0, 80, 100, [76, 90]],
  ["after jumping back to the beginning", 80, 0, 100, [0, 10]],
  ["at the end", 10, 14, 20, [10, 20]],
  ["after the list has become empty", 10, 0, 0, [0, 0]],
])("renders the visible cards and their neighbours %s", (_name, firstRendered, firstVisible, count, range) => {
  expect(renderUntilComplete(firstRendered, firstVisible, count)).toEqual(range);
});
