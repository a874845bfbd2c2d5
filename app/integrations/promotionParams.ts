import { NOT_AVAILABLE } from "../domain/catalog/notAvailable";
import { type EventParams, NAME_FORMAT } from "./gtmNames";
import { replaceEmptyValue } from "./replaceEmptyValue";

type ReportedBanner = {
  image_name?: string;
  link_title?: string;
  promo_title?: string;
  link_type?: string;
  media?: string;
  slide_position?: number | string;
  event_label?: string;
};

const { HP_MAIN, HP_6BOX, HP_3BOX, HP_FLASH, LW_MAIN, LW_3BOX, PO_BOX, PT_BOX, PP_BOX, PC_BOX, HP_BLOG } = NAME_FORMAT;
const { BP, BN, APP } = NAME_FORMAT;

const BANNER_POSITIONS = [HP_MAIN, HP_6BOX, HP_3BOX, HP_FLASH, LW_MAIN, HP_BLOG];

const NUMBERED_BANNER_POSITIONS = [LW_3BOX, PO_BOX, PT_BOX, PP_BOX, PC_BOX];

/** The name of a brand banner contains the brand between two markers, as in "BP_Sagara_APP" or "BN_Sagara_APP". */
const isBrandBanner = (name: string) => name.includes(APP) && (name.includes(BP) || name.includes(BN));

/** Returns "PO_BOX1" for "PO_BOX1_Sale", and "BP_Sagara" for "BP_Sagara_APP". */
export function getPromoLocationid(imageName = ""): string {
  const isInName = (position: string) => imageName.includes(position);
  const position = BANNER_POSITIONS.find(isInName);
  if (position) return position;
  const numberedPosition = NUMBERED_BANNER_POSITIONS.find(isInName);
  // The name starts with the position and a digit, as in "PO_BOX1_Sale".
  if (numberedPosition) return imageName.slice(0, numberedPosition.length + 1);
  if (!isBrandBanner(imageName)) return NOT_AVAILABLE;
  return replaceEmptyValue(imageName.slice(0, imageName.lastIndexOf("_")).trim());
}

/** Checks the name of a banner's file. "PC_BOX" isn't valid, although `getPromoLocationid` knows this position. */
export function isValidFormat(imageName: string): boolean {
  const validPositions = [...BANNER_POSITIONS, LW_3BOX, PO_BOX, PT_BOX, PP_BOX];
  return validPositions.some((position) => imageName.includes(position)) || isBrandBanner(imageName);
}

const CREATIVE_NAMES = new Map([
  ["category", "PLP"],
  ["product", "PDP"],
]);

type PromotionDetails = {
  screenName?: string;
  action?: string;
  /** Only used if the banner has no `event_label`. */
  label?: string;
  creativeName?: string;
  /** Only used if the banner has no `slide_position`. */
  position?: number | string;
};

function createAnalyticsPromotion(banner: ReportedBanner, { creativeName, position }: PromotionDetails) {
  const { image_name = "", link_title, promo_title, link_type = "", media = "" } = banner;
  const slot = (banner.slide_position ?? position) || 1;
  // The shop's reports expect `promo_title` for an empty `link_title`, but "Not Available" for a missing one.
  const name = link_title === "" ? promo_title : link_title;
  return {
    promotion_id: image_name,
    promotion_name: replaceEmptyValue(name),
    location_id: getPromoLocationid(image_name),
    creative_slot: `${slot} - Dynamic Top Banner`,
    creative_name: creativeName || (CREATIVE_NAMES.get(link_type) ?? image_name),
    promotionIDCustom: `i:${image_name}|p:${slot}|c:${media}|n:${link_title ?? ""}`,
  };
}

export function createPromotionParams(banner: ReportedBanner, details: PromotionDetails = {}): EventParams {
  const { screenName = "Home Page", action = "Promotion Impression", label } = details;
  return {
    items: [createAnalyticsPromotion(banner, details)],
    eventCategory: "eCommerce",
    eventAction: action,
    eventLabel: banner.event_label || replaceEmptyValue(label),
    screenName,
  };
}
