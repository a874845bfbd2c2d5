import { useEffect, useState } from "react";

/** From the first one up to, but without, the second one. */
export type Range = { from: number; to: number };

/**
 * Which cards of a long grid to draw: those near the window. The range follows the shopper by one card a frame, since a
 * slow phone takes most of a frame to draw one, and drops frames when it has to draw a whole row at once.
 */
export function useDrawnCards(inWindow: Range, ahead: number): Range {
  const [drawn, setDrawn] = useState(inWindow);
  const { from, to } = nextRange(drawn, inWindow, ahead);
  const isThere = from === drawn.from && to === drawn.to;

  useEffect(() => {
    if (isThere) return;
    const frame = requestAnimationFrame(() => setDrawn({ from, to }));
    return () => cancelAnimationFrame(frame);
  }, [isThere, from, to]);
  return drawn;
}

const towards = (now: number, goal: number) => now + Math.sign(goal - now);

export function nextRange(drawn: Range, inWindow: Range, ahead: number): Range {
  const hasJumped = inWindow.from >= drawn.to || inWindow.to <= drawn.from;
  if (hasJumped) return { from: inWindow.from, to: inWindow.from + 1 };
  return {
    from: towards(drawn.from, Math.max(0, inWindow.from - ahead)),
    to: towards(drawn.to, inWindow.to + ahead),
  };
}
