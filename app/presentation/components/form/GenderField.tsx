import { FieldError } from "./FieldError";
import { RadButtonGender } from "./RadButtonGender";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, number | undefined> & {
  disabled?: boolean;
  marginTop?: number;
  marginBottom?: number;
};

export function GenderField<Values extends FormValues>({ form, name, ...look }: Props<Values>) {
  const { value, error, change } = useField({ form, name });
  return (
    <>
      <RadButtonGender {...look} isSelect={value} onPress={change} />
      <FieldError text={error} />
    </>
  );
}
