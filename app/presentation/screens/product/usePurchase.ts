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
import { reportAdded, reportAdding, reportOptionSheet } from "./productReports";

type Origin = { categoryTitle?: string; screenName?: string };

/** The way from a product into the cart: over the sheet with its options, as long as one is missing. */
export function usePurchase(product: ProductRecord, options: ProductOptions, { categoryTitle, screenName }: Origin) {
  const { choice, isComplete, colorLabel, sizeLabel, pricedProduct } = options;
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [added, setAdded] = useState<NewCartItem>();
  const item = createCartItem(product, choice);
  // In another colour or size it is yet to be added.
  const leadsToCart = added !== undefined && sameOptions(added, item);

  useFocusEffect(useCallback(() => setAdded(undefined), []));

  const { send, isBusy: isAdding } = useSend(addItemToCart, {
    success: (_line, item) => {
      setAdded(item);
      reportAdded(product, pricedProduct, categoryTitle);
      Toast.showSuccessMessage(getString("addToCartSuccess"));
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  const add = (place: string) => {
    reportAdding(product, place, sizeLabel, colorLabel);
    send(item);
  };

  const openSheet = () => {
    setSheetOpen(true);
    if (!options.variants && !options.isLoading) options.reload();
  };

  return {
    isAdding,
    isSheetOpen,
    openSheet,
    dismissSheet: () => setSheetOpen(false),
    leadsToCart,
    pressButton() {
      if (leadsToCart) openCart(screenName);
      else if (!hasOptions(product) || isComplete) add("ATC on PDP");
      else {
        openSheet();
        reportOptionSheet(product);
      }
    },
    confirmSheet() {
      setSheetOpen(false);
      add("ATC on PDP - Pop Up");
    },
    /** By its own cross, which also begins anew with the button. */
    closeSheet() {
      setSheetOpen(false);
      setAdded(undefined);
    },
  };
}

const sameOptions = (one: NewCartItem, other: NewCartItem) =>
  JSON.stringify(one.product_option) === JSON.stringify(other.product_option);
