import { Platform, StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary, type TextPrimaryProps } from "../base/TextPrimary";

type Props = Pick<TextPrimaryProps, "fontSize" | "numberOfLines" | "style"> & { price: string };

export const getOldPriceLabel = (price: string) => `${getString("priceNormal")} ${price}`;

/** The price before a discount. Screen readers don't announce the strikethrough, so a label explains the price. */
export function OldPrice({ price, fontSize = appDimension.Font.Tiny, style, ...rest }: Props) {
  // Browsers ignore the accessibility label of a text, so render the label as invisible text there.
  const isBrowser = Platform.OS === "web";
  return (
    <TextPrimary
      {...rest}
      accessibilityLabel={isBrowser ? undefined : getOldPriceLabel(price)}
      fontSize={fontSize}
      color={appColor.Hex.Hex717272}
      style={[styles.struck, style]}
    >
      {isBrowser && <TextPrimary style={styles.spoken}>{getOldPriceLabel("")}</TextPrimary>}
      {price}
    </TextPrimary>
  );
}

const styles = StyleSheet.create({
  struck: { textDecorationLine: "line-through" },
  spoken: { position: "absolute", width: 1, height: 1, overflow: "hidden", opacity: 0 },
});
