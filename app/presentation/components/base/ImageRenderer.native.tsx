import { memo, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { appImage } from "../../../theme/appImage";
import { getImageUrl } from "./getImageUrl";
import type { ImageRendererProps } from "./ImageRenderer";
import { useImageRetryCount } from "./useImageRetryCount";

export const ImageRenderer = memo(function ImageRenderer(props: ImageRendererProps) {
  const { source, style, resizeMode, accessibilityLabel, onError } = props;
  const [state, setState] = useState<"loading" | "loaded" | "failed">("loading");
  const retryCount = useImageRetryCount(state === "failed");
  const imageUrl = getImageUrl(source);
  const accessibilityProps = { accessible: Boolean(accessibilityLabel), accessibilityLabel };

  // Only remote images have a URL.
  const isBundled = typeof source !== "string" && source && !imageUrl;
  if (isBundled) {
    return (
      <Image
        {...accessibilityProps}
        source={source}
        style={style}
        resizeMode={resizeMode ?? "contain"}
        onError={onError}
      />
    );
  }
  return (
    <View {...accessibilityProps} style={[styles.box, style]}>
      {state !== "loaded" && <Image source={appImage.ImageLogo.LogoGrayPng} style={styles.fill} resizeMode="contain" />}
      {imageUrl && (
        <Image
          key={retryCount}
          source={{ uri: imageUrl }}
          style={styles.fill}
          resizeMode={resizeMode ?? "cover"}
          onLoad={() => setState("loaded")}
          onError={() => {
            setState("failed");
            onError?.();
          }}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { overflow: "hidden" },
  fill: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
});
