import { updateCheckoutChoices } from "../../../../data/checkoutChoices";
import { sendRequest } from "../../../../data/sendRequest";
import { useAppSelector } from "../../../../data/store";
import { retryUntilAvailable } from "../../../../data/unknownOutcome";
import { useLoad } from "../../../../data/useLoad";
import { useSend } from "../../../../data/useSend";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { Address } from "../../../../domain/member/memberRecords";
import type { CheckoutChoices } from "../../../../domain/payment/CheckoutChoices";
import { PAYMENT_TYPE, type PaymentType } from "../../../../domain/payment/paymentMethods";
import { PickupStoreHelper } from "../../../../domain/store/PickupStoreHelper";
import { getPickupStores } from "../../../../state/checkout";
import { reloadProfile, selectCountryCode, selectCustomer } from "../../../../state/customer";
import { getString } from "../../../../theme/getString";
import { useLastDefined } from "../../../components/base/useLastDefined";
import { useLimitedWait } from "../useLimitedWait";
import { useReloadAfterReturn } from "../useReloadAfterReturn";

const { HOME_DELIVERY, CLICK_AND_COLLECT } = PAYMENT_TYPE;

/** Returns the delivery address or the pickup store, and the stores that have all products of the cart. */
export function useOrderDestination(choices: CheckoutChoices) {
  const { profile, isReloading: isReloadingProfile } = useProfile();
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const { data, isLoading, reload } = useLoad(getPickupStores);
  const stores = useLastDefined(data);
  useReloadAfterReturn(reload);
  const { type = HOME_DELIVERY, storeCode, address: savedAddress } = choices;

  const isPickup = type === CLICK_AND_COLLECT;
  const isLoadingStores = isLoading && !stores;
  const isReloading = useLimitedWait(isPickup ? isLoading : isReloadingProfile);
  const store = isPickup ? stores?.find(({ source_code }) => source_code === storeCode) : undefined;
  // For addresses from the address book, only the id is saved. Wait for the profile, which contains the address.
  const isAddressPending = savedAddress?.id !== undefined && !profile;
  const customer = new CustomerHelper(profile);
  const chosenAddress = isAddressPending ? undefined : customer.getAddressInUse(savedAddress);
  const storeAddress = store && new PickupStoreHelper(store).getAddress();
  const address = isPickup ? storeAddress : (customer.getCheckoutAddress(chosenAddress) ?? undefined);

  const getStoreError = () => {
    if (stores?.length === 0) return getString("noStoreLeft");
    const isStoreGone = stores && storeCode && !store;
    return isStoreGone ? getString("storeItemsUnavailable") : undefined;
  };
  const isAddressDeleted = savedAddress && !isAddressPending && !chosenAddress;
  const getAddressError = () => (isAddressDeleted ? getString("addressDeleted") : undefined);

  return {
    type,
    chooseType: (type: PaymentType) => updateCheckoutChoices({ type }),
    chosenAddress,
    /** Saves only the id of an address from the address book, because the member may still edit the address there. */
    chooseAddress: ({ id, ...enteredAddress }: Address) =>
      updateCheckoutChoices({ address: id === undefined ? enteredAddress : { id } }),
    stores,
    // If pickup is already chosen, keep showing the option, even when no store has all products any more.
    canPickUp: stores?.length !== 0 || isPickup,
    isLoadingStores,
    /** Whether the chosen address or store can still change. */
    isLoading: isPickup ? storeCode !== undefined && (isLoadingStores || isReloading) : isReloading,
    reloadStores: reload,
    store,
    /** Set if the choice is no longer available. The shopper must replace it, so that the change is noticed. */
    unavailableError: isPickup ? getStoreError() : getAddressError(),
    chooseStore: (storeCode: string) => updateCheckoutChoices({ storeCode }),
    /** The address of the shopper or the store, in the back end's format. */
    address,
    countries,
  };
}

/** Loads the profile again when the shopper returns, because its addresses may have changed on the website. */
function useProfile() {
  const { data: profile, error } = useAppSelector(selectCustomer);
  const { send, isBusy: isReloading } = useSend(() => retryUntilAvailable(() => sendRequest(reloadProfile)), {
    isAutomatic: true,
  });
  useReloadAfterReturn(() => {
    if (profile) send();
  }, error);
  return { profile, isReloading };
}
