import { useEffect, useEffectEvent, useState } from "react";
import { useTakePointsBack } from "../../../data/checkout/ongoingOrder";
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
export function usePoints(planned: boolean | undefined, sumUp: () => void) {
  const [wanted, setWanted] = useState(planned);
  const choose = (isUsed?: boolean) => {
    setWanted(isUsed);
    updateCheckoutChoices({ usesPoints: isUsed });
  };
  const refuse = ({ message }: APIError) => {
    choose(undefined);
    DropDownHolder.showErrorAlert(message);
    sumUp();
  };
  const { send, isBusy } = useSend(applyLoyaltyPoint, { success: sumUp, error: refuse });

  const takeBack = useTakePointsBack();
  const begin = useEffectEvent(() => {
    if (planned) sendRequest(applyLoyaltyPoint, true).catch(refuse);
    else takeBack();
  });
  useEffect(() => begin(), []);
  useOnScreenRemoved(() => {
    if (takeBack() && wanted) choose(undefined);
  });

  return {
    /** What the shopper has chosen last. Once there is a sum, that tells. */
    wanted,
    use(isUsed: boolean) {
      choose(isUsed);
      send(isUsed);
    },
    isBusy,
  };
}
