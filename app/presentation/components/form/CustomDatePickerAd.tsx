import { useState } from "react";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { getString } from "../../../theme/getString";
import { DatePicker, type DatePickerProps } from "./DatePicker";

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

/** The last moment that was picked, in any picker. The next picker starts with it. */
let lastMoment = new Date();

/** Lets the shopper pick a time in the mode "time", and a day in the other modes. The future can't be picked. */
export function CustomDatePickerAd(props: Props) {
  const { isVisible, mode, onConfirm, onCancel, onHide, datePick: previousDay, minuteInterval = 30 } = props;
  /** The last day that was picked in this picker. A time that is picked next belongs to it. */
  const [day, setDay] = useState(() => dayjs().format(FullYearMonthDate));
  if (!isVisible) return null;

  const confirm = (newDay: string, time: string) => {
    lastMoment = dayjs(`${newDay}T${time}`).toDate();
    setDay(newDay);
    onConfirm(lastMoment);
  };
  const pickTime = (time: string) => confirm(day, time);
  // A new day starts at midnight. Only in the mode "datetime", it keeps the time that was picked before.
  const pickDay = (newDay: string) =>
    confirm(newDay, mode === "datetime" ? dayjs(lastMoment).format(TimeOrder) : "00:00");
  const isTime = mode === "time";
  const format = isTime ? TimeOrder : FullYearMonthDate;
  const isToday = !previousDay || dayjs().isSame(previousDay, "day");

  return (
    <DatePicker
      isOpen
      mode={isTime ? "time" : "date"}
      value={dayjs(lastMoment).format(format)}
      latest={isToday ? dayjs().format(format) : undefined}
      minuteInterval={minuteInterval}
      texts={{ name: getString("select"), pick: getString("select"), cancel: getString("cancel") }}
      onPick={isTime ? pickTime : pickDay}
      onDismiss={() => {
        onCancel?.();
        onHide?.(false);
      }}
    />
  );
}
