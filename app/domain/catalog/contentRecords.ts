// Records of the shop's content and general lists, as the back end sends them.

import { type RecordType, unchecked, withRequiredKey } from "../../gateway/transformClass";
import { CMSItem } from "./CMSItem";
import type { ReviewRating } from "./catalogRecords";
import type { EchoedCriteria } from "./Listing";
import { Product } from "./Product";

/** One page of a list. */
export const createPageRecord = <Shape>(item: Shape) => ({
  items: [item],
  search_criteria: unchecked<EchoedCriteria>(),
  total_count: 0,
});
export type Page<Item> = { items?: Item[]; search_criteria?: EchoedCriteria; total_count?: number };

/** Some ids of places are numbers, some are texts: they go back as they came. */
export const areaId = unchecked<number | string>();
const areaNames = { code: "", name: "", default_name: "" };

export const provinceRecord = withRequiredKey("region_id", { region_id: areaId, ...areaNames });
export type Province = RecordType<typeof provinceRecord>;

export const cityRecord = withRequiredKey("city_id", { city_id: areaId, ...areaNames });
export type City = RecordType<typeof cityRecord>;

export const districtRecord = withRequiredKey("district_id", { district_id: areaId, city_id: areaId, ...areaNames });
export type District = RecordType<typeof districtRecord>;

export const blogPostRecord = withRequiredKey("name", {
  name: "",
  created_at: "",
  /** HTML. */
  short_content: "",
  featured_image: "",
  /** The second element is the path of the post's page. */
  url_key: [""],
  content: CMSItem,
});
export type BlogPost = RecordType<typeof blogPostRecord>;

export const promoRecord = withRequiredKey("promo_id", {
  promo_id: "",
  category: "",
  image: "",
  start_date: "",
  end_date: "",
  short_description: "",
  /** HTML. */
  description: "",
  voucher_code: "",
  promo_title: "",
  slide_name: "",
  event_label: "",
  image_name: "",
  slide_position: 0,
  link_type: "",
  link_title: "",
  media: "",
});
export type PromoRecord = RecordType<typeof promoRecord>;

/** Shown above the search for one of its terms. */
const searchBanner = { showForTerms: [""], bannerImg: "", redirectUrl: "" };
export type SearchBanner = RecordType<typeof searchBanner>;

export const searchBannersRecord = { klevu_banner: [searchBanner] };
export type SearchBanners = RecordType<typeof searchBannersRecord>;

export const recentProductsRecord = { recently_products: [Product] };
export type RecentProducts = RecordType<typeof recentProductsRecord>;

export const wishlistEntryRecord = withRequiredKey("wishlist_item_id", { wishlist_item_id: "", product_id: "" });
export type WishlistEntry = RecordType<typeof wishlistEntryRecord> & {
  /** Attached by the application; absent when the shop no longer sells it. */
  product?: Product;
};

/** What stands behind a path of the shop's web address. */
export const linkTargetRecord = { entity_type: "", entity_id: "" };
export type LinkTarget = RecordType<typeof linkTargetRecord>;

/** Products that the search service proposes for a page. */
export const recommendationRecord = {
  metadata: { title: "" },
  queryResults: [{ records: [withRequiredKey("sku", { sku: "" })] }],
};

/** Products that the search service shows beside another one. */
export const productGroupRecord = { title: "", products: [Product] };
export type ProductGroup = RecordType<typeof productGroupRecord>;

export type NewReview = {
  review: {
    title: string;
    detail: string;
    nickname: string;
    customer_id?: number;
    ratings: ReviewRating[];
    review_entity: "product";
    entity_pk_value: number | string;
    order_id?: number | string;
  };
};
