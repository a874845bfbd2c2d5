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
  iconLogoImage,
  borderLogo,
  iconLogoSVG,
  iconImage,
  iconSVG,
  disableIcon,
  fontSizeText,
  fontWeight,
  marginLeftText,
}: Props) {
  return (
    <Touchable
      onPress={() => (item ? onPress?.(item) : onPress?.())}
      style={[styles.row, { minHeight: height, paddingVertical, borderTopWidth, borderBottomWidth }]}
    >
      <View style={[styles.title, { flex }]}>
        {!disableIcon && <RowIcon image={iconLogoImage} isRound={borderLogo} Icon={iconLogoSVG} />}
        <TextPrimary
          fontSize={fontSizeText}
          fontWeight={fontWeight}
          marginLeft={marginLeftText || appDimension.Spacing.SmallX}
        >
          {title}
        </TextPrimary>
      </View>
      {!disableIcon && <RowIcon image={iconImage} Icon={iconSVG} />}
    </Touchable>
  );
});

type IconProps = { image?: ImageRendererProps["source"]; isRound?: boolean; Icon?: Drawing };

const RowIcon = ({ image, isRound, Icon }: IconProps) => (
  <>
    {image && <ImageRenderer source={image} style={isRound ? styles.circle : styles.image} resizeMode="contain" />}
    {Icon && (
      <View style={styles.drawing}>
        <Icon />
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    backgroundColor: appColor.White,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  title: { flexDirection: "row", alignItems: "center" },
  image: { width: 20, height: 20 },
  circle: { width: 36, height: 36, borderRadius: 18, overflow: "hidden" },
  drawing: { width: 28, height: 28, alignItems: "center", justifyContent: "center" },
});
