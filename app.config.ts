import type { ExpoConfig } from "expo/config";
import { requiredProductionSettings } from "./app/config/requiredProductionSettings.ts";
import { version } from "./package.json";
import { withNativeProject } from "./scripts/nativeProject.ts";

const applicationId = process.env.APPLICATION_ID || "com.kelvanti.shop.integration";

// As the running application sees it: a name or an id that it doesn't know stands for the shop itself.
const environment = process.env.EXPO_PUBLIC_ENVIRONMENT || "None";
const testApplicationIds = [
  process.env.EXPO_PUBLIC_INTEGRATION_APP_ID || "com.kelvanti.shop.integration",
  process.env.EXPO_PUBLIC_STAGING_APP_ID || "com.kelvanti.shop.staging",
];
const isProduction =
  environment === "None"
    ? !testApplicationIds.includes(applicationId)
    : !["Integration", "Staging"].includes(environment);

if (isProduction) {
  const missing = requiredProductionSettings.filter((name) => !process.env[name]);
  if (missing.length > 0) throw new Error(`A build for production needs these settings too: ${missing.join(", ")}.`);
  // Whoever shares the line could read along, and answer in the shop's place.
  const insecureSettings = Object.keys(process.env).filter(
    (name) => /^EXPO_PUBLIC_(?!INTEGRATION|STAGING)/.test(name) && process.env[name]?.startsWith("http:"),
  );
  if (insecureSettings.length > 0)
    throw new Error(`In a build for production these addresses must begin with https: ${insecureSettings.join(", ")}.`);
}

// The stores take each number once.
const buildNumber = process.env.BUILD_NUMBER || "1";
if (!/^[1-9]\d*$/.test(buildNumber)) throw new Error(`BUILD_NUMBER is no whole number: ${buildNumber}`);

// Links on the shop's web address open the application.
const webAddress = process.env.EXPO_PUBLIC_WEB_ADDRESS;
const webHosts = webAddress?.startsWith("https://") ? [new URL(webAddress).host] : [];

// Scripts from outside run only when they carry a valid signature: without a certificate there are no updates at all.
const certificate = process.env.UPDATES_CERTIFICATE;

// What iOS tells the shopper when it asks; `false` stands for what the shop never asks.
const locationInUseReason = "Lokasi Anda dipakai untuk menunjukkan toko Kelvanti yang terdekat.";
const locationAlwaysReason = `${locationInUseReason} Anda juga dapat menerima penawaran saat berada di dekatnya.`;

const logoFolder = "./app/theme/assets/image/logo";

const config: ExpoConfig = {
  name: "Kelvanti",
  slug: "kelvanti",
  version,
  scheme: "kelvanti",
  orientation: "portrait",
  platforms: ["android", "ios", "web"],
  icon: `${logoFolder}/app_icon.png`,
  android: {
    package: applicationId,
    versionCode: Number(buildNumber),
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: `${logoFolder}/app_icon_front.png`,
      monochromeImage: `${logoFolder}/app_icon_front.png`,
      backgroundColor: "#EB0029",
    },
    permissions: ["android.permission.POST_NOTIFICATIONS"],
    // Template and packages ask for these, but nothing in the shop uses them.
    blockedPermissions: [
      "android.permission.READ_EXTERNAL_STORAGE",
      "android.permission.WRITE_EXTERNAL_STORAGE",
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.VIBRATE",
      "com.google.android.gms.permission.AD_ID",
    ],
    intentFilters: webHosts.map((host) => ({
      action: "VIEW",
      autoVerify: true,
      category: ["BROWSABLE", "DEFAULT"],
      data: [{ scheme: "https", host }],
    })),
  },
  ios: {
    bundleIdentifier: applicationId,
    buildNumber,
    supportsTablet: true,
    // The words that iOS adds, as over a marked text, are in the application's language, not in the phone's.
    infoPlist: { CFBundleDevelopmentRegion: "id", CFBundleLocalizations: ["id"] },
    // Not everyone who builds may sign an application that names domains, not even with none.
    ...(webHosts.length > 0 && { associatedDomains: webHosts.map((host) => `applinks:${host}`) }),
  },
  web: { bundler: "metro", output: "single" },
  // The browser fetches what later pages share along with the first of them, not with the shop itself.
  experiments: { chunking: { mode: "granular" } },
  updates: certificate
    ? {
        url: process.env.UPDATES_ADDRESS,
        codeSigningCertificate: certificate,
        codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
      }
    : { enabled: false },
  runtimeVersion: { policy: "appVersion" },
  plugins: [
    // What the phone shows until the shop's own start screen is there, which goes on with the same mark on the same red.
    ["expo-splash-screen", { image: `${logoFolder}/logoWhite@3x.png`, imageWidth: 100, backgroundColor: "#F11A1A" }],
    ["expo-secure-store", { faceIDPermission: false }],
    [
      "expo-location",
      {
        locationWhenInUsePermission: locationInUseReason,
        locationAlwaysPermission: locationAlwaysReason,
        locationAlwaysAndWhenInUsePermission: locationAlwaysReason,
        locationFullAccuracyPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      "react-native-maps",
      {
        androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_ANDROID_MAP_KEY,
        iosGoogleMapsApiKey: process.env.EXPO_PUBLIC_IOS_MAP_KEY,
      },
    ],
    [
      "expo-tracking-transparency",
      { userTrackingPermission: "Data ini membantu kami menampilkan penawaran yang sesuai untuk Anda." },
    ],
  ],
};

export default withNativeProject(config);
