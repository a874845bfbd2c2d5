import type { ProductRecord } from "../../../domain/catalog/Product";
import type { ProductChoice } from "../../../domain/catalog/productOptions";
import { OptionSheet } from "../../components/product/OptionSheet";
import { useProductOptions } from "../../components/product/useProductOptions";

type Props = { product: ProductRecord; onClose: () => void; onBuy: (choice: ProductChoice) => void };

/** Asks for colour and size. Only now are the product's variants loaded: the list shows many products. */
export function WishlistOptions({ product, onClose, onBuy }: Props) {
  const options = useProductOptions(product);
  return (
    <OptionSheet
      options={options}
      isSoldOut={options.children !== undefined && options.colors.length + options.sizes.length === 0}
      onConfirm={() => onBuy(options.choice)}
      onClose={onClose}
      onDismiss={onClose}
    />
  );
}
