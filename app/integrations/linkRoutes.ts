import { Platform } from "react-native";
import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { WEB_SCREEN_SOURCE } from "../config/contentConstants";
import { DEEP_LINK_TYPE, LinkAction } from "../config/linkConstants";
import { AUTHEN_TYPE } from "../config/memberConstants";
import { settings } from "../config/settings";
import { sendReadOnlyRequest } from "../data/sendRequest";
import { signOutAfterPendingChanges } from "../data/signOut";
import type { LinkTarget } from "../domain/catalog/contentRecords";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { parseRedirectResult } from "../domain/payment/paymentMethodDetails";
import { getAppConfig } from "../gateway/AppConfig";
import { MemoryGateway } from "../gateway/MemoryGateway";
import type { APIError } from "../gateway/ResourceDescriptor";
import { isWebUrl } from "../platform/isWebUrl";
import { runWhenIdle } from "../platform/runWhenIdle";
import { LocationHelper } from "../routing/LocationHelper";
import { NavigationController } from "../routing/NavigationController";
import { type openListing, openNotFoundScreen } from "../routing/openListing";
import { type RouteArguments, type RouteName, type RouteParamList, Routes } from "../routing/Routes";
import { createSearchRouteParams } from "../routing/searchResultRoute";
import { getLinkTarget } from "../state/general";
import { findParameter } from "./attributionLink";
import { createListingForQuery } from "./createListingForQuery";
import { findBrand, loadAttributeLabels } from "./findBrand";
import { MainNavigator } from "./MainNavigator";
import { openProduct } from "./openProduct";
import { openWishlist } from "./openWishlist";
import { openOrderLink, openOrderOrOrderList, openPaymentConfirmation } from "./orderLinks";
import { findSegmentAfter, type ParsedLink, parseLink } from "./parseLink";
import {
  finishOvoPaymentOrLinking,
  handleAtomeLink,
  handleGoPayLinkingResult,
  handlePaymentResultLink,
  handleProviderRedirect,
} from "./paymentLinks";
import { isShopHost, parseUrl } from "./shopUrl";
import { shortLinkOpeners } from "./shortLinks";

export type LinkOptions = { showListing: typeof openListing; isFromOutside: boolean };
type LinkRoute = [matches: (link: ParsedLink) => boolean, open: (link: ParsedLink, options: LinkOptions) => unknown];

const { navigate, popToTop } = NavigationController;

/** With `pageContains("login", "masuk")`, a link matches if its page contains one of the words. */
const createPageMatcher =
  (matches: (page: string, word: string) => boolean) =>
  (...words: string[]) =>
  ({ page }: ParsedLink) =>
    words.some((word) => matches(page, word));

const pageContains = createPageMatcher((page, word) => page.includes(word));
/** Only matches whole segments of the path: "pre-order/wanita" doesn't match "order". */
const hasPathSegment = createPageMatcher((page, word) => `/${page}/`.includes(`/${word}/`));
/** Matches "brand/acme", but not "brand" alone. */
const hasPathBelow = createPageMatcher((page, word) => `/${page}`.includes(`/${word}/`));
const pageEquals = createPageMatcher((page, word) => page === word);
const pageEndsWith = createPageMatcher((page, word) => page.endsWith(word));

const isQueryOnly = ({ text }: ParsedLink) => text.includes("=") && !text.includes("?");

const openScreen =
  <Name extends RouteName>(name: Name, ...params: RouteArguments<Name>) =>
  () =>
    navigate(name, ...params);

/**
 * Only the website has these pages, unless another route matches them. The server's e-mails link to such pages, for
 * example to the form for a new password. A path such as "sales" alone can belong to a category.
 */
const WEBSITE_PAGE = /^(?:contact$|(?:contact|customer|newsletter|productalert|sales|shipping|wishlist)\/)/;

