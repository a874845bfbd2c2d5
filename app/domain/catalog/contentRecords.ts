import { keepTypes, type RecordType, withRequiredKey } from "../../gateway/transformClass";
import { CMSItem } from "./CMSItem";
import type { ReviewRating } from "./catalogRecords";
import type { EchoedCriteria } from "./Listing";
import { type Product, productRecord } from "./Product";

export const createListPageRecord = <Shape>(item: Shape) => ({
  items: [item],
  search_criteria: keepTypes<EchoedCriteria>(),
  total_count: 0,
});
export type ListPage<Item> = { items?: Item[]; search_criteria?: EchoedCriteria; total_count?: number };

export const blogPostRecord = withRequiredKey("name", {
  name: "",
  created_at: "",
  /** HTML. */
  short_content: "",
  featured_image: "",
  /** The second element is the path of the post's web page. */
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

/** Shown above the search results for the terms in `showForTerms`. */
const searchBanner = {
  showForTerms: [""],
  bannerImg: "",
  redirectUrl: "",
  /** The first and the last day in Jakarta, such as "2025/01/31". Empty if there is no limit. */
  startDate: "",
  endDate: "",
  /** Whether the banner appears while the shopper is typing. */
  showOnQuickSearch: false,
  /** Whether the banner appears above the search results. */
  showOnLandingPage: false,
};
export type SearchBanner = RecordType<typeof searchBanner>;

export const searchBannersRecord = { klevu_banner: [searchBanner] };
export type SearchBanners = RecordType<typeof searchBannersRecord>;

export const recentProductsRecord = { recently_products: [productRecord] };
export type RecentProducts = RecordType<typeof recentProductsRecord>;

export const wishlistEntryRecord = withRequiredKey("wishlist_item_id", { wishlist_item_id: "", product_id: "" });
export type WishlistEntry = RecordType<typeof wishlistEntryRecord> & {
  /** Added by the application. Missing if the shop doesn't sell the product any more. */
  product?: Product;
};

/** The product, category or page behind a path of the shop's website. */
export const linkTargetRecord = { entity_type: "", entity_id: "" };
export type LinkTarget = RecordType<typeof linkTargetRecord>;

const recommendedItem = { id: "", sku: "" };
export type RecommendedItem = RecordType<typeof recommendedItem>;

export const recommendationRecord = {
  metadata: { title: "" },
  queryResults: [{ records: [recommendedItem] }],
};

export const productGroupRecord = { title: "", products: [productRecord] };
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
