import { useState } from "react";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { dialCodeOf } from "../../../domain/member/address";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import type { PaymentMethod } from "../../../domain/payment/paymentMethods";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { rupiah } from "../../../domain/rupiah";
import { selectGetCartTotals } from "../../../state/cart";
import { getPaymentMethods, prepareDelivery, setPaymentInformation } from "../../../state/checkout";
import { selectCountryCode, selectCustomer } from "../../../state/customer";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { offeredSections } from "./checkoutRules";

/** What has been chosen for the order, and what the back end makes of it. */
export function useCheckout() {
  const profile = useAppSelector((state) => selectCustomer(state).data);
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const cartTotals = useAppSelector((state) => selectGetCartTotals(state).data);
  const [picked, setPicked] = useState<Address>();
  const [method, setMethod] = useState<PaymentMethod>();

  // A picked address stays while the profile still has it; a guest's is in nobody's profile.
  const known = profile?.addresses?.find(({ id }) => id !== undefined && id === picked?.id);
  const isGone = picked?.id !== undefined && profile !== undefined && !known;
  const chosenAddress = (isGone ? undefined : (known ?? picked)) ?? new CustomerHelper(profile).getDefaultAddress();
  const address = new CustomerHelper(profile).getCheckoutAddress(chosenAddress);

  const delivery = useLoad(prepareDelivery, address ? { address } : undefined);
  const offers = useLoad(getPaymentMethods);
  const choice = useSend(setPaymentInformation, {
    success: delivery.reload,
    error({ message }) {
      setMethod(undefined);
      DropDownHolder.showErrorAlert(message);
    },
  });

  const totals = delivery.data?.totals ?? cartTotals ?? undefined;
  const amount = Math.round(totals?.grand_total ?? 0);

  return {
    chosenAddress,
    address,
    dialCode: address ? dialCodeOf(address, countries) : undefined,
    chooseAddress: setPicked,
    delivery: delivery.data,
    error: delivery.error ?? offers.error,
    reload() {
      delivery.reload();
      offers.reload();
    },
    isBusy: delivery.isLoading || offers.isLoading || choice.isBusy,
    sections: offeredSections(offers.data, delivery.data),
    method,
    chooseMethod(next: PaymentMethod) {
      setMethod(next);
      const { code, additionalData } = next;
      const isVirtualAccount = code === PAYMENT_METHOD_CODE.BANK_TRANSFER_MIDTRANS;
      choice.send({
        cart_id: CartHelper.cartId(),
        method: {
          method: code,
          ...(isVirtualAccount && { extension_attributes: { bank_code: additionalData?.bank_code } }),
        },
      });
    },
    totals,
    amount,
    amountText: rupiah(amount),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
