import { neededByShoppers } from "./neededSettings";

test("a build for production that is given what it needs holds nothing of the stand-in", () => {
  for (const name of neededByShoppers) process.env[name] = "given";
  const { integration, staging, standInAddress, ...ofShoppers } = require("./settings").settings;
  expect(integration.endpoint).toBe(standInAddress);
  const invented = new RegExp(`${standInAddress}|${integration.token}|000-000|Contoh`);
  expect(JSON.stringify(ofShoppers)).not.toMatch(invented);
});
