import { useEffect, useState } from "react";
import { useAppDispatch } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import { isUnanswered } from "../../../gateway/isUnanswered";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { appEvents } from "../../../platform/appEvents";
import { getCartTotals } from "../../../state/cart";
import { addCouponToCart, deleteCouponFromCart } from "../../../state/coupon";
import { getString } from "../../../theme/getString";
import { AlertMessage } from "../feedback/AlertMessage";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { VoucherSheet } from "./VoucherSheet";

type Props = {
  isOpen: boolean;
  /** The cart's totals. */
  cart?: CartRecord | null;
  onDismiss: () => void;
  /** The vouchers of the cart have changed. */
  onPromoChange?: () => void;
};

/** Picks vouchers from the offered ones, or takes a code. Who closes it before the answer comes is told of it too. */
export function CartPromoSelectionView({ isOpen, cart, onDismiss, onPromoChange }: Props) {
  const dispatch = useAppDispatch();
  const [problem, setProblem] = useState("");
  useEffect(() => appEvents.on("retry", () => setProblem("")), []);
  const close = () => {
    setProblem("");
    onDismiss();
  };
  const finish = () => {
    onPromoChange?.();
    close();
  };
  const fail = (error: APIError) => {
    // The cart may have its new vouchers all the same, and cost less.
    if (isUnanswered(error)) dispatch(getCartTotals());
    const text = error.message || getString("notDone");
    if (isOpen) setProblem(text);
    else DropDownHolder.showErrorAlert(text);
  };
  const addition = useSend(addCouponToCart, {
    success() {
      finish();
      AlertMessage.showSuccessMessage(getString("promoApplied"));
    },
    error: fail,
  });
  const removal = useSend(deleteCouponFromCart, { success: finish, error: fail });
  if (!isOpen) return null;
  return (
    <VoucherSheet
      cart={cart}
      problem={problem}
      onProblem={setProblem}
      isBusy={addition.isBusy || removal.isBusy}
      onApply={addition.send}
      onRemove={removal.send}
      onClose={close}
    />
  );
}
