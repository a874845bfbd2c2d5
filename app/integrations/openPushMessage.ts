import { NavigationController } from "../routing/NavigationController";
import { loadLabels } from "./findBrand";
import { follow } from "./follow";
import { keyOpeners, openBrandListing, openKey } from "./linkKeys";

/** What a field of a message opens; the first field that has a text counts. */
const FIELDS: [name: string, open: (text: string) => unknown][] = [
  ["category", keyOpeners.category],
  ["product", keyOpeners.product],
  ["brand", openBrand],
  ["deeplink_key", openKey],
];

export function openPushMessage(data: Record<string, unknown>): void {
  for (const [name, open] of FIELDS) {
    const text = data[name];
    if (text && typeof text === "string") return void follow(() => open(text));
  }
}

/** By its label, not by the name that links give it. */
async function openBrand(label: string): Promise<void> {
  const labels = await loadLabels();
  NavigationController.popToTop();
  openBrandListing(label, { label, value: labels.getBrandId(label) });
}
