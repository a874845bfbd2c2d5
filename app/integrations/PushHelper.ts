import { MemoryGateway } from "../gateway/MemoryGateway";
import { openListing, pushListing } from "../routing/openListing";
import { parseCampaign } from "./campaign";
import { linkRoutes } from "./linkRoutes";
import { openLinkOrShowError } from "./openLinkOrShowError";
import { parseLink } from "./parseLink";
import { openShortLink } from "./shortLinks";

/**
 * The path of the last advertisement. The attribution service can report the same link twice, so the second report is
 * ignored.
 */
let currentPath = "";

export const PushHelper = {
  /**
   * `path` is a link without the shop's address. `fromLink` means that the shopper has tapped the link, so a second tap
   * opens it again. `usePush` opens a listing on top of the current one.
   */
  handDeepLink(path: string, fromLink = false, usePush = false): void {
    if (!path || path === currentPath) return;
    if (!fromLink) currentPath = path;
    MemoryGateway.set("utm_params", parseCampaign(path));

    const link = parseLink(path);
    const [, open] = linkRoutes.find(([matches]) => matches(link)) ?? [];
    void openLinkOrShowError(() => open?.(link, usePush ? pushListing : openListing));
  },

  /** `key` is the short link of a notification, such as "category/12". */
  push: (key: string): void => void openLinkOrShowError(() => openShortLink(key)),
};
