import type { PageNode } from "../../../domain/catalog/CMSItem";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";

type Banner = PageNode["image"] | PageNode["slide"];
type PromotionPosition = Pick<PageNode, "event_label" | "position_GA">;

export const getBannerImpressionKey = ({ event_label, link_type_value }: Banner = {}) =>
  `viewItemListSent${event_label} - ${link_type_value}`;

const sendPromotionEvent = (
  event: string,
  action: string,
  banner: Banner = {},
  { event_label, position_GA }: PromotionPosition,
  screen = "Home Page",
) =>
  GTMGateway.sendEvent(
    event,
    GTMHelper.createPromotionParams(banner, screen, action, event_label, undefined, position_GA),
  );

export const reportBannerImpression = (banner: Banner, node: PromotionPosition, screen?: string) =>
  sendPromotionEvent(Event.VIEW_PROMOTION, "Promotion Impression", banner, node, screen);

export const reportBannerTap = (banner: Banner, node: PromotionPosition) =>
  sendPromotionEvent(Event.SELECT_PROMOTION, "Promotion Click", banner, node);
