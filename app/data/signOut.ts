// What the functions in this file delete when a session ends:
//
// | function                  | saved member data     | saved orders, choices | open screens                 |
// | ------------------------- | --------------------- | --------------------- | ---------------------------- |
// | `signOut`                 | yes                   | yes                   | all                          |
// | `endExpiredSession`       | yes                   | no                    | all, but not during payments |
// | `handleSignOutInOtherTab` | left to the other tab | only guests' choices  | all, but not during payments |

import type { Dispatch } from "redux";
import { CMS } from "../config/contentConstants";
import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { CartHelper } from "../domain/cart/CartHelper";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { getAppConfig } from "../gateway/AppConfig";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { appEvents } from "../platform/appEvents";
import { facebookSignIn } from "../platform/facebookSignIn";
import { googleSignIn } from "../platform/googleSignIn";
import { NavigationController } from "../routing/NavigationController";
import { type RouteName, Routes } from "../routing/Routes";
import { getCart, getCartTotals } from "../state/cart";
import { getProfile, refreshProfile } from "../state/customer";
import { getCMS } from "../state/home";
import type { Action } from "../state/ReducerHelper";
import { getString } from "../theme/getString";
import { reloadOrCreateCart } from "./cart/reloadOrCreateCart";
import { deleteAllSavedOrders } from "./checkout/savedOrders";
import { clearCheckoutChoices, GUEST_ID } from "./checkoutChoices";
import { waitForPendingChanges } from "./epicMiddleware";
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

function deleteSavedMemberData(): void {
  const storage = new StorageGateway();
  for (const key of MEMBER_STORAGE_KEYS) void runAndLogErrors(() => storage.clear(key));
}

/** Makes the shopper a guest with a new cart and opens the account tab. `navigate` can then open another screen. */
export function signOut(navigate: () => void = () => {}): void {
  // At app launch, members also count as not signed in until the profile request has responded.
  const isGuest = CustomerHelper.isSessionKnown() && !CustomerHelper.isSignedIn();
  // Links to the registration also call this function for guests, who keep their cart.
  if (isGuest) {
    navigate();
    return;
  }
  deleteAllSavedOrders();
  for (const memberId of [CustomerHelper.userId(), GUEST_ID]) clearCheckoutChoices({ memberId });
  endSession({ navigate });
}

type ScreenOptions = {
  /** The current tab keeps its screens if it shows one of these routes. */
  routesToKeepOpen?: readonly RouteName[];
  navigate?: () => void;
};

function endSession(screenOptions: ScreenOptions, contentPageId: string = CMS.HOME_PAGE_ID): void {
  deleteSavedMemberData();
  switchToGuest(screenOptions);
  // The guest's cart still exists if its items couldn't be moved to the member's cart.
  reloadOrCreateCart();
  dispatch(getCMS(contentPageId));
}

/** Long enough for a slow connection. Without a connection, the member is signed out after this time. */
const PENDING_CHANGES_TIMEOUT_MS = 10_000;

export async function signOutAfterPendingChanges(navigate?: () => void): Promise<void> {
  const changes = waitForPendingChanges(dispatch as Dispatch<Action>).then(() => true);
  const areChangesSaved = await withTimeout(changes, PENDING_CHANGES_TIMEOUT_MS);
  signOut(navigate);
  if (!areChangesSaved) appEvents.emit("failure", getString("changeOutcomeUnknown"));
}

function switchToGuest({ routesToKeepOpen = [], navigate = () => {} }: ScreenOptions): void {
  // At app launch, no screen shows member data yet, so keep the product that a link has opened.
  const canScreensShowMemberData = CustomerHelper.isSessionKnown();
  CustomerHelper.setSignedIn(false);
  const steps = [
    () => canScreensShowMemberData && closeScreensExcept(routesToKeepOpen),
    navigate,
    sessionEvents.signedOut,
    facebookSignIn.signOut,
    () => googleSignIn.signOut(getAppConfig().googleClientId),
  ];
  for (const step of steps) void runAndLogErrors(step);
  CartHelper.setQuoteId("");
  CustomerHelper.setUserId("");
  CustomerHelper.setUserCardNumber("");
  // Despite its name, this action resets all slices that contain session data.
  dispatch(refreshProfile());
}

/**
 * Called when the back end rejects the member's token. The payment screens, the saved orders and the checkout choices
 * stay, because the shopper can still finish the order. The home screen then shows the page `contentPageId`.
 */
export function endExpiredSession(contentPageId?: string): void {
  endSession({ routesToKeepOpen: [Routes.CheckoutWeb, Routes.CheckoutFinal] }, contentPageId);
  appEvents.emit("failure", getString("sessionExpired"));
}

/**
 * Called after a sign-out in another browser tab. That tab has already updated the storage and created the guest's
 * cart.
 */
export function handleSignOutInOtherTab(): void {
  clearCheckoutChoices({ memberId: GUEST_ID });
  if (!CustomerHelper.isSignedIn()) {
    // This tab may still be loading the profile with the deleted token. The new request replaces that one, and makes
    // the shopper a guest.
    dispatch(getProfile());
    return;
  }
  // On the payment provider's page, the shopper can still pay the order.
  switchToGuest({ routesToKeepOpen: [Routes.CheckoutWeb] });
  for (const request of [getCart(), getCartTotals(), getCMS(CMS.HOME_PAGE_ID)]) dispatch(request);
  appEvents.emit("failure", getString("sessionExpired"));
}

/** Closes the screens of all tabs, because any of them can show the member's orders, addresses or searches. */
function closeScreensExcept(routesToKeepOpen: readonly RouteName[]): void {
  if (routesToKeepOpen.some(NavigationController.isRouteVisible)) NavigationController.resetOtherTabs();
  else NavigationController.navigateWithReset(Routes.MoreStack);
}

/** Logs errors instead of throwing them, because a blocked service or a full storage mustn't prevent the next steps. */
async function runAndLogErrors(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    console.warn(error);
  }
}
