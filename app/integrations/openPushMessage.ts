import { NavigationController } from "../routing/NavigationController";
import { loadAttributeLabels } from "./findBrand";
import { openLinkOrOfferRetry } from "./openLinkOrShowError";
import { openBrandListing, openShortLink, shortLinkOpeners } from "./shortLinks";

/** The fields of a message, and the functions that open their values. The first field that contains text is used. */
const MESSAGE_FIELDS: [name: string, open: (text: string) => unknown][] = [
  ["category", shortLinkOpeners.category],
  ["product", shortLinkOpeners.product],
  ["brand", openBrandByLabel],
  ["deeplink_key", openShortLink],
];

export function openPushMessage(data: Record<string, unknown>): void {
  for (const [name, open] of MESSAGE_FIELDS) {
    const text = data[name];
    if (text && typeof text === "string") return void openLinkOrOfferRetry(() => open(text));
  }
}

async function openBrandByLabel(label: string): Promise<void> {
  const openedFrom = NavigationController.getVisibleScreenKey();
  const labels = await loadAttributeLabels();
  // Don't close a screen that the shopper has opened meanwhile, such as the checkout.
  if (NavigationController.getVisibleScreenKey() === openedFrom) NavigationController.popToTop();
  openBrandListing(label, { label, value: labels.getBrandId(label) });
}
