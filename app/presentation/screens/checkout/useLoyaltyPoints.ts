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
 * Lets members pay a part of the order with points. Leaving the checkout removes the points, but reloading the page
 * doesn't. `isChosen` is the shopper's last choice, which the back end may not have applied yet.
 */
export function useLoyaltyPoints(isChosen: boolean | undefined, recalculateTotal: () => void) {
  const saveChoice = (usesPoints?: boolean) => updateCheckoutChoices({ usesPoints });
  const handleError = ({ message }: APIError) => {
    saveChoice(undefined);
    DropDownHolder.showErrorAlert(message);
    // The change may have been made although the response was lost, so calculate the total again.
    recalculateTotal();
  };
  const { send, isBusy } = useSend(applyLoyaltyPoint, { success: recalculateTotal, error: handleError });
  const removePoints = useRemovePointsFromCart();

  const handleOpened = useEffectEvent(() => {
    if (isChosen) sendRequest(applyLoyaltyPoint, true).catch(handleError);
    // An earlier visit may have left points in the cart.
    else removePoints();
  });
  useEffect(() => handleOpened(), []);
  useOnScreenRemoved(() => {
    // The points stay in the cart while an order may still be created. Then the choice stays, too.
    const areRemoved = removePoints();
    if (areRemoved && isChosen) saveChoice(undefined);
  });

  return {
    isChosen,
    setUsed(isUsed: boolean) {
      saveChoice(isUsed);
      send(isUsed);
    },
    isBusy,
  };
}
