import { type AppConfig, AppEnvironment, AppId, environments } from "../config/environments";
import { settings } from "../config/settings";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "./MemoryGateway";

/** An application with an unknown id uses the production environment. */
export function getAppConfig(): Readonly<AppConfig> {
  const isForced = settings.environment !== AppEnvironment.Auto;
  const appId = MemoryGateway.get(MEMORY_GATEWAY.APP_ID) ?? AppId.Integration;
  const isInForce = (name: keyof typeof AppId) => (isForced ? settings.environment === name : appId === AppId[name]);

  if (isInForce("Integration")) return environments.Integration;
  if (isInForce("Staging")) return environments.Staging;
  return environments.Production;
}
