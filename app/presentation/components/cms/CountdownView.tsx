import { Fragment, memo, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { useWindowWidth } from "../base/windowSize";
import { ROUNDED_BUTTON_MIN_WIDTH } from "./RoundedButton";
import { COLON, splitIntoHoursMinutesSeconds, useTimeLeft } from "./useTimeLeft";

type Props = {
  title?: string;
  subTitle?: string;
  /** In seconds. */
  timeLeft: number;
  onEnd?: () => void;
};

export const CountdownView = memo(function CountdownView({ title, subTitle, timeLeft, onEnd }: Props) {
  // Leaves room for the button of the row.
  const maxWidth = useWindowWidth() - 2 * LargeXX - ROUNDED_BUTTON_MIN_WIDTH - Tiny;
  const secondsLeft = useTimeLeft(timeLeft, onEnd);
  const timeParts = splitIntoHoursMinutesSeconds(secondsLeft);
  // A page that was requested before the end of the sale can arrive after it, and remove the countdown before `onEnd`.
  const handleRemoval = useEffectEvent(() => {
    if (secondsLeft >= 0 && secondsLeft <= 1) onEnd?.();
  });
  useEffect(() => () => handleRemoval(), []);
  return (
    <View style={[styles.block, { maxWidth }]}>
      {title ? (
        <TextPrimary fontSize={appDimension.Font.Large} fontWeight="600" style={styles.title}>
          {title}
        </TextPrimary>
      ) : null}
      <View
        accessible
        accessibilityRole="timer"
        accessibilityLabel={[subTitle ?? title, timeParts.join(COLON)].join(" ")}
        style={styles.row}
      >
        {subTitle ? <TextPrimary style={styles.subTitle}>{subTitle}</TextPrimary> : null}
        <View style={styles.clock}>
          {timeParts.map((digits, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds never change their order.
            <Fragment key={index}>
              {index > 0 && (
                <TextPrimary fontWeight="600" style={styles.colon}>
                  {COLON}
                </TextPrimary>
              )}
              <View style={styles.box}>
                <TextPrimary color={appColor.White} fontSize={appDimension.Font.TinyX} fontWeight="600">
                  {digits}
                </TextPrimary>
              </View>
            </Fragment>
          ))}
        </View>
      </View>
    </View>
  );
});

const { Tiny, Small, Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  block: {
    alignSelf: "flex-end",
    marginLeft: LargeXX,
    marginBottom: Small,
    paddingVertical: Small,
  },
  title: { marginRight: Large },
  row: { flexDirection: "row", flexWrap: "wrap", rowGap: Tiny },
  clock: { flexDirection: "row" },
  subTitle: { marginRight: Small, marginTop: 3 },
  colon: { marginHorizontal: Tiny, marginTop: 3 },
  box: {
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 2,
    borderRadius: 8,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexEB0029,
  },
});
