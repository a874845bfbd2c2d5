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

  const [isUsed, setUsed] = useState(false);
  const { send, isBusy } = useSend(applyLoyaltyPoint, {
    error({ message }, wanted) {
      setUsed(!wanted);
      DropDownHolder.showErrorAlert(message);
    },
  });
  const use = (wanted: boolean) => {
    setUsed(wanted);
    send(wanted);
  };
  return { isUsed, use, isBusy };
}
