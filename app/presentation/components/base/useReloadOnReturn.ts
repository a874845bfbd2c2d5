import { useEffect } from "react";
import { appState } from "../../../platform/appState";

/** Who comes back may have paid or filled up a wallet meanwhile, in the application of a bank or in another window. */
export const useReloadOnReturn = (reload: () => void) =>
  useEffect(() => appState.onChange((state) => state === "active" && reload()), [reload]);
