import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { Carousel } from "../../components/cms/Carousel";

type Props = { imageUrls: string[]; productName?: string };

export const GALLERY_HEIGHT = 512;

export const ImageProductSlider = memo(function ImageProductSlider({ imageUrls, productName = "" }: Props) {
  const openFullImages = () => NavigationController.navigate(Routes.ProductFullImage, { imageUrls });
  if (imageUrls.length === 0) {
    return (
      <Touchable accessibilityLabel={productName} pressedOpacity={1} style={styles.slider} onPress={openFullImages}>
        <ImageRenderer source={appImage.ImageLogo.LogoGrayPng} style={styles.logo} resizeMode="cover" />
      </Touchable>
    );
  }
  return (
    <View style={styles.slider}>
      <Carousel
        // Resets the carousel when the number of pictures changes, because its scroll position depends on the number.
        key={imageUrls.length}
        count={imageUrls.length}
        height={GALLERY_HEIGHT}
        renderPage={(index) => (
          <Touchable
            accessibilityLabel={`${productName} ${index + 1}`}
            pressedOpacity={1}
            style={styles.page}
            onPress={openFullImages}
          >
            <ImageRenderer
              source={imageUrls[index]}
              style={styles.picture}
              resizeMode="cover"
              priority={index === 0 ? "high" : undefined}
            />
          </Touchable>
        )}
        renderIndicator={(activeIndex) => (
          <View style={styles.dots}>
            {imageUrls.map((url, index) => (
              <View key={url} style={[styles.dot, index === activeIndex && styles.active]} />
            ))}
          </View>
        )}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  slider: { height: GALLERY_HEIGHT },
  logo: { width: "100%", height: 500 },
  page: { height: GALLERY_HEIGHT, alignItems: "center" },
  picture: {
    width: "100%",
    maxWidth: 430,
    height: 500,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: appColor.Hex.HexF7F7F7,
  },
  dots: {
    position: "absolute",
    bottom: 28,
    alignSelf: "center",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    pointerEvents: "none",
  },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: appColor.White,
    boxShadow: "0 0 2px rgba(0, 0, 0, 0.4)",
  },
  active: { width: 20, backgroundColor: appColor.Black },
});
