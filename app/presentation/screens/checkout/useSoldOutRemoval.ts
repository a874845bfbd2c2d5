/*
 * Runs the removal of sold-out items from the cart: a confirmation opens first, and only `remove`
 * sends the request.
 */
import { useState } from "react";
import { useSend } from "../../../data/useSend";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { removeSoldOutItems } from "../../../state/cart";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

export function useSoldOutRemoval(cart?: CartRecord) {
  const [isConfirmationOpen, setConfirmationOpen] = useState(false);
  const { send, isBusy } = useSend(removeSoldOutItems, {
    // A request that succeeds can still bring messages about single items that failed, and each of
    // them gets its own alert.
    success(failedItemMessages) {
      for (const message of failedItemMessages) DropDownHolder.showErrorAlert(message);
      // Only sold-out items were sent for removal, so the items in stock decide whether there is
      // still something to order. With none, the shopper goes to the cart.
      const hasItemsToOrder = CartHelper.getItemsInStock(cart?.items).length > 0;
      if (!hasItemsToOrder) NavigationController.navigate(Routes.Cart);
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  return {
    isConfirmationOpen,
    openConfirmation: () => setConfirmationOpen(true),
    cancel: () => setConfirmationOpen(false),
    remove() {
      setConfirmationOpen(false);
      send(CartHelper.getSoldOutItems(cart?.items));
    },
    isBusy,
  };
}
