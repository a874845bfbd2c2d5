import { useEffect, useEffectEvent } from "react";
import { useCanRemovePoints } from "../../../data/checkout/orderProgress";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { sendRequest } from "../../../data/sendRequest";
import { useAppDispatch } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { applyLoyaltyPoint } from "../../../state/checkout";
import { useOnScreenRemoved } from "../../components/base/useOnScreenRemoved";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/**
 * Lets members pay a part of the order with points. `usesPoints` is the saved choice:
 * - A tap saves the choice and changes the cart.
 * - When the checkout opens, the cart is adjusted to the choice, which still exists if the page was reloaded.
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

  const handleOpened = useEffectEvent(() => {
    if (usesPoints) sendRequest(applyLoyaltyPoint, true).catch(handleError);
  });
  useEffect(() => handleOpened(), []);

  return {
    choose(newChoice: boolean) {
      saveChoice(newChoice);
      send(newChoice);
    },
    isBusy,
  };
}

type PointsCleanup = {
  usesPoints?: boolean;
  isTotalKnown: boolean;
  arePointsInTotal: boolean;
  recalculateTotal: () => void;
};

/**
 * Removes points from the cart that an earlier visit has left there. When the shopper leaves the checkout, also removes
 * the chosen points and the choice, unless an order may still be created.
 */
export function useUnusedPointsRemoval({
  usesPoints,
  isTotalKnown,
  arePointsInTotal,
  recalculateTotal,
}: PointsCleanup) {
  const dispatch = useAppDispatch();
  const canRemovePoints = useCanRemovePoints();
  const handleFirstTotal = useEffectEvent(() => {
    if (!arePointsInTotal || usesPoints || !canRemovePoints()) return;
    dispatch(applyLoyaltyPoint(false));
    recalculateTotal();
  });
  useEffect(() => {
    if (isTotalKnown) handleFirstTotal();
  }, [isTotalKnown]);
  useOnScreenRemoved(() => {
    const hasPoints = usesPoints || arePointsInTotal;
    if (!hasPoints || !canRemovePoints()) return;
    dispatch(applyLoyaltyPoint(false));
    if (usesPoints) updateCheckoutChoices({ usesPoints: undefined });
  });
}
