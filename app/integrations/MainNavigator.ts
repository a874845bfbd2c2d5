import { WEB_SCREEN_SOURCE } from "../config/contentConstants";
import { LinkAction } from "../config/linkConstants";
import { AUTHEN_TYPE } from "../config/memberConstants";
import { dispatch } from "../gateway/dispatch";
import { NavigationController } from "../routing/NavigationController";
import { openListing } from "../routing/openListing";
import { Routes } from "../routing/Routes";
import type { ListingParams } from "../routing/routeParams";
import { getCMS } from "../state/home";
import { openListingForQuery } from "./openListingForQuery";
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

function openCustomLink(link: string, listing: ListingOptions): void {
  const has = (text: string) => link.includes(text);
  const { navigate } = NavigationController;
  if (/^blog|blog$/i.test(link)) navigate(Routes.NewsScreen);
  else if (has(LinkAction.login)) navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN });
  else if (has(LinkAction.register) || has(LinkAction.createAccount))
    navigate(Routes.Authen, { type: AUTHEN_TYPE.REGISTER });
  else if (has("http") && has("promo")) navigate(Routes.Promo);
  else if (has("http")) navigate(Routes.Web, { url: link, source: WEB_SCREEN_SOURCE.BLOG });
  else if (has("=")) openListingForQuery(parseQuery(link), listing);
}
