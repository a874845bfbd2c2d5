import { environments } from "../config/environments";
import { AppId } from "../config/selectEnvironment";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { getAppConfig } from "./AppConfig";
import { MemoryGateway } from "./MemoryGateway";

test.each([
  ["None", null, environments.Integration],
  ["None", AppId.Integration, environments.Integration],
  ["None", AppId.Staging, environments.Staging],
  ["None", AppId.Production, environments.Production],
  ["None", "com.example.other", environments.Production],
  ["Staging", AppId.Production, environments.Staging],
  ["Production", AppId.Integration, environments.Production],
  ["Typo", AppId.Integration, environments.Production],
])("selects the environment for the setting %j and the application id %j", (name, appId, environment) => {
  process.env.EXPO_PUBLIC_ENVIRONMENT = name;
  MemoryGateway.set(MEMORY_GATEWAY.APP_ID, appId);
  expect(getAppConfig()).toBe(environment);
});

test("selects the environment of a browser build, which has no application id of its own", () => {
  Object.assign(process.env, { EXPO_PUBLIC_ENVIRONMENT: "", EXPO_PUBLIC_APPLICATION_ID: AppId.Staging });
  jest.isolateModules(() => {
    const { device } = jest.requireActual("../platform/device.web");
    const { selectEnvironment } = jest.requireActual("../config/selectEnvironment");
    expect(selectEnvironment(device.applicationId)).toBe("Staging");
  });
});

test("takes the numbers and folders of each environment's server from its settings", () => {
  const names = ["Integration", "Staging", "Production"] as const;
  for (const name of names)
    for (const setting of ["ATTRIBUTE_SET", "PICTURE_FOLDER", "DETAIL_PICTURE_FOLDER"])
      process.env[`EXPO_PUBLIC_${name.toUpperCase()}_${setting}`] = `${name} ${setting}`;
  jest.isolateModules(() => {
    const config = jest.requireActual("../config/environments");
    for (const name of names)
      expect(config.environments[name]).toMatchObject({
        attributeSetId: `${name} ATTRIBUTE_SET`,
        mediaSuffix: `/media/catalog/product/cache/${name} PICTURE_FOLDER`,
        mediaDetailSuffix: `/media/catalog/product/cache/${name} DETAIL_PICTURE_FOLDER`,
      });
  });
});
