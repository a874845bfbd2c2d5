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
  const hasJustOpened = useVisit(load);
  const [answer, setAnswer] = useAnswer();

  const lines = useAppSelector((state) => selectGetCart(state).data);
  const totals = useAppSelector((state) => selectGetCartTotals(state).data);
  const sections = useMemo(() => getCartItems(totals, lines), [totals, lines]);
  const cart = useMemo(() => ({ ...totals, items: sections }), [totals, sections]);
  const isLoading = useAppSelector((state) => selectGetCartTotals(state).isFetching);
  const isChanging = useAppSelector(
    (state) => selectDeleteItemFromCart(state).isFetching || selectUpdateCartItem(state).isFetching,
  );

  useOutcome(getCart, {
    success: ({ items }) =>
      InsiderGateway.sendCartPageEvent(
        items.flatMap(({ extension_attributes }) => extension_attributes?.product ?? []),
      ),
  });

  return {
    cart,
    sections,
    // The load is mostly over in a moment: a busy sign would only flicker.
    isBusy: isChanging || (isLoading && !hasJustOpened),
    answer: totals ? "known" : answer,
    loadAgain() {
      setAnswer("awaited");
      load();
    },
  };
}

const MOMENT_MS = 200;

/** Begins each visit with a load, and tells whether that was a moment ago. */
function useVisit(load: () => void): boolean {
  const [hasJustOpened, setJustOpened] = useState(true);
  useFocusEffect(
    useCallback(() => {
      setJustOpened(true);
      const timer = setTimeout(() => setJustOpened(false), MOMENT_MS);
      GTMGateway.sendScreenViewEvent("CartScreen");
      load();
      // Points are spent in the checkout only. A guest has none to take back.
      CheckoutRepository.create()
        .applyLoyaltyPoint(false)
        .catch(() => {});
      return () => clearTimeout(timer);
    }, [load]),
  );
  return hasJustOpened;
}

/** Whether the back end has told what is in the cart. Until then it must not pass for an empty one. */
function useAnswer() {
  const state = useState<"awaited" | "known" | "failed">("awaited");
  const [, setAnswer] = state;
  useOutcome(getCartTotals, {
    success: () => setAnswer("known"),
    error: ({ status }) => {
      if (status !== 404) setAnswer("failed");
      // A shopper has no cart before the first product. Until the sign-in is known, a member counts as a guest.
      else if (SessionListener.getInstance().hasResolved) setAnswer("known");
    },
  });
  return state;
}