/** The first route that matches a link opens it. */
const linkRoutes: LinkRoute[] = [
  // Payments come first, because the shopper must see the order even if the link also matches another route.
  [hasPathSegment(LinkAction.goPayLinkResult), handleGoPayLinkingResult],
  // Matches links such as "gopay/payment-result/77".
  [hasPathSegment("payment-result"), handlePaymentResultLink],
  [({ page }) => page.startsWith(`${LinkAction.atome}/payment`), handleAtomeLink],
  [hasPathSegment("ovo/secure-payment-result"), finishOvoPaymentOrLinking],
  // Matches links such as "checkout/onepage/success/?order=77".
  [({ text }) => parseRedirectResult(text) !== undefined, handleProviderRedirect],

  // Matches "webview/example.com" and "webviewexample.com", but not the content page "webview-sale".
  [({ page }) => /^webview(?:\/|[a-z\d][a-z\d-]*[.:])/i.test(page), openWebview],
  [pageContains(LinkAction.termsCondition), openScreen(Routes.TermAndCondition)],
  [pageContains(LinkAction.privacy), openScreen(Routes.PrivacyPolicy)],
  [hasPathBelow(LinkAction.brand, LinkAction.brands), openBrand],
  [({ query }) => query.brand !== undefined && query.cat !== undefined, openQueryLink],
  // Comes before the routes below, because a landing page such as "landing-register-bonus" also matches one of them.
  [({ page }) => page.startsWith("landing-"), lookUpAndOpenPage],
  [pageContains(LinkAction.confirmOrder), openPaymentConfirmation],
  [pageEquals(LinkAction.cart, "checkout/cart"), shortLinkOpeners.cart],
  [pageEquals("customer/account", "customer/account/index"), openScreen(Routes.CustomerInfo)],
  [pageEquals("wishlist"), openWishlist],
  [pageEquals("catalogsearch/result"), openKeywordSearch],
  [pageEquals(LinkAction.checkout), openScreen(Routes.Checkout)],
  [pageEquals(LinkAction.promo_tab), MainNavigator.openPromoStack],
  [pageEndsWith(LinkAction.brands), openScreen(Routes.Brand)],
  [pageEndsWith(LinkAction.promo), MainNavigator.openPromoStack],
  [pageEquals("blog"), openScreen(Routes.NewsScreen)],
  [hasPathBelow("blog"), openBlog],
  // When shoppers share a product, the link ends with ".html".
  [({ page }) => page.endsWith(".html"), lookUpAndOpenPage],
  [hasPathSegment(LinkAction.storelocator), LocationHelper.checkAndRequestPermission],
  [hasPathSegment(LinkAction.login), openSignInForm],
  [hasPathSegment(LinkAction.register, LinkAction.createAccount), openRegistration],
  [hasPathSegment(LinkAction.forgotPassword), openScreen(Routes.ForgotPassword)],
  [hasPathSegment(LinkAction.orderList, LinkAction.salesOrder, LinkAction.salesGuest), openOrderOrOrderList],
  [({ page }) => Platform.OS !== "web" && WEBSITE_PAGE.test(page), openWebsitePage],
  [hasPathBelow(LinkAction.order), openOrderLink],
  [hasPathBelow(LinkAction.product), ({ page }) => openProduct(findSegmentAfter(LinkAction.product, page))],
  [isQueryOnly, openQueryLink],
  [() => true, lookUpAndOpenPage],
];

export const findLinkOpener = (link: ParsedLink) => linkRoutes.find(([matches]) => matches(link))?.[1];

/** Returns whether only the website has the page. Always `false` in browsers, which can't show the page in the shop. */
export const isWebsitePage = (path: string): boolean => findLinkOpener(parseLink(path)) === openWebsitePage;

function openWebview({ text }: ParsedLink): void {
  const address = text.replace(LinkAction.webview, "").replace(/^\/+/, "");
  popToTop();
  const url = parseUrl(`https://${address}`);
  // Show the host above a foreign page, so that the page can't pretend to belong to the shop. Web views can find another
  // host in `address` than `URL` does, but not in `href`.
  if (url) navigate(Routes.Web, { url: url.href, foreignHost: isShopHost(url.host) ? undefined : url.host });
  else openNotFoundScreen();
}

function openWebsitePage({ text }: ParsedLink): void {
  navigate(Routes.Web, { url: `${settings.websiteUrl}/${text}`, source: WEB_SCREEN_SOURCE.WEBSITE });
}

/** Articles can run scripts, so only pages of the shop may open as articles. */
function openBlog({ text }: ParsedLink): void {
  if (isWebUrl(text)) openNotFoundScreen();
  else navigate(Routes.Web, { url: `${getAppConfig().endpoint}/${text}`, source: WEB_SCREEN_SOURCE.BLOG });
}

