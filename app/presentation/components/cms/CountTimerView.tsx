import { Fragment, memo } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { COLON, splitIntoHoursMinutesSeconds, useTimeLeft } from "./useTimeLeft";

type Props = {
  /** Seconds. */
  timeLeft: number;
  onEnd?: () => void;
  color?: string;
  size?: number;
  weight?: TextStyle["fontWeight"];
};

/** The time left as plain digits, to stand in a line of text. */
export const CountTimerView = memo(function CountTimerView(props: Props) {
  const { timeLeft, onEnd, color = appColor.Hex.HexEB0029, size = appDimension.Font.Tiny, weight = "400" } = props;
  const clock = splitIntoHoursMinutesSeconds(useTimeLeft(timeLeft, onEnd));
  const type = { color, fontSize: size, fontWeight: weight };
  return (
    <View accessible accessibilityRole="timer" accessibilityLabel={clock.join(COLON)} style={styles.row}>
      {clock.map((digits, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds keep their places.
        <Fragment key={index}>
          {index > 0 && <TextPrimary {...type}>{COLON}</TextPrimary>}
          <View style={[styles.box, { minWidth: size * 1.7 }]}>
            <TextPrimary {...type} textAlign="center">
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
  // As wide as any two digits, so that the line stays where it is.
  box: { alignItems: "center" },
});
