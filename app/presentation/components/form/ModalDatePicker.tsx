import dayjs from "dayjs";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { DatePicker } from "../../../platform/DatePicker";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { getWindowWidth } from "../base/windowSize";

type Props = {
  /** Empty for a member who has not told it. */
  value?: Date | string | null;
  onPress?: (day: Date) => void;
  /** The calendar opens only with this on. */
  isDisableDropdown?: boolean;
  /** The birth date that the form has accepted, written like the one in the field: it gets a strong frame. */
  inputDOB?: string;
  marginTop?: number;
  width?: number;
};

/** The birth-date field. Today stands for "nothing chosen yet". */
export function ModalDatePicker(props: Props) {
  const { value, onPress, isDisableDropdown = false, inputDOB, marginTop = 0, width = getWindowWidth() - 86 } = props;
  const [given, setGiven] = useState(value);
  const [day, setDay] = useState(() => dayjs(value || undefined).toDate());
  const [isOpen, setOpen] = useState(false);

  if (value !== given) {
    setGiven(value);
    if (value) setDay(dayjs(value).toDate());
  }

  const written = dayjs(day).format(DateTimeFormat.FullDate);
  const isChosen = written !== dayjs().format(DateTimeFormat.FullDate);
  const pick = (picked: Date) => {
    setOpen(false);
    setDay(picked);
    onPress?.(picked);
  };

  return (
    <View style={{ marginTop, width }}>
      <TextPrimary color={appColor.Hex.Hex00000099} marginBottom={3}>
        {getString("dob")}
      </TextPrimary>
      <View>
        <Touchable
          accessibilityLabel={isChosen ? `${getString("dob")} ${written}` : getString("dob")}
          style={[styles.box, isChosen && written === inputDOB && styles.accepted]}
          onPress={() => onPress && isDisableDropdown && setOpen(!isOpen)}
        >
          <TextPrimary fontSize={appDimension.Font.Medium} color={isChosen ? appColor.Black : appColor.Hex.Hex777777}>
            {isChosen ? written : DateTimeFormat.FullDate}
          </TextPrimary>
        </Touchable>
        <DatePicker
          isOpen={isOpen}
          value={day}
          latest={new Date()}
          texts={{ pick: getString("select"), cancel: getString("cancel") }}
          onPick={pick}
          onDismiss={() => setOpen(false)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 45,
    paddingHorizontal: 10,
    justifyContent: "center",
    borderWidth: 1,
    borderColor: appColor.Hex.Hex777777,
  },
  accepted: { borderWidth: 2, borderColor: appColor.Black },
});
