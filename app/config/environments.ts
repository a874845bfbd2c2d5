import type { AppId } from "./selectEnvironment";
import { settings } from "./settings";

/** Number of the JavaScript bundle in this build. Each over-the-air update has the next number. */
export const CODE_PUSH_VERSION_ANDROID = 161;
export const CODE_PUSH_VERSION_IOS = 161;

export type AppConfig = {
  endpoint: string;
  /** Authorizes all requests that don't need a member's token. */
  token: string;
  attributeSetId: string;
  /** Path of the small product images, for product cards. The product screen uses `mediaDetailSuffix`. */
  mediaSuffix: string;
  mediaDetailSuffix: string;
  ignoreMock: boolean;
  midtransBaseUrl: string;
  midtransClientKey: string;
  insiderPartnerName: string;
  insiderAppGroup: string;
  appsflyerDevKey: string;
  iosAppId: string;
  googleClientId: string;
  botId: string;
  klevuBannerAppId: string;
};

const productImagePath = "/media/catalog/product/cache";

export const environments: Readonly<Record<keyof typeof AppId, AppConfig>> = {
  Integration: {
    ...settings.integration,
    attributeSetId: "10",
    mediaSuffix: `${productImagePath}/b2925ae2042963e5bf57dfa0727f57f8`,
    mediaDetailSuffix: `${productImagePath}/b2925ae2042963e5bf57dfa0727f57f8`,
    ignoreMock: false,
  },
  Staging: {
    ...settings.staging,
    attributeSetId: "13",
    mediaSuffix: `${productImagePath}/7f988686ae92f738a61b8c5f7cbb3af3`,
    mediaDetailSuffix: `${productImagePath}/be6951619997835d3dd0aacca5e7d3fc`,
    ignoreMock: false,
  },
  Production: {
    ...settings.production,
    attributeSetId: "13",
    mediaSuffix: `${productImagePath}/bab90ea924d2169442c3d90b18a8dd80`,
    mediaDetailSuffix: `${productImagePath}/f66a825c95de6ea7b2776658ca367f02`,
    ignoreMock: true,
  },
};
