import type { MEMORY_GATEWAY } from "../config/storageKeys";
import type { Cart } from "../domain/cart/Cart";
import type { AttributeSet, CategorySummary, OptionLabel } from "../domain/catalog/catalogRecords";
import type { Campaign } from "./campaign";
import type { SignInAttempt } from "./signInReports";

declare module "../gateway/MemoryGateway" {
  interface MemoryRecord {
    [MEMORY_GATEWAY.APP_ID]: string;
    [MEMORY_GATEWAY.DEVICE_ID]: string;
    [MEMORY_GATEWAY.FACEBOOK_ENABLE]: { enable?: boolean };
    /** The result of the tracking permission, such as "authorized". */
    [MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY]: { enable?: string };

    [MEMORY_GATEWAY.LOGIN_KEY]: boolean;
    [MEMORY_GATEWAY.USER_ID]: number | string;
    [MEMORY_GATEWAY.USER_CARD_NUMBER]: string;
    /** Whether the shopper has signed in with a social network. */
    login_type: boolean;
    last_sign_in: SignInAttempt;

    [MEMORY_GATEWAY.CART]: Cart;
    /** The id of the cart that was loaded last, whether it is a guest's or a member's. */
    [MEMORY_GATEWAY.QUOTE_ID_KEY]: string;
    /** Only used if the storage is full. Normally, the storage contains this id. */
    [MEMORY_GATEWAY.GUEST_CART_ID_KEY]: number | string;

    /** The cart of the order that `showFoundOrder` has shown, so that the order isn't shown twice. */
    found_order_cart_id: string;

    [MEMORY_GATEWAY.ATTRIBUTE_KEY]: AttributeSet;
    [MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY]: OptionLabel[];
    [MEMORY_GATEWAY.ALL_CATEGORIES]: CategorySummary[];
    [MEMORY_GATEWAY.CATEGORY_TREE]: unknown;

    /** Whether the home page is open. Links from advertisements and push messages wait until then. */
    HomeLoaded: boolean;
    /** Whether a link has opened a content page instead of the home page. */
    LoadCMSDeepLink: boolean;
    /** The page of an advertisement, such as "category/12". */
    deepLink: string;
    insider_deepLink: Record<string, unknown>;
    utm_params: Campaign;

    /** Whether the listing refreshes its products when the shopper comes back to it. */
    [MEMORY_GATEWAY.BRAND_POPULAR_CLICK]: boolean;
    /** The products in the current listing that have been reported to analytics. */
    viewItemListSent: string[];
    [impression: `impression:${string}`]: boolean;
  }
}
