import { useIsFocused } from "@react-navigation/native";
import { useMemo } from "react";
import { shallowEqual } from "react-redux";
import { cartInHand } from "../../../data/checkout/orderPlans";
import { useAppSelector } from "../../../data/store";
import { planFor } from "../../../domain/payment/orderPlan";
import { selectOrderPlans } from "../../../state/checkout";
import { useNewest } from "../../components/base/useNewest";

/** What the shopper has chosen for the order of this cart; nothing until the device has been asked. */
export function useOrderPlan() {
  const { data: plans } = useAppSelector(selectOrderPlans);
  const cart = useAppSelector(cartInHand, shallowEqual);
  const plan = useMemo(() => plans && planFor(plans, cart), [plans, cart]);
  // Once the order is placed this page never comes to the front again: the next cart is none of its business.
  return useNewest(useIsFocused() ? plan : undefined);
}
