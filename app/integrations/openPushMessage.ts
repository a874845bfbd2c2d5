import { NavigationController } from "../routing/NavigationController";
import { loadAttributeLabels } from "./findBrand";
import { openLinkOrShowError } from "./openLinkOrShowError";
import { openBrandListing, openShortLink, shortLinkOpeners } from "./shortLinks";

/** The fields of a message, and the functions that open their values. The first field that contains text is used. */
const MESSAGE_FIELDS: [name: string, open: (text: string) => unknown][] = [
  ["category", shortLinkOpeners.category],
  ["product", shortLinkOpeners.product],
  ["brand", openBrandByName],
  ["deeplink_key", openShortLink],
];

export function openPushMessage(data: Record<string, unknown>): void {
  for (const [name, open] of MESSAGE_FIELDS) {
    const text = data[name];
    if (text && typeof text === "string") return void openLinkOrShowError(() => open(text));
  }
}

/** `label` is the brand's real name, not its spelling in links. */
async function openBrandByName(label: string): Promise<void> {
  const labels = await loadAttributeLabels();
  NavigationController.popToTop();
  openBrandListing(label, { label, value: labels.getBrandId(label) });
}
