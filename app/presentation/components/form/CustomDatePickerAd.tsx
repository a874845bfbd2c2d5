import { useState } from "react";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { DatePicker, type DatePickerProps } from "../../../platform/DatePicker";
import { getString } from "../../../theme/getString";

type Props = {
  isVisible: boolean;
  /** "datetime" lets the shopper pick only a day. The time is taken from the previous choice. */
  mode: "date" | "time" | "datetime";
  onConfirm: (moment: Date) => void;
  onCancel?: () => void;
  onHide?: (isVisible: false) => void;
  /** The day that was picked before. If that day isn't today, all of its times can be picked. */
  datePick?: Date;
  minuteInterval?: DatePickerProps["minuteInterval"];
};

const { FullYearMonthDate, TimeOrder } = DateTimeFormat;

/** All pickers start with the last choice. */
let lastChoice = new Date();

/** Lets the shopper pick a day or a time that isn't in the future. */
export function CustomDatePickerAd(props: Props) {
  const { isVisible, mode, onConfirm, onCancel, onHide, datePick, minuteInterval = 30 } = props;
  /** The day to which a picked time belongs. */
  const [day, setDay] = useState(() => dayjs().format(FullYearMonthDate));
  if (!isVisible) return null;

  const isTime = mode === "time";
  const confirm = (dayOrTime: string) => {
    const chosenDay = isTime ? day : dayOrTime;
    const times = { date: "00:00", time: dayOrTime, datetime: dayjs(lastChoice).format(TimeOrder) };
    lastChoice = dayjs(`${chosenDay}T${times[mode]}`).toDate();
    setDay(chosenDay);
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
      onPick={confirm}
      onDismiss={() => {
        onCancel?.();
        onHide?.(false);
      }}
    />
  );
}
