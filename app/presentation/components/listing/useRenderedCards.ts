import { useEffect, useState } from "react";

/** Indexes of cards; `to` is exclusive. */
type Range = { from: number; to: number };

/**
 * Returns which cards of a long grid to render: the visible ones and `ahead` more on both sides. The range changes by
 * one card per frame, because slow phones would drop frames if a whole row was rendered at once.
 */
export function useRenderedCards(inWindow: Range, ahead: number, count: number): Range {
  const [drawn, setDrawn] = useState(inWindow);
  const { from, to } = getNextRange(drawn, inWindow, ahead, count);
  const isThere = from === drawn.from && to === drawn.to;

  useEffect(() => {
    if (isThere) return;
    const frame = requestAnimationFrame(() => setDrawn({ from, to }));
    return () => cancelAnimationFrame(frame);
  }, [isThere, from, to]);
  return drawn;
}

const stepTowards = (now: number, goal: number) => now + Math.sign(goal - now);

export function getNextRange(drawn: Range, inWindow: Range, ahead: number, count: number): Range {
  const hasJumped = inWindow.from >= drawn.to || inWindow.to <= drawn.from;
  const { from, to } = hasJumped ? { from: inWindow.from, to: inWindow.from } : drawn;
  return {
    from: stepTowards(from, hasJumped ? from : Math.max(0, inWindow.from - ahead)),
    // Without this limit, all cards of the next page would be rendered at once when the page arrives.
    to: Math.min(count, stepTowards(to, inWindow.to + ahead)),
  };
}
