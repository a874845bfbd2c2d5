import { NOT_AVAILABLE } from "../domain/catalog/notAvailable";
import { type EventParams, NAME_FORMAT } from "./gtmNames";
import { replaceEmptyValue } from "./replaceEmptyValue";

type ReportedBanner = {
  /** Starts with the position of the banner, as in "PO_BOX1_Sale". */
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

/**
 * The first `mark` that the file name contains is the banner's position. If the entry has a `length`, the position is
 * longer than the mark, such as "PO_BOX1": the first `length` characters of the file name.
 */
const BANNER_POSITIONS: { mark: string; length?: number }[] = [
  { mark: HP_MAIN },
  { mark: HP_6BOX },
  { mark: HP_3BOX },
  { mark: HP_FLASH },
  { mark: LW_MAIN },
  { mark: LW_3BOX, length: 8 },
  { mark: PO_BOX, length: 7 },
  { mark: PT_BOX, length: 7 },
  { mark: PP_BOX, length: 7 },
  { mark: PC_BOX, length: 7 },
  { mark: HP_BLOG, length: 7 },
];

const isBrandBanner = (name: string) => name.includes(APP) && (name.includes(BP) || name.includes(BN));

export function getPromoLocationid(imageName = ""): string {
  const position = BANNER_POSITIONS.find(({ mark }) => imageName.includes(mark));
  if (position) return position.length ? imageName.slice(0, position.length) : position.mark;
  if (!isBrandBanner(imageName)) return NOT_AVAILABLE;
  const nameWithoutMark = imageName.slice(0, imageName.lastIndexOf("_"));
  return replaceEmptyValue(nameWithoutMark.trim());
}

/** Checks the name of a banner's file. "PC_BOX" isn't valid, although `getPromoLocationid` knows this position. */
export function isValidFormat(imageName: string): boolean {
  return BANNER_POSITIONS.some(({ mark }) => mark !== PC_BOX && imageName.includes(mark)) || isBrandBanner(imageName);
}

const CREATIVE_NAMES = new Map([
  ["category", "PLP"],
  ["product", "PDP"],
]);

function createPromotionItem(banner: ReportedBanner, creativeName: string, position?: number | string) {
  const { link_title, promo_title, link_type = "", media } = banner;
  const image_name = banner.image_name ?? "";
  const slot = (banner.slide_position ?? position) || 1;
  const defaultCreativeName = CREATIVE_NAMES.get(link_type) ?? image_name;
  return {
    promotion_id: image_name,
    promotion_name: replaceEmptyValue(link_title === "" ? promo_title : link_title),
    location_id: getPromoLocationid(image_name),
    creative_slot: `${slot} - Dynamic Top Banner`,
    creative_name: creativeName === NOT_AVAILABLE ? defaultCreativeName : creativeName,
    promotionIDCustom: `i:${image_name}|p:${slot}|c:${media ?? ""}|n:${link_title ?? ""}`,
  };
}

type PromotionDetails = {
  screenName?: string;
  action?: string;
  /** Only used if the banner has no `event_label`. */
  label?: string;
  creativeName?: string;
  /** Only used if the banner has no `slide_position`. */
  position?: number | string;
};

export function createPromotionParams(banner: ReportedBanner, details: PromotionDetails = {}): EventParams {
  const { screenName = "Home Page", action = "Promotion Impression", label, creativeName, position } = details;
  return {
    items: [createPromotionItem(banner, creativeName || NOT_AVAILABLE, position)],
    eventCategory: "eCommerce",
    eventAction: action,
    eventLabel: banner.event_label || replaceEmptyValue(label),
    screenName,
  };
}
