/*
 * Sends analytics events when a picture of a content page is seen or tapped. Both exported
 * functions pass through one helper, which builds the parameters from the picture and its place
 * and hands them to the gateway.
 */
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { Event } from "../../../integrations/gtmNames";

type Banner = PageNode["image"] | PageNode["slide"];
type Place = Pick<PageNode, "event_label" | "position_GA">;

const HOME = "Home Page";

/**
 * An undefined banner becomes an empty object and an undefined screen becomes `HOME`, so callers
 * can pass optional values on unchecked.
 */
const send = (event: string, action: string, banner: Banner = {}, { event_label, position_GA }: Place, screen = HOME) =>
  GTMGateway.sendEvent(
    event,
    GTMHelper.createPromotionParams(banner, screen, action, event_label, undefined, position_GA),
  );

/** Reports a picture of a content page. Its node tells where on the page it stands. */
export const sendViewPromotion = (banner: Banner, node: Place, screen?: string) =>
  send(Event.VIEW_PROMOTION, "Promotion Impression", banner, node, screen);

export const sendSelectPromotion = (banner: Banner, node: Place) =>
  send(Event.SELECT_PROMOTION, "Promotion Click", banner, node);
