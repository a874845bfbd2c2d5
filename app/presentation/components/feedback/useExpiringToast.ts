import { useEffect, useState } from "react";

export function useExpiringToast<Toast extends { seconds: number }>() {
  const [toast, setToast] = useState<Toast | null>(null);
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => setToast(null), toast.seconds * 1000);
    return () => clearTimeout(timer);
  }, [toast]);
  return [toast, setToast] as const;
}
