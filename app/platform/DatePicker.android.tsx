import DateTimePicker from "@react-native-community/datetimepicker";
import { useState } from "react";
import type { DatePicker as Contract, DatePickerProps } from "./DatePicker";

export const DatePicker: typeof Contract = ({ isOpen, ...props }) => isOpen && <Dialog {...props} />;

/**
 * Whatever changes while the dialog is open would turn its wheels back to `value`, under the shopper's finger. It goes on
 * with what it was opened with: the page behind it may be drawn again at any time.
 */
function Dialog(props: Omit<DatePickerProps, "isOpen">) {
  const [{ earliest, latest, texts, onPick, ...opened }] = useState(() => ({
    ...props,
    value: props.value ?? new Date(),
  }));
  const [pick] = useState(() => (_event: unknown, picked: Date) => onPick(picked));
  return (
    <DateTimePicker
      {...opened}
      display="spinner"
      minimumDate={earliest}
      maximumDate={latest}
      positiveButton={{ label: texts.pick }}
      negativeButton={{ label: texts.cancel }}
      onValueChange={pick}
    />
  );
}
