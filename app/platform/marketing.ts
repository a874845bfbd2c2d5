import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

export type MarketingProduct = {
  id: string;
  name: string;
  /** Names of the product's categories, from the root category down. */
  taxonomy: string[];
  imageUrl: string;
  unitPrice: number;
  salePrice?: number;
  currency: string;
};

export type MarketingMessageKind =
  "notificationOpened" | "buttonTapped" | "storePurchase" | "storeAddedToCart" | "storeCustomAction" | "messageSeen";

export type MarketingMessage = { data?: Record<string, unknown> };

export type RecommendedProduct = {
  item_id: string;
  name: string;
  image_url: string;
  in_stock: boolean;
  price: Record<string, number>;
  original_price: Record<string, number>;
};

/** Numeric amounts are always "decimal", never "int", even if the value is a whole number. */
export type MarketingParameter =
  | [name: string, kind: "text", value: string | undefined]
  | [name: string, kind: "int" | "decimal", value: number]
  | [name: string, kind: "boolean", value: boolean]
  | [name: string, kind: "date", value: Date];

export type Marketing = {
  /** If `false`, the application doesn't request permissions that only this service needs. */
  isConnected: boolean;
  init(
    partnerName: string,
    appGroup: string,
    listener: (kind: MarketingMessageKind, message: MarketingMessage) => void,
  ): void;
  registerPush(isSilent: boolean): void;
  trackGeofences(): void;
  user: {
    name(name: string): void;
    birthday(date: Date): void;
    gender(code: 0 | 1): void;
    language(code: string): void;
    locale(code: string): void;
    optIn(channel: "email" | "sms" | "push" | "location", flag: boolean): void;
    attribute(...parameter: MarketingParameter): void;
    logIn(identifiers: { email?: string; userId?: string; phone?: string }): void;
    logOut(): void;
  };
  tag(event: string, parameters: MarketingParameter[]): void;
  visitHome(): void;
  visitListing(taxonomy: string[]): void;
  visitProduct(product: MarketingProduct): void;
  visitCart(products: MarketingProduct[]): void;
  cartAdd(product: MarketingProduct): void;
  cartRemove(productId: string): void;
  cartClear(): void;
  purchased(orderId: string, product: MarketingProduct): void;
  recommend(
    recommendationId: number,
    product: MarketingProduct | undefined,
    locale: string,
    currency?: string,
  ): Promise<{ data?: RecommendedProduct[] } | undefined>;
  recommendationClicked(recommendationId: number, product: MarketingProduct): void;
};

const recordMarketingCall = (operation: string, ...values: unknown[]) =>
  recordUnsentCall("marketing", operation, ...values);

export const marketing: Marketing = suppressErrors({
  isConnected: false,
  init: (partnerName, appGroup) => recordMarketingCall("init", partnerName, appGroup),
  registerPush: (isSilent) => recordMarketingCall("registerPush", isSilent),
  trackGeofences: () => recordMarketingCall("trackGeofences"),
  user: {
    name: (name) => recordMarketingCall("user.name", name),
    birthday: (date) => recordMarketingCall("user.birthday", date),
    gender: (code) => recordMarketingCall("user.gender", code),
    language: (code) => recordMarketingCall("user.language", code),
    locale: (code) => recordMarketingCall("user.locale", code),
    optIn: (channel, flag) => recordMarketingCall("user.optIn", channel, flag),
    attribute: (...parameter) => recordMarketingCall("user.attribute", ...parameter),
    logIn: (identifiers) => recordMarketingCall("user.logIn", identifiers),
    logOut: () => recordMarketingCall("user.logOut"),
  },
  tag: (event, parameters) => recordMarketingCall("tag", event, parameters),
  visitHome: () => recordMarketingCall("visitHome"),
  visitListing: (taxonomy) => recordMarketingCall("visitListing", taxonomy),
  visitProduct: (product) => recordMarketingCall("visitProduct", product),
  visitCart: (products) => recordMarketingCall("visitCart", products),
  cartAdd: (product) => recordMarketingCall("cartAdd", product),
  cartRemove: (productId) => recordMarketingCall("cartRemove", productId),
  cartClear: () => recordMarketingCall("cartClear"),
  purchased: (orderId, product) => recordMarketingCall("purchased", orderId, product),
  recommend: async (recommendationId, product, locale, currency) => {
    recordMarketingCall("recommend", recommendationId, product, locale, currency);
    return {};
  },
  recommendationClicked: (recommendationId, product) =>
    recordMarketingCall("recommendationClicked", recommendationId, product),
});
