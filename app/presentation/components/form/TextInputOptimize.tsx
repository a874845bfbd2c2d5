import { useState } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { TEXT_INPUT_TYPE } from "../../../config/inputConstants";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { getWindowWidth } from "../base/windowSize";
import { BaseTextInput, type BaseTextInputProps } from "./BaseTextInput";
import { cleanTyped } from "./cleanTyped";
import { type FieldType, fieldFrame, type TitlesUp } from "./fieldFrame";

type Passed = "keyboardType" | "secureTextEntry" | "editable" | "autoCapitalize" | "onSubmitEditing" | "maxLength";

type Props = Pick<BaseTextInputProps, Passed> & {
  /** Comes back with every report, so that the fields of a form share their handlers. */
  type: FieldType;
  placeholder: string;
  hideTitle: TitlesUp;
  /** The field holds a value. */
  booleanTitle?: boolean;
  onValue?: (type: FieldType, text: string) => void;
  onFocus?: (type: FieldType) => void;
  onBlur?: (type: FieldType) => void;
  showMessage?: boolean;
  errMessage?: string;
  /** An empty one leaves the field as it is. */
  defaultValue?: string;
  /** For addresses that don't tell capital letters apart. */
  lowerText?: boolean;
  iconSVG?: Drawing;
  onPressShowPass?: () => void;
  isShowGuide?: boolean;
  disableLine?: boolean;
  fontSize?: number;
  width?: number;
  marginTop?: number;
};

/** Android's plain keyboards change what they take for a slip; this one doesn't. */
const exactKeyboard = Platform.select({ ios: "default", default: "visible-password" } as const);

/** The underlined field of most forms, whose hint rises above it. */
export function TextInputOptimize({
  type,
  placeholder,
  hideTitle,
  booleanTitle,
  onValue,
  onFocus,
  onBlur,
  showMessage,
  errMessage,
  defaultValue = "",
  maxLength = 40,
  keyboardType,
  lowerText = false,
  iconSVG: Icon,
  onPressShowPass,
  isShowGuide,
  disableLine,
  fontSize = appDimension.Font.Large,
  width = getWindowWidth() - 86,
  marginTop = 0,
  ...rest
}: Props) {
  const [given, setGiven] = useState(defaultValue);
  const [held, setHeld] = useState(defaultValue);
  if (defaultValue !== given) {
    setGiven(defaultValue);
    if (defaultValue) setHeld(defaultValue);
  }

  const isTitleUp = hideTitle[type] || booleanTitle;
  const line = fieldFrame(showMessage, isTitleUp);
  const change = (text: string) => {
    const cleaned = cleanTyped(text, type === TEXT_INPUT_TYPE.PASSWORD);
    setHeld(cleaned);
    onValue?.(type, cleaned);
  };

  return (
    <View style={{ width, marginTop }}>
      <TextPrimary aria-hidden color={appColor.Hex.Hex00000099} marginTop={7} style={!isTitleUp && styles.unseen}>
        {placeholder}
      </TextPrimary>
      <View style={styles.row}>
        <BaseTextInput
          accessibilityLabel={placeholder}
          {...rest}
          value={lowerText ? held.toLowerCase() : held}
          placeholder={hideTitle[type] ? undefined : placeholder}
          placeholderTextColor={showMessage ? "red" : appColor.Hex.Hex777777}
          maxLength={maxLength}
          keyboardType={lowerText ? exactKeyboard : keyboardType}
          onChangeText={change}
          onFocus={() => onFocus?.(type)}
          onBlur={() => onBlur?.(type)}
          style={[styles.input, { fontSize }]}
        />
        {Icon && (
          <Touchable
            accessibilityRole="switch"
            accessibilityLabel={`${getString("lihat")} ${placeholder}`}
            aria-checked={!rest.secureTextEntry}
            style={styles.icon}
            hitSlop={12}
            onPress={() => onPressShowPass?.()}
          >
            <Icon width={18} height={18} />
          </Touchable>
        )}
      </View>
      {!disableLine && (
        <>
          <View style={[styles.line, { width }]}>
            <View style={{ height: line.width, backgroundColor: line.color }} />
          </View>
          {isShowGuide && <TextPrimary fontSize={appDimension.Font.Tiny}>{getString("textGuide")}</TextPrimary>}
          {showMessage && (
            <TextPrimary color="red" accessibilityLiveRegion="polite">
              {errMessage}
            </TextPrimary>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Title and line keep their room, so that a form stands still while the focus wanders through it.
  unseen: { opacity: 0 },
  line: { height: 2 },
  row: { width: getWindowWidth() - 86, height: 40, flexDirection: "row", alignItems: "center" },
  input: { flex: 1, minWidth: 0, height: 40 },
  icon: { width: 18, height: 18, marginHorizontal: appDimension.Spacing.Medium },
});
