import { type CSSProperties, memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { appImage } from "../../../theme/appImage";
import { getImageUrl } from "./getImageUrl";
import type { ImageRendererProps } from "./ImageRenderer";
import { useImageRetryCount } from "./useImageRetryCount";

const OBJECT_FIT = { cover: "cover", contain: "contain", stretch: "fill", center: "none" } as const;

/**
 * Uses `<img>` instead of React Native's `Image`, so that the browser loads an image only when it is almost visible,
 * and decodes it in the background.
 */
export const ImageRenderer = memo(function ImageRenderer(props: ImageRendererProps) {
  const { source, style, resizeMode, priority, accessibilityLabel = "", onError } = props;
  const [state, setState] = useState<"loading" | "withoutHighResolution" | "loaded" | "failed">("loading");
  const retryCount = useImageRetryCount(state === "failed");
  const bundledImage = getBundledImage(source);
  const imageUrl = getImageUrl(source);
  const handleError = () => {
    if (bundledImage && state === "loading") return setState("withoutHighResolution");
    setState("failed");
    onError?.();
  };
  return (
    <View style={[bundledImage?.size, styles.box, style]}>
      {state !== "loaded" && !bundledImage && <div style={placeholder} />}
      <img
        key={retryCount}
        src={imageUrl}
        srcSet={state === "withoutHighResolution" ? undefined : bundledImage?.srcSet}
        alt={accessibilityLabel}
        loading={priority ? "eager" : "lazy"}
        fetchPriority={priority}
        decoding="async"
        draggable={false}
        style={{
          ...fill,
          objectFit: OBJECT_FIT[resizeMode ?? (bundledImage ? "contain" : "cover")],
          // Hide a failed image instead of removing it, because a retry can still load it. Also hide an image without a
          // URL, because browsers would show an empty frame.
          visibility: state === "failed" || !imageUrl ? "hidden" : undefined,
        }}
        // Stay in the state "withoutHighResolution". Otherwise `srcSet` would be set again, and the browser would
        // request the missing @2x file again.
        onLoad={() => setState((current) => (current === "withoutHighResolution" ? current : "loaded"))}
        onError={handleError}
      />
    </View>
  );
});

/**
 * Returns the size and the URLs of a bundled image, or `undefined` for a remote one. Most bundled images have an @2x
 * file.
 */
function getBundledImage(source: ImageRendererProps["source"]) {
  if (typeof source !== "object" || source === null || !("width" in source)) return undefined;
  const imageUrl = getImageUrl(source) ?? "";
  const highResolutionUrl = imageUrl.replace(/(\.\w+)$/, "@2x$1");
  return { size: { width: source.width, height: source.height }, srcSet: `${imageUrl} 1x, ${highResolutionUrl} 2x` };
}

const fill: CSSProperties = { position: "absolute", inset: 0, width: "100%", height: "100%" };
const placeholder: CSSProperties = {
  ...fill,
  background: `center / contain no-repeat url("${getImageUrl(appImage.ImageLogo.LogoGrayPng)}")`,
};
const styles = StyleSheet.create({ box: { overflow: "hidden" } });
