/*
 * Shows the iOS wheels for a date or a time in a sheet at the bottom of a dimmed backdrop. Turning
 * the wheels only changes the local `chosen` moment. The confirm button formats that moment as a
 * string for `onPick`, while the cancel button and a press above the sheet call `onDismiss` and
 * drop it.
 */
import DateTimePicker from "@react-native-community/datetimepicker";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { ModalLayer } from "../feedback/ModalLayer";
import type { DatePicker as Contract, DatePickerProps } from "./DatePicker";
import { formatPickerDate, PICKER_TIME_ZONE, toPickerDate } from "./pickerDate";

/** The date picker of iOS has no buttons, so `WheelSheet` adds two: to confirm and to cancel. */
export const DatePicker: typeof Contract = ({ isOpen, ...props }) => (
  <ModalLayer name={props.texts.name} isOpen={isOpen} animationType="slide" onClose={props.onDismiss}>
    <WheelSheet {...props} />
  </ModalLayer>
);

function WheelSheet({
  mode,
  value,
  earliest,
  latest,
  minuteInterval,
  texts,
  onPick,
  onDismiss,
}: Omit<DatePickerProps, "isOpen">) {
  // Read from `value` only at mount, so a later change of that prop doesn't move the wheels under
  // the shopper's finger. Confirming without turning them picks this starting moment.
  const [chosen, setChosen] = useState(() => toPickerDate(value));
  // Below, a timestamp of 0 becomes 1, a single millisecond later, so the wheels show the same
  // minute. `chosen` itself stays 0, and so does what is picked.
  return (
    <View style={styles.backdrop}>
      <Pressable style={styles.dismissArea} accessibilityLabel={texts.cancel} onPress={onDismiss} />
      <View style={styles.sheet}>
        <View style={styles.buttons}>
          <Pressable accessibilityRole="button" hitSlop={12} onPress={onDismiss}>
            <Text style={styles.text}>{texts.cancel}</Text>
          </Pressable>
          <Pressable accessibilityRole="button" hitSlop={12} onPress={() => onPick(formatPickerDate(chosen, mode))}>
            <Text style={[styles.text, styles.pick]}>{texts.pick}</Text>
          </Pressable>
        </View>
        <DateTimePicker
          // The native view ignores the timestamp 0, and would show today instead of 1 January 1970.
          value={new Date(chosen.getTime() || 1)}
          mode={mode}
          display="spinner"
          locale="id-ID"
          themeVariant="light"
          timeZoneName={PICKER_TIME_ZONE}
          minimumDate={earliest ? toPickerDate(earliest) : undefined}
          maximumDate={latest ? toPickerDate(latest) : undefined}
          minuteInterval={minuteInterval}
          style={styles.wheels}
          onValueChange={(_event, next) => setChosen(next)}
        />
      </View>
    </View>
  );
}

/**
 * `dismissArea` takes all the height that the sheet leaves free, which pushes the sheet down to
 * the bottom edge.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.3)" },
  dismissArea: { flex: 1 },
  sheet: { backgroundColor: "#FFFFFF", borderTopLeftRadius: 16, borderTopRightRadius: 16, paddingBottom: 34 },
  buttons: { flexDirection: "row", justifyContent: "space-between", padding: 16 },
  text: { fontSize: 16, color: "#535353" },
  pick: { fontWeight: "600", color: "#000000" },
  wheels: { alignSelf: "center" },
});
