import { useEffect, useEffectEvent } from "react";
import { appState } from "../../../platform/appState";

/**
 * Reloads data when the shopper comes back to the application. Meanwhile, they may have paid in a banking application,
 * for example.
 */
export function useReloadOnAppResume(reload: () => void): void {
  const reloadIfActive = useEffectEvent((state: string) => {
    if (state === "active") reload();
  });
  useEffect(() => appState.onChange((state) => reloadIfActive(state)), []);
}
