import { useEffect } from "react";
import { appState } from "../../../platform/appState";

/** For orders: who comes back may have paid meanwhile, in the application of a bank or a wallet. */
export const useReloadOnReturn = (reload: () => void) =>
  useEffect(() => appState.onChange((state) => state === "active" && reload()), [reload]);
