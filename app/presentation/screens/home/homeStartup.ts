import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";

/** Links from campaigns and push messages wait until the home screen is open. */
export function openPendingLinks(): void {
  MemoryGateway.set("HomeLoaded", true);
  AppsflyerGateway.handleDeeplink();
  InsiderGateway.handleInsiderDeeplink();
}

export const holdLinksBack = () => MemoryGateway.set("HomeLoaded", null);

export async function reportHomeView(): Promise<void> {
  if (await CustomerHelper.checkSignedIn()) GTMGateway.sendUserId(CustomerHelper.userId());
  GTMGateway.sendScreenViewEvent("HomeScreen");
}
