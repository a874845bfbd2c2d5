import { MemoryGateway } from "../gateway/MemoryGateway";
import { openListing } from "../routing/openListing";
import { parseCampaign } from "./campaign";
import { linkRoutes } from "./linkRoutes";
import { openLinkOrShowError } from "./openLinkOrShowError";
import { parseLink } from "./parseLink";
import { openShortLink } from "./shortLinks";

export const PushHelper = {
  /**
   * `path` is a link without the shop's URL. If a listing is already open, `showListing` decides whether the new one
   * replaces it (`openListing`) or opens on top (`pushListing`).
   */
  async handDeepLink(path: string, showListing = openListing): Promise<void> {
    if (!path) return;
    MemoryGateway.set("utm_params", parseCampaign(path));
    const link = parseLink(path);
    const [, open] = linkRoutes.find(([matches]) => matches(link)) ?? [];
    await openLinkOrShowError(() => open?.(link, showListing));
  },

  push: (shortLink: string): Promise<void> => openLinkOrShowError(() => openShortLink(shortLink)),
};
