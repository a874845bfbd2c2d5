import { toBackendUrl } from "../UrlAbsolute";
import type { PageNode } from "./CMSItem";
import type { CategoryRecord } from "./catalogRecords";
import { getAttributeValue } from "./getAttributeValue";

export class CategoryHelper {
  readonly category?: CategoryRecord;

  constructor(category?: CategoryRecord) {
    this.category = category;
  }

  getDescription(): PageNode | undefined {
    return this.category?.extension_attributes?.convert_description?.children?.[0];
  }

  getImageUrl(): string | undefined {
    const path = getAttributeValue(this.category?.custom_attributes, "image");
    if (!path) return undefined;
    // The back end sends a whole path, such as "/media/catalog/category/40.png", or only the name of the file.
    return toBackendUrl(path, path.startsWith("/") ? "" : "/media/catalog/category");
  }
}
