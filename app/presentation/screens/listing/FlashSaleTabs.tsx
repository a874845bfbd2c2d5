import { useEffect, useEffectEvent, useMemo } from "react";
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
  onChange: (timeSlot: TimeSlot) => void;
  onTimeSlotEnd: () => void;
  /** Updates the products of the selected time slot. */
  onRefresh: () => void;
};

const TIME_SLOTS: TimeSlot[] = ["now", "next"];

export function FlashSaleTabs({ filterGroups, timeSlot = "now", onChange, onTimeSlotEnd, onRefresh }: Props) {
  // The back end sends the id of the sale's content block with the filters.
  const blockId = filterGroups.find(({ falshSegmentTime }) => falshSegmentTime)?.falshSegmentTime;
  const currentBlock = useLoad(getCmsBlock, blockId === undefined ? undefined : String(blockId));
  const upcomingBlock = useLoad(getFlashSaleUpcoming);
  const reloadFailedBlocks = useEffectEvent(() => {
    for (const { error, reload } of [currentBlock, upcomingBlock]) if (error) reload();
  });
  // `filterGroups` changes with each response, so failed blocks are also loaded again when the shopper refreshes the
  // page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect must run after each of these responses.
  useEffect(() => reloadFailedBlocks(), [filterGroups]);
  // After an error, `data` still describes the previous time slot.
  const block = currentBlock.error ? undefined : currentBlock.data;
  const sale = useMemo(() => parseFlashSale(block, Date.now()), [block]);
  const nextStart = useMemo(() => parseNextFlashSaleStart(upcomingBlock.data, Date.now()), [upcomingBlock.data]);
  const countdownEnd = timeSlot === "now" ? sale.endsAt : nextStart;
  // biome-ignore lint/correctness/useExhaustiveDependencies: start again for each tab, even if both have the same end.
  const secondsLeft = useMemo(
    () => (countdownEnd ? Math.round((countdownEnd - Date.now()) / 1000) : 0),
    [timeSlot, countdownEnd],
  );
  const loadNextTimeSlot = () => {
    // While the blocks of a new time slot are loading, the countdown of the previous one is visible, and can end again.
    if (currentBlock.isLoading) return;
    currentBlock.reload();
    upcomingBlock.reload();
    // If the time slot had already ended when the shopper selected this tab, stay there.
    if (secondsLeft > 0) onTimeSlotEnd();
    else onRefresh();
  };

  return (
    <View>
      <View style={styles.tabs}>
        {sale.timeSlots.map(({ time, title }, index) => {
          const tabTimeSlot = TIME_SLOTS[index] ?? "now";
          const isActive = tabTimeSlot === timeSlot;
          const color = isActive ? appColor.Black : appColor.Hex.Hex717272;
          return (
            <Touchable
              key={tabTimeSlot}
              accessibilityState={{ selected: isActive }}
              aria-current={isActive}
              style={[styles.tab, isActive && styles.active]}
              onPress={() => onChange(tabTimeSlot)}
            >
              <BaseText style={[styles.time, { color, fontWeight: isActive ? "700" : "400" }]}>{time}</BaseText>
              <BaseText style={[styles.title, { color }]}>{title}</BaseText>
            </Touchable>
          );
        })}
      </View>
      {countdownEnd !== undefined && (
        <View style={styles.bar}>
          <BaseText style={styles.text}>{getString(timeSlot === "now" ? "Ends_in" : "Starts_in")}</BaseText>
          <appImage.Icons.ClockSVG width={16} height={16} color={appColor.White} />
          <CountTimerView
            // Without a key, the countdown would stay at 0 if two time slots started with the same `timeLeft`.
            key={`${timeSlot} ${countdownEnd}`}
            // The end of this countdown loads the next time slot, so an ended one must also run for a moment.
            timeLeft={Math.max(1, secondsLeft)}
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
