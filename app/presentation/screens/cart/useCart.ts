import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useMemo } from "react";
import { CheckoutRepository } from "../../../data/checkout/CheckoutRepository";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useOutcome } from "../../../data/useOutcome";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import {
  getCart,
  getCartTotals,
  selectDeleteItemFromCart,
  selectGetCart,
  selectGetCartTotals,
  selectUpdateCartItem,
} from "../../../state/cart";
import { getCartSuggestionCoupons } from "../../../state/coupon";
import { getCartItems } from "./cartRules";

/** The cart as the shopper sees it, loaded anew each time the screen comes to the front. */
export function useCart() {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      GTMGateway.sendScreenViewEvent("CartScreen");
      for (const load of [getCartSuggestionCoupons, getCart, getCartTotals]) dispatch(load());
      // Points are spent in the checkout only. The back end refuses a guest, who has none.
      CheckoutRepository.create()
        .applyLoyaltyPoint(false)
        .catch(() => {});
    }, [dispatch]),
  );

  const lines = useAppSelector((state) => selectGetCart(state).data);
  const totals = useAppSelector((state) => selectGetCartTotals(state).data);
  const sections = useMemo(() => getCartItems(totals, lines), [totals, lines]);
  const cart = useMemo(() => ({ ...totals, items: sections }), [totals, sections]);
  const isBusy = useAppSelector((state) =>
    [selectGetCartTotals, selectDeleteItemFromCart, selectUpdateCartItem].some((select) => select(state).isFetching),
  );

  useOutcome(getCart, {
    success: ({ items }) =>
      InsiderGateway.sendCartPageEvent(
        items.flatMap(({ extension_attributes }) => extension_attributes?.product ?? []),
      ),
  });

  return { cart, sections, isBusy };
}
