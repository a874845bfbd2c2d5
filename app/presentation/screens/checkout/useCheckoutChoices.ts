import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { selectCheckoutChoices } from "../../../data/checkoutChoices";
import { useAppSelector } from "../../../data/store";
import { useFreezeWhileUnfocused } from "./useFreezeWhileUnfocused";

/** What the shopper has chosen for this order. Undefined until it is restored from the device. */
export function useCheckoutChoices() {
  const choices = useAppSelector(selectCheckoutChoices);
  const isOrdering = useIsOrderInProgress();
  // An order deletes the choices while the checkout is still visible, so `undefined` keeps the last ones.
  return useFreezeWhileUnfocused(isOrdering ? undefined : choices);
}
