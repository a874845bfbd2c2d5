import { useState } from "react";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { DatePicker, type DatePickerProps } from "../../../platform/DatePicker";
import { getString } from "../../../theme/getString";

type Props = {
  isVisible: boolean;
  mode: "date" | "time" | "datetime";
  onConfirm: (moment: Date) => void;
  onCancel?: () => void;
  onHide?: (isVisible: false) => void;
  /** The day that was picked before. If that day isn't today, all of its times can be picked. */
  datePick?: Date;
  minuteInterval?: DatePickerProps["minuteInterval"];
};

const { FullYearMonthDate, TimeOrder } = DateTimeFormat;

let lastChoice = new Date();

/** Lets the shopper pick a day or a time that isn't in the future. All pickers start with `lastChoice`. */
export function CustomDatePickerAd(props: Props) {
  const { isVisible, mode, onConfirm, onCancel, onHide, datePick, minuteInterval = 30 } = props;
  /** The day to which a picked time belongs. */
  const [day, setDay] = useState(() => dayjs().format(FullYearMonthDate));
  if (!isVisible) return null;

  const isTime = mode === "time";
  // In the mode "datetime", the shopper picks only a day. The time of the last choice stays.
  const timeOfNewDay = mode === "datetime" ? dayjs(lastChoice).format(TimeOrder) : "00:00";
  const confirm = (newDay: string, time: string) => {
    lastChoice = dayjs(`${newDay}T${time}`).toDate();
    setDay(newDay);
    onConfirm(lastChoice);
  };
  const format = isTime ? TimeOrder : FullYearMonthDate;
  const isToday = !datePick || dayjs().isSame(datePick, "day");

  return (
    <DatePicker
      isOpen
      mode={isTime ? "time" : "date"}
      value={dayjs(lastChoice).format(format)}
      latest={isToday ? dayjs().format(format) : undefined}
      minuteInterval={minuteInterval}
      texts={{ name: getString("select"), pick: getString("select"), cancel: getString("cancel") }}
      onPick={(picked) => (isTime ? confirm(day, picked) : confirm(picked, timeOfNewDay))}
      onDismiss={() => {
        onCancel?.();
        onHide?.(false);
      }}
    />
  );
}
