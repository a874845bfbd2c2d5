import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { dialCodeOf } from "../../../domain/member/address";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { CheckoutHelper } from "../../../domain/payment/CheckoutHelper";
import { PAYMENT_TYPE, type PaymentType } from "../../../domain/payment/paymentMethods";
import { rupiah } from "../../../domain/rupiah";
import { PickupStoreHelper } from "../../../domain/store/PickupStoreHelper";
import { selectGetCartTotals } from "../../../state/cart";
import { getPickupStores, prepareDelivery } from "../../../state/checkout";
import { selectCountryCode, selectCustomer } from "../../../state/customer";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { cartMark, deliveryAddress, problemOfPlace } from "./checkoutRules";
import { useNewest } from "./useNewest";
import { usePoints } from "./usePoints";

const { HOME_DELIVERY, CLICK_AND_COLLECT } = PAYMENT_TYPE;

/** Where the order goes, and what the back end makes of it: whether it can, and what it costs. */
export function useCheckout() {
  const profile = useAppSelector((state) => selectCustomer(state).data);
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const cartTotals = useAppSelector((state) => selectGetCartTotals(state).data) ?? undefined;
  const points = usePoints();

  const { data, isLoading, reload: reloadStores } = useLoad(getPickupStores);
  const knownStores = useNewest(data);
  const stores = knownStores ?? [];
  const [wantedType, chooseType] = useState<PaymentType>(HOME_DELIVERY);
  const [storeCode, chooseStore] = useState<string>();
  const [picked, chooseAddress] = useState<Address>();
  // As long as the list can't be read, it may hold stores.
  const canPickUp = knownStores?.length !== 0;
  const type = canPickUp ? wantedType : HOME_DELIVERY;
  const isPickup = type === CLICK_AND_COLLECT;
  const store = isPickup ? stores.find(({ source_code }) => source_code === storeCode) : undefined;
  const chosenAddress = deliveryAddress(profile, picked);
  const place = isPickup
    ? { address: store && new PickupStoreHelper(store).getAddress(), storeCode: store?.source_code }
    : { address: new CustomerHelper(profile).getCheckoutAddress(chosenAddress) ?? undefined };

  const delivery = useLoad(prepareDelivery, place);
  const { reload, error } = delivery;
  // Once the order is placed this page never comes to the front again: the next cart is none of its business.
  const cart = useNewest(useIsFocused() ? cartMark(cartTotals) : undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other goods, vouchers or points make another sum.
  useEffect(reload, [cart, points.wanted]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: not every store has all goods.
  useEffect(reloadStores, [cart]);
  useEffect(() => {
    if (error) DropDownHolder.showErrorAlert(error.message);
  }, [error]);

  const calculated = useNewest(delivery.data?.totals);
  const totals = calculated ?? cartTotals;
  const amount = Math.round(totals?.grand_total ?? totals?.base_grand_total ?? 0);

  const dialCode = place.address && dialCodeOf(place.address, countries);

  return {
    type,
    chooseType,
    chosenAddress,
    chooseAddress,
    stores,
    canPickUp,
    isLookingForStores: isLoading && !knownStores,
    reloadStores,
    store,
    chooseStore,
    /** The shopper's or the store's, as the back end takes it. */
    address: place.address,
    dialCode,
    problemOfPlace: problemOfPlace({ ...place, type, dialCode, delivery: delivery.data }),
    /** The newest answer. It doesn't count while there is an error or a newer one on its way. */
    delivery: useNewest(delivery.data),
    error,
    /** Works out the delivery and the sum anew. */
    reload,
    isBusy: delivery.isLoading || points.isBusy,
    points: { ...points, isUsed: points.wanted ?? new CheckoutHelper(calculated).hasTavoPointApplied() },
    cartTotals,
    /** As the back end has worked them out for this delivery; missing at first. */
    calculated,
    totals,
    amount,
    amountText: rupiah(amount),
  };
}

export type CheckoutState = ReturnType<typeof useCheckout>;
