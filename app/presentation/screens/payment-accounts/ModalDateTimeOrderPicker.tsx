import { useState } from "react";
import { Keyboard, Platform } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { getString } from "../../../theme/getString";
import { DatePicker } from "../../components/form/DatePicker";
import { PickerButton } from "../../components/form/PickerButton";
import { useField } from "../../components/form/useField";
import type { ShopForm } from "../../components/form/useShopForm";
import { getLatestAllowedTransferDate, limitToCurrentTime, type TransferFormValues } from "./transferRules";

type Props = {
  form: ShopForm<TransferFormValues>;
  currentMode: "date" | "time";
  /** The day of the order, as "YYYY-MM-DD". */
  earliestDate?: string;
  disabled: boolean;
};

const { FullYearMonthDate, FullDayOrder } = DateTimeFormat;

/** The form contains dates as "31/12/2026", but the picker needs "2026-12-31". Times are "23:59" in both. */
const FIELDS = {
  date: {
    label: "transferDate",
    placeholder: "DD/MM/YYYY",
    toPickerValue: (date: string) => dayjs(date, FullDayOrder).format(FullYearMonthDate),
    toFormValue: (date: string) => dayjs(date).format(FullDayOrder),
  },
  time: {
    label: "transferTime",
    placeholder: "HH:MM",
    toPickerValue: (time: string) => time,
    // The iOS application has always accepted a time that is still to come.
    toFormValue: (time: string, transferDate: string) =>
      Platform.OS === "ios" ? time : limitToCurrentTime(time, transferDate, dayjs()),
  },
} as const;

export function ModalDateTimeOrderPicker({ form, currentMode, earliestDate, ...buttonProps }: Props) {
  const { label, placeholder, toPickerValue, toFormValue } = FIELDS[currentMode];
  const [isOpen, setOpen] = useState(false);
  const { ref, value, change } = useField<TransferFormValues, string>({ form, name: currentMode });
  const today = dayjs().format(FullYearMonthDate);
  return (
    <PickerButton
      {...buttonProps}
      ref={ref}
      label={getString(label)}
      value={value || undefined}
      placeholder={placeholder}
      onPress={() => {
        Keyboard.dismiss();
        setOpen(!isOpen);
      }}
    >
      <DatePicker
        isOpen={isOpen}
        mode={currentMode}
        value={value && toPickerValue(value)}
        earliest={earliestDate}
        latest={currentMode === "date" ? getLatestAllowedTransferDate(today, earliestDate) : undefined}
        minuteInterval={5}
        texts={{ name: getString(label), pick: getString("select"), cancel: getString("cancel") }}
        onPick={(picked) => {
          setOpen(false);
          change(toFormValue(picked, form.getValues().date));
        }}
        onDismiss={() => setOpen(false)}
      />
    </PickerButton>
  );
}
