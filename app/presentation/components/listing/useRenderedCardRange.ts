import { useEffect, useState } from "react";

/** Indexes of cards; `to` is exclusive. */
type Range = { from: number; to: number };

type GridState = {
  visible: Range;
  /** How many cards to render before and after the visible ones. */
  ahead: number;
  /** Number of cards in the whole grid. */
  count: number;
};

/**
 * Returns which cards of a long grid to render. The range grows by one card per frame at each end, because slow phones
 * would drop frames if a whole row was rendered at once. With `ahead: 2`, 4–8 becomes 3–9 and then 2–10.
 */
export function useRenderedCardRange(grid: GridState): Range {
  const [rendered, setRendered] = useState(grid.visible);
  const { from, to } = getNextRenderedRange(rendered, grid);
  const isComplete = from === rendered.from && to === rendered.to;

  useEffect(() => {
    if (isComplete) return;
    const frame = requestAnimationFrame(() => setRendered({ from, to }));
    return () => cancelAnimationFrame(frame);
  }, [isComplete, from, to]);
  return rendered;
}

/** Moves both ends by one card. After the list has jumped to other cards, starts again with the first visible one. */
export function getNextRenderedRange(rendered: Range, { visible, ahead, count }: GridState): Range {
  const hasJumped = visible.from >= rendered.to || visible.to <= rendered.from;
  if (hasJumped) return { from: visible.from, to: Math.min(count, visible.from + 1) };
  return {
    from: stepTowards(rendered.from, Math.max(0, visible.from - ahead)),
    // Stop at the last card. Otherwise the first cards of the next page would all be rendered in the same frame.
    to: Math.min(count, stepTowards(rendered.to, visible.to + ahead)),
  };
}

const stepTowards = (current: number, target: number) => current + Math.sign(target - current);
