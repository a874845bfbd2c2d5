import { useEffect, useEffectEvent } from "react";
import { appState } from "../../../platform/appState";

/**
 * Reloads data when the shopper comes back to the application, for example after a payment in a banking application.
 */
export function useReloadOnAppResume(reload: () => void): void {
  const reloadIfActive = useEffectEvent((state: string) => {
    if (state === "active") reload();
  });
  useEffect(() => appState.onChange((state) => reloadIfActive(state)), []);
}
