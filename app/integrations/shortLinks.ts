// Notifications and advertisements contain short links: a word and sometimes an id, as in "category/12".

import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { NavigationController } from "../routing/NavigationController";
import { openListing } from "../routing/openListing";
import { Routes } from "../routing/Routes";
import { findBrand } from "./findBrand";
import { MainNavigator } from "./MainNavigator";
import { openProduct } from "./openProduct";
import { openOrderDetail } from "./orderLinks";
import { parseLink } from "./parseLink";

const { navigate, popToTop } = NavigationController;

type ShortLinkOpeners = Record<string, (id: string) => unknown>;

/** If a link contains several of these words, the first one in this list counts. */
export const shortLinkOpeners = {
  cart() {
    popToTop();
    MainNavigator.openTabCartStack();
    // Go back to the cart itself, because its tab may still show another screen.
    navigate(Routes.Cart);
  },
  special: () => navigate(Routes.Promo),
  promotab: () => MainNavigator.openPromoStack(),
  category(id) {
    popToTop();
    openListing({ catId: Number(id) });
  },
  async brand(name) {
    const { brandName, brandId } = await findBrand(name);
    openBrandListing(brandName, { label: brandName, value: brandId });
  },
  product: openProduct,
  checkout: () => navigate(Routes.Checkout),
  order: openOrderDetail,
  privacy: () => navigate(Routes.PrivacyPolicy),
  termcondition: () => navigate(Routes.TermAndCondition),
} satisfies ShortLinkOpeners;

/** For example, the link "category/12" calls `openers.category("12")`. */
export function openShortLink(link: string, openers: ShortLinkOpeners = shortLinkOpeners): unknown {
  const { page } = parseLink(link);
  const word = Object.keys(openers).find((each) => page.includes(each));
  if (!word) return undefined;
  const lastSegment = page.split("/").at(-1) ?? "";
  // "category" and "category/" contain no id.
  const id = lastSegment === word ? "" : lastSegment;
  return openers[word]?.(id);
}

/** Returns true for "special/12", but false for "special-price.html", which is a page of the website. */
export function isShortLink(link: string): boolean {
  const [word = ""] = parseLink(link).page.split("/");
  return Object.hasOwn(shortLinkOpeners, word);
}

export const openBrandListing = (nameCategory: string, brandValue: { label: string; value: string }) =>
  openListing({ catId: DEFAULT_CATEGORY_ROOT, nameCategory, brandPage: true, brandValue });
