// Decides which services outside the shop belong to a build. The native projects and the bundler follow the table below.

import "./loadSettings.ts";
import { builtApplicationId, selectEnvironment } from "../app/config/selectEnvironment.ts";

export type PhonePlatform = "android" | "ios";

type OutsideService = {
  packages: string[];
  /** The service belongs to a build if all of these settings are given. */
  settings: string[];
  platforms: PhonePlatform[];
  /** Modules in `app/platform/`. If the service is connected, phones use `NAME.connected.ts` instead of `NAME.ts`. */
  modules: string[];
  /** Config plugins that prepare the native projects for the packages. */
  plugins?: [name: string, options: unknown][];
};

export const environment = selectEnvironment(builtApplicationId);

/** Example: with the staging environment, "BOT_ID" becomes "EXPO_PUBLIC_STAGING_BOT_ID". */
export const getEnvironmentSetting = (name: string) => `EXPO_PUBLIC_${environment.toUpperCase()}_${name}`;

const { SENTRY_ORG, SENTRY_PROJECT, SENTRY_AUTH_TOKEN } = process.env;

const services = {
  crashReports: {
    packages: ["@sentry/react-native"],
    settings: ["EXPO_PUBLIC_CRASH_REPORT_ADDRESS"],
    platforms: ["android", "ios"],
    modules: ["crashReporter"],
    plugins: [
      [
        "@sentry/react-native/expo",
        {
          organization: SENTRY_ORG,
          project: SENTRY_PROJECT,
          // Without these settings, the upload of the source maps would make the build fail.
          disableAutoUpload: !SENTRY_AUTH_TOKEN,
        },
      ],
    ],
  },
  analytics: {
    packages: ["@react-native-firebase/app", "@react-native-firebase/analytics", "@react-native-firebase/perf"],
    settings: ["FIREBASE_FOLDER"],
    platforms: ["android", "ios"],
    modules: ["analytics", "performanceMetric", "trackingPermission"],
    plugins: [["@react-native-firebase/app", {}]],
  },
  attribution: {
    packages: ["react-native-appsflyer"],
    settings: [getEnvironmentSetting("APPSFLYER_DEV_KEY")],
    platforms: ["android", "ios"],
    modules: ["attribution", "trackingPermission"],
  },
  googleSignIn: {
    packages: ["@react-native-google-signin/google-signin"],
    settings: [getEnvironmentSetting("GOOGLE_CLIENT_ID")],
    platforms: ["android"],
    modules: ["googleSignIn"],
  },
  appleSignIn: {
    packages: ["expo-apple-authentication"],
    settings: ["APPLE_SIGN_IN"],
    platforms: ["ios"],
    modules: ["appleSignIn"],
  },
  facebook: {
    packages: ["react-native-fbsdk-next"],
    settings: ["FACEBOOK_APP_ID", "FACEBOOK_CLIENT_TOKEN"],
    platforms: ["android"],
    modules: ["facebookSignIn", "FacebookAppLink", "socialEvents"],
  },
  chat: {
    packages: ["ymchat-react-native"],
    settings: [getEnvironmentSetting("BOT_ID")],
    platforms: ["android"],
    modules: ["chat"],
  },
} satisfies Record<string, OutsideService>;

export type ServiceName = keyof typeof services;

export function isConnected(name: ServiceName, platform: PhonePlatform): boolean {
  const { settings, platforms }: OutsideService = services[name];
  return platforms.includes(platform) && settings.every((setting) => process.env[setting]);
}

const serviceNames = Object.keys(services) as ServiceName[];

export const getConnectedServices = (platform: PhonePlatform): ServiceName[] =>
  serviceNames.filter((name) => isConnected(name, platform));

/** Settings that only work together. */
export const settingGroups: string[][] = [
  ...Object.values(services).map(({ settings }) => settings),
  ...(isConnected("crashReports", "android") ? [["SENTRY_ORG", "SENTRY_PROJECT", "SENTRY_AUTH_TOKEN"]] : []),
  ["UPDATES_ADDRESS", "UPDATES_CERTIFICATE"],
];

export const getConnectedModules = (platform: PhonePlatform): string[] =>
  getConnectedServices(platform).flatMap((name) => services[name].modules);

/** Packages that the native project of this platform must not contain. */
export const getUnusedPackages = (platform: PhonePlatform): string[] =>
  serviceNames.filter((name) => !isConnected(name, platform)).flatMap((name) => services[name].packages);

export const getServicePlugins = (): [name: string, options: unknown][] =>
  serviceNames
    .filter((name) => isConnected(name, "android") || isConnected(name, "ios"))
    .flatMap((name) => (services[name] as OutsideService).plugins ?? []);
