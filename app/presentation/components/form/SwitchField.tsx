import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { BlackSwitch } from "../base/BlackSwitch";
import { TextPrimary } from "../base/TextPrimary";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, boolean> & { label: string };

export function SwitchField<Values extends FormValues>({ form, name, label }: Props<Values>) {
  const { ref, value, change } = useField({ form, name });
  return (
    <View style={styles.row}>
      <TextPrimary style={styles.text}>{label}</TextPrimary>
      <BlackSwitch ref={ref} accessibilityLabel={label} value={value} onValueChange={change} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Large },
  text: { flex: 1 },
});
