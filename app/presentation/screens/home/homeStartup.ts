// What the rest of the shop counts on once the home page stands. None of it is waited for.

import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";

/** Links that campaigns and messages brought wait until there is a page to open them from. */
export function openPendingLinks(): void {
  MemoryGateway.set("HomeLoaded", true);
  AppsflyerGateway.handleDeeplink();
  InsiderGateway.handleInsiderDeeplink();
}

/** Waits until it is known whether a member is signed in. */
export async function reportHomeView(): Promise<void> {
  if (await CustomerHelper.checkSignedIn()) GTMGateway.sendUserId(CustomerHelper.userId());
  GTMGateway.sendScreenViewEvent("HomeScreen");
}
