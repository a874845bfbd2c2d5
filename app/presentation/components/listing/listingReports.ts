import type { Product } from "../../../domain/catalog/Product";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";

export function reportListingOpened(name = "") {
  GTMGateway.sendV2ScreenViewEvent(`PLP ${name}`);
  InsiderGateway.sendVisitListingPageEvent(name);
}

export const getSearchAnalyticsName = (keyword: string) => `HASIL PENCARIAN UNTUK: '${keyword}'`;

/** The event contains all products that the list has loaded so far, not only the latest page. */
export const reportListedProducts = (products: readonly Product[]) =>
  AppsflyerGateway.sendListViewEvent(
    "List Product",
    Object.fromEntries(products.map((product) => [product.id, product])),
  );
