import { useCallback } from "react";
import { useController } from "react-hook-form";
import type { FormValues, ShopForm } from "./useShopForm";

/** The fields of a form that hold such a value. */
type NameOf<Values, Value> = { [Name in keyof Values]-?: Values[Name] extends Value ? Name : never }[keyof Values] &
  string;

export type FieldProps<Values extends FormValues, Value> = {
  form: ShopForm<Values>;
  name: NameOf<Values, Value>;
};

/** Binds a control to its place in a form. */
export function useField<Values extends FormValues, Value>({ form, name }: FieldProps<Values, Value>) {
  const { control, focusable, checkMarked } = form.parts;
  const { field, fieldState } = useController({ control, name });
  const ref = useCallback(
    (element: { focus: () => void; clear?: () => void } | null) => {
      if (element) focusable.set(name, element);
      return () => void focusable.delete(name);
    },
    [focusable, name],
  );
  return {
    /** Lets the form lead to the control. */
    ref,
    value: field.value as Value,
    /** What is wrong with it. An empty text has no words for it. */
    error: fieldState.error?.message,
    change: (value: Value) => {
      field.onChange(value);
      checkMarked(name);
    },
  };
}

/** What a control for typing needs so that the keyboard's key leads to the next field, and from the last one onwards. */
export const keyboardWay = <Values extends FormValues>({ parts }: ShopForm<Values>, name: string) =>
  ({
    returnKeyType: parts.isLast(name) ? "done" : "next",
    submitBehavior: "submit",
    onSubmitEditing: () => parts.goOn(name),
  }) as const;
