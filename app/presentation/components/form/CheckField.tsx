/*
 * Draws a tick box with text beside it and an error below, bound to one boolean field of a form.
 * The box is drawn from the `value` that `useField` returns, and a press on the box or the text
 * hands the opposite value to `change`, so the component keeps no state of its own.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { getFormWidth } from "../base/windowSize";
import { FieldError } from "./FieldError";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, boolean> & {
  /** What a screen reader says of the box. */
  label: string;
  /** Stands beside the box instead of the label, and may hold links. */
  children?: ReactNode;
  width?: number;
  marginTop?: number;
};

/** A box to tick in a form. */
export function CheckField<Values extends FormValues>({ form, name, label, children = label, ...look }: Props<Values>) {
  const { ref, value, error, change } = useField({ form, name });
  // `getFormWidth()` runs during a render, when no `width` is given, so the result isn't fixed
  // when the module loads.
  const { width = getFormWidth(), marginTop = 0 } = look;
  const Box = value ? appImage.Icons.BlackCheck : appImage.Icons.EmptyCheck;
  return (
    <View style={{ width, marginTop }}>
      <View style={styles.row}>
        <Touchable
          ref={ref}
          accessibilityRole="checkbox"
          accessibilityLabel={label}
          aria-checked={value}
          hitSlop={12}
          style={error !== undefined && styles.wrong}
          onPress={() => change(!value)}
        >
          <Box width={18} height={18} />
        </Touchable>
        <TextPrimary style={styles.text} onPress={() => change(!value)}>
          {children}
        </TextPrimary>
      </View>
      <FieldError text={error} />
    </View>
  );
}

/**
 * An outline takes no space in the layout, unlike a border, so the box doesn't move when it is
 * marked as wrong. `flex: 1` limits the text to the width beside the box, where long text wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: appDimension.Spacing.Small },
  wrong: { outlineColor: "red", outlineWidth: 1, outlineStyle: "solid", borderRadius: 3 },
  text: { flex: 1 },
});
