import { useState } from "react";
import { Keyboard } from "react-native";
import { ModalSelector, type Option } from "../feedback/ModalSelector";
import { PickerButton } from "./PickerButton";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues, Choice extends Option> = FieldProps<Values, Choice | null | undefined> & {
  label: string;
  /** Stands in the empty field. */
  placeholder: string;
  /** Stands above the list; without it the placeholder does. */
  title?: string;
  /** Missing while they are on their way. */
  options?: readonly Choice[];
  /** Given when they could not be loaded. */
  onRetry?: () => void;
  /** Hears a choice of the shopper, as when it empties a field that depends on this one. */
  onPick?: (choice: Choice) => void;
  disabled?: boolean;
  marginTop?: number;
};

/** A choice from a list in a form: the list comes up from the lower edge. The form keeps the option itself. */
export function PickerField<Values extends FormValues, Choice extends Option>(props: Props<Values, Choice>) {
  const { form, name, label, placeholder, title = placeholder, options, onRetry, onPick, ...look } = props;
  const [isOpen, setOpen] = useState(false);
  const { ref, value, error, change } = useField<Values, Choice | null | undefined>({ form, name });
  return (
    <PickerButton
      {...look}
      ref={ref}
      label={label}
      value={value?.label}
      placeholder={placeholder}
      error={error}
      onPress={() => {
        Keyboard.dismiss();
        setOpen(true);
      }}
    >
      <ModalSelector
        isVisible={isOpen}
        title={title}
        options={options}
        onRetry={onRetry}
        selectedKey={value?.key}
        onSelect={(choice) => {
          setOpen(false);
          change(choice);
          onPick?.(choice);
        }}
        onDismiss={() => setOpen(false)}
      />
    </PickerButton>
  );
}
