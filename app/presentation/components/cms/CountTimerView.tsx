import { Fragment, memo, useState } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { COLON, MIN_END_DELAY_SECONDS, splitIntoHoursMinutesSeconds, useTimeLeft } from "./useTimeLeft";

type Props = {
  /** In seconds. */
  timeLeft: number;
  onEnd?: () => void;
  color?: string;
  size?: number;
  weight?: TextStyle["fontWeight"];
};

const MAX_EXTRA_DELAY_SECONDS = 5;

/** The remaining time as plain text, such as 01:09:59. */
export const CountTimerView = memo(function CountTimerView(props: Props) {
  const { timeLeft, onEnd, color = appColor.Hex.HexEB0029, size = appDimension.Font.Tiny, weight = "400" } = props;
  // All phones reach the end at the same time. Random delays keep them from sending their requests all at once.
  const [endDelay] = useState(() => MIN_END_DELAY_SECONDS + Math.random() * MAX_EXTRA_DELAY_SECONDS);
  const timeParts = splitIntoHoursMinutesSeconds(useTimeLeft(timeLeft, onEnd, endDelay));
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
