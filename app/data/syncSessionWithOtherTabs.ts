import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { getProfile } from "../state/customer";
import { restoreCheckoutChoices } from "./checkoutChoices";
import { switchToMember } from "./customer/switchToMember";
import { handleSignOutInOtherTab } from "./signOut";

/** All tabs of a browser share one session, so a sign-in or sign-out in one tab counts for all. */
export function syncSessionWithOtherTabs(): void {
  StorageGateway.onChangeInOtherTab((key, text) => {
    if (key === MEMORY_GATEWAY.MEMBER_CHECKOUT_CHOICES) void restoreCheckoutChoices();
    const isToken = key === TokenType.Customer;
    if (isToken && !text) handleSignOutInOtherTab();
    if (isToken && text) {
      switchToMember();
      dispatch(getProfile());
    }
  });
}
