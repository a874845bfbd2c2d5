import { useEffect, useState } from "react";
import { Image, ScrollView, StyleSheet } from "react-native";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { getWindowWidth } from "../../components/base/windowSize";

const WIDTH = getWindowWidth();

/** One picture that explains sizes, as wide as the window. */
export function ProductSizeGuide({ route }: ScreenProps<"ProductSizeGuide">) {
  const { sizeGuideImage } = route.params;
  const [height, setHeight] = useState(WIDTH);
  useEffect(() => {
    Image.getSize(
      sizeGuideImage,
      (pictureWidth, pictureHeight) => setHeight((WIDTH / pictureWidth) * pictureHeight),
      () => {},
    );
  }, [sizeGuideImage]);
  return (
    <ScrollView style={styles.screen} showsVerticalScrollIndicator={false}>
      <ImageRenderer
        source={sizeGuideImage}
        accessibilityLabel={getString("sizeGuide")}
        style={{ width: WIDTH, height }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: appColor.White } });
