import { CMS } from "../../config/contentConstants";
import { MEMORY_GATEWAY, TokenType } from "../../config/storageKeys";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { Customer } from "../../domain/member/memberRecords";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { StorageGateway } from "../../gateway/StorageGateway";
import { getCardStore } from "../../state/cardStore";
import { getCart, getCartTotals, mergeCart } from "../../state/cart";
import { getOrderGroupsStatus, getProfile, selectCustomer } from "../../state/customer";
import { getCMS, selectCMSReducer } from "../../state/home";
import { getRecentViewProducts } from "../../state/product";
import { getWishlist } from "../../state/wishlist";
import { moveGuestChoicesToMember } from "../checkoutChoices";
import { createMultiStepEpic, type EpicActions, type EpicTask } from "../createEpic";
import { sessionEvents } from "../sessionEvents";
import { endExpiredSession } from "../signOut";
import { CustomerRepository } from "./CustomerRepository";
import { switchToMember } from "./switchToMember";

/** Finds out whether a member is signed in, and loads the data of the member or the guest. */
export const getProfileEpic = createMultiStepEpic(
  getProfile,
  async ({ isReloadProfile }, task) => {
    const { unlessCancelled, readState } = task;
    const token = await unlessCancelled(storage.get(TokenType.Customer));
    if (!token) return startGuestSession();

    const knownProfile = readState(selectCustomer).data;
    const request = unlessCancelled(CustomerRepository.create().getProfile()).then((profile) => {
      // If the shopper has changed the profile meanwhile, the state contains a newer profile than this response.
      const latestProfile = readState(selectCustomer).data;
      return latestProfile && latestProfile !== knownProfile ? latestProfile : profile;
    });
    // A reload only updates the profile. If there is no profile yet, the steps below also load the member's other data.
    if (isReloadProfile && knownProfile) return [getProfile.success(await request)];

    const sessionActions = await request.then(startMemberSession, (error: APIError) =>
      signOutOrContinueWithoutProfile(error, task),
    );
    // Content pages can depend on the member, so load the latest one again.
    return [...sessionActions, getCMS(getContentPageId(task))];
  },
  // After a sign-in, the profile request must replace the request that was sent at app launch.
  { whileBusy: ({ isReloadProfile }) => (isReloadProfile ? "drop" : "replace") },
);

const storage = new StorageGateway();

const getContentPageId = ({ readState }: EpicTask) => readState(selectCMSReducer).params || CMS.HOME_PAGE_ID;

function startGuestSession(): EpicActions {
  // Only delete the member's id. A shopper who returns from a payment page still needs the other saved data.
  void storage.clear(MEMORY_GATEWAY.USER_ID);
  CustomerHelper.setSignedIn(false);
  return [getProfile.failure(NOT_SIGNED_IN), getCart(), getCartTotals()];
}

const NOT_SIGNED_IN = { status: 401, message: "" };

const createMemberDataRequests = () => [getWishlist(), getCardStore(), getOrderGroupsStatus(), getRecentViewProducts()];

function startMemberSession(customer: Customer): EpicActions {
  switchToMember();
  updateSessionFromProfile(customer);

  const guestCartId = CartHelper.guestCartId();
  if (!guestCartId) {
    // The guest had no cart, or another browser tab has merged it, so only this tab's checkout choices are left to move.
    moveGuestChoicesToMember();
    return [getProfile.success(customer), getCart(), getCartTotals(), ...createMemberDataRequests()];
  }
  // Merging the cart also moves the checkout choices, and loads the cart.
  const merge = mergeCart({ customerId: customer.id, storeId: customer.store_id ?? 0, cartId: guestCartId });
  return [getProfile.success(customer), merge, ...createMemberDataRequests()];
}

/** Passes the profile to the code that doesn't read it from the Redux state. */
export function updateSessionFromProfile(customer: Customer): void {
  CustomerHelper.setUserId(customer.id);
  CustomerHelper.setUserCardNumber(new CustomerHelper(customer).getUserCardNumber());
  void storage.saveString(MEMORY_GATEWAY.USER_ID, String(customer.id));
  sessionEvents.profileLoaded(customer);
}

/** Only a rejected token ends the session. After any other error, the member stays signed in without a profile. */
async function signOutOrContinueWithoutProfile(error: APIError, task: EpicTask): Promise<EpicActions> {
  const failure = getProfile.failure(error);
  if (error.status === 401) {
    endExpiredSession(getContentPageId(task));
    // The failure is never dispatched, because the end of the session has cancelled this request.
    return [failure];
  }
  const savedUserId = await task.unlessCancelled(storage.get(MEMORY_GATEWAY.USER_ID).catch(() => null));
  CustomerHelper.setUserId(savedUserId ?? "");
  switchToMember();
  return [failure, getCart(), getCartTotals(), ...createMemberDataRequests()];
}
