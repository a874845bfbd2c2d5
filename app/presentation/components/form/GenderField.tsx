import { View } from "react-native";
import { FieldError } from "./FieldError";
import { RadButtonGender } from "./RadButtonGender";
import { type FieldProps, useField } from "./useField";
import { useFieldErrorProps } from "./useFieldError";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, number | undefined> & {
  disabled?: boolean;
  marginTop?: number;
};

export function GenderField<Values extends FormValues>({ form, name, disabled, marginTop = 0 }: Props<Values>) {
  const { ref, value, error, change } = useField({ form, name });
  const { invalidProps, errorProps } = useFieldErrorProps(error);
  return (
    <View style={{ marginTop }}>
      <RadButtonGender ref={ref} invalidProps={invalidProps} disabled={disabled} isSelect={value} onPress={change} />
      <FieldError {...errorProps} />
    </View>
  );
}
