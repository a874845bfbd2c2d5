import type { ImageRendererProps } from "./ImageRenderer";

/** Returns `undefined` for bundled images on phones, because they have no URL there. */
export function getImageUrl(source: ImageRendererProps["source"]): string | undefined {
  if (typeof source === "string") return source || undefined;
  const hasUri = typeof source === "object" && source !== null && "uri" in source;
  return (hasUri && source.uri) || undefined;
}
