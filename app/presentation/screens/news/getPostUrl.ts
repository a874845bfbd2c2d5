import type { BlogPost } from "../../../domain/catalog/contentRecords";
import { toBackendUrl } from "../../../domain/UrlAbsolute";

/** Returns undefined if the post has no web page and can be read only in the application. */
export const getPostUrl = ({ url_key }: BlogPost): string | undefined =>
  url_key?.[1] ? toBackendUrl(url_key[1]) : undefined;
