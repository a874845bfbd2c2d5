import { memo } from "react";
import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { BaseText } from "../base/BaseText";

export const ProductSku = memo(function ProductSku({ brand }: { brand: string }) {
  return (
    <BaseText numberOfLines={1} style={styles.brand}>
      {brand}
    </BaseText>
  );
});

const styles = StyleSheet.create({
  // Products without a brand keep this line, so that the texts of a row are aligned.
  brand: {
    minHeight: 15,
    fontSize: appDimension.Font.Tiny,
    lineHeight: 15,
    fontWeight: "600",
    color: appColor.Black,
  },
});
