import { Fragment, memo } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { COLON, splitIntoHoursMinutesSeconds, useTimeLeft } from "./useTimeLeft";

type Props = {
  /** In seconds. */
  timeLeft: number;
  onEnd?: () => void;
  color?: string;
  size?: number;
  weight?: TextStyle["fontWeight"];
};

/** The remaining time as plain text, such as 01:09:59. */
export const CountTimerView = memo(function CountTimerView(props: Props) {
  const { timeLeft, onEnd, color = appColor.Hex.HexEB0029, size = appDimension.Font.Tiny, weight = "400" } = props;
  const timeParts = splitIntoHoursMinutesSeconds(useTimeLeft(timeLeft, onEnd));
  const textProps = { color, fontSize: size, fontWeight: weight };
  // With a fixed width, the text doesn't move every second.
  const digitsWidth = size * 1.7;
  return (
    <View accessible accessibilityRole="timer" accessibilityLabel={timeParts.join(COLON)} style={styles.row}>
      {timeParts.map((digits, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds never change their order.
        <Fragment key={index}>
          {index > 0 && <TextPrimary {...textProps}>{COLON}</TextPrimary>}
          <View style={[styles.digits, { minWidth: digitsWidth }]}>
            <TextPrimary {...textProps} textAlign="center">
              {digits}
            </TextPrimary>
          </View>
        </Fragment>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  digits: { alignItems: "center" },
});
