import { MEMORY_GATEWAY } from "../config/Constants";
import { settings } from "../config/settings";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { AppsflyerGateway } from "../integrations/AppsflyerGateway";
import { InsiderGateway } from "../integrations/InsiderGateway";
import { YMChatGateway } from "../integrations/YMChatGateway";
import { crash } from "../platform/crash";
import { device } from "../platform/device";
import { appLanguages, configureLocalization } from "../presentation/theme/getString";

/** Where a member came from, until a link tells it. A registration sends it along. */
const NO_CAMPAIGN = { utm_campaign: "", utm_medium: "", utm_source: "", store: "150", code_value: 0, ref_value: "" };

/** Runs once, before anything is drawn. The application id comes first: it picks the environment that all others read. */
export function setUpServices(): void {
  configureLocalization(appLanguages.INDONESIA);
  MemoryGateway.set(MEMORY_GATEWAY.APP_ID, device.bundleId);
  InsiderGateway.setUp();
  YMChatGateway.setUp();
  crash.init(settings.crashReportAddress, ["Non-Error exception captured"]);
  AppsflyerGateway.setUp();
  if (!MemoryGateway.get("utm_params")) MemoryGateway.set("utm_params", NO_CAMPAIGN);
}
