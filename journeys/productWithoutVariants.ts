import { products } from "../backend/catalog/products.ts";

function findProductWithoutVariants() {
  const product = products.find(({ variants, stock }) => variants.length === 0 && stock > 0);
  if (!product) throw new Error("All products in stock have colours or sizes.");
  return product;
}

export const productWithoutVariants = findProductWithoutVariants();
