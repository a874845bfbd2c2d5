import type { Network } from "./network";

export const network: Network = {
  onChange(report) {
    const tell = () => report(navigator.onLine);
    tell();
    window.addEventListener("online", tell);
    window.addEventListener("offline", tell);
    return () => {
      window.removeEventListener("online", tell);
      window.removeEventListener("offline", tell);
    };
  },
  isLost: async () => !navigator.onLine,
};
