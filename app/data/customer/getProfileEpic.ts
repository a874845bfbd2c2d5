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
import { specialFlow, type Task } from "../flow";
import { settleGuestsPlan } from "../planInHand";
import { sessionEvents } from "../sessionEvents";
import { forgetMember } from "../signOut";
import { becomeMember } from "./becomeMember";
import { CustomerRepository } from "./CustomerRepository";

/** Finds out whether the application runs for a member or a guest, and loads what either needs. */
export const getProfileEpic = specialFlow(
  getProfile,
  async ({ isReloadProfile }, { wait, read }) => {
    if (!(await wait(storage.get(TokenType.Customer)))) return beGuest();
    const known = read(selectCustomer).data;
    const profile = wait(CustomerRepository.create().getProfile()).then((customer) => {
      // A change that ended meanwhile has brought a newer record, on which the next one builds.
      const newest = read(selectCustomer).data;
      return newest && newest !== known ? newest : customer;
    });
    const loadPage = () => getCMS(read(selectCMSReducer).params || CMS.HOME_PAGE_ID);
    // The first load that succeeds brings all that depends on the member, whatever it was sent for.
    if (isReloadProfile && known) return [getProfile.success(await profile)];
    return profile.then(
      (customer) => [...welcome(customer), loadPage()],
      async (error: APIError) => [...(await goOnWithout(error, wait)), loadPage()],
    );
  },
  // A sign-in must not be lost to the load that started with the application.
  { policy: ({ isReloadProfile }) => (isReloadProfile ? "drop-while-busy" : "latest-wins") },
);

const storage = new StorageGateway();

/** Nobody has signed in on this device, so the back end need not be asked who is there. */
function beGuest(): Action[] {
  // Who is on the way back from a payment page finds what is kept for that.
  void storage.clear(MEMORY_GATEWAY.USER_ID).catch(() => {});
  CustomerHelper.setSignedIn(false);
  return [getProfile.failure(NO_MEMBER), getCart(), getCartTotals()];
}

const NO_MEMBER = { status: 401, message: "" };

const loadAccount = () => [getWishlist(), getCardStore(), getOrderGroupsStatus(), getRecentViewProducts()];

function welcome(customer: Customer): Action[] {
  becomeMember();
  noteProfile(customer);

  const cartId = CartHelper.guestCartId();
  // Without a cart another window has brought the goods along.
  if (!cartId) settleGuestsPlan(true);
  const loadCart = cartId
    ? [mergeCart({ customerId: customer.id ?? 0, storeId: customer.store_id ?? 0, cartId })]
    : [getCart(), getCartTotals()];
  return [getProfile.success(customer), ...loadCart, ...loadAccount()];
}

/** For all who follow the member without reading the profile themselves. */
export function noteProfile(customer: Customer): void {
  CustomerHelper.setUserId(customer.id);
  CustomerHelper.setUserCardNumber(new CustomerHelper(customer).getUserCardNumber());
  void storage.saveString(MEMORY_GATEWAY.USER_ID, String(customer.id ?? "")).catch(() => {});
  sessionEvents.profileLoaded(customer);
}

/** Only a refused token ends a sign-in: on a bad line a member stays one, though the profile is missing. */
async function goOnWithout(error: APIError, wait: Task["wait"]): Promise<Action[]> {
  const isMember = error.status !== 401;
  if (isMember) {
    CustomerHelper.setUserId((await wait(storage.get(MEMORY_GATEWAY.USER_ID).catch(() => null))) ?? "");
    becomeMember();
  } else {
    forgetMember();
    CustomerHelper.setSignedIn(false);
  }
  return [getProfile.failure(error), getCart(), getCartTotals(), ...(isMember ? loadAccount() : [])];
}
