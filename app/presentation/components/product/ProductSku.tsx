import { memo } from "react";
import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { BaseText } from "../base/BaseText";

/** The brand above a product's name. */
export const ProductSku = memo(function ProductSku({ brand }: { brand: string }) {
  return (
    <BaseText numberOfLines={1} style={styles.brand}>
      {brand}
    </BaseText>
  );
});

const styles = StyleSheet.create({
  // A product without a brand keeps the line, so that the texts of a row stand level.
  brand: {
    minHeight: 15,
    fontSize: appDimension.Font.Tiny,
    lineHeight: 15,
    fontWeight: "600",
    color: appColor.Black,
  },
});
