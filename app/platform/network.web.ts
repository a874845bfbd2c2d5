import type { Network } from "./network";

export const network: Network = {
  onChange(listener) {
    const notifyListener = () => listener(navigator.onLine);
    notifyListener();
    window.addEventListener("online", notifyListener);
    window.addEventListener("offline", notifyListener);
    return () => {
      window.removeEventListener("online", notifyListener);
      window.removeEventListener("offline", notifyListener);
    };
  },
  isOffline: async () => !navigator.onLine,
};
