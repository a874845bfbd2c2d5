import { getAttributeValue } from "../../../domain/catalog/getAttributeValue";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import { fetchProduct } from "../../../integrations/openProduct";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { shareUrl } from "../../components/feedback/shareUrl";
import { reportProductShared } from "./productReports";
import { getProductId } from "./productRules";

/** iOS returns the chosen application's id, such as "net.whatsapp.WhatsApp.ShareExtension". Android returns none. */
const IOS_SHARE_TARGETS: [pattern: RegExp, name: string][] = [
  [/whatsapp/i, "WhatsApp"],
  [/facebook.*messenger|messenger.*facebook/i, "Messenger"],
  [/facebook/i, "Facebook"],
  [/instagram/i, "Instagram"],
  [/tweetie2/i, "Twitter"],
];

export const toShareAnalyticsAction = (activity: string) =>
  `Share - ${IOS_SHARE_TARGETS.find(([pattern]) => pattern.test(activity))?.[1] ?? activity}`;

const hasUrlKey = (product: ProductRecord) => getAttributeValue(product.custom_attributes, "url_key") !== "";

/** Cart and order items don't contain the URL of their product, so load it from the catalogue. */
async function findShareableProduct(product: ProductRecord): Promise<ProductRecord | undefined> {
  if (hasUrlKey(product)) return product;
  const found = await fetchProduct(String(getProductId(product))).catch(() => undefined);
  return found && hasUrlKey(found) ? found : undefined;
}

export async function shareProduct(shownProduct: ProductRecord): Promise<void> {
  const product = await findShareableProduct(shownProduct);
  if (!product) return DropDownHolder.showErrorAlert();
  const name = product.name ?? "";
  const { shareLink } = getProductHelper(product);
  try {
    const { target } = await shareUrl(name, shareLink, name);
    if (target) reportProductShared(toShareAnalyticsAction(target), product);
  } catch {
    // Show no error, because the shopper can see that nothing was shared.
  }
}
