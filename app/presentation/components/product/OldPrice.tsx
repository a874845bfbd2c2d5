import { Platform, StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary, type TextPrimaryProps } from "../base/TextPrimary";

type Props = Pick<TextPrimaryProps, "fontSize" | "numberOfLines" | "style"> & { price: string };

export const getOldPriceLabel = (price: string) => `${getString("priceNormal")} ${price}`;

/** What something cost before. A screen reader doesn't see the line through it, and would tell of a second price. */
export function OldPrice({ price, fontSize = appDimension.Font.Tiny, style, ...rest }: Props) {
  // Browsers say no other words for a text than those that it holds.
  const isInPage = Platform.OS === "web";
  return (
    <TextPrimary
      {...rest}
      accessibilityLabel={isInPage ? undefined : getOldPriceLabel(price)}
      fontSize={fontSize}
      color={appColor.Hex.Hex717272}
      style={[styles.struck, style]}
    >
      {isInPage && <TextPrimary style={styles.spoken}>{getOldPriceLabel("")}</TextPrimary>}
      {price}
    </TextPrimary>
  );
}

const styles = StyleSheet.create({
  struck: { textDecorationLine: "line-through" },
  spoken: { position: "absolute", width: 1, height: 1, overflow: "hidden", opacity: 0 },
});
