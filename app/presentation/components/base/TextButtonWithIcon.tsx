import { memo } from "react";
import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import type { Drawing } from "../../../theme/Drawing";
import { ImageRenderer, type ImageRendererProps } from "./ImageRenderer";
import { TextPrimary } from "./TextPrimary";
import { Touchable, type TouchableProps } from "./Touchable";

type Box = Pick<
  ViewStyle,
  "width" | "height" | "borderColor" | "borderWidth" | "borderRadius" | "marginTop" | "marginLeft" | "marginRight"
>;

type Props = Pick<TouchableProps, "style" | "disabled" | "accessibilityLabel" | "testID"> &
  Box & {
    title: string;
    onPress?: () => void;
    colorButton?: string;
    icon?: ImageRendererProps["source"];
    iconSvg?: Drawing;
    marginLeftIcon?: number;
    alignStartTitle?: boolean;
    colorTitle?: string;
    fontSizeTitle?: number;
    fontWeightTitle?: TextStyle["fontWeight"];
  };

export const TextButtonWithIcon = memo(function TextButtonWithIcon({
  title,
  onPress,
  width,
  height = 55,
  colorButton = appColor.Black,
  borderColor = appColor.Hex.HexE5E5E5,
  borderWidth = 0,
  borderRadius,
  marginTop,
  marginLeft,
  marginRight,
  icon,
  iconSvg: Icon,
  marginLeftIcon = 5,
  alignStartTitle,
  colorTitle,
  fontSizeTitle,
  fontWeightTitle,
  style,
  ...rest
}: Props) {
  const boxStyle = { width, height, backgroundColor: colorButton, borderColor, borderWidth, borderRadius };
  return (
    <Touchable
      {...rest}
      onPress={() => onPress?.()}
      style={[styles.button, boxStyle, { marginTop, marginLeft, marginRight }, style]}
    >
      <View style={[styles.icons, { marginLeft: marginLeftIcon }]}>
        {icon && <ImageRenderer source={icon} style={styles.icon} resizeMode="contain" />}
        {Icon && <Icon />}
      </View>
      <View style={alignStartTitle ? styles.titleAtStart : styles.title}>
        <TextPrimary numberOfLines={1} color={colorTitle} fontSize={fontSizeTitle} fontWeight={fontWeightTitle}>
          {title}
        </TextPrimary>
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  button: { flexDirection: "row", alignItems: "center" },
  icons: { flexDirection: "row", alignItems: "center" },
  icon: { width: 14, height: 14 },
  title: { flex: 1, alignItems: "center" },
  titleAtStart: { flex: 1, marginLeft: 16 },
});
