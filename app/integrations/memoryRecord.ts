// All that `MemoryGateway` holds, and of which type it is.

import type { MEMORY_GATEWAY } from "../config/storageKeys";
import type { Cart } from "../domain/cart/Cart";
import type { AttributeSet, CategorySummary, OptionLabel } from "../domain/catalog/catalogRecords";
import type { AttributionRecord } from "../platform/attribution";
import type { Campaign } from "./campaign";
import type { SignInAttempt } from "./signInReports";

declare module "../gateway/MemoryGateway" {
  interface MemoryRecord {
    // The application and its device
    [MEMORY_GATEWAY.APP_ID]: string;
    [MEMORY_GATEWAY.DEVICE_ID]: string;
    [MEMORY_GATEWAY.FACEBOOK_ENABLE]: { enable?: boolean };
    /** The answer to the tracking question, such as "authorized". */
    [MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY]: { enable?: string };

    // The shopper
    [MEMORY_GATEWAY.LOGIN_KEY]: boolean;
    [MEMORY_GATEWAY.USER_ID]: number | string;
    [MEMORY_GATEWAY.USER_CARD_NUMBER]: string;
    /** Whether the sign-in went by a social network. */
    login_type: boolean;
    last_sign_in: SignInAttempt;

    // The cart
    [MEMORY_GATEWAY.CART]: Cart;
    /** The number of the cart loaded last, a guest's too. */
    [MEMORY_GATEWAY.QUOTE_ID_KEY]: string;
    /** Only where the device could not keep it. */
    [MEMORY_GATEWAY.GUEST_CART_ID_KEY]: number | string;

    /** The cart of the order that was found last after its response had got lost. */
    found_order_cart_id: string;

    // The catalogue
    [MEMORY_GATEWAY.ATTRIBUTE_KEY]: AttributeSet;
    [MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY]: OptionLabel[];
    [MEMORY_GATEWAY.ALL_CATEGORIES]: CategorySummary[];
    [MEMORY_GATEWAY.CATEGORY_TREE]: unknown;

    // Links and campaigns
    /** The home page stands: links can open on it. */
    HomeLoaded: boolean;
    /** A link has opened a page in the place of the home page. */
    LoadCMSDeepLink: boolean;
    deepLink: AttributionRecord;
    insider_deepLink: Record<string, unknown>;
    utm_params: Campaign;

    // What has been reported
    /** Whether the last product was opened from popular brands rather than from a listing. */
    [MEMORY_GATEWAY.BRAND_POPULAR_CLICK]: boolean;
    viewItemListSent: string[];
    [impression: `impression:${string}`]: boolean;
  }
}
