// Connects all outside services in a test. Import this file first. The packages are real, but their native modules only
// record calls: `expect(NativeModules.RNAppsFlyer.logEventWithPromise).toHaveBeenCalledWith(…)`.

import { readdirSync } from "node:fs";
import { join } from "node:path";
import { NativeModules } from "react-native";

// In tests, the application id is "mock". Unknown ids select the production environment.
Object.assign(process.env, {
  EXPO_PUBLIC_CRASH_REPORT_ADDRESS: "https://key@crash.example/1",
  EXPO_PUBLIC_PRODUCTION_APPSFLYER_DEV_KEY: "developer-key",
  EXPO_PUBLIC_PRODUCTION_BOT_ID: "bot-id",
  EXPO_PUBLIC_PRODUCTION_GOOGLE_CLIENT_ID: "client-id",
});

const createMethod = (response?: unknown) => jest.fn(async () => response);

/** Methods that aren't listed return nothing. */
const createNativeModule = (methods: Record<string, unknown> = {}) =>
  new Proxy(methods, { get: (module, name: string) => (module[name] ??= createMethod()) });

Object.assign(NativeModules, {
  FBAccessToken: createNativeModule({
    getCurrentAccessToken: jest.fn((respond) => respond({ accessToken: "budi-facebook" })),
  }),
  FBAppEventsLogger: createNativeModule(),
  FBAppLink: createNativeModule(),
  FBGraphRequest: createNativeModule(),
  FBLoginManager: createNativeModule({ logInWithPermissions: createMethod({ isCancelled: false }) }),
  FBSettings: createNativeModule(),
  NativeRNFBTurboApp: createNativeModule({
    getConstants: () => ({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: "[DEFAULT]" }, options: {} }],
      FIREBASE_RAW_JSON: "{}",
    }),
  }),
  // Firebase only finds the methods that are listed.
  NativeRNFBTurboAnalytics: { logEvent: createMethod(), setUserId: createMethod(), setUserProperty: createMethod() },
  NativeRNFBTurboPerf: { startHttpMetric: createMethod(), stopHttpMetric: createMethod() },
  RNAppsFlyer: createNativeModule(),
  RNGoogleSignin: createNativeModule({
    getConstants: () => ({}),
    signIn: createMethod({ user: { email: "budi@mail.co", name: "Budi" } }),
    getTokens: createMethod({ accessToken: "budi-google" }),
  }),
  RNSentry: createNativeModule({ initNativeSdk: createMethod(true) }),
  YMChat: createNativeModule(),
});

// Jest would load the variant for browsers, unlike the bundler.
const firebaseModule = "@react-native-firebase/app/dist/module/internal/nativeModule";
jest.doMock(firebaseModule, () => jest.requireActual(`${firebaseModule}.android`));

for (const file of readdirSync(__dirname)) {
  const [, name] = /(.*)\.connected\.tsx?$/.exec(file) ?? [];
  if (name) jest.doMock(join(__dirname, name), () => jest.requireActual(join(__dirname, file)));
}
