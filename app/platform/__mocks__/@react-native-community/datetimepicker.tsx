import { Text } from "react-native";

// Android's dialog is native, so tests can't render it. This mock renders its two buttons, and always picks 31 December
// 1999.

type Props = {
  positiveButton: { label: string };
  negativeButton: { label: string };
  onValueChange: (event: object, value: Date) => void;
  onDismiss: () => void;
};

const DateTimePicker = ({ positiveButton, negativeButton, onValueChange, onDismiss }: Props) => (
  <>
    <Text onPress={() => onValueChange({}, new Date("1999-12-31"))}>{positiveButton.label}</Text>
    <Text onPress={onDismiss}>{negativeButton.label}</Text>
  </>
);

export default DateTimePicker;
