/*
 * Opens the Android dialog for a date or a time, turning strings into `Date` objects on the way in
 * and the picked moment back into a string. `Dialog` is mounted only while `isOpen` is true, so
 * each opening takes fresh props.
 */
import DateTimePicker from "@react-native-community/datetimepicker";
import { useState } from "react";
import type { DatePicker as Contract, DatePickerProps } from "./DatePicker";
import { formatPickerDate, PICKER_TIME_ZONE, toPickerDate } from "./pickerDate";

export const DatePicker: typeof Contract = ({ isOpen, ...props }) => isOpen && <Dialog {...props} />;

/**
 * Keeps the first props. Otherwise, the wheels would jump back to `value` each time the screen behind the dialog
 * renders again.
 */
function Dialog(currentProps: Omit<DatePickerProps, "isOpen">) {
  // The first `onPick` is kept too, so a pick calls the function from the render that opened the
  // dialog.
  const [dialogProps] = useState(() => {
    const { value, earliest, latest, texts, onPick, ...otherProps } = currentProps;
    return {
      ...otherProps,
      value: toPickerDate(value),
      minimumDate: earliest ? toPickerDate(earliest) : undefined,
      maximumDate: latest ? toPickerDate(latest) : undefined,
      onValueChange: (_event: unknown, picked: Date) => onPick(formatPickerDate(picked, otherProps.mode)),
      positiveButton: { label: texts.pick },
      negativeButton: { label: texts.cancel },
    };
  });
  return <DateTimePicker {...dialogProps} timeZoneName={PICKER_TIME_ZONE} display="spinner" />;
}
