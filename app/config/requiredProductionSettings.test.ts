import { requiredProductionSettings } from "./requiredProductionSettings";

test("a build for production that is given what it needs holds nothing of the stand-in", () => {
  for (const name of requiredProductionSettings) process.env[name] = "given";
  const { integration, staging, standInUrl, ...ofShoppers } = require("./settings").settings;
  expect(integration.endpoint).toBe(standInUrl);
  const invented = new RegExp(`${standInUrl}|${integration.token}|000-000|Contoh`);
  expect(JSON.stringify(ofShoppers)).not.toMatch(invented);
});
