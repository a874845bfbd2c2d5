import { useIsFocused } from "@react-navigation/native";
import { planInHand } from "../../../data/checkout/planInHand";
import { useAppSelector } from "../../../data/store";
import { useNewest } from "../../components/base/useNewest";

/** What the shopper has chosen for the order of this cart; nothing until the device has been asked. */
export function useOrderPlan() {
  const plan = useAppSelector(planInHand);
  // Once the order is placed this page never comes to the front again: the next cart is none of its business.
  return useNewest(useIsFocused() ? plan : undefined);
}
