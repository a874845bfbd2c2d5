import { useEffect, useState } from "react";
import { useSend } from "../../../data/useSend";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { appEvents } from "../../../platform/appEvents";
import { addCouponToCart, deleteCouponFromCart } from "../../../state/coupon";
import { getString } from "../../../theme/getString";
import { AlertMessage } from "../feedback/AlertMessage";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { VoucherSheet } from "./VoucherSheet";

type Props = {
  isOpen: boolean;
  cart?: CartRecord | null;
  onDismiss: () => void;
};

const showError = ({ message }: APIError) => DropDownHolder.showErrorAlert(message);

/** Lets the shopper choose vouchers or enter a code. Errors that arrive after closing appear as an alert. */
export function CartPromoSelectionView({ isOpen, cart, onDismiss }: Props) {
  const [problem, setProblem] = useState("");
  useEffect(() => appEvents.on("retry", () => setProblem("")), []);
  const close = () => {
    setProblem("");
    onDismiss();
  };
  const addition = useSend(addCouponToCart, {
    success() {
      close();
      AlertMessage.showSuccessMessage(getString("promoApplied"));
    },
    error: (error) => (isOpen ? setProblem(error.message || getString("requestFailed")) : showError(error)),
  });
  const removal = useSend(deleteCouponFromCart, {
    success: close,
    error(error) {
      close();
      showError(error);
    },
  });
  if (!isOpen) return null;
  return (
    <VoucherSheet
      cart={cart}
      errorMessage={problem}
      onErrorMessage={setProblem}
      isBusy={addition.isBusy || removal.isBusy}
      onApply={addition.send}
      onRemove={removal.send}
      onClose={close}
    />
  );
}
