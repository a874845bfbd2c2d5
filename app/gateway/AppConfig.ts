import { type AppConfig, environments } from "../config/environments";
import { builtApplicationId, selectEnvironment } from "../config/selectEnvironment";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "./MemoryGateway";

export const getAppConfig = (): Readonly<AppConfig> =>
  environments[selectEnvironment(MemoryGateway.get(MEMORY_GATEWAY.APP_ID) ?? builtApplicationId)];
