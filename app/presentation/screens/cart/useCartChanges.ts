import { useCallback, useRef, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { deleteItemFromCart, removeSoldOutItems, updateCartItem } from "../../../state/cart";
import { getCartSuggestionCoupons } from "../../../state/coupon";
import type { PendingCartRemoval } from "../../components/cart/CartRemovalDialog";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { reportCheckout, reportQuantity, reportRemoval } from "./cartEvents";
import type { CartSection } from "./cartRules";

/** The changes that a shopper makes to the cart, and the way to the checkout. */
export function useCartChanges(cart: CartRecord, sections: CartSection[]) {
  const dispatch = useAppDispatch();
  const [question, setQuestion] = useState<PendingCartRemoval>();
  /** Where the shopper goes on to, once the change that is on its way has gone through. */
  const onward = useRef<() => void>(undefined);
  const goOn = (hasGoneThrough: boolean) => {
    const go = onward.current;
    onward.current = undefined;
    if (hasGoneThrough) go?.();
  };

  const outcome = {
    success() {
      dispatch(getCartSuggestionCoupons());
      goOn(true);
    },
    error({ message }: APIError) {
      goOn(false);
      DropDownHolder.showErrorAlert(message);
    },
  };
  const { send: update, isBusy: isUpdating } = useSend(updateCartItem, outcome);
  const { send: remove } = useSend(deleteItemFromCart, outcome);

  const { send: removeSoldOut, isBusy: isRemoving } = useSend(removeSoldOutItems, {
    success: (failures) => {
      for (const message of failures) DropDownHolder.showErrorAlert(message);
      goOn(failures.length === 0 && CartHelper.getItemsInStock(sections).length > 0);
    },
  });

  const askToRemove = useCallback((line: ProductRecord) => setQuestion({ kind: "item", item: line }), []);

  const changeQuantity = useCallback(
    (line: ProductRecord, qty: number) => {
      if (qty < 1) return askToRemove(line);
      reportQuantity(line, qty, cart);
      const { item_id = 0, sku = "" } = line;
      update({ item_id, quote_id: CartHelper.cartId(), sku, qty });
    },
    [cart, update, askToRemove],
  );

  const removeLine = (line: ProductRecord) => {
    reportRemoval(line, cart);
    if (line.item_id) remove(line.item_id);
    InsiderGateway.sendCartClear();
  };

  const checkOut = () => {
    reportCheckout(cart);
    onward.current =
      CartHelper.getSoldOutItems(sections).length > 0 ? () => setQuestion({ kind: "checkout" }) : openCheckout;
    // The press may have ended the typing of a quantity.
    if (!isUpdating) goOn(true);
  };

  const confirm = () => {
    setQuestion(undefined);
    if (question?.kind === "item") return removeLine(question.item);
    onward.current = question?.kind === "checkout" ? openCheckout : undefined;
    removeSoldOut(CartHelper.getSoldOutItems(sections));
  };

  return {
    question,
    confirm,
    cancel: () => setQuestion(undefined),
    askToRemove,
    askToRemoveSoldOut: () => setQuestion({ kind: "soldOut" }),
    changeQuantity,
    checkOut,
    isRemoving,
  };
}

const openCheckout = () =>
  NavigationController.navigate(CustomerHelper.isSignedIn() ? Routes.Checkout : Routes.MidCheckout);
