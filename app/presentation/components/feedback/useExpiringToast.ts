import { useEffect, useState } from "react";

export function useExpiringToast<Toast extends { seconds: number }>() {
  const [toast, setToast] = useState<Toast | null>(null);
  useEffect(() => {
    if (!toast) return;
    // A newer toast may be waiting to be rendered, and must not disappear with this one.
    const removeToast = () => setToast((latest) => (latest === toast ? null : latest));
    const timer = setTimeout(removeToast, toast.seconds * 1000);
    return () => clearTimeout(timer);
  }, [toast]);
  return [toast, setToast] as const;
}
