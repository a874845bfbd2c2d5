import { useEffect, useEffectEvent, useState } from "react";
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
 * doesn't.
 */
export function useLoyaltyPoints(savedChoice: boolean | undefined, recalculateTotal: () => void) {
  const [isChosen, setChosen] = useState(savedChoice);
  const saveChoice = (isUsed?: boolean) => {
    setChosen(isUsed);
    updateCheckoutChoices({ usesPoints: isUsed });
  };
  const handleError = ({ message }: APIError) => {
    saveChoice(undefined);
    DropDownHolder.showErrorAlert(message);
    // The change may have been made although the response was lost, so calculate the total again.
    recalculateTotal();
  };
  const { send, isBusy } = useSend(applyLoyaltyPoint, { success: recalculateTotal, error: handleError });

  const removePoints = useRemovePointsFromCart();
  // An earlier visit may have left points in the cart, so remove them if they aren't chosen.
  const applySavedChoice = useEffectEvent(() => {
    if (savedChoice) sendRequest(applyLoyaltyPoint, true).catch(handleError);
    else removePoints();
  });
  useEffect(() => applySavedChoice(), []);
  useOnScreenRemoved(() => {
    const areRemoved = removePoints();
    if (areRemoved && isChosen) saveChoice(undefined);
  });

  return {
    /** The shopper's last choice, which the back end may not have applied yet. */
    isChosen,
    setUsed(isUsed: boolean) {
      saveChoice(isUsed);
      send(isUsed);
    },
    isBusy,
  };
}
