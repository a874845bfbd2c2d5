import type { ReactNode } from "react";

export type DatePickerProps = {
  /** The picker doesn't close itself: set `isOpen` to `false` in `onPick` and `onDismiss`. */
  isOpen: boolean;
  mode?: "date" | "time";
  /** A date as "YYYY-MM-DD" or a time as "HH:mm". By default, the picker starts with the current date and time. */
  value?: string;
  earliest?: string;
  latest?: string;
  minuteInterval?: 1 | 5 | 10 | 15 | 30;
  texts: { name: string; pick: string; cancel: string };
  onPick: (value: string) => void;
  onDismiss: () => void;
};

/** Render the picker inside the field that opens it, because browsers show their calendar next to that field. */
export declare const DatePicker: (props: DatePickerProps) => ReactNode;
