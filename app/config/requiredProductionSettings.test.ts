import { requiredProductionSettings } from "./requiredProductionSettings";

test("lists all settings whose default values must not be used in production", () => {
  for (const name of requiredProductionSettings) process.env[name] = "given";
  const { integration, staging, standInUrl, ...productionSettings } = require("./settings").settings;
  expect(integration.endpoint).toBe(standInUrl);
  const developmentValues = new RegExp(`${standInUrl}|${integration.token}|000-000|Contoh`);
  expect(JSON.stringify(productionSettings)).not.toMatch(developmentValues);
});
