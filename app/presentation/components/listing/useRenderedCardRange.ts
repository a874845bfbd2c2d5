import { useEffect, useState } from "react";

/** Indexes of cards; `to` is exclusive. */
type Range = { from: number; to: number };

/**
 * Returns which cards of a long grid to render: the visible ones and `ahead` more on both sides. The range changes by
 * one card per frame, because slow phones would drop frames if a whole row was rendered at once.
 */
export function useRenderedCardRange(visible: Range, ahead: number, count: number): Range {
  const [rendered, setRendered] = useState(visible);
  const { from, to } = getNextRenderedRange(rendered, visible, ahead, count);
  const isComplete = from === rendered.from && to === rendered.to;

  useEffect(() => {
    if (isComplete) return;
    const frame = requestAnimationFrame(() => setRendered({ from, to }));
    return () => cancelAnimationFrame(frame);
  }, [isComplete, from, to]);
  return rendered;
}

const stepTowards = (current: number, target: number) => current + Math.sign(target - current);

export function getNextRenderedRange(rendered: Range, visible: Range, ahead: number, count: number): Range {
  const hasJumped = visible.from >= rendered.to || visible.to <= rendered.from;
  if (hasJumped) return { from: visible.from, to: Math.min(count, visible.from + 1) };
  return {
    from: stepTowards(rendered.from, Math.max(0, visible.from - ahead)),
    // Stop at the last card. Otherwise, several cards of the next page would be rendered at once when it arrives.
    to: Math.min(count, stepTowards(rendered.to, visible.to + ahead)),
  };
}
