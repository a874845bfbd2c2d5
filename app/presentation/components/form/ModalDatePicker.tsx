import { useState } from "react";
import { Keyboard } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { DatePicker } from "../../../platform/DatePicker";
import { getString } from "../../../theme/getString";
import { PickerButton } from "./PickerButton";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, string> & {
  label?: string;
  disabled?: boolean;
  marginTop?: number;
};

/** A day up to today in a form, which keeps it as "YYYY-MM-DD", or an empty text. */
export function ModalDatePicker<Values extends FormValues>({
  form,
  name,
  label = getString("dob"),
  ...look
}: Props<Values>) {
  const [isOpen, setOpen] = useState(false);
  const { ref, value, error, change } = useField({ form, name });
  // A day without a time is the same in all time zones, and never counted through one.
  const day = value ? dayjs.utc(value) : undefined;
  return (
    <PickerButton
      {...look}
      ref={ref}
      label={label}
      value={day?.format(DateTimeFormat.FullDate)}
      placeholder={DateTimeFormat.FullDate}
      error={error}
      onPress={() => {
        Keyboard.dismiss();
        setOpen(!isOpen);
      }}
    >
      <DatePicker
        isOpen={isOpen}
        value={day?.format(DateTimeFormat.FullYearMonthDate)}
        latest={dayjs().format(DateTimeFormat.FullYearMonthDate)}
        texts={{ name: label, pick: getString("select"), cancel: getString("cancel") }}
        onPick={(picked) => {
          setOpen(false);
          change(picked);
        }}
        onDismiss={() => setOpen(false)}
      />
    </PickerButton>
  );
}
