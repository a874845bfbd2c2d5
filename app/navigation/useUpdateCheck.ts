/*
 * Finds out whether the shopper should install a newer version of the application.
 * `checkForUpdate` compares the server's newest version with the installed one and keeps the
 * resulting offer in the hook's state. `declineUpdate` saves a choice that later checks read, and
 * `openStore` leads to the platform's store.
 */
import { useCallback, useState } from "react";
import { Platform } from "react-native";
import { AppId } from "../config/selectEnvironment";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { sendReadOnlyRequest } from "../data/sendRequest";
import { getAppConfig } from "../gateway/AppConfig";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { parseJson } from "../gateway/parseJson";
import { StorageGateway } from "../gateway/StorageGateway";
import { device } from "../platform/device";
import { links } from "../platform/links";
import { getCurrentVersion } from "../state/general";

type NewestVersion = { version?: string; isForceUpdate?: boolean };
type UpdateOffer = "compulsory" | "optional";

const isIos = device.os === "ios";

/** Compares numbers instead of text, because 1.10.0 is newer than 1.9.2. */
export function isNewerVersion(version: string, installed: string): boolean {
  const installedParts = installed.split(".").map(Number);
  // The first different part decides: for 1.10.0 and 1.9.2, 1 - 1 = 0 is skipped, and 10 - 9 = 1
  // means newer. Parts that the installed version lacks count as 0, and its surplus parts are
  // ignored, so 1.9 isn't newer than 1.9.2.
  for (const [index, part] of version.split(".").map(Number).entries()) {
    const difference = part - (installedParts[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

async function fetchUpdateOffer(): Promise<UpdateOffer | null> {
  const { version, isForceUpdate } = parseJson<NewestVersion>(await sendReadOnlyRequest(getCurrentVersion)) ?? {};
  if (!version || !isNewerVersion(version, DeviceHelper.getVersion())) return null;
  // In browsers, shoppers can't install the application, so they must be able to go on.
  const isCompulsory = isForceUpdate === true && Platform.OS !== "web";
  // Returns before the saved choice is read, so an earlier refusal can't hide a compulsory update.
  if (isCompulsory) return "compulsory";
  // A shopper who has declined one optional update isn't offered any other.
  const savedChoice = await new StorageGateway().getObject(MEMORY_GATEWAY.NEED_UPDATE, { needUpdate: true });
  return savedChoice?.needUpdate === false ? null : "optional";
}

export function useUpdateCheck() {
  const [updateOffer, setUpdateOffer] = useState<UpdateOffer | null>(null);

  return {
    updateOffer,
    checkForUpdate: useCallback(async () => {
      const newOffer = await fetchUpdateOffer().catch(() => null);
      // A failed check, or one without an offer, leaves an offer that is already shown in place.
      if (newOffer) setUpdateOffer(newOffer);
    }, []),
    declineUpdate() {
      // Hides the offer at once, while the choice is saved in the background.
      setUpdateOffer(null);
      void new StorageGateway().saveObject(MEMORY_GATEWAY.NEED_UPDATE, { needUpdate: false });
    },
    openStore() {
      void links.openExternally(
        isIos
          ? `https://apps.apple.com/app/id${getAppConfig().iosAppId}`
          : `https://play.google.com/store/apps/details?id=${AppId.Production}`,
      );
    },
  };
}
