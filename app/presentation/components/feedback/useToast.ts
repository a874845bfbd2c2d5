import { useEffect, useState } from "react";

/** What a toast shows, and what replaces it. Each showing has its full time, also right after another one. */
export function useToast<Shown extends { seconds: number }>() {
  const [shown, show] = useState<Shown | null>(null);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => show(null), shown.seconds * 1000);
    return () => clearTimeout(timer);
  }, [shown]);
  return [shown, show] as const;
}
