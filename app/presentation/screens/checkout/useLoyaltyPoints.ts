import { useEffect, useEffectEvent, useState } from "react";
import { useRemovePoints } from "../../../data/checkout/orderProgress";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { sendRequest } from "../../../data/sendRequest";
import { useSend } from "../../../data/useSend";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { applyLoyaltyPoint } from "../../../state/checkout";
import { useOnScreenRemoved } from "../../components/base/useOnScreenRemoved";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/**
 * Whether the member's points pay for a part of the order. They are spent here only: who leaves gets them back. A reload, or
 * the page of a wallet, ends no visit: then they are still `planned`. Each change makes another sum, also one that may not
 * have arrived.
 */
export function useLoyaltyPoints(savedChoice: boolean | undefined, reloadTotals: () => void) {
  const [isChosen, setChosen] = useState(savedChoice);
  const saveChoice = (isUsed?: boolean) => {
    setChosen(isUsed);
    updateCheckoutChoices({ usesPoints: isUsed });
  };
  const handleError = ({ message }: APIError) => {
    saveChoice(undefined);
    DropDownHolder.showErrorAlert(message);
    reloadTotals();
  };
  const { send, isBusy } = useSend(applyLoyaltyPoint, { success: reloadTotals, error: handleError });

  const takeBack = useRemovePoints();
  const applySavedChoice = useEffectEvent(() => {
    if (savedChoice) sendRequest(applyLoyaltyPoint, true).catch(handleError);
    else takeBack();
  });
  useEffect(() => applySavedChoice(), []);
  useOnScreenRemoved(() => {
    if (takeBack() && isChosen) saveChoice(undefined);
  });

  return {
    /** What the shopper has chosen last. Once there is a sum, that tells. */
    isChosen,
    setUsed(isUsed: boolean) {
      saveChoice(isUsed);
      send(isUsed);
    },
    isBusy,
  };
}
