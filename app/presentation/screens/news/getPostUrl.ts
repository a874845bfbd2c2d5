import type { BlogPost } from "../../../domain/catalog/contentRecords";
import { toBackendUrl } from "../../../domain/UrlAbsolute";

/** Returns undefined if the post has no web page and can be read only in the application. */
export function getPostUrl({ url_key = [] }: BlogPost): string | undefined {
  const [, path] = url_key;
  return path ? toBackendUrl(path) : undefined;
}
