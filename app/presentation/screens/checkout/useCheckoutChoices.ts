import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { selectCheckoutChoices } from "../../../data/checkoutChoices";
import { useAppSelector } from "../../../data/store";
import { useFreezeWhileUnfocused } from "./useFreezeWhileUnfocused";

/** What the shopper has chosen for this order. Undefined until it is restored from the device. */
export function useCheckoutChoices() {
  const choices = useAppSelector(selectCheckoutChoices);
  const isOrdering = useIsOrderInProgress();
  // Placing an order deletes the choices, but the checkout must still show them. `undefined` keeps the last choices.
  return useFreezeWhileUnfocused(isOrdering ? undefined : choices);
}
