import { useEffect, useState } from "react";

/** Returns the current message and a function to replace it. Each message is visible for its full duration. */
export function useToast<Toast extends { seconds: number }>() {
  const [toast, setToast] = useState<Toast | null>(null);
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => setToast(null), toast.seconds * 1000);
    return () => clearTimeout(timer);
  }, [toast]);
  return [toast, setToast] as const;
}
