import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useMemo, useState } from "react";
import { CheckoutRepository } from "../../../data/checkout/CheckoutRepository";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useOutcome } from "../../../data/useOutcome";
import { SessionListener } from "../../../domain/SessionListener";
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
  const load = useCallback(() => {
    for (const request of [getCartSuggestionCoupons, getCart, getCartTotals]) dispatch(request());
  }, [dispatch]);
  useFocusEffect(
    useCallback(() => {
      GTMGateway.sendScreenViewEvent("CartScreen");
      load();
      // Points are spent in the checkout only. A guest has none to take back.
      CheckoutRepository.create()
        .applyLoyaltyPoint(false)
        .catch(() => {});
    }, [load]),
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

  const [answer, setAnswer] = useState<"awaited" | "known" | "failed">("awaited");
  useOutcome(getCartTotals, {
    success: () => setAnswer("known"),
    error: ({ status }) => {
      if (status !== 404) setAnswer("failed");
      // A shopper has no cart before the first product. Until the sign-in is known, a member counts as a guest.
      else if (SessionListener.getInstance().hasResolved) setAnswer("known");
    },
  });

  return {
    cart,
    sections,
    isBusy,
    /** Whether the back end has told what is in the cart: without that it would pass for an empty one. */
    answer: totals ? "known" : answer,
    loadAgain() {
      setAnswer("awaited");
      load();
    },
  };
}
