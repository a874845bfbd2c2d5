// Links from outside the shop: a tapped link, an advertisement's promise, the browser's address.

import { LinkAction } from "../config/linkConstants";
import { findUrlWithKey, isAppFlyerUrl } from "../integrations/attributionLink";
import { PushHelper } from "../integrations/PushHelper";
import { resumeSavedOrder } from "../integrations/resumeSavedOrder";
import { stripShopAddress } from "../integrations/shopAddress";
import { device } from "../platform/device";
import { links } from "../platform/links";
import { NavigationController } from "../routing/NavigationController";

/** By then a shop that was just opened shows its home page, on which the link's screen can open. */
const OPEN_DELAY_MS = 2000;

export function openLink(address: string | null): void {
  if (!address) return;
  const text = decodeLink(address);
  const isAttributed = isAppFlyerUrl(text);
  const path = stripShopAddress(isAttributed ? findUrlWithKey("af_dp", text) : text);
  // Who comes back from linking a wallet goes on in the open checkout, with what was chosen there.
  if (!path.includes(LinkAction.goPayLinkResult)) NavigationController.popToTop();
  if (!path) return;
  setTimeout(() => (isAttributed ? PushHelper.push(path) : PushHelper.handDeepLink(path, true)), OPEN_DELAY_MS);
}

export const openResumeLink = () => openWhenFound(links.takeResumeLink());

/** At the start the shop also goes on where an order or its payment was broken off. */
export function openLaunchLink(): void {
  links
    .takeLaunchLink()
    .catch(() => null)
    .then((link) => {
      openLink(link);
      return resumeSavedOrder(Boolean(link));
    })
    .catch(() => {});
}

/** Attributed ones come from the attribution service as well. */
export const openDeferredAppLink = () =>
  openWhenFound(links.takeDeferredAppLink().then((link) => (link && isAppFlyerUrl(decodeLink(link)) ? null : link)));

/** A service that fails has no link. */
function openWhenFound(link: Promise<string | null>): void {
  link.then(openLink).catch(() => {});
}

/** Android leaves signs that divide an address escaped. A stray "%" leaves the text as it is. */
function decodeLink(text: string): string {
  try {
    return device.os === "ios" ? decodeURIComponent(text) : decodeURI(text);
  } catch {
    return text;
  }
}
