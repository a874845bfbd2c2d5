import { MemoryGateway } from "../gateway/MemoryGateway";
import { openListing, pushListing } from "../routing/openListing";
import { parseCampaign } from "./campaign";
import { linkRoutes } from "./linkRoutes";
import { openLinkOrShowError } from "./openLinkOrShowError";
import { parseLink } from "./parseLink";
import { openShortLink } from "./shortLinks";

/** The attribution service can report the same link twice. The second report is ignored. */
let lastAdvertisementPath = "";

export const PushHelper = {
  /**
   * `path` is a link without the shop's URL. `fromLink` is `true` if the shopper has followed the link, and `false`
   * if the attribution service has reported it. `usePush` opens a listing on top of the current one.
   */
  handDeepLink(path: string, fromLink = false, usePush = false): void {
    if (!path) return;
    if (!fromLink) {
      if (path === lastAdvertisementPath) return;
      lastAdvertisementPath = path;
    }
    MemoryGateway.set("utm_params", parseCampaign(path));

    const link = parseLink(path);
    const [, open] = linkRoutes.find(([matches]) => matches(link)) ?? [];
    void openLinkOrShowError(() => open?.(link, usePush ? pushListing : openListing));
  },

  push: (shortLink: string): void => void openLinkOrShowError(() => openShortLink(shortLink)),
};
