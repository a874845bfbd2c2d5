import { useState } from "react";
import { Keyboard } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { getString } from "../../../theme/getString";
import { DatePicker } from "./DatePicker";
import { PickerButton } from "./PickerButton";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, string> & {
  label?: string;
  disabled?: boolean;
  marginTop?: number;
};

/** A form field for the date of birth. The value is "YYYY-MM-DD" or an empty string. */
export function ModalDatePicker<Values extends FormValues>({
  form,
  name,
  label = getString("dob"),
  ...buttonProps
}: Props<Values>) {
  const [isOpen, setOpen] = useState(false);
  const { ref, value, error, change } = useField({ form, name });
  // Parse the date as UTC, because another time zone could turn it into the day before or after.
  const date = value ? dayjs.utc(value) : undefined;
  const today = dayjs().format(DateTimeFormat.FullYearMonthDate);
  return (
    <PickerButton
      {...buttonProps}
      ref={ref}
      label={label}
      value={date?.format(DateTimeFormat.FullDate)}
      placeholder={DateTimeFormat.FullDate}
      error={error}
      onPress={() => {
        Keyboard.dismiss();
        setOpen(!isOpen);
      }}
    >
      <DatePicker
        isOpen={isOpen}
        value={date?.format(DateTimeFormat.FullYearMonthDate)}
        latest={today}
        texts={{ name: label, pick: getString("select"), cancel: getString("cancel") }}
        onPick={(picked) => {
          setOpen(false);
          // Ignore today's date, because Safari enters it as soon as its calendar opens.
          if (picked !== today) change(picked);
        }}
        onDismiss={() => setOpen(false)}
      />
    </PickerButton>
  );
}
