// The scripts that build the application also use this file, so it must not import React Native.

export const AppEnvironment = {
  Integration: "Integration",
  Staging: "Staging",
  Production: "Production",
  /** The application id selects the environment. */
  Auto: "None",
} as const;

export const AppId = {
  Integration: process.env.EXPO_PUBLIC_INTEGRATION_APP_ID || "com.kelvanti.shop.integration",
  Staging: process.env.EXPO_PUBLIC_STAGING_APP_ID || "com.kelvanti.shop.staging",
  Production: process.env.EXPO_PUBLIC_PRODUCTION_APP_ID || "com.kelvanti.shop",
};

/** The id that this build was made for: the setting `APPLICATION_ID`, or the id of the chosen environment. */
export const builtApplicationId = process.env.EXPO_PUBLIC_APPLICATION_ID || AppId[selectEnvironment(AppId.Integration)];

/** Unless a setting names the environment, the application id decides. Unknown names and ids mean production. */
export function selectEnvironment(applicationId: string): keyof typeof AppId {
  const setting = process.env.EXPO_PUBLIC_ENVIRONMENT || AppEnvironment.Auto;
  const testEnvironments = ["Integration", "Staging"] as const;
  const isSelected = (name: keyof typeof AppId) =>
    setting === AppEnvironment.Auto ? AppId[name] === applicationId : name === setting;
  return testEnvironments.find(isSelected) ?? "Production";
}
