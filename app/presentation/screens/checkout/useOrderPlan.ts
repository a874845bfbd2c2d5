import { useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useMemo } from "react";
import { keepOrderPlans } from "../../../data/checkout/orderPlans";
import { useAppSelector, useAppStore } from "../../../data/store";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { changedPlans, type OrderPlan, planFor } from "../../../domain/payment/orderPlan";
import { selectOrderPlans } from "../../../state/checkout";
import { useNewest } from "../../components/base/useNewest";

/** What the shopper has chosen for the order of this cart. There is no plan, not even an empty one, before it was looked for. */
export function useOrderPlan() {
  const { getState } = useAppStore();
  const { data: plans } = useAppSelector(selectOrderPlans);
  const memberId = useAppSelector(CustomerHelper.userId);
  const cartId = useAppSelector(CartHelper.quoteId);
  const plan = useMemo(() => plans && planFor(plans, { memberId, cartId }), [plans, memberId, cartId]);

  const changePlan = useCallback(
    (change: OrderPlan) => {
      const inHand = { memberId: CustomerHelper.userId(), cartId: CartHelper.quoteId() };
      keepOrderPlans(changedPlans(selectOrderPlans(getState()).data ?? {}, inHand, change));
    },
    [getState],
  );
  // What a guest had chosen belongs to the cart of the member from now on.
  const isTakenAlong = Boolean(memberId && cartId && plans?.guest);
  useEffect(() => {
    if (isTakenAlong) changePlan({});
  }, [isTakenAlong, changePlan]);

  // Once the order is placed this page never comes to the front again: the next cart is none of its business.
  return { plan: useNewest(useIsFocused() ? plan : undefined), changePlan };
}
