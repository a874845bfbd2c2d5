import { Linking, Platform } from "react-native";
import type { Links } from "./links";
import { isOutsideAddress } from "./outsideAddress";

const isAndroid = Platform.OS === "android";

// The system names the same launch address for the whole run, so it is asked once.
let isLaunchAddressTaken = false;

// On Android a link that brings the running application back comes as an event, just before the return to the
// foreground that asks for it.
let returnLink: string | null = null;
if (isAndroid) {
  Linking.addEventListener("url", ({ url }) => {
    returnLink = url;
  });
}

export const links: Links = {
  async takeLaunchLink() {
    if (!isLaunchAddressTaken) {
      isLaunchAddressTaken = true;
      return (await Linking.getInitialURL()) ?? null;
    }
    const link = returnLink;
    returnLink = null;
    return link;
  },
  onLink(report) {
    if (isAndroid) return () => {};
    const subscription = Linking.addEventListener("url", ({ url }) => report(url));
    return () => subscription.remove();
  },
  takeDeferredAppLink: async () => null,
  async openOutside(address) {
    if (isOutsideAddress(address)) await Linking.openURL(address);
  },
  async leaveToPay(address, wallets) {
    if (!isOutsideAddress(address, wallets)) throw new Error("This address is no way to pay.");
    await Linking.openURL(address);
  },
  openMap: ({ latitude, longitude }, page) =>
    Linking.openURL(`${isAndroid ? "geo" : "maps"}:${latitude}, ${longitude}`).catch(() => links.openOutside(page)),
};
