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

export const updates: Updates = {
  wrap(Root) {
    if (isEnabled) {
      appState.onChange((state) => {
        // Ignore errors, because the download is repeated when the shopper returns to the application again.
        if (state === "active") downloadOrApplyUpdate().catch(() => {});
      });
    }
    return Root;
  },
};
