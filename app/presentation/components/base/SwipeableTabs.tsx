import { type ReactNode, useState } from "react";
import { Platform, StyleSheet, View, type ViewStyle } from "react-native";
import { TabBar, TabView } from "react-native-tab-view";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getWindowWidth } from "./windowSize";
import { withPoppinsFont } from "./withPoppinsFont";

type Tab = { key: string; title: string; page: ReactNode };

type Props = {
  tabs: readonly Tab[];
  initialKey?: string;
  onChange?: (key: string) => void;
  /** Set this if a page contains sliders, which need the swipes themselves. */
  disableSwipe?: boolean;
};

/** Tabs at the top of a screen. Each page is rendered when its tab is first opened, and keeps its state afterwards. */
export function SwipeableTabs({ tabs, initialKey, onChange, disableSwipe = false }: Props) {
  const [activeKey, setActiveKey] = useState(initialKey ?? tabs[0]?.key);
  const [isSwiping, setSwiping] = useState(false);
  const activeIndex = tabs.findIndex(({ key }) => key === activeKey);
  const openTab = (index: number) => {
    const key = tabs[index]?.key;
    if (key === undefined || key === activeKey) return;
    setActiveKey(key);
    onChange?.(key);
  };
  const isScrollable = tabs.length > 3;

  return (
    <TabView
      lazy
      style={clipStyle}
      swipeEnabled={!disableSwipe}
      navigationState={{ index: Math.max(activeIndex, 0), routes: [...tabs] }}
      initialLayout={{ width: getWindowWidth() }}
      onIndexChange={openTab}
      onSwipeStart={() => setSwiping(true)}
      onSwipeEnd={() => setSwiping(false)}
      renderTabBar={(bar) => (
        <TabBar
          {...bar}
          scrollEnabled={isScrollable}
          activeColor={appColor.Black}
          inactiveColor={appColor.Hex.Hex717272}
          pressColor={appColor.Transparent}
          style={styles.bar}
          tabStyle={[styles.tab, isScrollable && styles.fitLabel]}
          indicatorStyle={styles.indicator}
        />
      )}
      commonOptions={{ labelStyle: withPoppinsFont(styles.label), labelAllowFontScaling: false }}
      renderScene={({ route }) => (
        <View style={[styles.page, route.key !== activeKey && !isSwiping && hiddenPageStyle]}>
          {tabs.find(({ key }) => key === route.key)?.page}
        </View>
      )}
    />
  );
}

/**
 * With `overflow: hidden`, the browser could still scroll to a focused element of another tab, and show parts of two
 * tabs side by side.
 */
const clipStyle = Platform.select({ web: { overflow: "clip" as ViewStyle["overflow"] } });

/** Keeps the browser's Tab key away from invisible pages. The delay lets a page slide out before it disappears. */
const hiddenPageStyle = Platform.select({
  web: { visibility: "hidden", transitionProperty: "visibility", transitionDelay: "400ms" } as ViewStyle,
});

const styles = StyleSheet.create({
  bar: { backgroundColor: appColor.White, elevation: 0, boxShadow: "none" },
  tab: { minHeight: 40, paddingVertical: 0 },
  fitLabel: { width: "auto" },
  indicator: { height: 2, backgroundColor: appColor.Black },
  label: { margin: 0, textAlign: "center", fontSize: appDimension.Font.Medium, fontWeight: "600" },
  page: { flex: 1 },
});
