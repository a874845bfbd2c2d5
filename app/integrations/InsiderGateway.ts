import type { CartSection } from "../domain/cart/Cart";
import { CartHelper } from "../domain/cart/CartHelper";
import type { ProductRecord } from "../domain/catalog/Product";
import type { TavoCustomer } from "../domain/member/accountRecords";
import type { Customer } from "../domain/member/memberRecords";
import type { OrderHelper } from "../domain/order/OrderHelper";
import { getAppConfig } from "../gateway/AppConfig";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { marketing } from "../platform/marketing";
import { permissions } from "../platform/permissions";
import { type CampaignOfLink, sendMemberIdentity, sendNewMemberIdentity } from "./insiderIdentity";
import { CURRENCY, convertToCMSItem, createProductsRow, insiderProductFromProduct } from "./insiderProduct";
import { getUsername, insiderTags, sendLoginTag } from "./insiderTags";
import { openPushMessage } from "./openPushMessage";

const LOCALE = "id_ID";

/** Long enough for the first screen to become visible before the location permission is requested. */
const LOCATION_CHECK_DELAY_MS = 1000;

let isLoginReported = false;
let isRegistering = false;

const scheduleLocationCheck = () => setTimeout(InsiderGateway.checkPermissionLoc, LOCATION_CHECK_DELAY_MS);

export const InsiderGateway = {
  ...insiderTags,
  getUsername,
  insiderProductFromProduct,
  convertToCMSItem,
  convertProductToCMSItem: createProductsRow,

  setUp(): void {
    const { insiderPartnerName, insiderAppGroup } = getAppConfig();
    marketing.init(insiderPartnerName, insiderAppGroup, (kind, { data }) => {
      if (kind === "messageSeen") return;
      MemoryGateway.set("insider_deepLink", data ?? null);
      InsiderGateway.handleInsiderDeeplink();
    });
    const isSilent = false;
    marketing.registerPush(isSilent);
    scheduleLocationCheck();
  },

  handleInsiderDeeplink(): void {
    const data = MemoryGateway.get("insider_deepLink");
    if (!data || !MemoryGateway.get("HomeLoaded")) return;
    MemoryGateway.set("insider_deepLink", null);
    openPushMessage(data);
  },

  async checkPermissionLoc(): Promise<void> {
    if (!marketing.isConnected) return;
    const isGranted = (await permissions.requestLocation("always")) === "granted";
    marketing.user.optIn("location", isGranted);
    if (isGranted) marketing.trackGeofences();
  },

  /**
   * Only reports the first call after an app launch or sign-out. `loginType` is missing if the member was already
   * signed in at app launch.
   */
  sendLoginEvent(customer?: Customer, userName = "", loginType?: string): void {
    scheduleLocationCheck();
    if (isLoginReported) return;
    isLoginReported = true;
    if (loginType) sendLoginTag(userName, loginType, customer);
    if (customer) sendMemberIdentity(customer, loginType);
  },

  sendRegisterEvent(member: TavoCustomer, campaign?: CampaignOfLink): void {
    scheduleLocationCheck();
    sendNewMemberIdentity(member, campaign);
  },

  setUserIdentifiers(customer: Customer): void {
    if (!isRegistering) sendMemberIdentity(customer);
  },

  /** While `flag` is `true`, `setUserIdentifiers` does nothing. */
  isUserRegistering(flag: boolean): void {
    isRegistering = flag;
  },

  sendLogoutEvent(): void {
    isLoginReported = false;
    marketing.user.attribute("is_logged", "boolean", false);
    marketing.user.logOut();
  },

  sendVisitHomePageEvent: (): void => marketing.visitHome(),
  sendVisitListingPageEvent: (name: string): void => marketing.visitListing([name]),
  sendCartPageEvent: (cartItems: readonly ProductRecord[]): void =>
    marketing.visitCart(cartItems.map(insiderProductFromProduct)),
  sendCartClear: (): void => marketing.cartClear(),

  sendRevenueTracking({ order }: OrderHelper, cartSections?: CartSection[]): void {
    for (const cartItem of CartHelper.getProductInCartItemList(cartSections)) {
      marketing.purchased(String(order.increment_id), insiderProductFromProduct(cartItem));
    }
  },

  getSmartRecommendation: (id: number) => marketing.recommend(id, undefined, LOCALE, CURRENCY),
  getSmartRecommendationWithProduct: (product: ReturnType<typeof insiderProductFromProduct>, id: number) =>
    marketing.recommend(id, product, LOCALE),
  clickRecommendationProduct: (id: number, product: ProductRecord): void =>
    marketing.recommendationClicked(id, insiderProductFromProduct(product)),
};
