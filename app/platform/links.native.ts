import { Linking, Platform } from "react-native";
import { isAllowedExternalUrl } from "./isAllowedExternalUrl";
import { keyValueStorage } from "./keyValueStorage";
import type { Links } from "./links";

const isAndroid = Platform.OS === "android";

// The link that has just brought the running application to the foreground. Android sends it in an event, right before
// the application calls `takeResumeLink`.
let resumeLink: string | null = null;
if (isAndroid) {
  Linking.addEventListener("url", ({ url }) => {
    resumeLink = url;
  });
}

/** Storage key of a launch link that is already open. After an update, the restarted application must not reopen it. */
const FOLLOWED_LINK = "FOLLOWED_LINK";

let launchLink: Promise<string | null> = Promise.resolve(null);

async function takeUnopenedLaunchLink(): Promise<string | null> {
  const link = (await Linking.getInitialURL()) ?? null;
  // Android can also send the launch link in an event. Discard that event, so that the link opens only once.
  resumeLink = null;
  const followedLink = keyValueStorage.getString(FOLLOWED_LINK);
  keyValueStorage.remove(FOLLOWED_LINK);
  return link === followedLink ? null : link;
}

export const links: Links = {
  // Read the link again on each call, because Android can recreate the activity with another link while the scripts
  // keep running.
  takeLaunchLink() {
    launchLink = takeUnopenedLaunchLink();
    return launchLink;
  },
  // `updates.native.ts` calls this before `takeResumeLink` clears `resumeLink`, and then restarts the application.
  async saveFollowedLink() {
    // The saved link isn't opened again after the restart. While `resumeLink` waits to be opened, it is also the
    // initial URL, so don't save it.
    if (!resumeLink) keyValueStorage.set(FOLLOWED_LINK, (await Linking.getInitialURL()) ?? "");
  },
  async takeResumeLink() {
    // Wait until the launch link is known. Before that, `resumeLink` can contain the launch link too.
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
  async openExternally(url) {
    if (isAllowedExternalUrl(url)) await Linking.openURL(url);
  },
  async openPaymentUrl(url, walletSchemes) {
    if (!isAllowedExternalUrl(url, walletSchemes)) throw new Error("This URL can't be opened for a payment.");
    await Linking.openURL(url);
  },
  hasReturnedFromPayment: () => false,
  openMap: ({ latitude, longitude }, fallbackUrl) =>
    // The query `q` adds a marker at the position.
    Linking.openURL(`${isAndroid ? "geo" : "maps"}:${latitude},${longitude}?q=${latitude},${longitude}`).catch(() =>
      links.openExternally(fallbackUrl),
    ),
};
