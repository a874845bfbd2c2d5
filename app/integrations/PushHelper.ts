import { MemoryGateway } from "../gateway/MemoryGateway";
import { openListing } from "../routing/openListing";
import { parseCampaign } from "./campaign";
import { findLinkOpener, type LinkOptions } from "./linkRoutes";
import { openLinkOrOfferRetry, openLinkOrShowError } from "./openLinkOrShowError";
import { parseLink } from "./parseLink";
import { openShortLink } from "./shortLinks";

/** Each `path` is a link without the shop's URL. */
export const PushHelper = {
  /** Opens a link from outside the application. */
  handDeepLink: (path: string): Promise<void> =>
    openLinkOrOfferRetry(createLinkOpener(path, { showListing: openListing, isFromOutside: true })),

  /**
   * If a listing is already open, `showListing` decides whether the new one replaces it (`openListing`) or opens on top
   * (`pushListing`).
   */
  openBannerLink: (path: string, showListing = openListing): Promise<void> =>
    openLinkOrShowError(createLinkOpener(path, { showListing, isFromOutside: false })),

  push: (shortLink: string): Promise<void> => openLinkOrOfferRetry(() => openShortLink(shortLink)),
};

function createLinkOpener(path: string, options: LinkOptions): () => unknown {
  if (!path) return () => {};
  MemoryGateway.set("utm_params", parseCampaign(path));
  const link = parseLink(path);
  const open = findLinkOpener(link);
  return () => open?.(link, options);
}
