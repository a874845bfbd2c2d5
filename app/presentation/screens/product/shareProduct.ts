import type { ProductRecord } from "../../../domain/catalog/Product";
import { productHelper } from "../../../domain/catalog/ProductHelper";
import { device } from "../../../platform/device";
import { shareAddress } from "../../components/feedback/shareAddress";
import { reportShare } from "./productReports";

/** iOS names the activity that was chosen, like "com.apple.UIKit.activity.PostToTwitter". */
const activities: [sign: RegExp, name: string][] = [
  [/whatsapp/i, "WhatsApp"],
  [/facebook.*messenger|messenger.*facebook/i, "Messenger"],
  [/facebook/i, "Facebook"],
  [/instagram/i, "Instagram"],
  [/tweetie2/i, "Twitter"],
];

export const shareTarget = (activity: string) =>
  `Share - ${activities.find(([sign]) => sign.test(activity))?.[1] ?? activity}`;

export async function shareProduct(product: ProductRecord): Promise<void> {
  const name = product.name ?? "";
  const { shareLink } = productHelper(product);
  const message = device.os === "ios" ? `${name}  ${shareLink}` : name;
  try {
    const { target } = await shareAddress(message, shareLink, name);
    if (target) reportShare(device.os === "ios" ? shareTarget(target) : target, product);
  } catch {
    // The shopper sees for herself that nothing was shared.
  }
}
