import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { WEB_SCREEN_SOURCE } from "../config/contentConstants";
import { DEEP_LINK_TYPE, LinkAction } from "../config/linkConstants";
import { AUTHEN_TYPE } from "../config/memberConstants";
import { fetchDirectly } from "../data/sendRequest";
import { signOutAfterPendingChanges } from "../data/signOut";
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
import { findParameter } from "./attributionLink";
import { findBrand, loadAttributeLabels } from "./findBrand";
import { MainNavigator } from "./MainNavigator";
import { openProduct } from "./openProduct";
import { openQueryListing } from "./openQueryListing";
import { openOrderLink, openOrderOrList, openPaymentConfirmation } from "./orderLinks";
import { findSegmentAfter, type ParsedLink } from "./parseLink";
import { returnFromLinking, returnFromOvo, returnFromPayLater, returnFromPayment } from "./paymentReturns";
import { getHost, isShopAddress } from "./shopAddress";
import { shortLinkOpeners } from "./shortLinks";

type OpenListing = typeof openListing;
type LinkRoute = [leadsThere: (link: ParsedLink) => boolean, open: (link: ParsedLink, show: OpenListing) => unknown];

const { navigate, popToTop } = NavigationController;

const pageContains =
  (...words: string[]) =>
  ({ page }: ParsedLink) =>
    words.some((word) => page.includes(word));

/** Has these words as parts of its path: "pre-order/wanita" is no order. */
const hasPathSegment =
  (...words: string[]) =>
  ({ page }: ParsedLink) =>
    words.some((word) => `/${page}/`.includes(`/${word}/`));

/** Has something below one of these words. */
const hasPathBelow =
  (...words: string[]) =>
  ({ page }: ParsedLink) =>
    words.some((word) => `/${page}`.includes(`/${word}/`));

const pageEquals =
  (word: string) =>
  ({ page }: ParsedLink) =>
    page === word;

/** Also "specialpromo" leads to the promotions. */
const pageEndsWith =
  (word: string) =>
  ({ page }: ParsedLink) =>
    page.endsWith(word);

const openScreen =
  <Name extends RouteName>(name: Name, ...params: RouteArguments<Name>) =>
  () =>
    navigate(name, ...params);

/** Where a link leads: the first row that fits it opens its page. */
export const linkRoutes: LinkRoute[] = [
  // Who has paid must see the order, whatever else the address holds.
  [pageContains(LinkAction.goPayLinkResult), returnFromLinking],
  // From any provider, as in "gopay/payment-result/77".
  [hasPathSegment("payment-result"), returnFromPayment],
  [hasPathBelow(LinkAction.atome), returnFromPayLater],
  [pageContains("ovo/secure-payment-result"), returnFromOvo],

  // Its address follows, perhaps without a "/": "webview-sale" is a page of the editors.
  [({ page }) => /^webview(?:\/|[a-z\d][a-z\d-]*[.:])/i.test(page), openWebview],
  [pageContains(LinkAction.termsCondition), openScreen(Routes.TermAndCondition)],
  [pageContains(LinkAction.privacy), openScreen(Routes.PrivacyPolicy)],
  [hasPathBelow(LinkAction.brand, LinkAction.brands), openBrand],
  [({ query }) => query.brand !== undefined && query.cat !== undefined, openQueryLink],
  // The editors name such a page as they like, as in "landing-register-bonus".
  [({ page }) => page.startsWith("landing-"), lookUpAndOpenPage],
  [pageContains(LinkAction.confirmOrder), openPaymentConfirmation],
  [pageEquals(LinkAction.cart), shortLinkOpeners.cart],
  [pageEquals(LinkAction.checkout), shortLinkOpeners.checkout],
  [pageEquals(LinkAction.promo_tab), shortLinkOpeners.promotab],
  [pageEndsWith(LinkAction.brands), openScreen(Routes.Brand)],
  [pageEndsWith(LinkAction.promo), MainNavigator.openPromoStack],
  [pageEquals("blog"), openScreen(Routes.NewsScreen)],
  [hasPathBelow("blog"), openBlog],
  // Products are shared so, from whatever folder.
  [({ page }) => page.endsWith(".html"), lookUpAndOpenPage],
  [hasPathSegment(LinkAction.storelocator), LocationHelper.checkAndRequestPermission],
  [hasPathSegment(LinkAction.login), openScreen(Routes.Authen, { type: AUTHEN_TYPE.LOGIN })],
  [hasPathSegment(LinkAction.register, LinkAction.createAccount), openRegistration],
  [hasPathSegment(LinkAction.forgotPassword), openScreen(Routes.ForgotPassword)],
  [hasPathSegment(LinkAction.orderList, LinkAction.salesOrder, LinkAction.salesGuest), openOrderOrList],
  [hasPathBelow(LinkAction.order), openOrderLink],
  [hasPathBelow(LinkAction.product), ({ page }) => openProduct(findSegmentAfter(LinkAction.product, page))],
  [({ text }) => text.includes("=") && !text.includes("?"), openQueryLink],
  [() => true, lookUpAndOpenPage],
];

