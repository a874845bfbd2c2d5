/*
 * Sets the language, then starts the integrations and crash reports, turns on the scroll and tap
 * helpers, and finally shows failure events as alerts. All of this is started in one synchronous
 * pass, and values that several services share travel through `MemoryGateway`.
 */
import { settings } from "../config/settings";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { removeSecrets } from "../gateway/removeSecrets";
import { AppsflyerGateway } from "../integrations/AppsflyerGateway";
import { parseCampaign } from "../integrations/campaign";
import { connectServicesToSession } from "../integrations/connectServicesToSession";
import { InsiderGateway } from "../integrations/InsiderGateway";
import { YMChatGateway } from "../integrations/YMChatGateway";
import { appEvents } from "../platform/appEvents";
import { crashReporter } from "../platform/crashReporter";
import { device } from "../platform/device";
import { dragScroll } from "../platform/dragScroll";
import { tapCorrection } from "../platform/tapCorrection";
import { DropDownHolder } from "../presentation/components/feedback/DropDownHolder";
import { appLanguages, configureLocalization } from "../theme/getString";

export function setUpServices(): void {
  configureLocalization(appLanguages.INDONESIA);
  // The services below need this id to choose their environment, such as production.
  MemoryGateway.set(MEMORY_GATEWAY.APP_ID, device.applicationId);
  // Not awaited, so the services below may start before the device info is in memory.
  void DeviceHelper.loadDeviceInfoToMemory();
  InsiderGateway.setUp();
  YMChatGateway.setUp();
  const ignoredMessages = ["Non-Error exception captured"];
  crashReporter.init(settings.crashReportUrl, ignoredMessages, removeSecrets);
  AppsflyerGateway.setUp();
  // Keeps a campaign that is already stored, such as one that `openAdvertisement` took from a
  // link.
  if (!MemoryGateway.get("utm_params")) MemoryGateway.set("utm_params", parseCampaign());
  connectServicesToSession();
  dragScroll.enable();
  tapCorrection.enable();
  // The two events work as a pair: "failure" shows the alert, and "retry" closes it.
  appEvents.on("failure", (message) => DropDownHolder.showErrorAlert(message));
  appEvents.on("retry", DropDownHolder.closeError);
}
