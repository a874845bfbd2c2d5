import { findValue } from "./attributionLink";

/** Where a member came from; a registration sends it along. Kept in memory under "utm_params". */
export type Campaign = {
  utm_campaign: string;
  utm_medium: string;
  utm_source: string;
  /** The store that invited the member. */
  store: string;
  code_value: number;
  ref_value: string;
};

/** A link without a campaign, and no link at all, count for the web shop. */
export const campaignOf = (link = ""): Campaign => ({
  utm_campaign: findValue("utm_campaign", link) ?? "",
  utm_medium: findValue("utm_medium", link) ?? "",
  utm_source: findValue("utm_source", link) ?? "",
  store: findValue("store", link) ?? "150",
  code_value: Number.parseInt(findValue("code", link) ?? "", 10) || 0,
  ref_value: findValue("ref", link) ?? "",
});
