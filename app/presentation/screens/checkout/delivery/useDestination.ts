import { updateCheckoutChoices } from "../../../../data/checkoutChoices";
import { useAppSelector } from "../../../../data/store";
import { useLoad } from "../../../../data/useLoad";
import { getDialCode } from "../../../../domain/member/address";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { Address } from "../../../../domain/member/memberRecords";
import type { CheckoutChoices } from "../../../../domain/payment/CheckoutChoices";
import { PAYMENT_TYPE, type PaymentType } from "../../../../domain/payment/paymentMethods";
import { PickupStoreHelper } from "../../../../domain/store/PickupStoreHelper";
import { getPickupStores } from "../../../../state/checkout";
import { selectCountryCode, selectCustomer } from "../../../../state/customer";
import { getString } from "../../../../theme/getString";
import { useLastDefined } from "../../../components/base/useLastDefined";

const { HOME_DELIVERY, CLICK_AND_COLLECT } = PAYMENT_TYPE;

/** Where the shopper wants the order: at an address, or in a store that has the goods. */
export function useDestination(choices: CheckoutChoices) {
  const profile = useAppSelector((state) => selectCustomer(state).data);
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const { data, isLoading, reload } = useLoad(getPickupStores);
  const stores = useLastDefined(data);
  const { type = HOME_DELIVERY, storeCode, address: picked } = choices;

  const isPickup = type === CLICK_AND_COLLECT;
  const store = isPickup ? stores?.find(({ source_code }) => source_code === storeCode) : undefined;
  // Before the address book is there, an id tells nothing.
  const isAddressPending = picked?.id !== undefined && !profile;
  const chosenAddress = isAddressPending ? undefined : new CustomerHelper(profile).getAddressInUse(picked);
  const addressOfStore = store && new PickupStoreHelper(store).getAddress();
  const address = isPickup ? addressOfStore : (new CustomerHelper().getCheckoutAddress(chosenAddress) ?? undefined);

  const unavailableStoreKey =
    stores?.length === 0 ? "noStoreLeft" : stores && storeCode && !store && "storeItemsUnavailable";
  const unavailableAddressKey = picked && !isAddressPending && !chosenAddress && "addressDeleted";
  const unavailableKey = isPickup ? unavailableStoreKey : unavailableAddressKey;

  return {
    type,
    chooseType: (type: PaymentType) => updateCheckoutChoices({ type }),
    chosenAddress,
    chooseAddress: ({ id, ...typed }: Address) => updateCheckoutChoices({ address: id === undefined ? typed : { id } }),
    stores: stores ?? [],
    // As long as the list can't be read, it may hold stores. Who wants to collect hears that there is none.
    canPickUp: stores?.length !== 0 || isPickup,
    isLoadingStores: isLoading && !stores,
    reloadStores: reload,
    store,
    /** What was chosen and can't be had any more, in words: nothing else takes its place unseen. */
    unavailableError: unavailableKey ? getString(unavailableKey) : undefined,
    chooseStore: (storeCode: string) => updateCheckoutChoices({ storeCode }),
    /** The shopper's or the store's, as the back end takes it. */
    address,
    dialCode: address && getDialCode(address, countries),
  };
}
