import "./scripts/loadSettings.ts";
import { join, relative } from "node:path";
import type { ExpoConfig } from "expo/config";
import { builtApplicationId } from "./app/config/selectEnvironment.ts";
import { version } from "./package.json";
import { checkSettings } from "./scripts/buildSettings.ts";
import { withNativeProject } from "./scripts/nativeProject.ts";
import {
  environment,
  getConnectedModules,
  getConnectedServices,
  getServicePlugins,
} from "./scripts/outsideServices.ts";

checkSettings();

// The app stores accept each build number only once, so set `BUILD_NUMBER` for each upload.
const buildNumber = process.env.BUILD_NUMBER || "1";

const firebaseFolder = process.env.FIREBASE_FOLDER;

const getHosts = (url = "") => (url.startsWith("https://") ? [new URL(url).host] : []);
const websiteHosts = getHosts(process.env.EXPO_PUBLIC_WEB_ADDRESS);
/** Links to these hosts open the application instead of the browser. */
const appLinkHosts = [...websiteHosts, ...getHosts(process.env.EXPO_PUBLIC_APPSFLYER_ADDRESS)];

// Updates must be signed, so builds without a certificate can't be updated over the air.
const certificate = process.env.UPDATES_CERTIFICATE;

/**
 * Phones only install updates of their own runtime version. It names the environment, because an update for staging must
 * not reach the shoppers, and the connected services, because an update that calls missing packages would end the
 * application. Example: "1.9.2-Production-crashReports-chat".
 */
const getRuntimeVersion = (platform: "android" | "ios") =>
  [version, environment, ...getConnectedServices(platform)].join("-");

// iOS shows these texts when it asks for permission. Below, `false` removes a permission that the shop doesn't need.
const locationInUseReason = "Lokasi Anda dipakai untuk menunjukkan toko Kelvanti yang terdekat.";
const locationAlwaysReason = `${locationInUseReason} Anda juga dapat menerima penawaran saat berada di dekatnya.`;
// Pages in web views can use all of these. Without a text, iOS would end the application instead of asking.
const webViewPermissions = {
  NSCameraUsageDescription:
    "Kamera dipakai saat Anda mengambil foto di halaman penyedia pembayaran, misalnya foto KTP.",
  NSMicrophoneUsageDescription: "Mikrofon dipakai saat Anda merekam video di halaman penyedia pembayaran.",
  NSPhotoLibraryUsageDescription: "Foto Anda dipakai saat Anda mengunggahnya di halaman penyedia pembayaran.",
  NSPhotoLibraryAddUsageDescription: "Akses ini dipakai untuk menyimpan gambar yang Anda pilih ke galeri foto Anda.",
};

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
    package: builtApplicationId,
    googleServicesFile: firebaseFolder && join(firebaseFolder, "google-services.json"),
    versionCode: Number(buildNumber),
    runtimeVersion: getRuntimeVersion("android"),
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: `${logoFolder}/app_icon_front.png`,
      monochromeImage: `${logoFolder}/app_icon_front.png`,
      backgroundColor: "#EB0029",
    },
    // The template and some packages add these permissions, but the shop doesn't need them.
    blockedPermissions: [
      "android.permission.READ_EXTERNAL_STORAGE",
      "android.permission.READ_MEDIA_IMAGES",
      "android.permission.READ_MEDIA_VIDEO",
      "android.permission.READ_MEDIA_AUDIO",
      "android.permission.WRITE_EXTERNAL_STORAGE",
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.VIBRATE",
      "android.permission.ACCESS_ADSERVICES_AD_ID",
      "android.permission.ACCESS_ADSERVICES_ATTRIBUTION",
      "android.permission.ACCESS_ADSERVICES_CUSTOM_AUDIENCE",
      "android.permission.ACCESS_ADSERVICES_TOPICS",
      "com.google.android.gms.permission.AD_ID",
    ],
    intentFilters: appLinkHosts.map((host) => ({
      action: "VIEW",
      autoVerify: true,
      category: ["BROWSABLE", "DEFAULT"],
      // The short links of advertisements always begin with "https".
      data: (websiteHosts.includes(host) ? ["https", "http"] : ["https"]).map((scheme) => ({ scheme, host })),
    })),
  },
  ios: {
    bundleIdentifier: builtApplicationId,
    googleServicesFile: firebaseFolder && join(firebaseFolder, "GoogleService-Info.plist"),
    buildNumber,
    runtimeVersion: getRuntimeVersion("ios"),
    supportsTablet: true,
    infoPlist: {
      // Makes iOS show its own texts in Indonesian, such as the menu above selected text.
      CFBundleDevelopmentRegion: "id",
      CFBundleLocalizations: ["id"],
      // Otherwise, `expo-apple-authentication` would make iOS use the phone's language again.
      CFBundleAllowMixedLocalizations: false,
      // The shop only uses the encryption of iOS. Without this answer, Apple would ask after each upload.
      ITSAppUsesNonExemptEncryption: false,
      ...webViewPermissions,
    },
    // Leave out this field without hosts, because some developer accounts can't sign an application that has it.
    ...(appLinkHosts.length > 0 && {
      associatedDomains: [
        ...appLinkHosts.map((host) => `applinks:${host}`),
        // Lets the keyboard offer passwords that the shopper has saved on the website.
        ...websiteHosts.map((host) => `webcredentials:${host}`),
      ],
    }),
  },
  web: { bundler: "metro", output: "single" },
  // Puts code that several lazy-loaded screens share into separate files, so that the first screen doesn't load it.
  experiments: { chunking: { mode: "granular" } },
  updates: certificate
    ? {
        url: process.env.UPDATES_ADDRESS,
        // Expo needs a path that is relative to the project's folder, in which its commands run.
        codeSigningCertificate: relative(".", certificate),
        codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
      }
    : { enabled: false },
  plugins: [
    // Looks like the shop's own start screen, which appears next.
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
      {
        // Apple takes this text as a sign that the application tracks shoppers.
        userTrackingPermission:
          getConnectedModules("ios").includes("trackingPermission") &&
          "Data ini membantu kami menampilkan penawaran yang sesuai untuk Anda.",
      },
    ],
    ...getServicePlugins(),
  ],
};

export default withNativeProject(config);
