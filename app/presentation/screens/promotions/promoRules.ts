import type { PromoRecord } from "../../../domain/catalog/contentRecords";
import type { StringKey } from "../../../theme/appString";

/** The back end's names for the categories. */
export const categoryPromo = { online: "Promo Online", store: "Promo Toko", partner: "Promo Partner" } as const;

export const PICTURE_ASPECT_RATIO = 382 / 155;

export type PromoType = "all" | "online" | "toko" | "partner";

/** In the order of the chips. "all" has no chip, because it applies until the shopper taps one. */
export const promoTypes: { type: PromoType; chip: StringKey; title: StringKey; category: string }[] = [
  { type: "online", chip: "online", title: "onlinePromo", category: categoryPromo.online },
  { type: "toko", chip: "store", title: "storePromo", category: categoryPromo.store },
  { type: "partner", chip: "partner", title: "partnerPromo", category: categoryPromo.partner },
];

/** Leaves out promotions of unknown categories, even for "all". */
export function filterPromotions(promotions: readonly PromoRecord[], selectedType: PromoType): PromoRecord[] {
  const matchingTypes = promoTypes.filter(({ type }) => selectedType === "all" || selectedType === type);
  return promotions.filter((promotion) => matchingTypes.some(({ category }) => category === promotion.category));
}
