import { useState } from "react";
import { Keyboard, Platform } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { DatePicker } from "../../../platform/DatePicker";
import { getString } from "../../../theme/getString";
import { PickerButton } from "../../components/form/PickerButton";
import { useField } from "../../components/form/useField";
import type { ShopForm } from "../../components/form/useShopForm";
import { getLatestTransferDate, limitToCurrentTime, type TransferFormValues } from "./transferRules";

type Props = {
  form: ShopForm<TransferFormValues>;
  currentMode: "date" | "time";
  /** The day of the order, as "YYYY-MM-DD". */
  earliestDate?: string;
  disabled: boolean;
};

const { FullYearMonthDate, FullDayOrder } = DateTimeFormat;

const FIELDS = {
  date: { label: "transferDate", placeholder: "DD/MM/YYYY" },
  time: { label: "transferTime", placeholder: "HH:MM" },
} as const;

export function ModalDateTimeOrderPicker({ form, currentMode, earliestDate, ...look }: Props) {
  const { label, placeholder } = FIELDS[currentMode];
  const [isOpen, setOpen] = useState(false);
  const { ref, value, change } = useField<TransferFormValues, string>({ form, name: currentMode });
  const isDay = currentMode === "date";
  const pick = (picked: string) => {
    setOpen(false);
    if (isDay) change(dayjs.utc(picked).format(FullDayOrder));
    // iOS keeps the chosen time, even if it is in the future.
    else change(Platform.OS === "ios" ? picked : limitToCurrentTime(picked, form.getValues().date, dayjs()));
  };
  return (
    <PickerButton
      {...look}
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
        value={isDay && value ? dayjs.utc(value, FullDayOrder).format(FullYearMonthDate) : value}
        earliest={earliestDate}
        latest={isDay ? getLatestTransferDate(dayjs().format(FullYearMonthDate), earliestDate) : undefined}
        minuteInterval={5}
        texts={{ name: getString(label), pick: getString("select"), cancel: getString("cancel") }}
        onPick={pick}
        onDismiss={() => setOpen(false)}
      />
    </PickerButton>
  );
}
