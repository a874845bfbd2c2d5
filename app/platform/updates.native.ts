import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync } from "expo-updates";
import { links } from "./links";
import type { Updates } from "./updates";

let isUpdateDownloaded = false;

export const updates: Updates = {
  async downloadOrInstall(canRestart) {
    if (!isEnabled) return;
    if (!isUpdateDownloaded) {
      const { isAvailable } = await checkForUpdateAsync();
      if (isAvailable) isUpdateDownloaded = (await fetchUpdateAsync()).isNew;
    } else if (canRestart) {
      // An `await` before this call would lose the link that waits to be opened, because `takeResumeLink` clears it.
      await links.saveFollowedLink();
      await reloadAsync();
    }
  },
  isPageOutdated: async () => false,
  reloadPage() {},
  takeReloadNote: () => undefined,
};
