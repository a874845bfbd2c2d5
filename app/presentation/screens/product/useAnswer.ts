import { useEffect, useEffectEvent, useRef, useState } from "react";

/**
 * Asks for something when the page opens. Without an answer the page is complete too, so a failure is not shown; an
 * answer that comes after the page was left is dropped.
 */
export function useAnswer<Answer>(ask: () => Promise<Answer> | undefined, take: (answer: Answer) => void) {
  const [isWaiting, setWaiting] = useState(true);
  const isLeft = useRef(false);

  const run = async () => {
    setWaiting(true);
    const answer = await ask()?.catch(() => undefined);
    if (isLeft.current) return;
    setWaiting(false);
    if (answer !== undefined) take(answer);
  };
  const begin = useEffectEvent(run);
  useEffect(() => {
    isLeft.current = false;
    void begin();
    return () => {
      isLeft.current = true;
    };
  }, []);
  return { isWaiting, askAgain: run };
}
