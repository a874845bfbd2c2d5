/*
 * Opens the page that an advertisement names, through the short links' openers with some of them
 * replaced. The attribution record supplies the link, and a failure ends in an error message
 * without an offer to retry.
 */
import type { AttributionRecord } from "../platform/attribution";
import { NavigationController } from "../routing/NavigationController";
import { openListing, openNotFoundScreen } from "../routing/openListing";
import { Routes } from "../routing/Routes";
import { findBrand } from "./findBrand";
import { openLinkOrShowError } from "./openLinkOrShowError";
import { fetchProduct } from "./openProduct";
import { openBrandListing, openShortLink, shortLinkOpeners } from "./shortLinks";

const { navigate, popToTop } = NavigationController;

/** Advertisements open some pages differently from other short links, and never open orders. */
const advertisementLinkOpeners = {
  ...shortLinkOpeners,
  category(id: string) {
    if (id) popToTop();
    openListing({ catId: Number(id) });
  },
  // The brand is looked up before the open screens are closed, so a failed lookup leaves the
  // shopper in place.
  async brand(name: string) {
    const { brandName, brandId } = await findBrand(name);
    popToTop();
    openBrandListing(name, { label: brandName, value: brandId });
  },
  async product(id: string) {
    const productItem = await fetchProduct(id);
    if (productItem) navigate(Routes.ProductDetail, { productItem });
    else openNotFoundScreen();
  },
  order() {},
};

export function openAdvertisementLink({ data: { link = "", af_dp = "" } }: AttributionRecord): Promise<void> {
  // A link such as "category/12" is opened itself. One that contains "http" is passed over for
  // `af_dp`, which is empty if the record lacks it.
  const isWebLink = link.includes("http");
  const appLink = isWebLink ? af_dp : link;
  return openLinkOrShowError(() => openShortLink(appLink, advertisementLinkOpeners));
}
