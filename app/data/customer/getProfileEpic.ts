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
import type { Action } from "../../state/ReducerHelper";
import { getWishlist } from "../../state/wishlist";
import { moveGuestChoicesToMember } from "../checkoutChoices";
import { createCustomEpic, type EpicTask } from "../createEpic";
import { sessionEvents } from "../sessionEvents";
import { deleteSavedMemberData } from "../signOut";
import { CustomerRepository } from "./CustomerRepository";
import { switchToMember } from "./switchToMember";

/** Finds out whether a member is signed in, and loads what a member or a guest needs. */
export const getProfileEpic = createCustomEpic(
  getProfile,
  async ({ isReloadProfile }, { unlessCancelled, readState }) => {
    const token = await unlessCancelled(storage.get(TokenType.Customer));
    if (!token) return continueAsGuest();

    const knownProfile = readState(selectCustomer).data;
    const request = unlessCancelled(CustomerRepository.create().getProfile()).then((profile) => {
      // A profile change that ended meanwhile has already stored a newer profile.
      const latestProfile = readState(selectCustomer).data;
      return latestProfile && latestProfile !== knownProfile ? latestProfile : profile;
    });
    // The first successful request also loads all other data of the member, even if it was meant as a reload.
    if (isReloadProfile && knownProfile) return [getProfile.success(await request)];

    const createPageRequest = () => getCMS(readState(selectCMSReducer).params || CMS.HOME_PAGE_ID);
    return request.then(
      (customer) => [...startMemberSession(customer), createPageRequest()],
      async (error: APIError) => [...(await continueWithoutProfile(error, unlessCancelled)), createPageRequest()],
    );
  },
  // A sign-in must not be dropped because the app launch is still loading a profile.
  { policy: ({ isReloadProfile }) => (isReloadProfile ? "drop-while-busy" : "latest-wins") },
);

const storage = new StorageGateway();

function continueAsGuest(): Action[] {
  // All other saved data stays, because a shopper who returns from a payment page needs it.
  void storage.clear(MEMORY_GATEWAY.USER_ID).catch(() => {});
  CustomerHelper.setSignedIn(false);
  return [getProfile.failure(NOT_SIGNED_IN), getCart(), getCartTotals()];
}

const NOT_SIGNED_IN = { status: 401, message: "" };

const createMemberDataRequests = () => [getWishlist(), getCardStore(), getOrderGroupsStatus(), getRecentViewProducts()];

function startMemberSession(customer: Customer): Action[] {
  switchToMember();
  publishProfile(customer);

  const cartId = CartHelper.guestCartId();
  // If there is no guest's cart, another browser tab has already merged it.
  if (!cartId) moveGuestChoicesToMember(true);
  const cartRequests = cartId
    ? [mergeCart({ customerId: customer.id ?? 0, storeId: customer.store_id ?? 0, cartId })]
    : [getCart(), getCartTotals()];
  return [getProfile.success(customer), ...cartRequests, ...createMemberDataRequests()];
}

/** For code that needs the member's data but doesn't read the profile from the state. */
export function publishProfile(customer: Customer): void {
  CustomerHelper.setUserId(customer.id);
  CustomerHelper.setUserCardNumber(new CustomerHelper(customer).getUserCardNumber());
  void storage.saveString(MEMORY_GATEWAY.USER_ID, String(customer.id ?? "")).catch(() => {});
  sessionEvents.profileLoaded(customer);
}

/** Only a rejected token ends the session. After any other error, the member stays signed in without a profile. */
async function continueWithoutProfile(
  error: APIError,
  unlessCancelled: EpicTask["unlessCancelled"],
): Promise<Action[]> {
  const actions = [getProfile.failure(error), getCart(), getCartTotals()];
  if (error.status === 401) {
    deleteSavedMemberData();
    CustomerHelper.setSignedIn(false);
    return actions;
  }
  const savedUserId = await unlessCancelled(storage.get(MEMORY_GATEWAY.USER_ID).catch(() => null));
  CustomerHelper.setUserId(savedUserId ?? "");
  switchToMember();
  return [...actions, ...createMemberDataRequests()];
}
