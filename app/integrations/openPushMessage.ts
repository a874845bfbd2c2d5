import { NavigationController } from "../routing/NavigationController";
import { loadAttributeLabels } from "./findBrand";
import { openOrShowError } from "./openOrShowError";
import { openBrandListing, openShortLink, shortLinkOpeners } from "./shortLinks";

/** What a field of a message opens; the first field that has a text counts. */
const MESSAGE_FIELDS: [name: string, open: (text: string) => unknown][] = [
  ["category", shortLinkOpeners.category],
  ["product", shortLinkOpeners.product],
  ["brand", openBrand],
  ["deeplink_key", openShortLink],
];

export function openPushMessage(data: Record<string, unknown>): void {
  for (const [name, open] of MESSAGE_FIELDS) {
    const text = data[name];
    if (text && typeof text === "string") return void openOrShowError(() => open(text));
  }
}

/** By its label, not by the name that links give it. */
async function openBrand(label: string): Promise<void> {
  const labels = await loadAttributeLabels();
  NavigationController.popToTop();
  openBrandListing(label, { label, value: labels.getBrandId(label) });
}
