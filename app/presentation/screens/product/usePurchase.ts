import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { useAppSelector } from "../../../data/store";
import { useRequest } from "../../../data/useOutcome";
import { cartItemToAdd } from "../../../domain/cart/cartItemToAdd";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { hasOptions } from "../../../domain/catalog/productOptions";
import { addItemToCart, selectAddItemToCart } from "../../../state/cart";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { Toast } from "../../components/feedback/Toast";
import { openCart } from "../../components/header/openCart";
import { reportAdded, reportAdding, reportOptionSheet } from "./productReports";
import type { ProductOptions } from "./useProductOptions";

type Origin = { categoryTitle?: string; screenName?: string };

/** The way from a product into the cart: over the sheet with its options, as long as one is missing. */
export function usePurchase(product: ProductRecord, options: ProductOptions, { categoryTitle, screenName }: Origin) {
  const { choice, isComplete, colorLabel, sizeLabel, priced } = options;
  const [isSheetOpen, setSheetOpen] = useState(false);
  /** Confirmed in the sheet: the button now names the cart. */
  const [isConfirmed, setConfirmed] = useState(false);
  const [isAdded, setAdded] = useState(false);
  const [isSent, setSent] = useState(false);
  // A sign-out can end the request without an outcome.
  const isFetching = useAppSelector((state) => selectAddItemToCart(state).isFetching);

  useFocusEffect(
    useCallback(() => {
      setConfirmed(false);
      setAdded(false);
    }, []),
  );

  const send = useRequest(addItemToCart, {
    success: () => {
      setSent(false);
      setAdded(true);
      reportAdded(product, priced, categoryTitle);
      Toast.showSuccessMessage(getString("addToCartSuccess"));
    },
    error: ({ message }) => {
      setSent(false);
      setConfirmed(false);
      DropDownHolder.showErrorAlert(message);
    },
  });
  const add = (place: string) => {
    reportAdding(product, place, sizeLabel, colorLabel);
    setSent(true);
    send(cartItemToAdd(product, choice));
  };

  const openSheet = () => {
    setSheetOpen(true);
    if (!options.children && !options.isLoading) options.loadAgain();
  };

  return {
    isAdding: isSent && isFetching,
    isSheetOpen,
    openSheet,
    dismissSheet: () => setSheetOpen(false),
    leadsToCart: isConfirmed,
    pressButton() {
      if (isConfirmed || isAdded) openCart(screenName);
      else if (!hasOptions(product) || isComplete) add("ATC on PDP");
      else {
        openSheet();
        reportOptionSheet(product);
      }
    },
    confirmSheet() {
      setSheetOpen(false);
      setConfirmed(true);
      add("ATC on PDP - Pop Up");
    },
    /** By its own cross, which also begins anew with the button. */
    closeSheet() {
      setSheetOpen(false);
      setConfirmed(false);
    },
  };
}
