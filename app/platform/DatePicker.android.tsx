import DateTimePicker from "@react-native-community/datetimepicker";
import type { DatePicker as Contract } from "./DatePicker";

export const DatePicker: typeof Contract = ({ isOpen, value, latest, texts, onPick, ...props }) =>
  isOpen && (
    <DateTimePicker
      {...props}
      value={value ?? new Date()}
      display="spinner"
      maximumDate={latest}
      positiveButton={{ label: texts.pick }}
      negativeButton={{ label: texts.cancel }}
      onValueChange={(_event, picked) => onPick(picked)}
    />
  );
