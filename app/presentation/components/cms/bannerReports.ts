import type { PageNode } from "../../../domain/catalog/CMSItem";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";

type Banner = PageNode["image"] | PageNode["slide"];
type PromotionPosition = Pick<PageNode, "event_label" | "position_GA">;

export const getBannerImpressionKey = ({ event_label, link_type_value }: Banner = {}) =>
  `viewItemListSent${event_label} - ${link_type_value}`;

function sendPromotionEvent(
  event: string,
  action: string,
  banner: Banner = {},
  { event_label, position_GA }: PromotionPosition,
  screen = "Home Page",
) {
  const creativeName = undefined;
  const params = GTMHelper.createPromotionParams(banner, screen, action, event_label, creativeName, position_GA);
  GTMGateway.sendEvent(event, params);
}

export const reportBannerImpression = (banner: Banner, node: PromotionPosition, screen?: string) =>
  sendPromotionEvent(Event.VIEW_PROMOTION, "Promotion Impression", banner, node, screen);

export const reportBannerTap = (banner: Banner, node: PromotionPosition) =>
  sendPromotionEvent(Event.SELECT_PROMOTION, "Promotion Click", banner, node);
