import { useCallback } from "react";
import { useController } from "react-hook-form";
import type { FocusableField, FormValues, ShopForm } from "./useShopForm";

/** The names of all form fields with values of this type. */
type FieldName<Values, Value> = { [Name in keyof Values]-?: Values[Name] extends Value ? Name : never }[keyof Values] &
  string;

export type FieldProps<Values extends FormValues, Value> = {
  form: ShopForm<Values>;
  name: FieldName<Values, Value>;
};

export function useField<Values extends FormValues, Value>({ form, name }: FieldProps<Values, Value>) {
  const { control, focusableFields, recheckOtherInvalidFields } = form.internals;
  const { field, fieldState } = useController({ control, name });
  /** Lets the form focus this field. */
  const ref = useCallback(
    (element: FocusableField | null) => {
      if (element) focusableFields.set(name, element);
      return () => void focusableFields.delete(name);
    },
    [focusableFields, name],
  );
  return {
    ref,
    value: field.value as Value,
    error: fieldState.error?.message,
    change: (value: Value) => {
      field.onChange(value);
      recheckOtherInvalidFields(name);
    },
  };
}

/** The Enter key of the keyboard moves the focus to the next field. In the last field, it submits the form. */
export const getEnterKeyProps = <Values extends FormValues>({ internals }: ShopForm<Values>, name: string) =>
  ({
    returnKeyType: internals.isLastField(name) ? "done" : "next",
    submitBehavior: "submit",
    onSubmitEditing: () => internals.focusNextOrSubmit(name),
  }) as const;
