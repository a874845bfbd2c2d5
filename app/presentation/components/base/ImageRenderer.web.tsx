import { type CSSProperties, memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { appImage } from "../../../theme/appImage";
import { getRemoteImageUrl } from "./getRemoteImageUrl";
import type { ImageRendererProps } from "./ImageRenderer";
import { useRetryCount } from "./useRetryCount";

const OBJECT_FIT = { cover: "cover", contain: "contain", stretch: "fill", center: "none" } as const;

/** A plain image element: the browser itself waits with pictures that are far from view, and decodes them aside. */
export const ImageRenderer = memo(function ImageRenderer(props: ImageRendererProps) {
  const { source, style, resizeMode, priority, accessibilityLabel = "", onError } = props;
  const [state, setState] = useState<"waiting" | "coarse" | "loaded" | "failed">("waiting");
  const tries = useRetryCount(state === "failed");
  const packaged = getBundledImage(source);
  const imageUrl = getRemoteImageUrl(source);
  return (
    <View style={[packaged?.size, styles.box, style]}>
      {state !== "loaded" && !packaged && <div style={placeholder} />}
      <img
        key={tries}
        src={imageUrl}
        srcSet={state === "coarse" ? undefined : packaged?.variants}
        alt={accessibilityLabel}
        loading={priority ? "eager" : "lazy"}
        fetchPriority={priority}
        decoding="async"
        draggable={false}
        style={{
          ...fill,
          objectFit: OBJECT_FIT[resizeMode ?? (packaged ? "contain" : "cover")],
          // Unseen rather than gone: the next source may load. Without an address browsers would draw a frame.
          visibility: state === "failed" || !imageUrl ? "hidden" : undefined,
        }}
        // A picture with one form must not be asked for the other again.
        onLoad={() => setState((now) => (now === "coarse" ? now : "loaded"))}
        onError={() => {
          const hasOneForm = packaged && state === "waiting";
          setState(hasOneForm ? "coarse" : "failed");
          if (!hasOneForm) onError?.();
        }}
      />
    </View>
  );
});

/** Pictures that ship with the shop bring their size, pictures of the web don't. Most have a finer form too. */
function getBundledImage(source: ImageRendererProps["source"]) {
  if (typeof source !== "object" || source === null || !("width" in source)) return undefined;
  const imageUrl = getRemoteImageUrl(source) ?? "";
  const fine = imageUrl.replace(/(?=\.\w+$)/, "@2x");
  return { size: { width: source.width, height: source.height }, variants: `${imageUrl} 1x, ${fine} 2x` };
}

const fill: CSSProperties = { position: "absolute", inset: 0, width: "100%", height: "100%" };
const placeholder: CSSProperties = {
  ...fill,
  background: `center / contain no-repeat url("${getRemoteImageUrl(appImage.ImageLogo.LogoGrayPng)}")`,
};
const styles = StyleSheet.create({ box: { overflow: "hidden" } });
