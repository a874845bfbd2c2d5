import type { ImageRendererProps } from "./ImageRenderer";

/** On phones, bundled images have no URL. In the browser they do. */
export function getRemoteImageUrl(source: ImageRendererProps["source"]): string | undefined {
  if (typeof source === "string") return source || undefined;
  return typeof source === "object" && source !== null && "uri" in source ? source.uri || undefined : undefined;
}
