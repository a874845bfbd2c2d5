import type { ReactNode } from "react";

export type DatePickerProps = {
  /** The caller closes the picker after a pick or a dismissal. */
  isOpen: boolean;
  mode?: "date" | "time";
  /** What is chosen already: a day as "YYYY-MM-DD", a time as "HH:mm". Without it the picker begins now. */
  value?: string;
  /** The first and the last one that can be picked. */
  earliest?: string;
  latest?: string;
  minuteInterval?: 1 | 5 | 10 | 15 | 30;
  /** `name` is what it asks for. */
  texts: { name: string; pick: string; cancel: string };
  onPick: (value: string) => void;
  onDismiss: () => void;
};

/** The platform's own picker. It stands inside the field that opens it: the browser shows its calendar there. */
export declare const DatePicker: (props: DatePickerProps) => ReactNode;
