import { isAllowedExternalUrl } from "./isAllowedExternalUrl";
import type { Links } from "./links";

export const links: Links = {
  /**
   * The page's own address is the link, given in the application's scheme because the page need not stand at the back
   * end's address. Taking it leaves the plain address, so that a reload starts at home.
   */
  async takeLaunchLink() {
    const { pathname, search } = window.location;
    const path = pathname.replace(/^\/+/, "") + search;
    if (!path) return null;
    window.history.replaceState(window.history.state, "", "/");
    return `kelvanti://${path}`;
  },
  async saveFollowedLink() {},
  takeResumeLink: async () => null,
  onLink: () => () => {},
  takeDeferredAppLink: async () => null,
  async openExternally(url) {
    if (!isAllowedExternalUrl(url)) return;
    const opened = window.open(url, "_blank");
    // A browser that blocks new windows opens none after a request: the page itself goes there then.
    if (opened) opened.opener = null;
    else window.location.assign(url);
  },
  async openPaymentUrl(url, walletSchemes) {
    if (!isAllowedExternalUrl(url, walletSchemes)) throw new Error("This address is no way to pay.");
    window.location.assign(url);
  },
  openMap: (_place, fallbackUrl) => links.openExternally(fallbackUrl),
};
