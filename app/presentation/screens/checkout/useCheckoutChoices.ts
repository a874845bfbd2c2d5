import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { selectCheckoutChoices } from "../../../data/checkoutChoices";
import { useAppSelector } from "../../../data/store";
import { useLatestWhileFocused } from "./useLatestWhileFocused";

/** What the shopper has chosen for this order; nothing until the device has been asked. */
export function useCheckoutChoices() {
  const choices = useAppSelector(selectCheckoutChoices);
  // The order takes it along before its shopper has been led on.
  return useLatestWhileFocused(useIsOrderInProgress() ? undefined : choices);
}
