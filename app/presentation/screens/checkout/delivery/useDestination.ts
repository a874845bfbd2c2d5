import { useState } from "react";
import { useAppSelector } from "../../../../data/store";
import { useLoad } from "../../../../data/useLoad";
import { useSession } from "../../../../data/useSession";
import { dialCodeOf } from "../../../../domain/member/address";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { Address } from "../../../../domain/member/memberRecords";
import { PAYMENT_TYPE, type PaymentType } from "../../../../domain/payment/paymentMethods";
import { PickupStoreHelper } from "../../../../domain/store/PickupStoreHelper";
import { getPickupStores } from "../../../../state/checkout";
import { selectCountryCode, selectCustomer } from "../../../../state/customer";
import { useNewest } from "../../../components/base/useNewest";
import { useSignedIn } from "../../../components/base/useSignedIn";
import { keepGuestEntry, readGuestEntry } from "./guestEntry";

const { HOME_DELIVERY, CLICK_AND_COLLECT } = PAYMENT_TYPE;

/** Where the shopper wants the order: at an address, or in a store that has the goods. */
export function useDestination() {
  const profile = useAppSelector((state) => selectCustomer(state).data);
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const { data, isLoading, reload } = useLoad(getPickupStores);
  const stores = useNewest(data);
  const [wantedType, chooseType] = useState<PaymentType>(HOME_DELIVERY);
  const [storeCode, chooseStore] = useState<string>();
  const isMember = useSignedIn();
  const session = useSession();
  const [choice, setChoice] = useState<{ address?: Address; membersSession?: string }>(readGuestEntry);
  // A member who signs out takes the address along.
  const picked = choice.membersSession && choice.membersSession !== session ? undefined : choice.address;

  // As long as the list can't be read, it may hold stores.
  const canPickUp = stores?.length !== 0;
  const type = canPickUp ? wantedType : HOME_DELIVERY;
  const isPickup = type === CLICK_AND_COLLECT;
  const store = isPickup ? stores?.find(({ source_code }) => source_code === storeCode) : undefined;
  const chosenAddress = new CustomerHelper(profile).getAddressInUse(picked);
  const addressOfStore = store && new PickupStoreHelper(store).getAddress();
  const address = isPickup ? addressOfStore : (new CustomerHelper().getCheckoutAddress(chosenAddress) ?? undefined);

  return {
    type,
    chooseType,
    chosenAddress,
    chooseAddress(address: Address) {
      if (!isMember) keepGuestEntry({ address });
      setChoice({ address, membersSession: isMember ? session : undefined });
    },
    stores: stores ?? [],
    canPickUp,
    isLookingForStores: isLoading && !stores,
    reloadStores: reload,
    store,
    chooseStore,
    /** The shopper's or the store's, as the back end takes it. */
    address,
    dialCode: address && dialCodeOf(address, countries),
  };
}
