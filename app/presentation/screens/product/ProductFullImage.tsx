import { useEffect, useId, useRef, useState } from "react";
import { type ScrollViewInstance, StatusBar, StyleSheet, useWindowDimensions, View } from "react-native";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { HorizontalScrollView } from "../../components/base/HorizontalScrollView";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { useIsWideWindow, useWindowWidth } from "../../components/base/windowSize";

export function ProductFullImage({ route }: ScreenProps<"ProductFullImage">) {
  const { imageUrls } = route.params;
  const id = useId();
  const pages = useRef<ScrollViewInstance>(null);
  const [activeIndex, setActiveIndex] = useState(0);
  const width = useWindowWidth();
  const isWide = useIsWideWindow();
  const { height } = useWindowDimensions();
  useEffect(() => backButton.onEscapeKey(NavigationController.goBack), []);

  const getPictureLabel = (index: number) => getString("pictureOf", { place: index + 1, count: imageUrls.length });
  const scrollToPicture = (index: number, { animated = true } = {}) =>
    pages.current?.scrollTo({ x: index * width, animated });

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {imageUrls.length === 0 ? (
        <ImageRenderer source={appImage.ImageLogo.LogoGrayPng} style={{ width, height }} resizeMode="cover" />
      ) : (
        <HorizontalScrollView
          ref={pages}
          accessibilityLabel={getString("pictures")}
          pagingEnabled
          scrollEventThrottle={32}
          // Scroll back to the current picture after the width of the window has changed.
          onContentSizeChange={() => scrollToPicture(activeIndex, { animated: false })}
          onScroll={({ nativeEvent }) => setActiveIndex(Math.round(nativeEvent.contentOffset.x / width))}
        >
          {imageUrls.map((url, index) => (
            <View
              key={url}
              id={id + index}
              aria-hidden={index !== activeIndex}
              accessible
              accessibilityRole="image"
              accessibilityLabel={getPictureLabel(index)}
              style={[styles.page, { width, height, paddingTop: height * 0.1 }]}
            >
              <ImageRenderer
                source={url}
                style={{ width: isWide ? 600 : width, height: height / 1.5 }}
                resizeMode={isWide ? "cover" : "contain"}
                priority={index === 0 ? "high" : undefined}
              />
            </View>
          ))}
        </HorizontalScrollView>
      )}
      <HorizontalScrollView style={styles.strip} contentContainerStyle={styles.thumbnails}>
        {imageUrls.map((url, index) => (
          <Touchable
            key={url}
            accessibilityLabel={String(index + 1)}
            aria-labelledby={id + index}
            aria-current={index === activeIndex}
            pressedOpacity={0.9}
            style={index !== activeIndex && styles.inactive}
            onPress={() => scrollToPicture(index)}
          >
            <ImageRenderer source={url} style={styles.thumbnail} resizeMode="cover" />
          </Touchable>
        ))}
      </HorizontalScrollView>
      <Touchable accessibilityLabel={getString("tutup")} style={styles.close} onPress={NavigationController.goBack}>
        <appImage.Icons.CloseWhite />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.Black },
  page: { alignItems: "center" },
  close: {
    position: "absolute",
    left: 6,
    top: 38,
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 22,
    // In a low window, the white icon covers the picture. The backdrop keeps the icon visible on bright pictures.
    backgroundColor: appColor.Backdrop,
  },
  strip: { position: "absolute", left: 0, right: 0, bottom: DeviceHelper.bottomSpace() + 16 },
  thumbnails: { flexGrow: 1, justifyContent: "center", gap: 8, paddingHorizontal: 16 },
  thumbnail: { width: 63, height: 97 },
  inactive: { opacity: 0.7 },
});
