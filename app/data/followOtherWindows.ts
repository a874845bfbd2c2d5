import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { getProfile } from "../state/customer";
import { becomeMember } from "./customer/becomeMember";
import { readOrderPlans } from "./planInHand";
import { followSignOut } from "./signOut";

/** All windows of a browser have one login: who signs in or out in one of them has done so in all. */
export function followOtherWindows(): void {
  StorageGateway.onChangeInOtherTab((key, token) => {
    if (key === MEMORY_GATEWAY.MEMBERS_ORDER_PLAN) void readOrderPlans();
    if (key !== TokenType.Customer) return;
    if (!token) return followSignOut();
    becomeMember();
    dispatch(getProfile());
  });
}
