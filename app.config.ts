import type { ExpoConfig } from "expo/config";
import { version } from "./package.json";

const config: ExpoConfig = {
  name: "Kelvanti",
  slug: "kelvanti",
  version,
  scheme: "kelvanti",
  orientation: "portrait",
  platforms: ["android", "ios", "web"],
  android: { package: process.env.EXPO_PUBLIC_APP_ID ?? "com.kelvanti.shop.integration" },
  ios: { bundleIdentifier: process.env.EXPO_PUBLIC_APP_ID ?? "com.kelvanti.shop.integration", supportsTablet: true },
  web: { bundler: "metro", output: "single" },
};

export default config;
