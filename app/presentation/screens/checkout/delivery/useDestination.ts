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

/** The address or the store that the shopper has chosen. Only stores that have all products of the cart are offered. */
export function useDestination(choices: CheckoutChoices) {
  const profile = useAppSelector((state) => selectCustomer(state).data);
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const { data, isLoading, reload } = useLoad(getPickupStores);
  const stores = useLastDefined(data);
  const { type = HOME_DELIVERY, storeCode, address: picked } = choices;

  const isPickup = type === CLICK_AND_COLLECT;
  const store = isPickup ? stores?.find(({ source_code }) => source_code === storeCode) : undefined;
  // For an address from the address book, only the id is saved. The address itself comes with the profile.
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
    // If no store has all products, only shoppers who already chose to collect the order still see the option, with an
    // error.
    canPickUp: stores?.length !== 0 || isPickup,
    isLoadingStores: isLoading && !stores,
    reloadStores: reload,
    store,
    /** Set if the chosen address or store is gone. No other one replaces it, because the shopper might not notice. */
    unavailableError: unavailableKey ? getString(unavailableKey) : undefined,
    chooseStore: (storeCode: string) => updateCheckoutChoices({ storeCode }),
    /** The address of the shopper or the store, in the back end's format. */
    address,
    dialCode: address && getDialCode(address, countries),
  };
}
