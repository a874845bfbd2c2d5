import { type AppConfig, AppEnvironment, AppId, environments } from "../config/environments";
import { settings } from "../config/settings";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "./MemoryGateway";

/** Unless the build's settings name an environment, the id of the installed application decides. */
export function getAppConfig(): Readonly<AppConfig> {
  const appId = MemoryGateway.get(MEMORY_GATEWAY.APP_ID) ?? AppId.Integration;
  const [environmentOfApp] = Object.entries(AppId).find(([, id]) => id === appId) ?? [];
  const environment = settings.environment === AppEnvironment.Auto ? environmentOfApp : settings.environment;
  return environments[environment as keyof typeof AppId] ?? environments.Production;
}
