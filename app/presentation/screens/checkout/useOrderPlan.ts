import { useOngoingOrder } from "../../../data/checkout/ongoingOrder";
import { selectCheckoutChoices } from "../../../data/checkoutChoices";
import { useAppSelector } from "../../../data/store";
import { useUntilOrdered } from "./useUntilOrdered";

/** What the shopper has chosen for this order; nothing until the device has been asked. */
export function useOrderPlan() {
  const plan = useAppSelector(selectCheckoutChoices);
  // The order takes it along before its shopper has been led on.
  return useUntilOrdered(useOngoingOrder() ? undefined : plan);
}
