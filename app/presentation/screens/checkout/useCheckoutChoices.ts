import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { selectCheckoutChoices } from "../../../data/checkoutChoices";
import { useAppSelector } from "../../../data/store";
import { useLatestWhileFocused } from "./useLatestWhileFocused";

/** What the shopper has chosen for this order. Undefined until it is restored from the device. */
export function useCheckoutChoices() {
  const choices = useAppSelector(selectCheckoutChoices);
  // Placing the order deletes the choices, but the checkout stays visible until the next screen opens.
  return useLatestWhileFocused(useIsOrderInProgress() ? undefined : choices);
}
