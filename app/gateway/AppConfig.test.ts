import { AppId, environments } from "../config/environments";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { getAppConfig } from "./AppConfig";
import { MemoryGateway } from "./MemoryGateway";

test.each([
  [null, environments.Integration],
  [AppId.Integration, environments.Integration],
  [AppId.Staging, environments.Staging],
  [AppId.Production, environments.Production],
  ["com.example.other", environments.Production],
])("selects the environment for the application id %j", (appId, environment) => {
  MemoryGateway.set(MEMORY_GATEWAY.APP_ID, appId);
  expect(getAppConfig()).toBe(environment);
});
