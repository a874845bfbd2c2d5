import { useCallback } from "react";
import { useController } from "react-hook-form";
import type { FormValues, ShopForm } from "./useShopForm";

/** The fields of a form that hold such a value. */
type FieldName<Values, Value> = { [Name in keyof Values]-?: Values[Name] extends Value ? Name : never }[keyof Values] &
  string;

export type FieldProps<Values extends FormValues, Value> = {
  form: ShopForm<Values>;
  name: FieldName<Values, Value>;
};

/** Binds a control to its place in a form. */
export function useField<Values extends FormValues, Value>({ form, name }: FieldProps<Values, Value>) {
  const { control, focusableFields, recheckInvalidFields } = form.internals;
  const { field, fieldState } = useController({ control, name });
  const ref = useCallback(
    (element: { focus: () => void; clear?: () => void } | null) => {
      if (element) focusableFields.set(name, element);
      return () => void focusableFields.delete(name);
    },
    [focusableFields, name],
  );
  return {
    /** Lets the form lead to the control. */
    ref,
    value: field.value as Value,
    /** What is wrong with it. An empty text has no words for it. */
    error: fieldState.error?.message,
    change: (value: Value) => {
      field.onChange(value);
      recheckInvalidFields(name);
    },
  };
}

/** What a control for typing needs so that the keyboard's key leads to the next field, and from the last one onwards. */
export const getKeyboardNavigationProps = <Values extends FormValues>({ internals }: ShopForm<Values>, name: string) =>
  ({
    returnKeyType: internals.isLastField(name) ? "done" : "next",
    submitBehavior: "submit",
    onSubmitEditing: () => internals.focusNextOrSubmit(name),
  }) as const;
