// Records of the back end, as far as the application reads them. A member that is marked optional may be missing or null.

import type { PageNode } from "./CMSItem";

export type CodeValue<Value = string> = { attribute_code: string; value: Value };

export type OptionLabel = { label: string; value: string };

export type AttributeOptions = { attribute_code: string; options: OptionLabel[] };

export type AttributeSet = AttributeOptions[];

export type CategorySummary = { id: number; name: string };

export type MegaMenuNode = {
  id?: number;
  name: string;
  level?: number;
  link_type: string;
  link_type_data: string;
  thumbnail?: string;
  header_image?: string;
  background_color?: string;
  text_color?: string;
  children?: MegaMenuNode[];
};

export type CategoryRecord = CategorySummary & {
  level?: number;
  custom_attributes?: CodeValue[];
  extension_attributes?: { convert_description?: { children?: PageNode[] } };
};

export type FeatureCategory = { category_id: string; category_name: string };

export type ProductLabel = {
  products: string;
  label_id?: number;
  pos: number;
  name: string;
  status?: number;
  cat_style?: string;
};

export type SortOption = { code: string; label: string };

export type ReviewRating = { rating_name: string; percent: number; value: number };
