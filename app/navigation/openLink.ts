import { LinkAction } from "../config/linkConstants";
import { findUrlWithKey, isAppFlyerUrl } from "../integrations/attributionLink";
import { PushHelper } from "../integrations/PushHelper";
import { resumeSavedOrder } from "../integrations/resumeSavedOrder";
import { stripShopAddress } from "../integrations/shopAddress";
import { device } from "../platform/device";
import { links } from "../platform/links";
import { NavigationController } from "../routing/NavigationController";

/** After an app launch, the home page is visible by then, and the link's screen can open on top of it. */
const OPEN_DELAY_MS = 2000;

export function openLink(address: string | null): void {
  if (!address) return;
  const text = decodeLink(address);
  const isAttributed = isAppFlyerUrl(text);
  const path = stripShopAddress(isAttributed ? findUrlWithKey("af_dp", text) : text);
  // After linking a wallet, the shopper continues with the checkout that is still open.
  if (!path.includes(LinkAction.goPayLinkResult)) NavigationController.popToTop();
  if (!path) return;
  setTimeout(() => (isAttributed ? PushHelper.push(path) : PushHelper.handDeepLink(path, true)), OPEN_DELAY_MS);
}

export const openResumeLink = () => openWhenFound(links.takeResumeLink());

/** Also continues with an order or payment that was interrupted. */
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

/** The attribution service also reports the links of its advertisements, so these are ignored here. */
export const openDeferredAppLink = () =>
  openWhenFound(links.takeDeferredAppLink().then((link) => (link && isAppFlyerUrl(decodeLink(link)) ? null : link)));

function openWhenFound(link: Promise<string | null>): void {
  link.then(openLink).catch(() => {});
}

/** On Android, escaped separators must stay escaped. A text with a stray "%" can't be decoded and stays as it is. */
function decodeLink(text: string): string {
  try {
    return device.os === "ios" ? decodeURIComponent(text) : decodeURI(text);
  } catch {
    return text;
  }
}
