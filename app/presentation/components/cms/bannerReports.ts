import type { PageNode } from "../../../domain/catalog/CMSItem";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";

type Banner = PageNode["image"] | PageNode["slide"];
type PromotionPosition = Pick<PageNode, "event_label" | "position_GA">;

export const getBannerImpressionKey = ({ event_label, link_type_value }: Banner = {}) =>
  `viewItemListSent${event_label} - ${link_type_value}`;

export function reportBannerImpression(banner: Banner = {}, node: PromotionPosition, screenName?: string): void {
  const details = { screenName, label: node.event_label, position: node.position_GA };
  GTMGateway.sendEvent(Event.VIEW_PROMOTION, GTMHelper.createPromotionParams(banner, details));
}

export function reportBannerTap(banner: Banner = {}, node: PromotionPosition): void {
  const details = { action: "Promotion Click", label: node.event_label, position: node.position_GA };
  GTMGateway.sendEvent(Event.SELECT_PROMOTION, GTMHelper.createPromotionParams(banner, details));
}
