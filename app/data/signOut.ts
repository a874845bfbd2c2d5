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
import { reloadOrCreateCart } from "./cart/reloadOrCreateCart";
import { deleteAllSavedOrders } from "./checkout/savedOrders";
import { clearCheckoutChoices } from "./checkoutChoices";
import { waitForMemberChanges } from "./epicMiddleware";
import { sessionEvents } from "./sessionEvents";
import { withTimeout } from "./withTimeout";

const MEMBER_STORAGE_KEYS = [
  TokenType.Customer,
  MEMORY_GATEWAY.USER_ID,
  MEMORY_GATEWAY.LINKING_GOPAY_URL,
  MEMORY_GATEWAY.GOPAY_AUTHCODE,
  MEMORY_GATEWAY.LINKING_OVO_DATA,
  MEMORY_GATEWAY.PAYMENT_METHOD,
  MEMORY_GATEWAY.RECENT_SEARCH_KEYWORDS,
];

/** Removes what the device keeps of a member. */
export function deleteSavedMemberData(): void {
  const storage = new StorageGateway();
  for (const key of MEMBER_STORAGE_KEYS) void runSafely(() => storage.clear(key));
}

/** Makes a member a guest with a new cart. `navigate` may lead on from the guest's account, which shows then. */
export function signOut(navigate: () => void = () => {}, isExpired = false): void {
  // Links that invite to register sign out first. Who has long been a guest keeps the cart.
  if (SessionListener.getInstance().hasResolved && !CustomerHelper.isSignedIn()) {
    navigate();
    return;
  }

  deleteSavedMemberData();
  // Whose login has ended goes on with the order after signing in again, and finds those that are made or paid meanwhile.
  if (!isExpired) {
    deleteAllSavedOrders();
    clearCheckoutChoices();
    clearCheckoutChoices({ memberId: "" });
  }
  switchToGuest(navigate, isExpired ? closeScreensExcept(Routes.CheckoutWeb, Routes.CheckoutFinal) : closeAllScreens);
  // What the member had chosen as a guest is still there when it could not be brought into the member's cart.
  reloadOrCreateCart();
  dispatch(getCMS(CMS.HOME_PAGE_ID));
}

/** Long enough for a slow line. On a dead one nobody is held in an account. */
const PENDING_CHANGES_TIMEOUT_MS = 10_000;

/** The member's own sign-out: what was changed right before is saved first. */
export async function signOutAfterPendingChanges(navigate?: () => void): Promise<void> {
  const changes = waitForMemberChanges(dispatch as Dispatch<Action>).then(() => true);
  const isSaved = await withTimeout(changes, PENDING_CHANGES_TIMEOUT_MS);
  signOut(navigate);
  if (!isSaved) appEvents.emit("failure", getString("changeOutcomeUnknown"));
}

function switchToGuest(navigate: () => void, closeScreens: () => void): void {
  CustomerHelper.setSignedIn(false);
  const steps = [
    closeScreens,
    navigate,
    sessionEvents.signedOut,
    socialLogin.logOutOfFacebook,
    socialLogin.logOutOfGoogle,
  ];
  for (const step of steps) void runSafely(step);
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
export function handleSignOutInOtherTab(): void {
  clearCheckoutChoices({ memberId: "" });
  if (!CustomerHelper.isSignedIn()) {
    // At the start the profile can be on its way, which would make a member of a guest.
    dispatch(getProfile());
    return;
  }
  switchToGuest(() => {}, closeScreensExcept(Routes.CheckoutWeb));
  for (const request of [getCart(), getCartTotals(), getCMS(CMS.HOME_PAGE_ID)]) dispatch(request);
  appEvents.emit("failure", getString("sessionExpired"));
}

/** In each tab pages can stand that show the member's orders, addresses or searches. */
function closeAllScreens(): void {
  NavigationController.navigateWithReset(Routes.MoreStack);
}

const closeScreensExcept = (...routes: RouteName[]) =>
  routes.some(NavigationController.isRouteVisible) ? NavigationController.resetOtherTabs : closeAllScreens;

/** A blocked service or a full device must not stop the steps that follow. */
async function runSafely(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    console.warn(error);
  }
}
