import { useState } from "react";
import { useSend } from "../../../data/useSend";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import type { APIError } from "../../../gateway/ResourceDescriptor";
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

const showErrorAlert = ({ message }: APIError) => DropDownHolder.showErrorAlert(message);

/**
 * Lets the shopper choose vouchers or enter a code. If a request fails after the sheet was closed, an alert shows the
 * error.
 */
export function CartPromoSelectionView({ isOpen, cart, onDismiss }: Props) {
  const [errorMessage, setErrorMessage] = useState("");
  const close = () => {
    setErrorMessage("");
    onDismiss();
  };
  const addition = useSend(addCouponToCart, {
    success() {
      close();
      AlertMessage.showSuccessMessage(getString("promoApplied"));
    },
    error(error) {
      // `useSend` calls the function of the latest render, so `isOpen` is up to date.
      if (isOpen) setErrorMessage(error.message || getString("requestFailed"));
      else showErrorAlert(error);
    },
  });
  const removal = useSend(deleteCouponFromCart, {
    success: close,
    error(error) {
      close();
      showErrorAlert(error);
    },
  });
  if (!isOpen) return null;
  return (
    <VoucherSheet
      cart={cart}
      errorMessage={errorMessage}
      onErrorMessage={setErrorMessage}
      isBusy={addition.isBusy || removal.isBusy}
      onApply={(choice) => {
        setErrorMessage("");
        addition.send(choice);
      }}
      onRemove={removal.send}
      onClose={close}
    />
  );
}
