/*
 * Draws the search field above a filter list. The text belongs to the parent, which gets each
 * change through `onChange` and passes the new value back in. The icon at the end is a magnifying
 * glass while the field is empty, and a clear button once it has text.
 */
import { useRef, useState } from "react";
import { StyleSheet, type TextInputInstance, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../../components/base/Touchable";
import { BaseTextInput } from "../../components/form/BaseTextInput";

type Props = { label: string; text: string; onChange: (text: string) => void };

export function FilterSearch({ label, text, onChange }: Props) {
  // Nothing sets this back to false, so the darker border stays after the field loses focus, until
  // the field is mounted anew.
  const [isTouched, setTouched] = useState(false);
  const field = useRef<TextInputInstance>(null);
  // Puts the focus back into the field, so that the shopper can type the next search without
  // another tap.
  const clear = () => {
    onChange("");
    field.current?.focus();
  };
  // Also serves as the accessibility label, because a placeholder is no longer visible once there
  // is text.
  const placeholder = getString("searchIn", { name: label });
  return (
    <View style={[styles.box, isTouched && styles.touched]}>
      <BaseTextInput
        ref={field}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={appColor.Hex.Hex717272}
        value={text}
        maxLength={20}
        autoCorrect={false}
        onFocus={() => setTouched(true)}
        onChangeText={onChange}
        style={styles.input}
      />
      {text ? (
        <Touchable accessibilityLabel={getString("clear")} hitSlop={12} onPress={clear}>
          <appImage.Icons.X width={20} height={20} />
        </Touchable>
      ) : (
        <appImage.Icons.MagnifyingGlass width={20} height={20} />
      )}
    </View>
  );
}

const { Spacing, Font } = appDimension;

/**
 * The input is 42 high because the box of 44 loses 1 to its border at the top and 1 at the bottom.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    height: 44,
    marginHorizontal: Spacing.Large,
    marginVertical: Spacing.Medium,
    paddingHorizontal: Spacing.Medium,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  touched: { borderColor: appColor.Hex.Hex0A0A0A },
  input: { flex: 1, minWidth: 0, height: 42, fontSize: Font.Medium },
});
