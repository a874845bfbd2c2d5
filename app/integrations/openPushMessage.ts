import { retryUntilAvailable } from "../data/unknownOutcome";
import { NavigationController } from "../routing/NavigationController";
import { loadAttributeLabels } from "./findBrand";
import { openLinkOrShowError } from "./openLinkOrShowError";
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
    if (text && typeof text === "string") return void openLinkOrShowError(() => open(text));
  }
}

async function openBrandByLabel(label: string): Promise<void> {
  // Not after the request, because the shopper may open the checkout meanwhile.
  NavigationController.popToTop();
  const labels = await retryUntilAvailable(loadAttributeLabels);
  openBrandListing(label, { label, value: labels.getBrandId(label) });
}
