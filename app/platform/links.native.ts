import { Linking, Platform } from "react-native";
import { isAllowedExternalUrl } from "./isAllowedExternalUrl";
import { keyValueStorage } from "./keyValueStorage";
import type { Links } from "./links";

const isAndroid = Platform.OS === "android";

// When a link brings the running application to the foreground, Android first sends this event. The application calls
// `takeResumeLink` right after it.
let resumeLink: string | null = null;
if (isAndroid) {
  Linking.addEventListener("url", ({ url }) => {
    resumeLink = url;
  });
}

/** Storage key of the launch link that had been opened before an update restarted the scripts. */
const FOLLOWED_LINK = "FOLLOWED_LINK";

let launchLink: Promise<string | null> = Promise.resolve(null);

async function readLaunchLink(): Promise<string | null> {
  const link = (await Linking.getInitialURL()) ?? null;
  // Android can recreate the application's window with a link and also send that link as an event.
  resumeLink = null;
  const followedLink = keyValueStorage.getString(FOLLOWED_LINK);
  keyValueStorage.remove(FOLLOWED_LINK);
  return link === followedLink ? null : link;
}

export const links: Links = {
  // Reads the link each time: Android can recreate the window with another link while the scripts keep running.
  takeLaunchLink() {
    launchLink = readLaunchLink();
    return launchLink;
  },
  async saveFollowedLink() {
    // A link that has just arrived hasn't been opened yet. The restarted scripts will open it.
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
    if (!isAllowedExternalUrl(url, walletSchemes)) throw new Error("This URL can't be opened for a payment.");
    await Linking.openURL(url);
  },
  openMap: ({ latitude, longitude }, fallbackUrl) =>
    // Without the query, the map opens at this position but shows no marker.
    Linking.openURL(`${isAndroid ? "geo" : "maps"}:${latitude},${longitude}?q=${latitude},${longitude}`).catch(() =>
      links.openExternally(fallbackUrl),
    ),
};
