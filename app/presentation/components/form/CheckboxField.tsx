import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { Checkbox } from "./Checkbox";
import { FieldError } from "./FieldError";
import { type FieldProps, useField } from "./useField";
import { useFieldErrorProps } from "./useFieldError";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, boolean> & {
  label: string;
  /** Shown next to the box instead of the label. Can contain links. */
  children?: ReactNode;
  marginTop?: number;
};

export function CheckboxField<Values extends FormValues>(props: Props<Values>) {
  const { form, name, label, children = label, marginTop = 0 } = props;
  const { ref, value, error } = useField({ form, name });
  const { invalidProps, errorProps } = useFieldErrorProps(error);
  // Unlike `change` of `useField`, this shows no error when the shopper clears the box, but only at the next submit.
  const setChecked = (isChecked: boolean) => {
    form.setValue(name, isChecked as Values[typeof name]);
    form.internals.clearError(name);
  };
  return (
    <View style={{ marginTop }}>
      <View style={styles.row}>
        <Checkbox ref={ref} label={label} isChecked={value} invalidProps={invalidProps} onChange={setChecked} />
        <TextPrimary style={styles.text} onPress={() => setChecked(!value)}>
          {children}
        </TextPrimary>
      </View>
      <FieldError {...errorProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: appDimension.Spacing.Small },
  text: { flex: 1 },
});
