import { useCallback, useRef, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import type { CartSection } from "../../../domain/cart/Cart";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { deleteItemFromCart, removeSoldOutItems, updateCartItem } from "../../../state/cart";
import { getCartSuggestionCoupons } from "../../../state/coupon";
import type { PendingCartRemoval } from "../../components/cart/CartRemovalDialog";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { submitTypedQuantity } from "../../components/product/typedQuantity";
import { reportCheckoutStart, reportItemRemoval, reportQuantityChange } from "./cartReports";

export function useCartActions(cart: CartRecord, sections: CartSection[]) {
  const dispatch = useAppDispatch();
  const [pendingRemoval, setPendingRemoval] = useState<PendingCartRemoval>();
  /** What to do when the pending change has succeeded. */
  const nextStep = useRef<() => void>(undefined);
  const runNextStep = () => {
    const run = nextStep.current;
    nextStep.current = undefined;
    run?.();
  };

  const handlers = {
    success() {
      dispatch(getCartSuggestionCoupons());
      runNextStep();
    },
    error({ message }: APIError) {
      nextStep.current = undefined;
      DropDownHolder.showErrorAlert(message);
    },
  };
  const { send: update, isBusy: isUpdating } = useSend(updateCartItem, handlers);
  const { send: remove } = useSend(deleteItemFromCart, handlers);

  const { send: removeSoldOut, isBusy: isRemoving } = useSend(removeSoldOutItems, {
    success: (failedItemMessages) => {
      for (const message of failedItemMessages) DropDownHolder.showErrorAlert(message);
      const canCheckOut = failedItemMessages.length === 0 && CartHelper.getItemsInStock(sections).length > 0;
      if (canCheckOut) runNextStep();
      else nextStep.current = undefined;
    },
  });

  const askBeforeRemoving = useCallback((item: ProductRecord) => {
    // If the shopper has typed 0 and tapped the checkout button, the cart stays open after the removal.
    nextStep.current = undefined;
    setPendingRemoval({ kind: "item", item });
  }, []);

  const changeQuantity = useCallback(
    (item: ProductRecord, qty: number) => {
      if (qty < 1) return askBeforeRemoving(item);
      reportQuantityChange(item, qty, cart);
      const { item_id = 0, sku = "" } = item;
      update({ item_id, sku, qty });
    },
    [cart, update, askBeforeRemoving],
  );

  const removeItem = (item: ProductRecord) => {
    reportItemRemoval(item, cart);
    if (item.item_id) remove(item.item_id);
  };

  const checkOut = () => {
    reportCheckoutStart(cart);
    // 1. Choose the next step.
    const hasSoldOutItems = CartHelper.getSoldOutItems(sections).length > 0;
    nextStep.current = hasSoldOutItems ? () => setPendingRemoval({ kind: "soldOutBeforeOrder" }) : openCheckout;
    // 2. Submit a typed quantity. This calls `changeQuantity`. For the quantity 0, it asks whether to remove the item, and
    // clears the next step.
    const isSaving = submitTypedQuantity() || isUpdating;
    // 3. Run the next step, or let `success` do so after the quantity has been saved.
    if (!isSaving) runNextStep();
  };

  const confirmRemoval = () => {
    setPendingRemoval(undefined);
    if (pendingRemoval?.kind === "item") return removeItem(pendingRemoval.item);
    nextStep.current = pendingRemoval?.kind === "soldOutBeforeOrder" ? openCheckout : undefined;
    removeSoldOut(CartHelper.getSoldOutItems(sections));
  };

  return {
    pendingRemoval,
    confirmRemoval,
    cancelRemoval: () => setPendingRemoval(undefined),
    askBeforeRemoving,
    askBeforeRemovingSoldOut: () => setPendingRemoval({ kind: "soldOut" }),
    changeQuantity,
    checkOut,
    isRemoving,
  };
}

function openCheckout() {
  if (CustomerHelper.isSignedIn()) NavigationController.navigate(Routes.Checkout, { hasSeenCart: true });
  else NavigationController.navigate(Routes.MidCheckout);
}
