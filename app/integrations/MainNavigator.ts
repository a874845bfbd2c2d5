import { WEB_SCREEN_SOURCE } from "../config/contentConstants";
import { LinkAction } from "../config/linkConstants";
import { AUTHEN_TYPE } from "../config/memberConstants";
import { dispatch } from "../gateway/dispatch";
import { NavigationController } from "../routing/NavigationController";
import { openListing } from "../routing/openListing";
import { Routes } from "../routing/Routes";
import type { ListingParams } from "../routing/routeParams";
import { getCMS } from "../state/home";
import { createListingForQuery } from "./createListingForQuery";
import { parseQuery } from "./parseLink";

type ListingOptions = Pick<ListingParams, "nameCategory" | "isFlashSale" | "isFromBanner">;

type ContentLink = ListingOptions & { linkType?: string; url?: string | number | null };

export const MainNavigator = {
  openHomeStack: () => NavigationController.navigate(Routes.HomeStack),
  openCatalogStack: () => NavigationController.navigate(Routes.CatalogStack),
  openPromoStack: () => NavigationController.navigate(Routes.Promo),
  openMoreStack: () => NavigationController.navigate(Routes.MoreStack),
  openBrandStack: () => NavigationController.navigate(Routes.BrandStack),
  /** Opens the cart without a back button, for the tab bar. Buttons inside a screen use `openCart`. */
  openTabCartStack: () => NavigationController.navigate(Routes.cartStack, { isTabSelected: true }),

  /** The home screen shows the content page that was requested last. */
  openCMSPage(pageId: string): void {
    dispatch(getCMS(pageId));
    NavigationController.navigate(Routes.Home);
  },

  /** Opens a link of a menu or a content page. The meaning of `url` depends on `linkType`. */
  openProductListing({ linkType, url, ...listing }: ContentLink): void {
    const link = String(url ?? "");
    if (linkType === "category") openListing({ ...listing, catId: Number(link) });
    else if (linkType === "page" || linkType === "cms_page") MainNavigator.openCMSPage(link);
    else if (linkType === "default" || linkType === "custom_link") openCustomLink(link, listing);
  },
};

/** Editors can enter a URL, the path of a screen, or a query such as "brand=12&cat=34". */
function openCustomLink(link: string, listing: ListingOptions) {
  const contains = (text: string) => link.includes(text);
  const isUrl = contains("http");
  const { navigate } = NavigationController;
  if (/^blog|blog$/i.test(link)) return navigate(Routes.NewsScreen);
  if (contains(LinkAction.login)) return navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN });
  if (contains(LinkAction.register) || contains(LinkAction.createAccount))
    return navigate(Routes.Authen, { type: AUTHEN_TYPE.REGISTER });
  if (isUrl && contains("promo")) return navigate(Routes.Promo);
  // All other web pages that editors link to are articles.
  if (isUrl) return navigate(Routes.Web, { url: link, source: WEB_SCREEN_SOURCE.BLOG });
  if (contains("=")) openListing({ ...listing, ...createListingForQuery(parseQuery(link), listing.nameCategory) });
}
