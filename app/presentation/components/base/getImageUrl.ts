import type { ImageRendererProps } from "./ImageRenderer";

/** On phones, bundled images have no URL. */
export function getImageUrl(source: ImageRendererProps["source"]): string | undefined {
  if (typeof source === "string") return source || undefined;
  const hasUri = typeof source === "object" && source !== null && "uri" in source;
  return (hasUri && source.uri) || undefined;
}
