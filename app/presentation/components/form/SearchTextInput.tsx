import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, type TextInputInstance, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { BaseTextInput, type BaseTextInputProps } from "./BaseTextInput";
import { removeQuotesAndAngleBrackets } from "./removeQuotesAndAngleBrackets";

type Props = Omit<BaseTextInputProps, "ref" | "onChangeText" | "secureTextEntry" | "style"> & {
  /** Each new value replaces the text of the field. An empty value is ignored. */
  value?: string;
  /** Called whenever the text changes, also when `value` replaces it. */
  callBackValue?: (text: string) => void;
  pressIconSearch?: () => void;
  width?: number;
  marginTop?: number;
};

export function SearchTextInput({
  value = "",
  placeholder,
  maxLength = 25,
  callBackValue,
  pressIconSearch,
  width,
  marginTop = 0,
  ...rest
}: Props) {
  const [text, setText] = useState(value);
  const [isFocused, setFocused] = useState(false);
  const field = useRef<TextInputInstance>(null);

  const changeText = (newText: string) => {
    setText(newText);
    callBackValue?.(newText);
  };
  const clear = () => {
    changeText("");
    // In the browser, the tap moves the focus to the button, and the keyboard closes. Focus the field again.
    field.current?.focus();
  };
  const replaceText = useEffectEvent(changeText);
  useEffect(() => {
    if (value) replaceText(value);
  }, [value]);

  return (
    <View style={[styles.box, { width, marginTop }]}>
      <Touchable accessibilityLabel={getString("search")} hitSlop={10} onPress={() => pressIconSearch?.()}>
        <appImage.Icons.SearchSVG />
      </Touchable>
      <BaseTextInput
        accessibilityLabel={placeholder}
        placeholderTextColor={appColor.Oct.Oct00000099}
        {...rest}
        ref={field}
        value={text}
        maxLength={maxLength}
        placeholder={isFocused ? undefined : placeholder}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onChangeText={(typedText) => {
          // The field keeps the typed text, for the same reason as in `useTypedText`.
          setText(typedText);
          callBackValue?.(removeQuotesAndAngleBrackets(typedText));
        }}
        style={styles.input}
      />
      {text !== "" && (
        <Touchable accessibilityLabel={getString("clear")} style={styles.clear} hitSlop={10} onPress={clear}>
          <appImage.Icons.CancelSVG width={16} height={16} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    height: 35,
    paddingHorizontal: appDimension.Spacing.Medium,
    borderRadius: 4,
    backgroundColor: appColor.Hex.HexEDEDED,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 35,
    marginLeft: appDimension.Spacing.Medium,
    fontSize: appDimension.Font.Large,
  },
  clear: { marginHorizontal: 2 },
});
