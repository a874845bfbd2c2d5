import { useEffect, useEffectEvent } from "react";
import { appState } from "../../../platform/appState";

export function useReloadOnAppResume(reload: () => void): void {
  const reloadIfActive = useEffectEvent((state: string) => {
    if (state === "active") reload();
  });
  useEffect(() => appState.onChange((state) => reloadIfActive(state)), []);
}
