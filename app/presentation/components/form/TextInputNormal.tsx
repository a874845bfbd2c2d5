import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { ImageRenderer, type ImageRendererProps } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { getWindowWidth } from "../base/windowSize";
import { BaseTextInput, type BaseTextInputProps } from "./BaseTextInput";
import { cleanTyped } from "./cleanTyped";

type Props = Omit<BaseTextInputProps, "value" | "onFocus" | "onBlur" | "style"> & {
  placeholder: string;
  getValue?: (text: string) => void;
  /** Shows label and line as if the field had focus. */
  changeLineBottom?: boolean;
  iconImage?: ImageRendererProps["source"];
  iconSVG?: Drawing;
  /** Makes the field a password whose sight is switched by the drawing at its end. */
  onPressShowPass?: () => void;
  fontSizeInput?: number;
  width?: number;
  marginTop?: number;
  inputRef?: BaseTextInputProps["ref"];
};

/** An underlined field that keeps what is typed, and whose hint rises above it. */
export function TextInputNormal({
  placeholder,
  getValue,
  onChangeText,
  changeLineBottom = false,
  iconImage,
  iconSVG: Icon,
  onPressShowPass,
  fontSizeInput = appDimension.Font.Large,
  width = getWindowWidth() - 86,
  marginTop = 0,
  inputRef,
  ...rest
}: Props) {
  const [isFocused, setFocused] = useState(false);
  const [held, setHeld] = useState("");
  const isActive = isFocused || changeLineBottom;
  const isPassword = rest.secureTextEntry || onPressShowPass !== undefined;

  const change = (text: string) => {
    const cleaned = cleanTyped(text, isPassword);
    setHeld(cleaned);
    getValue?.(cleaned);
    onChangeText?.(cleaned);
  };

  return (
    <View style={[styles.field, { width, marginTop }]}>
      {(isActive || held !== "") && (
        <TextPrimary fontWeight="300" color={appColor.Hex.Hex00000099}>
          {placeholder}
        </TextPrimary>
      )}
      <View style={styles.row}>
        <BaseTextInput
          accessibilityLabel={placeholder}
          {...rest}
          ref={inputRef}
          value={held}
          placeholder={isFocused ? undefined : placeholder}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          onChangeText={change}
          style={[styles.input, { fontSize: fontSizeInput }, iconImage || Icon ? styles.besideIcon : undefined]}
        />
        <View style={styles.icons}>
          {iconImage && <ImageRenderer source={iconImage} style={styles.image} resizeMode="contain" />}
          {Icon && (
            <Touchable
              accessibilityRole="switch"
              accessibilityLabel={`${getString("lihat")} ${placeholder}`}
              accessibilityState={{ checked: !rest.secureTextEntry }}
              style={styles.drawing}
              hitSlop={8}
              onPress={() => onPressShowPass?.()}
            >
              <Icon />
            </Touchable>
          )}
        </View>
      </View>
      <View style={[styles.line, { width }, isActive && styles.activeLine]} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { height: 56, justifyContent: "flex-end" },
  row: { height: 40, justifyContent: "center" },
  input: { width: getWindowWidth() - 86, height: 40 },
  besideIcon: { paddingRight: 36 },
  icons: { position: "absolute", right: 9, flexDirection: "row", alignItems: "center" },
  image: { width: 18, height: 18 },
  drawing: { width: 24, height: 24, alignItems: "center", justifyContent: "center" },
  line: { height: 1, backgroundColor: appColor.Hex.HexD4D5D9 },
  activeLine: { backgroundColor: appColor.Black },
});
