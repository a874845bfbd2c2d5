import { useEffect, useRef } from "react";
import { type HostInstance, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { scrollBottomIntoView } from "../base/scrollIntoView";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { BaseTextInput, type BaseTextInputProps } from "./BaseTextInput";
import { FieldError } from "./FieldError";
import { getFieldBorder } from "./getFieldBorder";
import { removeQuotesAndAngleBrackets } from "./removeQuotesAndAngleBrackets";
import { useFieldErrorProps } from "./useFieldError";
import { useTypedText } from "./useTypedText";

export type TextInputOptimizeProps = Omit<BaseTextInputProps, "value" | "onChangeText" | "style"> & {
  placeholder: string;
  /** The text in the empty field. With a hint, the placeholder is always shown above the field. */
  hint?: string;
  value: string;
  onValue: (text: string) => void;
  errMessage?: string;
  /** For e-mail addresses. Converts to lower case, and removes the space that keyboards add after a suggestion. */
  lowerText?: boolean;
  iconSVG?: Drawing;
  onPressShowPass?: () => void;
  note?: string;
  showsCharacterCount?: boolean;
  disableLine?: boolean;
  fontSize?: number;
  marginTop?: number;
};

/** The underlined text field of most forms. The placeholder moves above a field that has the focus or a value. */
export function TextInputOptimize({
  placeholder,
  hint,
  value,
  onValue,
  errMessage,
  lowerText = false,
  iconSVG: ShowPasswordIcon,
  onPressShowPass,
  note,
  showsCharacterCount = false,
  disableLine = false,
  fontSize = appDimension.Font.Large,
  marginTop = 0,
  maxLength = 40,
  onFocus,
  onBlur,
  ...rest
}: TextInputOptimizeProps) {
  // `secureTextEntry` is `false` while a password is visible, and `undefined` in other fields.
  const isPassword = rest.secureTextEntry !== undefined;
  const clean = (text: string) => {
    // Don't clean a password, because the saved password would differ from the typed one.
    if (isPassword) return text;
    const cleaned = removeQuotesAndAngleBrackets(text);
    return lowerText ? cleaned.toLowerCase().replace(/\s/g, "") : cleaned;
  };
  const { isFocused, visibleText, setTypedText, startTyping, stopTyping } = useTypedText(value, clean, rest.editable);
  const isInUse = isFocused || value !== "";
  const isTitleVisible = isInUse || hint !== undefined;
  const { invalidProps, errorProps } = useFieldErrorProps(errMessage, isFocused);
  // Phones scroll to the input, but not to the error message below it. So scroll to the lower edge of this component.
  const container = useRef<HostInstance>(null);
  useEffect(() => {
    if (isFocused && errMessage) scrollBottomIntoView(container.current);
  }, [isFocused, errMessage]);
  const border = getFieldBorder({ hasError: invalidProps !== undefined, isActive: isInUse });

  return (
    <View ref={container} style={{ marginTop }}>
      <TextPrimary
        aria-hidden
        color={appColor.Hex.Hex00000099}
        marginTop={7}
        style={!isTitleVisible && styles.invisible}
      >
        {placeholder}
      </TextPrimary>
      <View style={styles.row}>
        <BaseTextInput
          accessibilityLabel={placeholder}
          autoCapitalize={lowerText ? "none" : undefined}
          autoCorrect={lowerText ? false : undefined}
          {...invalidProps}
          {...rest}
          value={visibleText}
          placeholder={isFocused ? undefined : (hint ?? placeholder)}
          placeholderTextColor={invalidProps ? appColor.Hex.HexEB0029 : appColor.Hex.Hex717272}
          maxLength={maxLength}
          onChangeText={(text) => {
            setTypedText(text);
            onValue(clean(text));
          }}
          onFocus={(event) => {
            startTyping();
            onFocus?.(event);
          }}
          onBlur={(event) => {
            stopTyping();
            onBlur?.(event);
          }}
          style={[styles.input, { fontSize }]}
        />
        {ShowPasswordIcon && (
          <Touchable
            accessibilityRole="switch"
            accessibilityLabel={`${getString("lihat")} ${placeholder}`}
            aria-checked={!rest.secureTextEntry}
            style={styles.icon}
            hitSlop={12}
            onPress={onPressShowPass}
          >
            <ShowPasswordIcon width={18} height={18} />
          </Touchable>
        )}
      </View>
      {!disableLine && (
        <>
          <View style={styles.line}>
            <View style={{ height: border.width, backgroundColor: border.color }} />
          </View>
          {(note || showsCharacterCount) && (
            <View style={styles.noteRow}>
              <TextPrimary fontSize={appDimension.Font.Tiny} style={styles.note}>
                {note}
              </TextPrimary>
              {showsCharacterCount && (
                <TextPrimary fontSize={appDimension.Font.Tiny}>{[value.length, maxLength].join("/")}</TextPrimary>
              )}
            </View>
          )}
          <FieldError {...errorProps} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the space of the hidden title, so that the form doesn't move when the title appears.
  invisible: { opacity: 0 },
  line: { height: 2 },
  row: { height: 40, flexDirection: "row", alignItems: "center" },
  input: { flex: 1, minWidth: 0, height: 40 },
  icon: { width: 18, height: 18, marginHorizontal: appDimension.Spacing.Medium },
  noteRow: { flexDirection: "row", gap: appDimension.Spacing.Small },
  note: { flex: 1 },
});
