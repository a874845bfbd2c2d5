import { MemoryGateway } from "../gateway/MemoryGateway";
import { openListing, pushListing } from "../routing/openListing";
import { parseCampaign } from "./campaign";
import { linkRoutes } from "./linkRoutes";
import { openOrShowError } from "./openOrShowError";
import { parseLink } from "./parseLink";
import { openShortLink } from "./shortLinks";

/** The last path that an advertisement led to: its service can report one link twice. */
let currentPath = "";

/** Opens whatever a link leads to. */
export const PushHelper = {
  /**
   * Takes a link less the shop's address. `fromLink`: the shopper has just tapped it, so it opens every time.
   * `usePush`: a listing opens on top of the one that shows.
   */
  handDeepLink(path: string, fromLink = false, usePush = false): void {
    if (!path || path === currentPath) return;
    if (!fromLink) currentPath = path;
    MemoryGateway.set("utm_params", parseCampaign(path));

    const link = parseLink(path);
    const open = linkRoutes.find(([leadsThere]) => leadsThere(link))?.[1];
    void openOrShowError(() => open?.(link, usePush ? pushListing : openListing));
  },

  /** Takes the short key of a notification, as in "category/12". */
  push: (key: string): void => void openOrShowError(() => openShortLink(key)),
};
