import type { ImageRendererProps } from "./ImageRenderer";

/** The address of a picture that must be fetched; nothing for one that ships with the shop. */
export function getRemoteImageUrl(source: ImageRendererProps["source"]): string | undefined {
  if (typeof source === "string") return source || undefined;
  return typeof source === "object" && source !== null && "uri" in source ? source.uri || undefined : undefined;
}
