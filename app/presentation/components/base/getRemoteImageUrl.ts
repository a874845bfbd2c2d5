import type { ImageRendererProps } from "./ImageRenderer";

/**
 * Returns `undefined` for images that are bundled with the phone application. In the browser, bundled images have a URL
 * too.
 */
export function getRemoteImageUrl(source: ImageRendererProps["source"]): string | undefined {
  if (typeof source === "string") return source || undefined;
  const hasUri = typeof source === "object" && source !== null && "uri" in source;
  return (hasUri && source.uri) || undefined;
}
