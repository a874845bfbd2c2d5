import { Linking, Platform } from "react-native";
import { isAllowedExternalUrl } from "./isAllowedExternalUrl";
import { keyValueStorage } from "./keyValueStorage";
import type { Links } from "./links";

const isAndroid = Platform.OS === "android";

// On Android a link that brings the running application back comes as an event, just before the return to the
// foreground that asks for it.
let resumeLink: string | null = null;
if (isAndroid) {
  Linking.addEventListener("url", ({ url }) => {
    resumeLink = url;
  });
}

/** The launch link that scripts had followed before an update started them anew. */
const FOLLOWED_LINK = "FOLLOWED_LINK";

let launchLink: Promise<string | null> = Promise.resolve(null);

async function readLaunchLink(): Promise<string | null> {
  const link = (await Linking.getInitialURL()) ?? null;
  // The link that Android builds the shop anew with is told to running scripts as well.
  resumeLink = null;
  const followed = keyValueStorage.getString(FOLLOWED_LINK);
  keyValueStorage.remove(FOLLOWED_LINK);
  return link === followed ? null : link;
}

export const links: Links = {
  // Asked at each opening: Android can build the shop anew, with another link, while its scripts go on running.
  takeLaunchLink() {
    launchLink = readLaunchLink();
    return launchLink;
  },
  async saveFollowedLink() {
    // One that has just arrived is for the new scripts.
    if (!resumeLink) keyValueStorage.set(FOLLOWED_LINK, (await Linking.getInitialURL()) ?? "");
  },
  async takeResumeLink() {
    await launchLink.catch(() => null);
    const link = resumeLink;
    resumeLink = null;
    return link;
  },
  onLink(listener) {
    if (isAndroid) return () => {};
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
    return () => subscription.remove();
  },
  takeDeferredAppLink: async () => null,
  async openExternally(url) {
    if (isAllowedExternalUrl(url)) await Linking.openURL(url);
  },
  async openPaymentUrl(url, walletSchemes) {
    if (!isAllowedExternalUrl(url, walletSchemes)) throw new Error("This address is no way to pay.");
    await Linking.openURL(url);
  },
  openMap: ({ latitude, longitude }, fallbackUrl) =>
    // Without the question the map opens there, but marks nothing.
    Linking.openURL(`${isAndroid ? "geo" : "maps"}:${latitude},${longitude}?q=${latitude},${longitude}`).catch(() =>
      links.openExternally(fallbackUrl),
    ),
};
