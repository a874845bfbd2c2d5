import { useEffect, useState } from "react";
import { useTakePointsBack } from "../../../data/checkout/ongoingOrder";
import { useSend } from "../../../data/useSend";
import { applyLoyaltyPoint } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/**
 * Whether the member's points pay for a part of the order. They are spent here only: who leaves gets them back. Each
 * change makes another sum, also one that may not have arrived.
 */
export function usePoints(sumUp: () => void) {
  const takeBack = useTakePointsBack();
  useEffect(() => {
    takeBack();
    return takeBack;
  }, [takeBack]);

  const [wanted, setWanted] = useState<boolean>();
  const { send, isBusy } = useSend(applyLoyaltyPoint, {
    success: sumUp,
    error({ message }) {
      setWanted(undefined);
      DropDownHolder.showErrorAlert(message);
      sumUp();
    },
  });
  return {
    /** What the shopper has chosen last. Once there is a sum, that tells. */
    wanted,
    use(isUsed: boolean) {
      setWanted(isUsed);
      send(isUsed);
    },
    isBusy,
  };
}
