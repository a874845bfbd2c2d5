import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { useSend } from "../../../data/useSend";
import { createCartItem } from "../../../domain/cart/createCartItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { hasOptions } from "../../../domain/catalog/productOptions";
import { addItemToCart, type NewCartItem } from "../../../state/cart";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { Toast } from "../../components/feedback/Toast";
import { openCart } from "../../components/header/openCart";
import type { ProductOptions } from "../../components/product/useProductOptions";
import { reportAddedToCart, reportAddToCartAttempt, reportOptionSheetOpened } from "./productReports";

/** If colour or size is missing, the option sheet opens before the product is added. */
export function useAddToCart(
  product: ProductRecord,
  options: ProductOptions,
  { categoryTitle, screenName }: { categoryTitle?: string; screenName?: string },
) {
  const { choice, isComplete, colorLabel, sizeLabel, pricedProduct } = options;
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [addedItem, setAddedItem] = useState<NewCartItem>();
  const item = createCartItem(product, choice);
  // False after the shopper has chosen another colour or size, so that the product can be added again.
  const isAddedToCart = addedItem !== undefined && hasSameOptions(addedItem, item);

  // After visiting the cart, the shopper can add the product again.
  useFocusEffect(useCallback(() => setAddedItem(undefined), []));

  const { send, isBusy: isAdding } = useSend(addItemToCart, {
    success: (_cartItem, sentItem) => {
      setAddedItem(sentItem);
      reportAddedToCart(product, pricedProduct, categoryTitle);
      Toast.showSuccessMessage(getString("addToCartSuccess"));
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  const add = (location: string) => {
    reportAddToCartAttempt({ product, location, size: sizeLabel, color: colorLabel });
    send(item);
  };

  const openSheet = () => {
    setSheetOpen(true);
    options.reload();
  };

  return {
    isAdding,
    isSheetOpen,
    openSheet,
    closeSheet: () => setSheetOpen(false),
    isAddedToCart,
    addOrOpenCart() {
      if (isAddedToCart) return openCart(screenName);
      if (!hasOptions(product) || isComplete) return add("ATC on PDP");
      openSheet();
      reportOptionSheetOpened(product);
    },
    confirmSheet() {
      setSheetOpen(false);
      add("ATC on PDP - Pop Up");
    },
    /** Afterwards, the button adds the product again. After a tap beside the sheet, it still opens the cart. */
    closeSheetAndForgetAddedItem() {
      setSheetOpen(false);
      setAddedItem(undefined);
    },
  };
}

const hasSameOptions = (first: NewCartItem, second: NewCartItem) =>
  JSON.stringify(first.product_option) === JSON.stringify(second.product_option);
