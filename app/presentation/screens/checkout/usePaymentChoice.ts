/*
 * Loads the payment methods on offer, keeps the picked one in local state and sends it to the
 * server at once, without a separate confirmation. A successful save reloads the checkout, while a
 * failed one empties the choice and shows the message. The sections offered depend on both the
 * loaded methods and the delivery of the checkout.
 */
import { useState } from "react";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { CartHelper } from "../../../domain/cart/CartHelper";
import type { PaymentChoice } from "../../../domain/payment/paymentChoice";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../domain/payment/paymentMethods";
import { getPaymentMethods, setPaymentInformation } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { offeredSections } from "./checkoutRules";
import type { CheckoutState } from "./useCheckout";

/** What the order can be paid with, and what the shopper has chosen of it. */
export function usePaymentChoice(checkout: CheckoutState) {
  const [choice, setChoice] = useState<PaymentChoice>({});
  const offers = useLoad(getPaymentMethods);
  const saving = useSend(setPaymentInformation, {
    success: checkout.reload,
    // The choice is already on the page when the request fails, so it must be emptied here, or the
    // page would go on showing a method that was not saved.
    error({ message }) {
      setChoice({});
      DropDownHolder.showErrorAlert(message);
    },
  });

  return {
    ...choice,
    sections: offeredSections(offers.data, checkout.delivery),
    chooseMethod(method: PaymentMethod) {
      setChoice({ method });
      const { code, additionalData } = method;
      // For any other code this is `false`, and spreading `false` adds nothing, so the request
      // then holds the method code without a `bank_code`.
      const isVirtualAccount = code === PAYMENT_METHOD_CODE.BANK_TRANSFER_MIDTRANS;
      saving.send({
        cart_id: CartHelper.cartId(),
        method: {
          method: code,
          ...(isVirtualAccount && { extension_attributes: { bank_code: additionalData?.bank_code } }),
        },
      });
    },
    error: offers.error,
    reload: offers.reload,
    isBusy: offers.isLoading || saving.isBusy,
  };
}

export type PaymentState = ReturnType<typeof usePaymentChoice>;
