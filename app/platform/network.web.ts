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
  /** Some computers with a VPN report that they are offline although they aren't, so first try to reach the shop. */
  async isOffline() {
    if (navigator.onLine) return false;
    try {
      await fetch("/", { method: "HEAD", cache: "no-store", signal: AbortSignal.timeout(10_000) });
      return false;
    } catch {
      return true;
    }
  },
};
