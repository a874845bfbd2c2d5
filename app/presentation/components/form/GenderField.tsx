import { View } from "react-native";
import { getFormWidth } from "../base/windowSize";
import { FieldError } from "./FieldError";
import { RadButtonGender } from "./RadButtonGender";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, number | undefined> & {
  disabled?: boolean;
  width?: number;
  marginTop?: number;
};

export function GenderField<Values extends FormValues>({ form, name, disabled, ...look }: Props<Values>) {
  const { width = getFormWidth(), marginTop = 0 } = look;
  const { value, error, change } = useField({ form, name });
  return (
    <View style={{ width, marginTop }}>
      <RadButtonGender disabled={disabled} isSelect={value} onPress={change} />
      <FieldError text={error} />
    </View>
  );
}
