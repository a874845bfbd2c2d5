import { useState } from "react";
import { Keyboard } from "react-native";
import { ModalSelector, type Option } from "../feedback/ModalSelector";
import { PickerButton } from "./PickerButton";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues, Choice extends Option> = FieldProps<Values, Choice | null | undefined> & {
  label: string;
  placeholder: string;
  title?: string;
  options?: readonly Choice[];
  onRetry?: () => void;
  onPick?: (choice: Choice) => void;
  disabled?: boolean;
  marginTop?: number;
};

/** A form field that opens a list of options. The value in the form is the whole option, not only its key. */
export function PickerField<Values extends FormValues, Choice extends Option>(props: Props<Values, Choice>) {
  const { form, name, label, placeholder, title = placeholder, options, onRetry, onPick, ...buttonProps } = props;
  const [isOpen, setOpen] = useState(false);
  const { ref, value, error, change } = useField<Values, Choice | null | undefined>({ form, name });
  return (
    <PickerButton
      {...buttonProps}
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
