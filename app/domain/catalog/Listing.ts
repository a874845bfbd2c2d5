import type { RecordType } from "../../gateway/transformClass";
import { Product } from "./Product";

/** A sub-category in the category filter. */
export class FilterChildItemModal {
  static readonly fieldTypes = () => ({ count: 0 });

  value = "";
  title = "";
  count?: number;
}

export class FilterItemValueModel {
  static readonly fieldTypes = () => ({
    count: 0,
    child: [FilterChildItemModal],
    banner_image: "",
    brand_content_block_id: "",
  });

  /** An option id, or a price range such as "1000-6000", "-1000" or "6000-". */
  value = "";
  title = "";
  count?: number;
  child: FilterChildItemModal[] = [];
  /** Only brands have these fields: the picture above the products, and the content block with the brand's story. */
  banner_image?: string;
  brand_content_block_id?: string;
}

export class FilterItemModel {
  static readonly fieldTypes = () => ({ values: [FilterItemValueModel], falshSegmentTime: 0 });

  /** The query parameter of the filter, such as "kategori", "size", "brand", "color" or "price". */
  field = "";
  title = "";
  values: FilterItemValueModel[] = [];
  /** The id of the content block with the time slots of a flash sale. The back end misspells the name. */
  falshSegmentTime?: number;
}

export class FilterGroupModel {
  static readonly fieldTypes = () => ({ filter_groups: [FilterItemModel] });

  filter_groups: FilterItemModel[] = [];
}

const echoedCriteriaRecord = {
  filter_groups: [{ filters: [{ field: "" }] }],
  /** The products are sorted by the first entry. */
  sort_orders: [{ field: "", direction: "" }],
  page_size: 0,
  current_page: 0,
};
export type EchoedCriteria = RecordType<typeof echoedCriteriaRecord>;

export class ProductModel {
  static readonly fieldTypes = () => ({
    items: [Product],
    filter_groups: [FilterItemModel],
    search_criteria: echoedCriteriaRecord,
  });

  items: Product[] = [];
  total_count = 0;
  filter_groups: FilterItemModel[] = [];
  search_criteria?: EchoedCriteria;
}

/** A rule that puts a label on products. Only `products`, `pos`, `name`, `cat_txt` and `cat_style` are used. */
export class ProductLabelItemModel {
  /** The ids of the labelled products, joined by ",". */
  products = "";
  label_id = 0;
  /** The priority if several rules label the same product. A lower value comes first. */
  pos = 0;
  is_single = 0;
  name = "";
  stores = "";
  prod_txt = "";
  prod_img = "";
  prod_image_size = "";
  prod_pos = 0;
  prod_style = "";
  prod_text_style = "";
  /** The text for shoppers. The `name` is for the editors. */
  cat_txt = "";
  cat_img = "";
  cat_pos = 0;
  /** CSS such as "background: #11B443;color: #ffffff;". */
  cat_style = "";
  cat_image_size = "";
  cat_text_style = "";
  is_new = 0;
  is_sale = 0;
  special_price_only = 0;
  stock_more = 0;
  stock_status = 0;
  date_range_enabled = 0;
  from_price = 0;
  to_price = 0;
  by_price = 0;
  price_range_enabled = 0;
  customer_group_ids = "";
  cond_serialize = "";
  customer_group_enabled = 0;
  use_for_parent = 0;
  status = 0;
  product_stock_enabled = 0;
}

export class SearchProductResult {
  static readonly fieldTypes = () => ({ items: [Product] });

  items: Product[] = [];
  total_count?: number;
  search_criteria?: EchoedCriteria;
}

export class SearchIdResultItem {
  id = 0;
}

export class SearchIdResult {
  static readonly fieldTypes = () => ({ items: [SearchIdResultItem] });

  items: SearchIdResultItem[] = [];
}

export class RelatedProduct {
  static readonly fieldTypes = () => ({ ids: [""], products: [Product] });

  /** "related" or "upsell". */
  type = "";
  ids: string[] = [];
  products: Product[] = [];
}

export class ProductReviewRatingItemsModel {
  vote_id = 0;
  rating_id = 0;
  rating_name = "";
  /** 20 percent for each star. */
  percent = 0;
  value = 0;
}

export class ProductReviewItemModel {
  static readonly fieldTypes = () => ({ ratings: [ProductReviewRatingItemsModel] });

  id = 0;
  title = "";
  detail = "";
  nickname = "";
  customer_id = 0;
  ratings: ProductReviewRatingItemsModel[] = [];
  review_entity = "";
  review_type = 0;
  review_status = 0;
  created_at = "";
  entity_pk_value = 0;
  store_id = 0;
  stores: (number | string)[] = [];
  review_created_at = "";
}

export class ProductReviewsModel {
  static readonly fieldTypes = () => ({ items: [ProductReviewItemModel] });

  items: ProductReviewItemModel[] = [];
  search_criteria: EchoedCriteria = { filter_groups: [], page_size: 0, current_page: 0 };
  /** The average rating in percent, as a text. */
  summary_rate = "";
  total_count = 0;
}
