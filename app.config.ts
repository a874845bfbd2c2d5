import type { ExpoConfig } from "expo/config";
import { version } from "./package.json";

const applicationId = process.env.APPLICATION_ID || "com.kelvanti.shop.integration";

// Scripts from outside run only when they carry a valid signature: without a certificate there are no updates at all.
const certificate = process.env.UPDATES_CERTIFICATE;

// What iOS tells the shopper when it asks; `false` stands for what the shop never asks.
const nearestStore = "Lokasi Anda dipakai untuk menunjukkan toko Kelvanti yang terdekat.";
const nearbyOffers = `${nearestStore} Anda juga dapat menerima penawaran saat berada di dekatnya.`;

const config: ExpoConfig = {
  name: "Kelvanti",
  slug: "kelvanti",
  version,
  scheme: "kelvanti",
  orientation: "portrait",
  platforms: ["android", "ios", "web"],
  icon: "./app/theme/assets/image/logo/kelvanti_icon.png",
  android: { package: applicationId, permissions: ["android.permission.POST_NOTIFICATIONS"] },
  ios: { bundleIdentifier: applicationId, supportsTablet: true },
  web: { bundler: "metro", output: "single" },
  updates: certificate
    ? {
        url: process.env.UPDATES_ADDRESS,
        codeSigningCertificate: certificate,
        codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
      }
    : { enabled: false },
  runtimeVersion: { policy: "appVersion" },
  plugins: [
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
      "expo-tracking-transparency",
      { userTrackingPermission: "Data ini membantu kami menampilkan penawaran yang sesuai untuk Anda." },
    ],
  ],
};

export default config;
