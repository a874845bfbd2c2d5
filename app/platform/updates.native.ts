import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync } from "expo-updates";
import { appState } from "./appState";
import { links } from "./links";
import type { Updates } from "./updates";

let isUpdateDownloaded = false;

async function downloadOrApplyUpdate() {
  if (isUpdateDownloaded) {
    await links.saveFollowedLink();
    return reloadAsync();
  }
  const { isAvailable } = await checkForUpdateAsync();
  if (isAvailable) isUpdateDownloaded = (await fetchUpdateAsync()).isNew;
}

// A build takes updates only when it was given a certificate, and then refuses every package that the certificate does
// not vouch for. A failed attempt is repeated at the next return.
export const updates: Updates = {
  wrap(Root) {
    if (isEnabled) appState.onChange((state) => void (state === "active" && downloadOrApplyUpdate().catch(() => {})));
    return Root;
  },
};
