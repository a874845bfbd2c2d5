import { type CSSProperties, memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { appImage } from "../theme/appImage";
import type { ImageRendererProps } from "./ImageRenderer";
import { pictureAddress } from "./pictureAddress";

const OBJECT_FIT = { cover: "cover", contain: "contain", stretch: "fill", center: "none" } as const;

/** A plain image element: the browser itself waits with pictures that are far from view, and decodes them aside. */
export const ImageRenderer = memo(function ImageRenderer(props: ImageRendererProps) {
  const { source, style, resizeMode, priority, accessibilityLabel = "", onError } = props;
  const [state, setState] = useState<"waiting" | "loaded" | "failed">("waiting");
  const size = packagedSize(source);
  const needsPlaceholder = !size && state !== "loaded";
  return (
    <View style={[size, styles.box, style]}>
      <img
        src={state === "failed" ? undefined : pictureAddress(source)}
        alt={accessibilityLabel}
        loading={priority ? "eager" : "lazy"}
        fetchPriority={priority ?? "auto"}
        decoding="async"
        draggable={false}
        style={{
          ...fill,
          ...(needsPlaceholder && placeholder),
          objectFit: OBJECT_FIT[resizeMode ?? (size ? "contain" : "cover")],
        }}
        onLoad={() => setState("loaded")}
        onError={() => {
          setState("failed");
          onError?.();
        }}
      />
    </View>
  );
});

/** Pictures that ship with the shop bring their size, pictures of the web don't. */
function packagedSize(source: ImageRendererProps["source"]) {
  if (typeof source !== "object" || source === null || !("width" in source)) return undefined;
  return { width: source.width, height: source.height };
}

const fill: CSSProperties = { position: "absolute", inset: 0, width: "100%", height: "100%" };
const placeholder: CSSProperties = {
  background: `center / contain no-repeat url("${pictureAddress(appImage.ImageLogo.LogoGrayPng)}")`,
};
const styles = StyleSheet.create({ box: { overflow: "hidden" } });
