import type { PromoRecord } from "../../../domain/catalog/contentRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";
import { categoryPromo } from "./promoRules";

export const getPromotionImpressionKey = ({ promo_title, slide_name }: PromoRecord) =>
  `viewItemListSent${promo_title} - ${slide_name}`;

/** Existing reports expect the screen "Home Page" for promotions of stores and partners. */
export function reportPromotionImpression(promotion: PromoRecord): void {
  const screenName = promotion.category === categoryPromo.online ? "Promo Page" : "Home Page";
  const details = { screenName, creativeName: promotion.category };
  GTMGateway.sendEvent(Event.VIEW_PROMOTION, GTMHelper.createPromotionParams(promotion, details));
}

export function reportPromotionTap(promotion: PromoRecord): void {
  const details = { screenName: "Promo Page", action: "Promotion Click", creativeName: promotion.category };
  GTMGateway.sendEvent(Event.SELECT_PROMOTION, GTMHelper.createPromotionParams(promotion, details));
}
