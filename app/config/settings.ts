// Everything that is given when the application is built. The bundler puts the values in place of `process.env.…`, which
// it finds only where a name is written out in full.

import { Platform } from "react-native";

/**
 * Without settings the shop runs on the stand-in back end: in the browser at the page's own address, on a phone at the
 * machine that the phone is plugged into.
 */
const standInUrl =
  process.env.EXPO_PUBLIC_STAND_IN_ADDRESS ||
  (Platform.OS === "web" ? window.location.origin : "http://localhost:8080");

const standInToken = "0123456789abcdef0123456789abcdef";

export const settings = {
  /** "Integration", "Staging" or "Production" fixes the environment; "None" leaves the choice to the application id. */
  environment: process.env.EXPO_PUBLIC_ENVIRONMENT || "None",

  integration: {
    appId: process.env.EXPO_PUBLIC_INTEGRATION_APP_ID || "com.kelvanti.shop.integration",
    endpoint: process.env.EXPO_PUBLIC_INTEGRATION_ENDPOINT || standInUrl,
    token: process.env.EXPO_PUBLIC_INTEGRATION_TOKEN || standInToken,
    midtransBaseUrl: process.env.EXPO_PUBLIC_INTEGRATION_MIDTRANS_ADDRESS || standInUrl,
    midtransClientKey: process.env.EXPO_PUBLIC_INTEGRATION_MIDTRANS_CLIENT_KEY || "",
    insiderPartnerName: process.env.EXPO_PUBLIC_INTEGRATION_INSIDER_PARTNER || "",
    insiderAppGroup: process.env.EXPO_PUBLIC_INTEGRATION_INSIDER_APP_GROUP || "",
    appsflyerDevKey: "",
    iosAppId: "",
    googleClientId: process.env.EXPO_PUBLIC_INTEGRATION_GOOGLE_CLIENT_ID || "",
    botId: process.env.EXPO_PUBLIC_INTEGRATION_BOT_ID || "",
    klevuBannerAppId: process.env.EXPO_PUBLIC_INTEGRATION_KLEVU_BANNER_ID || "",
  },
  staging: {
    appId: process.env.EXPO_PUBLIC_STAGING_APP_ID || "com.kelvanti.shop.staging",
    endpoint: process.env.EXPO_PUBLIC_STAGING_ENDPOINT || standInUrl,
    token: process.env.EXPO_PUBLIC_STAGING_TOKEN || standInToken,
    midtransBaseUrl: process.env.EXPO_PUBLIC_STAGING_MIDTRANS_ADDRESS || standInUrl,
    midtransClientKey: process.env.EXPO_PUBLIC_STAGING_MIDTRANS_CLIENT_KEY || "",
    insiderPartnerName: process.env.EXPO_PUBLIC_STAGING_INSIDER_PARTNER || "",
    insiderAppGroup: process.env.EXPO_PUBLIC_STAGING_INSIDER_APP_GROUP || "",
    appsflyerDevKey: process.env.EXPO_PUBLIC_STAGING_APPSFLYER_DEV_KEY || "",
    iosAppId: process.env.EXPO_PUBLIC_STAGING_APP_STORE_ID || "",
    googleClientId: process.env.EXPO_PUBLIC_STAGING_GOOGLE_CLIENT_ID || "",
    botId: process.env.EXPO_PUBLIC_STAGING_BOT_ID || "",
    klevuBannerAppId: process.env.EXPO_PUBLIC_STAGING_KLEVU_BANNER_ID || "",
  },
  production: {
    appId: process.env.EXPO_PUBLIC_PRODUCTION_APP_ID || "com.kelvanti.shop",
    endpoint: process.env.EXPO_PUBLIC_PRODUCTION_ENDPOINT || standInUrl,
    token: process.env.EXPO_PUBLIC_PRODUCTION_TOKEN || standInToken,
    midtransBaseUrl: process.env.EXPO_PUBLIC_PRODUCTION_MIDTRANS_ADDRESS || standInUrl,
    midtransClientKey: process.env.EXPO_PUBLIC_PRODUCTION_MIDTRANS_CLIENT_KEY || "",
    insiderPartnerName: process.env.EXPO_PUBLIC_PRODUCTION_INSIDER_PARTNER || "",
    insiderAppGroup: process.env.EXPO_PUBLIC_PRODUCTION_INSIDER_APP_GROUP || "",
    appsflyerDevKey: process.env.EXPO_PUBLIC_PRODUCTION_APPSFLYER_DEV_KEY || "",
    iosAppId: process.env.EXPO_PUBLIC_PRODUCTION_APP_STORE_ID || "",
    googleClientId: process.env.EXPO_PUBLIC_PRODUCTION_GOOGLE_CLIENT_ID || "",
    botId: process.env.EXPO_PUBLIC_PRODUCTION_BOT_ID || "",
    klevuBannerAppId: process.env.EXPO_PUBLIC_PRODUCTION_KLEVU_BANNER_ID || "",
  },

  /** Where the stand-in's own pages are. */
  standInUrl: standInUrl,
  /** The shop's public web address, whatever the environment: wallets return to it, blog links are known by it. */
  websiteUrl: process.env.EXPO_PUBLIC_WEB_ADDRESS || standInUrl,
  /** Host of the search service's banner file. */
  searchBannerUrl: process.env.EXPO_PUBLIC_SEARCH_BANNER_ADDRESS || standInUrl,
  /** What the map service on phones asks for; without it stores stand on a map of the shop's own. */
  mapApiKey: Platform.select({
    android: process.env.EXPO_PUBLIC_ANDROID_MAP_KEY,
    ios: process.env.EXPO_PUBLIC_IOS_MAP_KEY,
  }),
  /** Web map whose pages show a store and the way there. */
  webMapUrl: process.env.EXPO_PUBLIC_MAP_ADDRESS || "https://www.google.com",
  /** Web-font service that pages with back-end HTML link their style sheet from. */
  fontServiceUrl: process.env.EXPO_PUBLIC_FONT_ADDRESS || standInUrl,
  goPayTopUpHelpUrl: process.env.EXPO_PUBLIC_GOPAY_TOP_UP_HELP || `${standInUrl}/gopay/cara-top-up`,
  ovoSupportEmail: process.env.EXPO_PUBLIC_OVO_SUPPORT_EMAIL || "cs@ovo.id",
  ovoTopUpHelpUrl: process.env.EXPO_PUBLIC_OVO_TOP_UP_HELP || `${standInUrl}/ovo/cara-top-up`,

  /** The back end's way to pay for an order that costs nothing, as when points have paid it all. */
  zeroTotalPaymentMethod: process.env.EXPO_PUBLIC_ZERO_TOTAL_METHOD || "free",

  /** The shop's accounts for transfers that are confirmed by hand. */
  bankAccounts: {
    holder: process.env.EXPO_PUBLIC_BANK_ACCOUNT_HOLDER || "PT Kelvanti Contoh",
    nobu: process.env.EXPO_PUBLIC_BANK_ACCOUNT_NOBU || "000-000-0001",
    cimbNiaga: process.env.EXPO_PUBLIC_BANK_ACCOUNT_CIMB_NIAGA || "000-000-0002",
    bni: process.env.EXPO_PUBLIC_BANK_ACCOUNT_BNI || "000-000-0003",
    bri: process.env.EXPO_PUBLIC_BANK_ACCOUNT_BRI || "000-000-0004",
  },

  /** The shop's account at the service that takes crash reports. */
  crashReportUrl: process.env.EXPO_PUBLIC_CRASH_REPORT_ADDRESS || "",
};
