import { memo } from "react";
import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { Drawing } from "../../../theme/Drawing";
import { ImageRenderer, type ImageRendererProps } from "./ImageRenderer";
import { TextPrimary } from "./TextPrimary";
import { Touchable } from "./Touchable";

type Box = Pick<ViewStyle, "height" | "paddingVertical" | "borderTopWidth" | "borderBottomWidth">;

type Props = Box & {
  title: string;
  onPress?(item?: number | string): void;
  item?: number | string;
  flex?: number;
  iconLogoImage?: ImageRendererProps["source"];
  borderLogo?: boolean;
  iconLogoSVG?: Drawing;
  iconImage?: ImageRendererProps["source"];
  iconSVG?: Drawing;
  disableIcon?: boolean;
  fontSizeText?: number;
  fontWeight?: TextStyle["fontWeight"];
  marginLeftText?: number;
};

export const TextButtonWithArrow = memo(function TextButtonWithArrow({
  title,
  onPress,
  item,
  height = 50,
  paddingVertical,
  borderTopWidth = 0,
  borderBottomWidth = 0,
  flex = 1,
  iconLogoImage: leadingImage,
  borderLogo,
  iconLogoSVG: LeadingIcon,
  iconImage: trailingImage,
  iconSVG: TrailingIcon,
  disableIcon,
  fontSizeText,
  fontWeight,
  marginLeftText,
}: Props) {
  const areIconsVisible = !disableIcon;
  return (
    <Touchable
      onPress={() => (item ? onPress?.(item) : onPress?.())}
      style={[styles.row, { minHeight: height, paddingVertical, borderTopWidth, borderBottomWidth }]}
    >
      <View style={[styles.part, { flex }]}>
        {areIconsVisible && leadingImage && (
          <ImageRenderer source={leadingImage} style={borderLogo ? styles.circle : styles.image} resizeMode="contain" />
        )}
        {areIconsVisible && LeadingIcon && (
          <View style={styles.drawing}>
            <LeadingIcon />
          </View>
        )}
        <TextPrimary
          fontSize={fontSizeText}
          fontWeight={fontWeight}
          marginLeft={marginLeftText || appDimension.Spacing.SmallX}
        >
          {title}
        </TextPrimary>
      </View>
      {(trailingImage || TrailingIcon) && (
        <View style={styles.part}>
          {areIconsVisible && trailingImage && (
            <ImageRenderer source={trailingImage} style={styles.image} resizeMode="contain" />
          )}
          {areIconsVisible && TrailingIcon && (
            <View style={styles.drawing}>
              <TrailingIcon />
            </View>
          )}
        </View>
      )}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    backgroundColor: appColor.White,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  part: { flexDirection: "row", alignItems: "center" },
  image: { width: 20, height: 20 },
  circle: { width: 36, height: 36, borderRadius: 18, overflow: "hidden" },
  drawing: { width: 28, height: 28, alignItems: "center", justifyContent: "center" },
});
