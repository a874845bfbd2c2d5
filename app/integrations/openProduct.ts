/*
 * Loads a product by its id and shows its page above the first screen of the stack. The visible
 * screen is noted before the request, because the shopper can move on while it runs.
 */
import { sendReadOnlyRequest } from "../data/sendRequest";
import type { Product } from "../domain/catalog/Product";
import { NavigationController } from "../routing/NavigationController";
import { openNotFoundScreen } from "../routing/openListing";
import { Routes } from "../routing/Routes";
import { getProductsByIds } from "../state/product";

/**
 * Without an id, nothing is requested, and the result is the same as for an unknown product:
 * `undefined`.
 */
export async function fetchProduct(id: string | undefined): Promise<Product | undefined> {
  return id ? (await sendReadOnlyRequest(getProductsByIds, [id])).items[0] : undefined;
}

export async function openProduct(id: string | undefined): Promise<void> {
  const openedFrom = NavigationController.getVisibleScreenKey();
  const productItem = await fetchProduct(id);
  // Don't close a screen that the shopper has opened meanwhile, such as the checkout.
  if (NavigationController.getVisibleScreenKey() === openedFrom) NavigationController.popToTop();
  if (!productItem) return openNotFoundScreen();
  NavigationController.navigate(Routes.ProductDetail, { productItem });
}
