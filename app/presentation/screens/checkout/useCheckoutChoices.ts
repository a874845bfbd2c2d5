import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { selectCheckoutChoices } from "../../../data/checkoutChoices";
import { useAppSelector } from "../../../data/store";
import { useFreezeWhileUnfocused } from "./useFreezeWhileUnfocused";

/** What the shopper has chosen for this order. Undefined until it is restored from the device. */
export function useCheckoutChoices() {
  const choices = useAppSelector(selectCheckoutChoices);
  // Keep the choices while an order is being placed. The order deletes them, but the checkout is still visible.
  return useFreezeWhileUnfocused(useIsOrderInProgress() ? undefined : choices);
}
