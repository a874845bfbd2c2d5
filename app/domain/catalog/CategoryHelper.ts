import { getAppConfig } from "../../gateway/AppConfig";
import { isCompleteAddress } from "../UrlAbsolute";
import { attributeValue } from "./attributeValue";
import type { PageNode } from "./CMSItem";
import type { CategoryRecord } from "./catalogRecords";

export class CategoryHelper {
  readonly category?: CategoryRecord;

  constructor(category?: CategoryRecord) {
    this.category = category;
  }

  getDescription(): PageNode | undefined {
    return this.category?.extension_attributes?.convert_description?.children?.[0];
  }

  /** Address of the category's banner. */
  getImageUrl(): string | undefined {
    const path = attributeValue(this.category?.custom_attributes, "image");
    if (!path) return undefined;
    return isCompleteAddress(path) ? path : getAppConfig().endpoint + path;
  }
}