async function openBrand({ page, query }: ParsedLink, { showListing }: LinkOptions): Promise<void> {
  const { brandName, brandId } = await findBrand(page.replace(/brands?\//, ""));
  const label = brandName.toUpperCase();
  showListing({
    catId: Number(query.cat || DEFAULT_CATEGORY_ROOT),
    nameCategory: label,
    brandPage: true,
    brandValue: { label, value: brandId },
  });
}

function openKeywordSearch({ query }: ParsedLink): void {
  // Search forms send blanks as "+".
  const keyword = (query.q ?? "").replaceAll("+", " ");
  navigate(Routes.SearchKlevuResult, createSearchRouteParams(keyword));
}

async function openQueryLink({ text, query }: ParsedLink, { showListing }: LinkOptions): Promise<void> {
  // If a parameter has no value, the link was cut off. Don't open it.
  if (text.split("&").some((pair) => pair.split("=").length !== 2)) return;
  // Without the labels, the listing only lacks its title, so ignore errors.
  if (query.brand) await loadAttributeLabels().catch(() => {});
  showListing(createListingForQuery(query));
}

function openSignInForm(_link: ParsedLink, { isFromOutside }: LinkOptions): void | Promise<void> {
  const params = { type: AUTHEN_TYPE.LOGIN };
  // A member can tap a banner by mistake, and stays signed in.
  return isFromOutside ? signOutAndOpenForm(params) : navigate(Routes.Authen, params);
}

function openRegistration({ text }: ParsedLink): Promise<void> {
  // Invitations contain these values, as in "register?ref=ANI&code=7". The back end saves them with the new member.
  const code = Number.parseInt(findParameter("code", text) ?? "", 10);
  const tavoData = {
    ref: findParameter("ref", text),
    store: findParameter("store", text),
    utmCampaign: findParameter("utm_campaign", text),
    utmMedium: findParameter("utm_medium", text),
    utmSource: findParameter("utm_source", text),
    code: Number.isNaN(code) ? undefined : code,
  };
  return signOutAndOpenForm({ type: AUTHEN_TYPE.REGISTER, tavoData });
}

/** Signs the member out first. Otherwise, the next member would see data of this one. */
async function signOutAndOpenForm(params: RouteParamList["Authen"]): Promise<void> {
  // A guest keeps the cart and the saved orders, but `signOut` only recognises guests when the session is known.
  await CustomerHelper.waitForSession();
  await signOutAfterPendingChanges(() => navigate(Routes.Authen, params));
}

/** Only the back end knows whether a path belongs to a product, a category or a content page. */
async function lookUpAndOpenPage({ page, text }: ParsedLink, { showListing }: LinkOptions): Promise<void> {
  // A link can contain only a campaign, such as "?utm_source=ig".
  if (!page) return;
  // The application shows the content page "mobile-ramadan-page" instead of the web page "landing-ramadan".
  const path = page.includes("landing-") ? `mobile-${page.replace("landing-", "")}-page` : page;
  const { entity_type, entity_id = "" } = await fetchLinkTarget(path);
  const id = String(entity_id);
  const isLatest = text.includes(LinkAction.productListOrder);
  if (entity_type === DEEP_LINK_TYPE.PRODUCT) return openProduct(id);
  if (entity_type === DEEP_LINK_TYPE.CATEGORY) return showListing({ catId: Number(id), isLatest });
  if (entity_type === DEEP_LINK_TYPE.LANDING_PAGE) return openContentPage(id);
  openNotFoundScreen();
}

async function openContentPage(id: string): Promise<void> {
  // When a member's session is known, the application reloads the open content page. Open the new page only after that.
  // Otherwise, the new page would be loaded twice.
  await CustomerHelper.waitForSession();
  // The reload starts a moment after the session is known.
  runWhenIdle(() => {
    // Despite its name, this flag keeps the page open when the shopper leaves the application and returns.
    MemoryGateway.set("LoadCMSDeepLink", true);
    MainNavigator.openCMSPage(id);
  });
}

/** Returns an empty record if no page has this path. */
const fetchLinkTarget = (path: string): Promise<LinkTarget> =>
  sendReadOnlyRequest(getLinkTarget, path).catch((error: APIError) => {
    if (error.status === 404) return {};
    throw error;
  });
