import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { parseFlashSale, parseNextFlashSaleStart } from "../../../domain/catalog/flashSale";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import { getCmsBlock } from "../../../state/cms";
import { getFlashSaleUpcoming } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { Touchable } from "../../components/base/Touchable";
import { CountTimerView } from "../../components/cms/CountTimerView";
import type { ListingState } from "../../components/listing/listingState";

type TimeSlot = NonNullable<ListingState["timeSlot"]>;

type Props = {
  filterGroups: readonly FilterItemModel[];
  timeSlot?: TimeSlot;
  onChange: (turn: TimeSlot) => void;
  /** Called when the current time slot ends and the next one begins. */
  onNextTimeSlot: () => void;
};

const TIME_SLOTS: TimeSlot[] = ["now", "next"];

/** The time slots of a flash sale, and a countdown to the end or the start of the chosen one. */
export function FlashSaleTabs({ filterGroups, timeSlot = "now", onChange, onNextTimeSlot }: Props) {
  const blockId = filterGroups.find(({ falshSegmentTime }) => falshSegmentTime)?.falshSegmentTime;
  const running = useLoad(getCmsBlock, blockId === undefined ? undefined : String(blockId));
  const { data: upcoming, reload: reloadUpcoming } = useLoad(getFlashSaleUpcoming);
  // The block is reloaded when its time slot has ended. If that fails, the old data is about the wrong time slot.
  const block = running.error ? undefined : running.data;
  const sale = useMemo(() => parseFlashSale(block, Date.now()), [block]);
  const nextStart = useMemo(() => parseNextFlashSaleStart(upcoming, Date.now()), [upcoming]);
  const moment = timeSlot === "now" ? sale.endsAt : nextStart;
  const timeLeft = useMemo(() => (moment ? Math.round((moment - Date.now()) / 1000) : 0), [moment]);
  const loadNextTimeSlot = () => {
    running.reload();
    reloadUpcoming();
    onNextTimeSlot();
  };

  return (
    <View>
      <View style={styles.tabs}>
        {sale.timeSlots.map(({ time, title }, place) => {
          const own = TIME_SLOTS[place] ?? "now";
          const isActive = own === timeSlot;
          const color = isActive ? appColor.Black : appColor.Hex.Hex717272;
          return (
            <Touchable
              key={own}
              accessibilityState={{ selected: isActive }}
              aria-current={isActive}
              style={[styles.tab, isActive && styles.active]}
              onPress={() => onChange(own)}
            >
              <BaseText style={[styles.time, { color, fontWeight: isActive ? "700" : "400" }]}>{time}</BaseText>
              <BaseText style={[styles.title, { color }]}>{title}</BaseText>
            </Touchable>
          );
        })}
      </View>
      {timeLeft > 0 && (
        <View style={styles.bar}>
          <BaseText style={styles.text}>{getString(timeSlot === "now" ? "Ends_in" : "Starts_in")}</BaseText>
          <appImage.Icons.ClockSVG width={16} height={16} stroke={appColor.White} />
          <CountTimerView
            timeLeft={timeLeft}
            color={appColor.White}
            size={appDimension.Font.Small}
            weight="600"
            onEnd={loadNextTimeSlot}
          />
        </View>
      )}
    </View>
  );
}

const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  tabs: { flexDirection: "row" },
  tab: {
    flex: 1,
    alignItems: "center",
    paddingVertical: Spacing.Small,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Transparent,
  },
  active: { borderBottomColor: appColor.Hex.Hex9F9FA2 },
  time: { fontSize: Font.Medium },
  title: { fontSize: Font.Tiny },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: Spacing.Small,
    minHeight: 36,
    backgroundColor: appColor.Hex.HexEB0029,
  },
  text: { fontSize: Font.Small, color: appColor.White },
});
