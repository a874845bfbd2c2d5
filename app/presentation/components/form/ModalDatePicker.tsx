import { useState } from "react";
import { Keyboard } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { DatePicker } from "../../../platform/DatePicker";
import { getString } from "../../../theme/getString";
import { BoxButton } from "./BoxButton";
import { type FieldProps, useField } from "./useField";
import type { FormValues } from "./useShopForm";

type Props<Values extends FormValues> = FieldProps<Values, string> & {
  label?: string;
  disabled?: boolean;
  width?: number;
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
  const pick = (day: Date) => {
    setOpen(false);
    change(dayjs(day).format(DateTimeFormat.FullYearMonthDate));
  };
  return (
    <BoxButton
      {...look}
      ref={ref}
      label={label}
      value={value ? dayjs(value).format(DateTimeFormat.FullDate) : undefined}
      placeholder={DateTimeFormat.FullDate}
      error={error}
      onPress={() => {
        Keyboard.dismiss();
        setOpen(!isOpen);
      }}
    >
      <DatePicker
        isOpen={isOpen}
        value={value ? dayjs(value).toDate() : undefined}
        latest={new Date()}
        texts={{ name: label, pick: getString("select"), cancel: getString("cancel") }}
        onPick={pick}
        onDismiss={() => setOpen(false)}
      />
    </BoxButton>
  );
}
