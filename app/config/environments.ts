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

export const environments: Readonly<Record<keyof typeof AppId, AppConfig>> = {
  Integration: { ...settings.integration, ignoreMock: false },
  Staging: { ...settings.staging, ignoreMock: false },
  Production: { ...settings.production, ignoreMock: true },
};
