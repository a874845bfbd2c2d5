import type { ExpoConfig } from "expo/config";
import { AndroidConfig, withAndroidStyles, withAppDelegate } from "expo/config-plugins";
import { version } from "./package.json";

const applicationId = process.env.APPLICATION_ID || "com.kelvanti.shop.integration";

const isProduction = process.env.EXPO_PUBLIC_ENVIRONMENT
  ? process.env.EXPO_PUBLIC_ENVIRONMENT === "Production"
  : applicationId === (process.env.EXPO_PUBLIC_PRODUCTION_APP_ID || "com.kelvanti.shop");

/**
 * What stands in for these would lead shoppers to a machine that isn't there, or have them pay into nobody's accounts.
 * See `app/config/settings.ts`.
 */
const neededByShoppers = [
  "PRODUCTION_ENDPOINT",
  "PRODUCTION_TOKEN",
  "PRODUCTION_MIDTRANS_ADDRESS",
  "PRODUCTION_MIDTRANS_CLIENT_KEY",
  "WEB_ADDRESS",
  "SEARCH_BANNER_ADDRESS",
  "FONT_ADDRESS",
  "GOPAY_TOP_UP_HELP",
  "OVO_TOP_UP_HELP",
  "BANK_ACCOUNT_HOLDER",
  "BANK_ACCOUNT_NOBU",
  "BANK_ACCOUNT_CIMB_NIAGA",
  "BANK_ACCOUNT_BNI",
  "BANK_ACCOUNT_BRI",
].map((name) => `EXPO_PUBLIC_${name}`);

if (isProduction) {
  const missing = neededByShoppers.filter((name) => !process.env[name]);
  if (missing.length > 0) throw new Error(`A build for production needs these settings too: ${missing.join(", ")}.`);
  // Whoever shares the line could read along, and answer in the shop's place.
  const open = Object.keys(process.env).filter(
    (name) => /^EXPO_PUBLIC_(?!INTEGRATION|STAGING)/.test(name) && process.env[name]?.startsWith("http:"),
  );
  if (open.length > 0)
    throw new Error(`In a build for production these addresses must begin with https: ${open.join(", ")}.`);
}

// Links on the shop's web address open the application.
const webAddress = process.env.EXPO_PUBLIC_WEB_ADDRESS;
const webHosts = webAddress?.startsWith("https://") ? [new URL(webAddress).host] : [];

// Scripts from outside run only when they carry a valid signature: without a certificate there are no updates at all.
const certificate = process.env.UPDATES_CERTIFICATE;

// What iOS tells the shopper when it asks; `false` stands for what the shop never asks.
const nearestStore = "Lokasi Anda dipakai untuk menunjukkan toko Kelvanti yang terdekat.";
const nearbyOffers = `${nearestStore} Anda juga dapat menerima penawaran saat berada di dekatnya.`;

const logos = "./app/theme/assets/image/logo";

const config: ExpoConfig = {
  name: "Kelvanti",
  slug: "kelvanti",
  version,
  scheme: "kelvanti",
  orientation: "portrait",
  platforms: ["android", "ios", "web"],
  icon: `${logos}/app_icon.png`,
  android: {
    package: applicationId,
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: `${logos}/app_icon_front.png`,
      monochromeImage: `${logos}/app_icon_front.png`,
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
    supportsTablet: true,
    // The words that iOS adds, as over a marked text, are in the application's language, not in the phone's.
    infoPlist: { CFBundleDevelopmentRegion: "id", CFBundleLocalizations: ["id"] },
    associatedDomains: webHosts.map((host) => `applinks:${host}`),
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
    ["expo-splash-screen", { image: `${logos}/logoWhite@3x.png`, imageWidth: 100, backgroundColor: "#F11A1A" }],
    ["expo-secure-store", { faceIDPermission: false }],
    [
      "expo-location",
      {
        locationWhenInUsePermission: nearestStore,
        locationAlwaysPermission: nearbyOffers,
        locationAlwaysAndWhenInUsePermission: nearbyOffers,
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

const ownStart = "    let delegate = ReactNativeDelegate()\n";

/** iOS has no setting for it: the folder of the key-value storage, with members' data, is marked at each start. */
const withoutBackup = `    if var records = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask).first?
      .appendingPathComponent("mmkv", isDirectory: true) {
      try? FileManager.default.createDirectory(at: records, withIntermediateDirectories: true)
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? records.setResourceValues(values)
    }

`;

const guarded = withAppDelegate(config, (project) => {
  const { contents } = project.modResults;
  if (!contents.includes(ownStart))
    throw new Error("The start of the iOS application looks different: see app.config.ts.");
  project.modResults.contents = contents.replace(ownStart, withoutBackup + ownStart);
  return project;
});

/** The shop is white by night too. With Android's dark theme, what is typed would be white as well. */
export default withAndroidStyles(guarded, (project) => {
  const theme = AndroidConfig.Styles.getStyleParent(project.modResults, { name: "AppTheme" });
  if (!theme) throw new Error("The Android application has another theme: see app.config.ts.");
  theme.$.parent = "Theme.AppCompat.Light.NoActionBar";
  return project;
});
