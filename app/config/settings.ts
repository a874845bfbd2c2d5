// The bundler replaces each `process.env.NAME` with its value, but only if the name is written out in full.

import { Platform } from "react-native";
import { catalogDefaults } from "./catalogDefaults";
import { getStandInProviderUrl } from "./getStandInProviderUrl";

/** The back end for development. An Android phone reaches the connected computer as "localhost" after `adb reverse`. */
const standInUrl =
  process.env.EXPO_PUBLIC_STAND_IN_ADDRESS ||
  (Platform.OS === "web" ? window.location.origin : "http://localhost:8080");

const standInProviderUrl = Platform.OS === "web" ? getStandInProviderUrl(standInUrl) : standInUrl;

const standInToken = "0123456789abcdef0123456789abcdef";

const getPicturePath = (folder: string) => `/media/catalog/product/cache/${folder}`;

export const settings = {
  integration: {
    endpoint: process.env.EXPO_PUBLIC_INTEGRATION_ENDPOINT || standInUrl,
    token: process.env.EXPO_PUBLIC_INTEGRATION_TOKEN || standInToken,
    attributeSetId: process.env.EXPO_PUBLIC_INTEGRATION_ATTRIBUTE_SET || "10",
    mediaSuffix: getPicturePath(
      process.env.EXPO_PUBLIC_INTEGRATION_PICTURE_FOLDER || "b2925ae2042963e5bf57dfa0727f57f8",
    ),
    mediaDetailSuffix: getPicturePath(
      process.env.EXPO_PUBLIC_INTEGRATION_DETAIL_PICTURE_FOLDER || "b2925ae2042963e5bf57dfa0727f57f8",
    ),
    midtransBaseUrl: process.env.EXPO_PUBLIC_INTEGRATION_MIDTRANS_ADDRESS || standInProviderUrl,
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
    endpoint: process.env.EXPO_PUBLIC_STAGING_ENDPOINT || standInUrl,
    token: process.env.EXPO_PUBLIC_STAGING_TOKEN || standInToken,
    attributeSetId: process.env.EXPO_PUBLIC_STAGING_ATTRIBUTE_SET || "13",
    mediaSuffix: getPicturePath(process.env.EXPO_PUBLIC_STAGING_PICTURE_FOLDER || "7f988686ae92f738a61b8c5f7cbb3af3"),
    mediaDetailSuffix: getPicturePath(
      process.env.EXPO_PUBLIC_STAGING_DETAIL_PICTURE_FOLDER || "be6951619997835d3dd0aacca5e7d3fc",
    ),
    midtransBaseUrl: process.env.EXPO_PUBLIC_STAGING_MIDTRANS_ADDRESS || standInProviderUrl,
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
    endpoint: process.env.EXPO_PUBLIC_PRODUCTION_ENDPOINT || standInUrl,
    token: process.env.EXPO_PUBLIC_PRODUCTION_TOKEN || standInToken,
    attributeSetId:
      process.env.EXPO_PUBLIC_PRODUCTION_ATTRIBUTE_SET || catalogDefaults.EXPO_PUBLIC_PRODUCTION_ATTRIBUTE_SET,
    mediaSuffix: getPicturePath(
      process.env.EXPO_PUBLIC_PRODUCTION_PICTURE_FOLDER || catalogDefaults.EXPO_PUBLIC_PRODUCTION_PICTURE_FOLDER,
    ),
    mediaDetailSuffix: getPicturePath(
      process.env.EXPO_PUBLIC_PRODUCTION_DETAIL_PICTURE_FOLDER ||
        catalogDefaults.EXPO_PUBLIC_PRODUCTION_DETAIL_PICTURE_FOLDER,
    ),
    midtransBaseUrl: process.env.EXPO_PUBLIC_PRODUCTION_MIDTRANS_ADDRESS || standInProviderUrl,
    midtransClientKey: process.env.EXPO_PUBLIC_PRODUCTION_MIDTRANS_CLIENT_KEY || "",
    insiderPartnerName: process.env.EXPO_PUBLIC_PRODUCTION_INSIDER_PARTNER || "",
    insiderAppGroup: process.env.EXPO_PUBLIC_PRODUCTION_INSIDER_APP_GROUP || "",
    appsflyerDevKey: process.env.EXPO_PUBLIC_PRODUCTION_APPSFLYER_DEV_KEY || "",
    iosAppId: process.env.EXPO_PUBLIC_PRODUCTION_APP_STORE_ID || "",
    googleClientId: process.env.EXPO_PUBLIC_PRODUCTION_GOOGLE_CLIENT_ID || "",
    botId: process.env.EXPO_PUBLIC_PRODUCTION_BOT_ID || "",
    klevuBannerAppId: process.env.EXPO_PUBLIC_PRODUCTION_KLEVU_BANNER_ID || "",
  },

  standInUrl,
  /** The shop's public URL, the same in all environments. Wallets redirect to it, and blog links start with it. */
  websiteUrl: process.env.EXPO_PUBLIC_WEB_ADDRESS || standInUrl,
  /** The company's URL at AppsFlyer, with which the links of advertisements start. */
  appsflyerUrl: process.env.EXPO_PUBLIC_APPSFLYER_ADDRESS || "",
  searchBannerUrl: process.env.EXPO_PUBLIC_SEARCH_BANNER_ADDRESS || standInUrl,
  /** API key of Google Maps. Without it, phones use `OfflineMap`. */
  mapApiKey: Platform.select({
    android: process.env.EXPO_PUBLIC_ANDROID_MAP_KEY,
    ios: process.env.EXPO_PUBLIC_IOS_MAP_KEY,
  }),
  /** Web map that opens if the phone has no map application. */
  webMapUrl: process.env.EXPO_PUBLIC_MAP_ADDRESS || "https://www.google.com",
  fontServiceUrl: process.env.EXPO_PUBLIC_FONT_ADDRESS || standInUrl,
  goPayTopUpHelpUrl: process.env.EXPO_PUBLIC_GOPAY_TOP_UP_HELP || `${standInUrl}/gopay/cara-top-up`,
  ovoSupportEmail: process.env.EXPO_PUBLIC_OVO_SUPPORT_EMAIL || "cs@ovo.id",
  ovoTopUpHelpUrl: process.env.EXPO_PUBLIC_OVO_TOP_UP_HELP || `${standInUrl}/ovo/cara-top-up`,

  flashSaleCategoryId: Number(
    process.env.EXPO_PUBLIC_FLASH_SALE_CATEGORY || catalogDefaults.EXPO_PUBLIC_FLASH_SALE_CATEGORY,
  ),

  /** The back end's payment method for orders that cost nothing, for example because points cover the total. */
  zeroTotalPaymentMethod: process.env.EXPO_PUBLIC_ZERO_TOTAL_METHOD || "free",

  /** The shop's accounts for manual bank transfers. */
  bankAccounts: {
    holder: process.env.EXPO_PUBLIC_BANK_ACCOUNT_HOLDER || "PT Kelvanti Contoh",
    nobu: process.env.EXPO_PUBLIC_BANK_ACCOUNT_NOBU || "000-000-0001",
    cimbNiaga: process.env.EXPO_PUBLIC_BANK_ACCOUNT_CIMB_NIAGA || "000-000-0002",
    bni: process.env.EXPO_PUBLIC_BANK_ACCOUNT_BNI || "000-000-0003",
    bri: process.env.EXPO_PUBLIC_BANK_ACCOUNT_BRI || "000-000-0004",
  },

  crashReportUrl: process.env.EXPO_PUBLIC_CRASH_REPORT_ADDRESS || "",
};
