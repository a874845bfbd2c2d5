import { Routes } from "../config/Routes";
import { ProductRepository } from "../data/product/ProductRepository";
import type { Product } from "../domain/catalog/Product";
import { NavigationController } from "../gateway/NavigationController";
import { openNothing } from "./openListing";

export async function findProduct(id: string | undefined): Promise<Product | undefined> {
  return id ? (await ProductRepository.create().getProductsByIds([id])).items[0] : undefined;
}

export async function openProduct(id: string | undefined): Promise<void> {
  const productItem = await findProduct(id);
  NavigationController.popToTop();
  if (!productItem) return openNothing();
  NavigationController.navigate(Routes.ProductDetail, { productItem });
}
