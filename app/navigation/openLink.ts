import { LinkAction } from "../config/linkConstants";
import { findUrlWithKey, isAppFlyerUrl } from "../integrations/attributionLink";
import { PushHelper } from "../integrations/PushHelper";
import { resumeSavedOrder } from "../integrations/resumeSavedOrder";
import { stripShopUrl } from "../integrations/shopUrl";
import { device } from "../platform/device";
import { links } from "../platform/links";
import { NavigationController } from "../routing/NavigationController";

/**
 * Long enough for the home page to become visible after an app launch, so that the link's screen opens on top of it.
 */
const OPEN_DELAY_MS = 2000;

export function openLink(link: string | null): void {
  if (!link) return;
  const decodedLink = decodeLink(link);
  const isAdvertisement = isAppFlyerUrl(decodedLink);
  const path = stripShopUrl(isAdvertisement ? findUrlWithKey("af_dp", decodedLink) : decodedLink);
  // Close the open screens, except after linking a wallet: the shopper then continues with the open checkout.
  if (!path.includes(LinkAction.goPayLinkResult)) NavigationController.popToTop();
  if (!path) return;
  setTimeout(() => {
    if (isAdvertisement) PushHelper.push(path);
    else PushHelper.handDeepLink(path);
  }, OPEN_DELAY_MS);
}

export function openResumeLink(): void {
  links
    .takeResumeLink()
    .then(openLink)
    .catch(() => {});
}

export function openLaunchLinkAndResumeOrder(): void {
  links
    .takeLaunchLink()
    .catch(() => null)
    .then((link) => {
      openLink(link);
      const isOpenedByLink = Boolean(link);
      return resumeSavedOrder(isOpenedByLink);
    })
    .catch(() => {});
}

export function openDeferredAppLink(): void {
  links
    .takeDeferredAppLink()
    .then((link) => {
      const isOpenedByAppsflyer = link !== null && isAppFlyerUrl(decodeLink(link));
      if (!isOpenedByAppsflyer) openLink(link);
    })
    .catch(() => {});
}

/** Only iOS also decodes separators such as "%26". Existing links may rely on this difference. */
function decodeLink(text: string): string {
  try {
    return device.os === "ios" ? decodeURIComponent(text) : decodeURI(text);
  } catch {
    return text;
  }
}
