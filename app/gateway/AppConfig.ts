import { type AppConfig, AppEnvironment, AppId, environments } from "../config/environments";
import { settings } from "../config/settings";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "./MemoryGateway";

export function getAppConfig(): Readonly<AppConfig> {
  const appId = MemoryGateway.get(MEMORY_GATEWAY.APP_ID) ?? AppId.Integration;
  const isSelected = (name: keyof typeof AppId) =>
    settings.environment === AppEnvironment.Auto ? appId === AppId[name] : settings.environment === name;

  if (isSelected("Integration")) return environments.Integration;
  if (isSelected("Staging")) return environments.Staging;
  return environments.Production;
}
