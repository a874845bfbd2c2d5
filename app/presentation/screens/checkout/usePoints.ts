import { useEffect, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { applyLoyaltyPoint } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/** Whether the member's points pay for a part of the order. They are spent here only: who leaves gets them back. */
export function usePoints() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const takeBack = () => void dispatch(applyLoyaltyPoint(false));
    takeBack();
    return takeBack;
  }, [dispatch]);

  const [wanted, setWanted] = useState<boolean>();
  const { send, isBusy } = useSend(applyLoyaltyPoint, {
    error({ message }) {
      setWanted(undefined);
      DropDownHolder.showErrorAlert(message);
    },
  });
  return {
    /** Missing while only the sum tells: at the beginning, and after a change that nobody has confirmed. */
    wanted,
    use(isUsed: boolean) {
      setWanted(isUsed);
      send(isUsed);
    },
    isBusy,
  };
}
