import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { WEB_SCREEN_SOURCE } from "../config/contentConstants";
import { DEEP_LINK_TYPE, LinkAction } from "../config/linkConstants";
import { AUTHEN_TYPE } from "../config/memberConstants";
import { read } from "../data/ask";
import { signOutOnceSaved } from "../data/signOut";
import type { LinkTarget } from "../domain/catalog/contentRecords";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { getAppConfig } from "../gateway/AppConfig";
import { MemoryGateway } from "../gateway/MemoryGateway";
import type { APIError } from "../gateway/ResourceDescriptor";
import { runWhenIdle } from "../platform/runWhenIdle";
import { LocationHelper } from "../routing/LocationHelper";
import { NavigationController } from "../routing/NavigationController";
import { type openListing, openNotFoundScreen } from "../routing/openListing";
import { type RouteArguments, type RouteName, Routes } from "../routing/Routes";
import { getLinkTarget } from "../state/general";
import { findValue } from "./attributionLink";
import { findBrand, loadLabels } from "./findBrand";
import { keyOpeners } from "./linkKeys";
import { hostOf, isShopAddress } from "./linkPath";
import { MainNavigator } from "./MainNavigator";
import { openProduct } from "./openProduct";
import { openQueryListing } from "./openQueryListing";
import { openOrderLink, openOrdersLink, openPaymentConfirmation } from "./orderLinks";
import { type Link, partAfter } from "./parseLink";
import { returnFromLinking, returnFromOvo, returnFromPayLater, returnFromPayment } from "./paymentReturns";

type Listing = typeof openListing;
type LinkRoute = [leadsThere: (link: Link) => boolean, open: (link: Link, show: Listing) => unknown];

const { navigate, popToTop } = NavigationController;

const has =
  (...words: string[]) =>
  ({ page }: Link) =>
    words.some((word) => page.includes(word));

/** Has these words as parts of its path: "pre-order/wanita" is no order. */
const names =
  (...words: string[]) =>
  ({ page }: Link) =>
    words.some((word) => `/${page}/`.includes(`/${word}/`));

/** Has something below one of these words. */
const below =
  (...words: string[]) =>
  ({ page }: Link) =>
    words.some((word) => `/${page}`.includes(`/${word}/`));

const is =
  (word: string) =>
  ({ page }: Link) =>
    page === word;

/** Also "specialpromo" leads to the promotions. */
const endsWith =
  (word: string) =>
  ({ page }: Link) =>
    page.endsWith(word);

const to =
  <Name extends RouteName>(name: Name, ...params: RouteArguments<Name>) =>
  () =>
    navigate(name, ...params);

/** Where a link leads: the first row that fits it opens its page. */
export const linkRoutes: LinkRoute[] = [
  // Who has paid must see the order, whatever else the address holds.
  [has(LinkAction.goPayLinkResult), returnFromLinking],
  // From any provider, as in "gopay/payment-result/77".
  [names("payment-result"), returnFromPayment],
  [below(LinkAction.atome), returnFromPayLater],
  [has("ovo/secure-payment-result"), returnFromOvo],

  // Its address follows, perhaps without a "/": "webview-sale" is a page of the editors.
  [({ page }) => /^webview(?:\/|[a-z\d][a-z\d-]*[.:])/i.test(page), openWebview],
  [has(LinkAction.termsCondition), to(Routes.TermAndCondition)],
  [has(LinkAction.privacy), to(Routes.PrivacyPolicy)],
  [below(LinkAction.brand, LinkAction.brands), openBrand],
  [({ query }) => query.brand !== undefined && query.cat !== undefined, openQuery],
  // The editors name such a page as they like, as in "landing-register-bonus".
  [({ page }) => page.startsWith("landing-"), askBackend],
  [has(LinkAction.confirmOrder), openPaymentConfirmation],
  [is(LinkAction.cart), keyOpeners.cart],
  [is(LinkAction.checkout), keyOpeners.checkout],
  [is(LinkAction.promo_tab), keyOpeners.promotab],
  [endsWith(LinkAction.brands), to(Routes.Brand)],
  [endsWith(LinkAction.promo), MainNavigator.openPromoStack],
  [is("blog"), to(Routes.NewsScreen)],
  [below("blog"), openBlog],
  // Products are shared so, from whatever folder.
  [({ page }) => page.endsWith(".html"), askBackend],
  [names(LinkAction.storelocator), LocationHelper.checkAndRequestPermission],
  [names(LinkAction.login), to(Routes.Authen, { type: AUTHEN_TYPE.LOGIN })],
  [names(LinkAction.register, LinkAction.createAccount), openRegistration],
  [names(LinkAction.forgotPassword), to(Routes.ForgotPassword)],
  [names(LinkAction.orderList, LinkAction.salesOrder, LinkAction.salesGuest), openOrdersLink],
  [below(LinkAction.order), openOrderLink],
  [below(LinkAction.product), ({ page }) => openProduct(partAfter(LinkAction.product, page))],
  [({ text }) => text.includes("=") && !text.includes("?"), openQuery],
  [() => true, askBackend],
];

