// Decides which services outside the shop belong to a build. The native projects and the bundler follow the table below.

import "./loadSettings.ts";
import { builtApplicationId, selectEnvironment } from "../app/config/selectEnvironment.ts";

export type PhonePlatform = "android" | "ios";

type OutsideService = {
  packages: string[];
  /**
   * The settings that the service needs. It doesn't work on platforms that are missing here. Expo adds some packages to
   * iOS even if `react-native.config.ts` excludes them, so `package.json` excludes them there, too.
   */
  settings: { [platform in PhonePlatform]?: string[] };
  /** Modules in `app/platform/`. If the service is connected, phones use `NAME.connected.ts` instead of `NAME.ts`. */
  modules: string[];
  /** Config plugins that prepare the native projects for the packages. */
  plugins?: [name: string, options: unknown][];
};

const environment = `EXPO_PUBLIC_${selectEnvironment(builtApplicationId).toUpperCase()}`;

const { SENTRY_ORG, SENTRY_PROJECT, SENTRY_AUTH_TOKEN } = process.env;
const attributionKey = `${environment}_APPSFLYER_DEV_KEY`;

const services = {
  crashReports: {
    packages: ["@sentry/react-native"],
    settings: { android: ["EXPO_PUBLIC_CRASH_REPORT_ADDRESS"], ios: ["EXPO_PUBLIC_CRASH_REPORT_ADDRESS"] },
    modules: ["crashReporter"],
    plugins: [
      [
        "@sentry/react-native/expo",
        {
          organization: SENTRY_ORG,
          project: SENTRY_PROJECT,
          // Without all of these settings, the upload of the source maps would make the build fail.
          disableAutoUpload: !(SENTRY_ORG && SENTRY_PROJECT && SENTRY_AUTH_TOKEN),
        },
      ],
    ],
  },
  analytics: {
    packages: ["@react-native-firebase/app", "@react-native-firebase/analytics", "@react-native-firebase/perf"],
    settings: { android: ["FIREBASE_FOLDER"], ios: ["FIREBASE_FOLDER"] },
    modules: ["analytics", "performanceMetric"],
    plugins: [["@react-native-firebase/app", {}]],
  },
  attribution: {
    packages: ["react-native-appsflyer"],
    settings: { android: [attributionKey], ios: [attributionKey, `${environment}_APP_STORE_ID`] },
    modules: ["attribution"],
  },
  googleSignIn: {
    packages: ["@react-native-google-signin/google-signin"],
    settings: { android: [`${environment}_GOOGLE_CLIENT_ID`] },
    modules: ["googleSignIn"],
  },
  facebook: {
    packages: ["react-native-fbsdk-next"],
    settings: { android: ["FACEBOOK_APP_ID", "FACEBOOK_CLIENT_TOKEN"] },
    modules: ["facebookSignIn", "FacebookAppLink", "socialEvents"],
  },
  chat: {
    packages: ["ymchat-react-native"],
    settings: { android: [`${environment}_BOT_ID`] },
    modules: ["chat"],
  },
} satisfies Record<string, OutsideService>;

export type ServiceName = keyof typeof services;

export function isConnected(name: ServiceName, platform: PhonePlatform): boolean {
  const { settings }: OutsideService = services[name];
  return settings[platform]?.every((setting) => process.env[setting]) ?? false;
}

const serviceNames = Object.keys(services) as ServiceName[];

export const getConnectedServices = (platform: PhonePlatform): ServiceName[] =>
  serviceNames.filter((name) => isConnected(name, platform));

export const getConnectedModules = (platform: PhonePlatform): string[] =>
  getConnectedServices(platform).flatMap((name) => services[name].modules);

/** Packages that the native project of this platform must not contain. */
export const getUnusedPackages = (platform: PhonePlatform): string[] =>
  serviceNames.filter((name) => !isConnected(name, platform)).flatMap((name) => services[name].packages);

export const getServicePlugins = (): [name: string, options: unknown][] =>
  serviceNames
    .filter((name) => isConnected(name, "android") || isConnected(name, "ios"))
    .flatMap((name) => (services[name] as OutsideService).plugins ?? []);
