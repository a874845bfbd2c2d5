import { LinkAction } from "../config/linkConstants";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { findAdvertisedPage, isAppFlyerUrl } from "../integrations/attributionLink";
import { parseCampaign } from "../integrations/campaign";
import { isWebsitePage } from "../integrations/linkRoutes";
import { openLinkOrOfferRetry } from "../integrations/openLinkOrShowError";
import { PushHelper } from "../integrations/PushHelper";
import { parseLink } from "../integrations/parseLink";
import { handleProviderRedirect } from "../integrations/paymentLinks";
import { resumeSavedOrder } from "../integrations/resumeSavedOrder";
import { stripShopUrl } from "../integrations/shopUrl";
import { isShortLink } from "../integrations/shortLinks";
import { device } from "../platform/device";
import { FacebookAppLink } from "../platform/FacebookAppLink";
import { isWebUrl } from "../platform/isWebUrl";
import { keyValueStorage } from "../platform/keyValueStorage";
import { links } from "../platform/links";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";

/**
 * Every link waits this long. After an app launch, the home page needs the time to open, so that the link's screen opens on
 * top of it.
 */
const OPEN_DELAY_MS = 2000;

export function openLink(link: string | null): void {
  if (!link) return;
  // The website decodes its links itself.
  const decodedLink = isWebsitePage(stripShopUrl(link)) ? link : decodeLink(link);
  if (isAppFlyerUrl(decodedLink)) openAdvertisement(link, findAdvertisedPage(decodedLink));
  else openPath(stripShopUrl(decodedLink), PushHelper.handDeepLink);
}

function openAdvertisement(link: string, advertisedPage: string): void {
  const path = stripShopUrl(link);
  // The link itself can also be the short link, as in "kelvanti://category/12?af_ios_url=…".
  const pageToOpen = [advertisedPage, path].find(isShortLink) ?? advertisedPage;
  if (pageToOpen) {
    // Only `PushHelper.push` understands short links, but it doesn't save the campaign.
    MemoryGateway.set("utm_params", parseCampaign(link));
    openPath(pageToOpen, PushHelper.push);
  } else if (isWebUrl(path)) {
    // Only AppsFlyer knows the page of its short URLs. Close the open screens, so that `AppsflyerGateway` can open the page.
    openPath(path, async () => {});
  } else {
    // In browsers, the URL itself contains the page, as in "/tas.html?af_dp=kelvanti%3A%2F%2F".
    openPath(path, PushHelper.handDeepLink);
  }
}

let isPending = false;

export const isLinkPending = (): boolean => isPending;

function openPath(path: string, open: (path: string) => Promise<void>): void {
  // Close the open screens, except after linking a wallet: the shopper then continues with the open checkout.
  if (!path.includes(LinkAction.goPayLinkResult)) NavigationController.popToTop();
  if (!path) return;
  isPending = true;
  setTimeout(async () => {
    isPending = false;
    await open(path);
    // After a payment, the provider can return to a URL that the shop doesn't know. Show the order instead.
    const isPageUnknown = [Routes.Blank, Routes.FailedLink].some(NavigationController.isRouteVisible);
    if (!isPageUnknown || !links.hasReturnedFromPayment()) return;
    NavigationController.popToTop();
    await openLinkOrOfferRetry(() => handleProviderRedirect(parseLink(path)));
  }, OPEN_DELAY_MS);
}

export const openLinkThatResumedApp = async (): Promise<void> =>
  openLink(await links.takeResumeLink().catch(() => null));

export async function openLaunchLinkAndResumeOrder(): Promise<void> {
  const link = await links.takeLaunchLink().catch(() => null);
  openLink(link);
  const page = link ? findAdvertisedPage(link) || stripShopUrl(link) : "";
  // A link such as "?utm_source=ig" opens the home page, so an unpaid order may open on top of it.
  const leadsToPage = /^[^?]/.test(page);
  await resumeSavedOrder(leadsToPage);
}

const DEFERRED_APP_LINK = "DEFERRED_APP_LINK";

/**
 * Opens the link of the Facebook advertisement that made the shopper install the application. The link is requested each
 * time the shopper returns, but must only open once, because it closes all other screens.
 */
export async function openDeferredAppLink(): Promise<void> {
  FacebookAppLink.initializeSDK();
  const link = await FacebookAppLink.fetchUrl();
  if (!link || link === keyValueStorage.getString(DEFERRED_APP_LINK)) return;
  keyValueStorage.set(DEFERRED_APP_LINK, link);
  // Links that Appsflyer has created are left to Appsflyer.
  if (!isAppFlyerUrl(decodeLink(link))) openLink(link);
}

/** Only iOS also decodes separators such as "%26". Existing links may rely on this difference. */
function decodeLink(text: string): string {
  try {
    return device.os === "ios" ? decodeURIComponent(text) : decodeURI(text);
  } catch {
    return text;
  }
}
