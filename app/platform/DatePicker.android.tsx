import DateTimePicker from "@react-native-community/datetimepicker";
import type { DatePicker as Contract } from "./DatePicker";

export const DatePicker: typeof Contract = ({ isOpen, latest, texts, onPick, ...props }) =>
  isOpen && (
    <DateTimePicker
      {...props}
      display="spinner"
      maximumDate={latest}
      positiveButton={{ label: texts.pick }}
      negativeButton={{ label: texts.cancel }}
      onValueChange={(_event, value) => onPick(value)}
    />
  );
