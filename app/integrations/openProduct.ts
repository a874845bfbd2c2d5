import { Routes } from "../config/Routes";
import { ProductRepository } from "../data/product/ProductRepository";
import type { Product } from "../domain/catalog/Product";
import { NavigationController } from "../gateway/NavigationController";

export async function findProduct(id: string | undefined): Promise<Product | undefined> {
  return id ? (await ProductRepository.create().getProductsByIds([id])).items[0] : undefined;
}

/** A product that isn't sold any more opens nothing. */
export async function openProduct(id: string | undefined): Promise<void> {
  const productItem = await findProduct(id);
  if (!productItem) return;
  NavigationController.popToTop();
  NavigationController.navigate(Routes.ProductDetail, { productItem });
}
