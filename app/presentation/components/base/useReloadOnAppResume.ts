import { useEffect, useEffectEvent } from "react";
import { appState } from "../../../platform/appState";

/** The shopper may have paid or topped up a wallet meanwhile, in a banking application or another browser tab. */
export function useReloadOnAppResume(reload: () => void): void {
  const reloadIfActive = useEffectEvent((state: string) => {
    if (state === "active") reload();
  });
  useEffect(() => appState.onChange((state) => reloadIfActive(state)), []);
}
