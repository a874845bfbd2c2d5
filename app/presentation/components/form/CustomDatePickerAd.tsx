import { useState } from "react";
import { DateTimeFormat } from "../../../config/orderConstants";
import { dayjs } from "../../../domain/dayjs";
import { DatePicker, type DatePickerProps } from "../../../platform/DatePicker";
import { getString } from "../../../theme/getString";

type Props = {
  isVisible: boolean;
  /** "datetime" asks for the day alone, and keeps the time of day that the picker stands at. */
  mode: "date" | "time" | "datetime";
  onConfirm: (moment: Date) => void;
  onCancel?: () => void;
  onHide?: (isVisible: false) => void;
  /** A day that is picked already: on any but today a later time may be chosen. */
  datePick?: Date;
  minuteInterval?: DatePickerProps["minuteInterval"];
};

const { FullYearMonthDate, TimeOrder } = DateTimeFormat;

/** Where each picker of the application begins. */
let lastMoment = new Date();

/** Asks for a day or a time that is not in the future. */
export function CustomDatePickerAd(props: Props) {
  const { isVisible, mode, onConfirm, onCancel, onHide, datePick, minuteInterval = 30 } = props;
  const [day, setDay] = useState(() => dayjs());
  if (!isVisible) return null;

  const confirm = (picked: string) => {
    const time = mode === "date" ? "00:00" : dayjs(lastMoment).format(TimeOrder);
    const moment = dayjs(mode === "time" ? `${day.format(FullYearMonthDate)}T${picked}` : `${picked}T${time}`);
    lastMoment = moment.toDate();
    setDay(moment);
    onConfirm(lastMoment);
  };
  const pattern = mode === "time" ? TimeOrder : FullYearMonthDate;

  return (
    <DatePicker
      isOpen
      mode={mode === "time" ? "time" : "date"}
      value={dayjs(lastMoment).format(pattern)}
      latest={!datePick || dayjs().isSame(datePick, "day") ? dayjs().format(pattern) : undefined}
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
