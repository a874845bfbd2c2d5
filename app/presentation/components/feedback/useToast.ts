import { useEffect, useState } from "react";

/** Returns the current message and a function to replace it. Each message is visible for its full duration. */
export function useToast<Shown extends { seconds: number }>() {
  const [shown, show] = useState<Shown | null>(null);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => show(null), shown.seconds * 1000);
    return () => clearTimeout(timer);
  }, [shown]);
  return [shown, show] as const;
}
