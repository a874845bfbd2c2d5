import type { Dispatch } from "redux";
import { CMS } from "../config/contentConstants";
import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { SessionListener } from "../domain/member/SessionListener";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { socialLogin } from "../platform/socialLogin";
import { NavigationController } from "../routing/NavigationController";
import { type RouteName, Routes } from "../routing/Routes";
import { getCart, getCartTotals } from "../state/cart";
import { getProfile, refreshProfile } from "../state/customer";
import { getCMS } from "../state/home";
import type { Action } from "../state/ReducerHelper";
import { getString } from "../theme/getString";
import { renewCart } from "./cart/renewCart";
import { deleteAllSavedOrders } from "./checkout/savedOrders";
import { changesOfMember } from "./flowRunner";
import { inTime } from "./inTime";
import { forgetOrderPlan } from "./planInHand";
import { sessionEvents } from "./sessionEvents";

const MEMBERS_ENTRIES = [
  TokenType.Customer,
  MEMORY_GATEWAY.USER_ID,
  MEMORY_GATEWAY.LINKING_GOPAY_URL,
  MEMORY_GATEWAY.GOPAY_AUTHCODE,
  MEMORY_GATEWAY.LINKING_OVO_DATA,
  MEMORY_GATEWAY.PAYMENT_METHOD,
  MEMORY_GATEWAY.RECENT_SEARCH_KEYWORDS,
];

/** Removes what the device keeps of a member. */
export function forgetMember(): void {
  const storage = new StorageGateway();
  for (const key of MEMBERS_ENTRIES) void attempt(() => storage.clear(key));
}

/** Makes a member a guest with a new cart. `navigate` may lead on from the guest's account, which shows then. */
export function signOut(navigate: () => void = () => {}, isExpired = false): void {
  // Links that invite to register sign out first. Who has long been a guest keeps the cart.
  if (SessionListener.getInstance().hasResolved && !CustomerHelper.isSignedIn()) {
    navigate();
    return;
  }

  forgetMember();
  // Whose login has ended goes on with the order after signing in again, and finds those that are made or paid meanwhile.
  if (!isExpired) {
    deleteAllSavedOrders();
    forgetOrderPlan();
    forgetOrderPlan({ memberId: "" });
  }
  becomeGuest(navigate, isExpired ? closeUnless(Routes.CheckoutWeb, Routes.CheckoutFinal) : closePages);
  // What the member had chosen as a guest is still there when it could not be brought into the member's cart.
  renewCart();
  dispatch(getCMS(CMS.HOME_PAGE_ID));
}

/** Long enough for a slow line. On a dead one nobody is held in an account. */
const CHANGES_WAIT_MS = 10_000;

/** The member's own sign-out: what was changed right before is saved first. */
export async function signOutOnceSaved(navigate?: () => void): Promise<void> {
  const changes = changesOfMember(dispatch as Dispatch<Action>).then(() => true);
  const isSaved = await inTime(changes, CHANGES_WAIT_MS);
  signOut(navigate);
  if (!isSaved) appEvents.emit("failure", getString("changeOutcomeUnknown"));
}

function becomeGuest(navigate: () => void, close: () => void): void {
  CustomerHelper.setSignedIn(false);
  const steps = [close, navigate, sessionEvents.signedOut, socialLogin.logOutOfFacebook, socialLogin.logOutOfGoogle];
  for (const step of steps) void attempt(step);
  CartHelper.setQuoteId("");
  CustomerHelper.setUserId("");
  CustomerHelper.setUserCardNumber("");
  // Empties every slice that holds the member's data.
  dispatch(refreshProfile());
}

/**
 * For a member whose token the back end no longer accepts. A bank's page needs no login to go on, and the page after it
 * tells of the order.
 */
export function endExpiredSession(): void {
  signOut(undefined, true);
  appEvents.emit("failure", getString("sessionExpired"));
}

/** For a member who has signed out in another window. What the device keeps, the new guest's cart too, is that window's. */
export function followSignOut(): void {
  forgetOrderPlan({ memberId: "" });
  if (!CustomerHelper.isSignedIn()) {
    // At the start the profile can be on its way, which would make a member of a guest.
    dispatch(getProfile());
    return;
  }
  becomeGuest(() => {}, closeUnless(Routes.CheckoutWeb));
  for (const request of [getCart(), getCartTotals(), getCMS(CMS.HOME_PAGE_ID)]) dispatch(request);
  appEvents.emit("failure", getString("sessionExpired"));
}

/** In each tab pages can stand that show the member's orders, addresses or searches. */
function closePages(): void {
  NavigationController.navigateWithReset(Routes.MoreStack);
}

const closeUnless = (...kept: RouteName[]) =>
  kept.some(NavigationController.isRouteVisible) ? NavigationController.resetOtherTabs : closePages;

/** A blocked service or a full device must not stop the steps that follow. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    console.warn(error);
  }
}
