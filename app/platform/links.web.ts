import { tabStorage } from "./createBrowserStorage";
import { isAllowedExternalUrl } from "./isAllowedExternalUrl";
import { isWebUrl } from "./isWebUrl";
import type { Links } from "./links";

const PAYMENT_PAGE = "PAYMENT_PAGE";

let hasReturnedFromPayment = false;

export const links: Links = {
  /**
   * Returns the page's URL as an application link. Then resets the page's URL, so that a reload opens the home screen.
   */
  async takeLaunchLink() {
    // A bank's page can redirect its frame to the shop. Then open the shop in the whole tab, not inside itself.
    if (window.frameElement) {
      tabStorage.set(PAYMENT_PAGE, "open");
      // The frame has added an entry to the browser's history. If Chrome replaced that one, its Back button would stop
      // working after the shopper has gone back.
      window.parent.history.pushState(null, "");
      window.parent.location.replace(window.location.href);
      return new Promise(() => {});
    }
    const { pathname, search } = window.location;
    const path = pathname.replace(/^\/+/, "") + search;
    // Without a path, the shopper may have come back with the Back button, and can still go forward and pay.
    if (!path) return null;
    hasReturnedFromPayment = tabStorage.getString(PAYMENT_PAGE) !== undefined;
    tabStorage.remove(PAYMENT_PAGE);
    window.history.replaceState(window.history.state, "", "/");
    return `kelvanti://${path}`;
  },
  async saveFollowedLink() {},
  takeResumeLink: async () => null,
  onLink: () => () => {},
  async openExternally(url) {
    if (!isAllowedExternalUrl(url)) return;
    // Phone numbers and e-mail addresses open another application. A new tab would stay empty in front of the shop.
    const newTab = isWebUrl(url) && window.open(url, "_blank");
    // Browsers can block a new tab if the shopper's tap was too long ago. In that case, use the current tab.
    if (newTab) newTab.opener = null;
    else window.location.assign(url);
  },
  async openPaymentUrl(url, walletSchemes) {
    if (!isAllowedExternalUrl(url, walletSchemes)) throw new Error("This URL can't be opened for a payment.");
    tabStorage.set(PAYMENT_PAGE, "open");
    window.location.assign(url);
  },
  hasReturnedFromPayment: () => hasReturnedFromPayment,
  openMap: (_position, fallbackUrl) => links.openExternally(fallbackUrl),
};
