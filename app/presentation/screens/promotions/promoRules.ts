import type { PromoRecord } from "../../../domain/catalog/contentRecords";
import type { StringKey } from "../../../theme/appString";

/** What the back end calls the kinds of promotions. */
export const categoryPromo = { online: "Promo Online", store: "Promo Toko", partner: "Promo Partner" } as const;

export type PromoType = "all" | "online" | "toko" | "partner";

/** In the order of their chips. All promotions together have no chip: the page opens with them. */
export const promoTypes: { type: PromoType; chip: StringKey; title: StringKey; category: string }[] = [
  { type: "online", chip: "online", title: "onlinePromo", category: categoryPromo.online },
  { type: "toko", chip: "store", title: "storePromo", category: categoryPromo.store },
  { type: "partner", chip: "partner", title: "partnerPromo", category: categoryPromo.partner },
];

/** Promotions of a kind that the shop doesn't know are left out. */
export const filterPromotions = (promotions: readonly PromoRecord[], wanted: PromoType): PromoRecord[] =>
  promotions.filter(({ category }) =>
    promoTypes.some((known) => known.category === category && (wanted === "all" || wanted === known.type)),
  );
