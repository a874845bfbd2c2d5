import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { BaseText } from "./BaseText";
import { ImageRenderer, type ImageRendererProps } from "./ImageRenderer";
import { Touchable } from "./Touchable";

type Props = {
  title: string;
  onPress?: () => void;
  iconSrc?: ImageRendererProps["source"];
  iconSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

export function ButtonText({ title, onPress, iconSrc, iconSize = 24, containerStyle }: Props) {
  return (
    <Touchable style={[styles.button, containerStyle]} onPress={() => onPress?.()}>
      {iconSrc && (
        <ImageRenderer
          source={iconSrc}
          style={[styles.icon, { width: iconSize, height: iconSize }]}
          resizeMode="contain"
        />
      )}
      <BaseText style={styles.title}>{title}</BaseText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    padding: appDimension.Spacing.MediumX,
    borderWidth: 1,
    borderColor: appColor.Black,
  },
  icon: { marginRight: appDimension.Spacing.SmallX },
  title: { fontSize: appDimension.Font.Medium, textAlign: "center", color: appColor.Black },
});
