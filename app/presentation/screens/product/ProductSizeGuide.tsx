import { useEffect, useState } from "react";
import { Image, ScrollView, StyleSheet } from "react-native";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";

export function ProductSizeGuide({ route }: ScreenProps<"ProductSizeGuide">) {
  const { sizeGuideImage } = route.params;
  const [aspectRatio, setAspectRatio] = useState(1);
  useEffect(() => {
    Image.getSize(
      sizeGuideImage,
      (width, height) => setAspectRatio(width / height),
      () => {},
    );
  }, [sizeGuideImage]);
  return (
    <ScrollView style={styles.screen} showsVerticalScrollIndicator={false}>
      <ImageRenderer
        source={sizeGuideImage}
        accessibilityLabel={getString("sizeGuide")}
        style={{ width: "100%", aspectRatio }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: appColor.White } });
