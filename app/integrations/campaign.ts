/*
 * Reads the campaign fields out of a link, with a fallback for each, so that a link without
 * parameters still gives a complete record.
 */
import { findParameter } from "./attributionLink";

export type Campaign = {
  utm_campaign: string;
  utm_medium: string;
  utm_source: string;
  /** The store that invited the member. */
  store: string;
  /**
   * "code=12abc" gives 12; a missing or non-numeric code parses to NaN and becomes 0.
   */
  code_value: number;
  ref_value: string;
};

/**
 * Applies only when the link has no store parameter; "store=" with nothing after it stays an empty
 * text.
 */
const ONLINE_STORE = "150";

export const parseCampaign = (link = ""): Campaign => ({
  utm_campaign: findParameter("utm_campaign", link) ?? "",
  utm_medium: findParameter("utm_medium", link) ?? "",
  utm_source: findParameter("utm_source", link) ?? "",
  store: findParameter("store", link) ?? ONLINE_STORE,
  code_value: Number.parseInt(findParameter("code", link) ?? "", 10) || 0,
  ref_value: findParameter("ref", link) ?? "",
});
