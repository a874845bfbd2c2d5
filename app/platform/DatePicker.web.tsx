import { type CSSProperties, useEffect, useRef } from "react";
import type { DatePicker as Contract } from "./DatePicker";

/** Unseen behind the field: only the browser's calendar, which opens beside it, is wanted. */
const hidden: CSSProperties = { position: "absolute", inset: 0, opacity: 0, pointerEvents: "none", border: 0 };

const twoDigits = (part: number) => String(part).padStart(2, "0");
const toDay = (date: Date) => [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join("-");
const toTime = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;

export const DatePicker: typeof Contract = (props) => {
  const { isOpen, mode = "date", value, latest, minuteInterval = 1, texts, onPick, onDismiss } = props;
  const input = useRef<HTMLInputElement>(null);

  useEffect(() => {
    if (!isOpen) return;
    input.current?.focus();
    input.current?.showPicker();
  }, [isOpen]);

  const format = mode === "date" ? toDay : toTime;

  const pick = (text: string) => {
    const day = mode === "date" ? text : toDay(value ?? new Date());
    const time = mode === "date" ? "00:00" : text;
    const picked = new Date(`${day}T${time}`);
    // A cleared field has no day.
    if (!Number.isNaN(picked.getTime())) onPick(picked);
  };

  return (
    <input
      ref={input}
      type={mode}
      tabIndex={-1}
      aria-hidden={!isOpen}
      aria-label={texts.pick}
      style={hidden}
      // Browsers report no choice of what stands there already.
      value={value ? format(value) : ""}
      max={latest && (mode === "date" ? toDay(latest) : undefined)}
      step={mode === "time" ? minuteInterval * 60 : undefined}
      onChange={(event) => pick(event.target.value)}
      onBlur={() => isOpen && onDismiss()}
    />
  );
};
