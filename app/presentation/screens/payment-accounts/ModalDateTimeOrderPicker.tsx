import { useState } from "react";
import { Keyboard, Platform } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { DatePicker } from "../../../platform/DatePicker";
import { getString } from "../../../theme/getString";
import { BoxButton } from "../../components/form/BoxButton";
import { useField } from "../../components/form/useField";
import type { ShopForm } from "../../components/form/useShopForm";
import { lastDay, pastTime, type TransferEntry } from "./transferReport";

type Props = {
  form: ShopForm<TransferEntry>;
  currentMode: "date" | "time";
  /** When there was something to pay. */
  since?: Date;
  disabled: boolean;
  width: number;
};

const FIELDS = {
  date: { label: "transferDate", pattern: DateTimeFormat.FullDayOrder, placeholder: "DD/MM/YYYY" },
  time: { label: "transferTime", pattern: DateTimeFormat.TimeOrder, placeholder: "HH:MM" },
} as const;

/** The day or the time of a transfer. */
export function ModalDateTimeOrderPicker({ form, currentMode, since, ...look }: Props) {
  const { label, pattern, placeholder } = FIELDS[currentMode];
  const [isOpen, setOpen] = useState(false);
  const { ref, value, change } = useField<TransferEntry, string>({ form, name: currentMode });
  const pick = (moment: Date) => {
    setOpen(false);
    const picked = dayjs(moment).format(pattern);
    // An iPhone's wheels keep what was picked.
    const isHeld = currentMode === "date" || Platform.OS === "ios";
    change(isHeld ? picked : pastTime(picked, form.getValues().date, dayjs()));
  };
  return (
    <BoxButton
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
        value={value ? dayjs(value, pattern).toDate() : undefined}
        earliest={since}
        latest={currentMode === "date" ? lastDay(new Date(), since) : undefined}
        minuteInterval={5}
        texts={{ name: getString(label), pick: getString("select"), cancel: getString("cancel") }}
        onPick={pick}
        onDismiss={() => setOpen(false)}
      />
    </BoxButton>
  );
}
