import { useEffect, useEffectEvent } from "react";
import { useRemovePointsFromCart } from "../../../data/checkout/orderProgress";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { sendRequest } from "../../../data/sendRequest";
import { useSend } from "../../../data/useSend";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { applyLoyaltyPoint } from "../../../state/checkout";
import { useOnScreenRemoved } from "../../components/base/useOnScreenRemoved";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/**
 * Lets members pay a part of the order with points. `usesPoints` is the saved choice:
 * - A tap saves the choice and changes the cart.
 * - When the checkout opens, the cart is adjusted to the choice, which still exists if the page was reloaded.
 * - When the shopper leaves the checkout, the points and the choice are removed, unless an order may still be created.
 */
export function useLoyaltyPoints(usesPoints: boolean | undefined, recalculateTotal: () => void) {
  const saveChoice = (newChoice?: boolean) => updateCheckoutChoices({ usesPoints: newChoice });
  const handleError = ({ message }: APIError) => {
    saveChoice(undefined);
    DropDownHolder.showErrorAlert(message);
    // The change may have been made although the response was lost, so calculate the total again.
    recalculateTotal();
  };
  const { send, isBusy } = useSend(applyLoyaltyPoint, { success: recalculateTotal, error: handleError });
  const removePointsUnlessOrdered = useRemovePointsFromCart();

  const handleOpened = useEffectEvent(() => {
    if (usesPoints) sendRequest(applyLoyaltyPoint, true).catch(handleError);
    // An earlier visit may have left points in the cart.
    else removePointsUnlessOrdered();
  });
  useEffect(() => handleOpened(), []);
  useOnScreenRemoved(() => {
    const areRemoved = removePointsUnlessOrdered();
    if (areRemoved && usesPoints) saveChoice(undefined);
  });

  return {
    choose(newChoice: boolean) {
      saveChoice(newChoice);
      send(newChoice);
    },
    isBusy,
  };
}
