import { useState } from "react";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { dialCodeOf } from "../../../domain/member/address";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { PAYMENT_TYPE } from "../../../domain/payment/paymentMethods";
import { rupiah } from "../../../domain/rupiah";
import { selectGetCartTotals } from "../../../state/cart";
import { prepareDelivery } from "../../../state/checkout";
import { selectCountryCode, selectCustomer } from "../../../state/customer";

/** Where the order goes, and what the back end makes of it: whether it can, and what it costs. */
export function useCheckout() {
  const profile = useAppSelector((state) => selectCustomer(state).data);
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const cartTotals = useAppSelector((state) => selectGetCartTotals(state).data);
  const [picked, setPicked] = useState<Address>();

  // A picked address stays while the profile still has it; a guest's is in nobody's profile.
  const known = profile?.addresses?.find(({ id }) => id !== undefined && id === picked?.id);
  const isGone = picked?.id !== undefined && profile !== undefined && !known;
  const chosenAddress = (isGone ? undefined : (known ?? picked)) ?? new CustomerHelper(profile).getDefaultAddress();
  const address = new CustomerHelper(profile).getCheckoutAddress(chosenAddress);

  const delivery = useLoad(prepareDelivery, address ? { address } : undefined);
  const totals = delivery.data?.totals ?? cartTotals ?? undefined;
  const amount = Math.round(totals?.grand_total ?? 0);

  return {
    type: PAYMENT_TYPE.HOME_DELIVERY,
    chosenAddress,
    /** As the back end takes it. */
    address,
    dialCode: address ? dialCodeOf(address, countries) : undefined,
    chooseAddress: setPicked,
    delivery: delivery.data,
    error: delivery.error,
    /** Works out the delivery and the sum anew. */
    reload: delivery.reload,
    isBusy: delivery.isLoading,
    totals,
    amount,
    amountText: rupiah(amount),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
