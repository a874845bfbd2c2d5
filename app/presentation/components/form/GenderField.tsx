import { View } from "react-native";
import { getFormWidth } from "../base/windowSize";
import { FieldError } from "./FieldError";
import { RadButtonGender } from "./RadButtonGender";
import { type FieldProps, useField } from "./useField";
import { useFieldError } from "./useFieldError";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, number | undefined> & {
  disabled?: boolean;
  width?: number;
  marginTop?: number;
};

export function GenderField<Values extends FormValues>({ form, name, disabled, ...look }: Props<Values>) {
  const { width = getFormWidth(), marginTop = 0 } = look;
  const { ref, value, change, ...field } = useField({ form, name });
  const { marks, error } = useFieldError(field.error);
  return (
    <View style={{ width, marginTop }}>
      <RadButtonGender ref={ref} marks={marks} disabled={disabled} isSelect={value} onPress={change} />
      <FieldError {...error} />
    </View>
  );
}
