import type { PromoRecord } from "../../../domain/catalog/contentRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";
import { categoryPromo } from "./promoRules";

const SCREEN_NAME = "Promo Page";

export const getPromotionImpressionKey = ({ promo_title, slide_name }: PromoRecord) =>
  `viewItemListSent${promo_title} - ${slide_name}`;

const sendPromotionEvent = (event: string, action: string, promotion: PromoRecord, screen: string) =>
  GTMGateway.sendEvent(
    event,
    GTMHelper.createPromotionParams(promotion, screen, action, promotion.event_label, promotion.category),
  );

/** Existing reports expect the screen "Home Page" for promotions of stores and partners. */
export const reportPromotionImpression = (promotion: PromoRecord) =>
  sendPromotionEvent(
    Event.VIEW_PROMOTION,
    "Promotion Impression",
    promotion,
    promotion.category === categoryPromo.online ? SCREEN_NAME : "Home Page",
  );

export const reportPromotionTap = (promotion: PromoRecord) =>
  sendPromotionEvent(Event.SELECT_PROMOTION, "Promotion Click", promotion, SCREEN_NAME);