function openWebview({ text }: Link): void {
  const url = `https://${text.replace(LinkAction.webview, "").replace(/^\/+/, "")}`;
  popToTop();
  // A foreign page can't call itself the shop's: its host stands over it.
  navigate(Routes.Web, { url, source: isShopAddress(url) ? undefined : hostOf(url) });
}

/** Articles run their scripts, so a page of another site is never one. */
function openBlog({ text }: Link): void {
  if (/^https?:/i.test(text)) openNotFoundScreen();
  else navigate(Routes.Web, { url: `${getAppConfig().endpoint}/${text}`, source: WEB_SCREEN_SOURCE.BLOG });
}

/** A brand, perhaps in one category only. */
async function openBrand({ page, query }: Link, show: Listing): Promise<void> {
  const { brandName, brandId } = await findBrand(page.replace(/brands?\//, ""));
  const label = brandName.toUpperCase();
  show({
    catId: Number(query.cat || DEFAULT_CATEGORY_ROOT),
    nameCategory: label,
    brandPage: true,
    brandValue: { label, value: brandId },
  });
}

async function openQuery({ text, query }: Link, show: Listing): Promise<void> {
  // A pair without a value was cut off on its way.
  if (text.split("&").some((pair) => pair.split("=").length !== 2)) return;
  // The listing needs the brand's name for its title only.
  if (query.brand) await loadLabels().catch(() => {});
  openQueryListing(query, {}, show);
}

/** The form is for a new member, whoever was signed in before. */
async function openRegistration({ text }: Link): Promise<void> {
  const code = Number.parseInt(findValue("code", text) ?? "", 10);
  const tavoData = {
    ref: findValue("ref", text),
    store: findValue("store", text),
    utmCampaign: findValue("utm_campaign", text),
    utmMedium: findValue("utm_medium", text),
    utmSource: findValue("utm_source", text),
    code: Number.isNaN(code) ? undefined : code,
  };
  await CustomerHelper.checkSignedIn();
  await signOutOnceSaved(() => navigate(Routes.Authen, { type: AUTHEN_TYPE.REGISTER, tavoData }));
}

/** Only the back end knows whether a name is a product's, a category's or a page's. */
async function askBackend({ page, text }: Link, show: Listing): Promise<void> {
  if (!page) return;
  const path = page.includes("landing-") ? `mobile-${page.replace("landing-", "")}-page` : page;
  const { entity_type, entity_id = "" } = await read(getLinkTarget, path).catch(missing);
  const id = String(entity_id);
  if (entity_type === DEEP_LINK_TYPE.PRODUCT) return openProduct(id);
  if (entity_type === DEEP_LINK_TYPE.CATEGORY) {
    show({ catId: Number(id), isLatest: text.includes(LinkAction.productListOrder) });
  } else if (entity_type === DEEP_LINK_TYPE.LANDING_PAGE) {
    // As soon as the shopper is known the home page is asked for again, and would take this page's place.
    await CustomerHelper.checkSignedIn();
    runWhenIdle(() => {
      MemoryGateway.set("LoadCMSDeepLink", true);
      MainNavigator.openCMSPage(id);
    });
  } else openNotFoundScreen();
}

/** An address that the back end doesn't know leads nowhere; without an answer nobody can tell. */
function missing(error: APIError): LinkTarget {
  if (error.status === 404) return {};
  throw error;
}
