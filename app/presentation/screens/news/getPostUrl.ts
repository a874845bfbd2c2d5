import type { BlogPost } from "../../../domain/catalog/contentRecords";
import { toBackendUrl } from "../../../domain/UrlAbsolute";

/** Of the post's page; a post without one can only be read here. */
export const getPostUrl = ({ url_key }: BlogPost): string | undefined =>
  url_key?.[1] ? toBackendUrl(url_key[1]) : undefined;
