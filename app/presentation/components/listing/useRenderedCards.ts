import { useEffect, useState } from "react";

/** From the first one up to, but without, the second one. */
type Range = { from: number; to: number };

/**
 * Which cards of a long grid to draw: those in the window and `ahead` more on both sides. The range follows the shopper
 * by one card a frame, since a slow phone needs most of a frame for one, and drops frames over a whole row.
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
    // Cards that a later page brings are not drawn at once when it arrives.
    to: Math.min(count, stepTowards(to, inWindow.to + ahead)),
  };
}