function openWebview({ text }: ParsedLink): void {
  const url = `https://${text.replace(LinkAction.webview, "").replace(/^\/+/, "")}`;
  popToTop();
  // A foreign page can't call itself the shop's: its host stands over it.
  navigate(Routes.Web, { url, source: isShopAddress(url) ? undefined : getHost(url) });
}

/** Articles run their scripts, so a page of another site is never one. */
function openBlog({ text }: ParsedLink): void {
  if (/^https?:/i.test(text)) openNotFoundScreen();
  else navigate(Routes.Web, { url: `${getAppConfig().endpoint}/${text}`, source: WEB_SCREEN_SOURCE.BLOG });
}

/** A brand, perhaps in one category only. */
async function openBrand({ page, query }: ParsedLink, show: OpenListing): Promise<void> {
  const { brandName, brandId } = await findBrand(page.replace(/brands?\//, ""));
  const label = brandName.toUpperCase();
  show({
    catId: Number(query.cat || DEFAULT_CATEGORY_ROOT),
    nameCategory: label,
    brandPage: true,
    brandValue: { label, value: brandId },
  });
}

async function openQueryLink({ text, query }: ParsedLink, show: OpenListing): Promise<void> {
  // A pair without a value was cut off on its way.
  if (text.split("&").some((pair) => pair.split("=").length !== 2)) return;
  // The listing needs the brand's name for its title only.
  if (query.brand) await loadAttributeLabels().catch(() => {});
  openQueryListing(query, {}, show);
}

/** The form is for a new member, whoever was signed in before. */
async function openRegistration({ text }: ParsedLink): Promise<void> {
  const code = Number.parseInt(findParameter("code", text) ?? "", 10);
  const tavoData = {
    ref: findParameter("ref", text),
    store: findParameter("store", text),
    utmCampaign: findParameter("utm_campaign", text),
    utmMedium: findParameter("utm_medium", text),
    utmSource: findParameter("utm_source", text),
    code: Number.isNaN(code) ? undefined : code,
  };
  await CustomerHelper.checkSignedIn();
  await signOutAfterPendingChanges(() => navigate(Routes.Authen, { type: AUTHEN_TYPE.REGISTER, tavoData }));
}

/** Only the back end knows whether a name is a product's, a category's or a page's. */
async function lookUpAndOpenPage({ page, text }: ParsedLink, show: OpenListing): Promise<void> {
  if (!page) return;
  const path = page.includes("landing-") ? `mobile-${page.replace("landing-", "")}-page` : page;
  const { entity_type, entity_id = "" } = await fetchDirectly(getLinkTarget, path).catch(ignoreNotFound);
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
function ignoreNotFound(error: APIError): LinkTarget {
  if (error.status === 404) return {};
  throw error;
}
