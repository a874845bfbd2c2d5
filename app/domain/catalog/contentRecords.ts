// Records of the shop's content and general lists, as the back end sends them.

import type { NotificationRecord } from "../member/memberRecords";
import type { PageNode } from "./CMSItem";
import type { ReviewRating } from "./catalogRecords";
import type { EchoedCriteria } from "./Listing";
import type { Product } from "./Product";

/** One page of a list. */
export type Page<Item> = { items?: Item[]; search_criteria?: EchoedCriteria; total_count?: number };

export type Province = { region_id: string | number; code?: string; name?: string; default_name?: string };
export type City = { city_id: string | number; name?: string; default_name?: string };
export type District = {
  district_id: string | number;
  city_id?: string | number;
  name?: string;
  default_name?: string;
};

export type BlogPost = {
  name: string;
  created_at?: string;
  /** HTML. */
  short_content?: string;
  featured_image?: string;
  /** The second element is the path of the post's page. */
  url_key?: string[];
  content?: PageNode;
};

export type Promotion = {
  promo_id: string | number;
  category: string;
  image?: string;
  start_date?: string;
  end_date?: string;
  short_description?: string;
  /** HTML. */
  description?: string;
  voucher_code?: string;
  promo_title?: string;
  slide_name?: string;
  event_label?: string;
  image_name?: string;
  slide_position?: number;
  link_type?: string;
  link_title?: string;
  media?: string;
};

/** Shown above the search for one of its terms. */
export type SearchBanner = { showForTerms?: string[]; bannerImg?: string; redirectUrl?: string };

export type SearchBanners = { klevu_banner?: SearchBanner[] };

export type RecentProducts = { recently_products?: Product[] };

export type WishlistEntry = {
  wishlist_item_id: number | string;
  product_id: string;
  /** Attached by the application; absent when the shop no longer sells it. */
  product?: Product;
};

/** What stands behind a path of the shop's web address. */
export type AppLink = { entity_type?: string; entity_id?: number | string };

export type NotificationList = { items?: NotificationRecord[] };

/** Products that the search service proposes for a page. */
export type Recommendation = { metadata?: { title?: string }; queryResults?: { records?: { sku: string }[] }[] };

/** Products that the search service shows beside another one. */
export type ProductGroup = { title?: string; products?: Product[] };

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
