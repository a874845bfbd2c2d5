// What analytics is told of a promotion's card.

import type { PromoRecord } from "../../../domain/catalog/contentRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";
import { categoryPromo } from "./promoRules";

const PAGE = "Promo Page";

export const sightOf = ({ promo_title, slide_name }: PromoRecord) => `viewItemListSent${promo_title} - ${slide_name}`;

const send = (event: string, action: string, promotion: PromoRecord, screen: string) =>
  GTMGateway.sendEvent(
    event,
    GTMHelper.createPromotionParams(promotion, screen, action, promotion.event_label, promotion.category),
  );

/** Cards without texts have always been counted for the home page. */
export const reportSight = (promotion: PromoRecord) =>
  send(
    Event.VIEW_PROMOTION,
    "Promotion Impression",
    promotion,
    promotion.category === categoryPromo.online ? PAGE : "Home Page",
  );

export const reportTap = (promotion: PromoRecord) => send(Event.SELECT_PROMOTION, "Promotion Click", promotion, PAGE);
