import { useRef } from "react";
import { ScrollView, type ScrollViewInstance, StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "./TextPrimary";
import { Touchable } from "./Touchable";

type Props = { tabs: readonly { label: string; isActive: boolean; onPress: () => void }[] };

/** A row of texts to choose from; the active one is underlined, and in view from the beginning. */
export function UnderlinedTabs({ tabs }: Props) {
  const row = useRef<ScrollViewInstance>(null);
  if (tabs.length === 0) return null;
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ label, isActive, onPress }, place) => (
        <Touchable
          key={String(place)}
          accessibilityState={{ selected: isActive }}
          aria-current={isActive}
          style={[styles.tab, isActive && styles.active]}
          onLayout={({ nativeEvent }) => {
            if (isActive) row.current?.scrollTo({ x: nativeEvent.layout.x - INDENT, animated: false });
          }}
          onPress={onPress}
        >
          <TextPrimary
            fontSize={appDimension.Font.SmallX}
            fontWeight={isActive ? "700" : "400"}
            textTransform="capitalize"
          >
            {label}
          </TextPrimary>
        </Touchable>
      ))}
    </ScrollView>
  );
}

/** The margin of the products below. */
const INDENT = appDimension.Spacing.LargeXX;

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: 36, marginTop: appDimension.Spacing.TinyX, backgroundColor: appColor.White },
  tabs: { gap: INDENT, paddingHorizontal: INDENT },
  tab: { height: 36, justifyContent: "center", borderBottomWidth: 2, borderBottomColor: appColor.Transparent },
  active: { borderBottomColor: appColor.Black },
});
