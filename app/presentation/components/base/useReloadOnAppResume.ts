import { useEffect, useEffectEvent } from "react";
import { appState } from "../../../platform/appState";

/** The shopper may have paid or topped up a wallet meanwhile, in a banking application or another browser tab. */
export function useReloadOnAppResume(reload: () => void): void {
  const follow = useEffectEvent(reload);
  useEffect(() => appState.onChange((state) => void (state === "active" && follow())), []);
}
