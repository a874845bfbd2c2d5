import { memo, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { appImage } from "../../../theme/appImage";
import type { ImageRendererProps } from "./ImageRenderer";
import { pictureAddress } from "./pictureAddress";

export const ImageRenderer = memo(function ImageRenderer(props: ImageRendererProps) {
  const { source, style, resizeMode, accessibilityLabel, onError } = props;
  const [isLoaded, setLoaded] = useState(false);
  const address = pictureAddress(source);
  const described = { accessible: Boolean(accessibilityLabel), accessibilityLabel };

  if (!address) {
    const packaged = typeof source === "string" ? undefined : source;
    return (
      <Image {...described} source={packaged} style={style} resizeMode={resizeMode ?? "contain"} onError={onError} />
    );
  }
  return (
    <View {...described} style={[styles.box, style]}>
      {!isLoaded && <Image source={appImage.ImageLogo.LogoGrayPng} style={styles.fill} resizeMode="contain" />}
      <Image
        source={{ uri: address }}
        style={styles.fill}
        resizeMode={resizeMode ?? "cover"}
        onLoad={() => setLoaded(true)}
        onError={onError}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  box: { overflow: "hidden" },
  fill: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
});
