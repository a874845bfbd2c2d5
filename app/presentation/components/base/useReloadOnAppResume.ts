import { useEffect, useEffectEvent } from "react";
import { appState } from "../../../platform/appState";

/** Who comes back may have paid or filled up a wallet meanwhile, in the application of a bank or in another window. */
export function useReloadOnAppResume(reload: () => void): void {
  const follow = useEffectEvent(reload);
  useEffect(() => appState.onChange((state) => void (state === "active" && follow())), []);
}
