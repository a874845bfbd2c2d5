/*
 * Draws the bottom row of tabs and handles a tap on one. The navigator's state decides which tab
 * looks selected and whether the bar shows at all, while the tabs list supplies the stack, label,
 * icons and opening function of each tab. A tap first records the tab, then opens it. A tap on the
 * home tab goes on to consider a new request for the home page and then announces itself through
 * appEvents.
 */
import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { StyleSheet, View } from "react-native";
import { CMS } from "../config/contentConstants";
import { TAB_BAR_HEIGHT } from "../config/homePageSizes";
import { useAppStore } from "../data/store";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { appEvents } from "../platform/appEvents";
import { TextPrimary } from "../presentation/components/base/TextPrimary";
import { Touchable } from "../presentation/components/base/Touchable";
import { useAndroidKeyboardHeight } from "../presentation/components/base/useAndroidKeyboardHeight";
import { useSignedIn } from "../presentation/components/base/useSignedIn";
import { lastTappedTab } from "../routing/lastTappedTab";
import { Routes } from "../routing/Routes";
import { getCMS, selectCMSReducer } from "../state/home";
import { appColor } from "../theme/appColor";
import { appDimension } from "../theme/appDimension";
import { appImage } from "../theme/appImage";
import { getString } from "../theme/getString";
import { isTabBarVisible } from "./isTabBarVisible";
import { type Tab, tabs } from "./tabs";

export function AppTabBar({ state }: Pick<BottomTabBarProps, "state">) {
  const { dispatch, getState } = useAppStore();
  const selectedStack = state.routes[state.index]?.name;
  const isSignedIn = useSignedIn();
  const isTyping = useAndroidKeyboardHeight() > 0;
  // Must stay below every hook call: React needs the same hooks on each render, and this condition
  // changes whenever the keyboard opens or closes.
  if (isTyping || !isTabBarVisible(state)) return null;

  const selectTab = ({ stack, open }: Tab) => {
    // Set before open(), so that code which runs during the opening already reads the new name.
    lastTappedTab.name = stack;
    open();
    if (stack !== Routes.HomeStack) return;
    const { isFetching, params: requestedPageId } = selectCMSReducer(getState());
    // selectedStack comes from the last render, so it still names the tab that was in front before
    // this tap. Coming from the cart, a tap on the home tab requests nothing; a second tap does.
    const isHomePageLoading = isFetching && requestedPageId === CMS.HOME_PAGE_ID;
    // While the page is loading, a new request would replace the pending one, so a slow page would never appear.
    if (selectedStack === Routes.HomeStack && !isHomePageLoading) dispatch(getCMS(CMS.HOME_PAGE_ID));
    // Emitted for each tap on the home tab, even if no request was sent.
    appEvents.emit("homeTabTap");
  };

  return (
    <View role="navigation">
      <View accessibilityRole="tablist" accessibilityLabel={getString("mainMenu")} style={styles.bar}>
        {tabs.map((tab) => {
          const isSelected = tab.stack === selectedStack;
          const Icon = isSelected ? tab.selectedIcon : tab.unselectedIcon;
          const color = isSelected ? appColor.Hex.HexE1001E : appColor.Hex.Hex535353;
          const label = tab.stack === Routes.MoreStack && !isSignedIn ? getString("guestTab") : tab.label;
          return (
            <Touchable
              key={tab.stack}
              accessibilityRole="tab"
              aria-selected={isSelected}
              accessibilityLabel={label}
              style={styles.tab}
              onPress={() => selectTab(tab)}
            >
              <Icon width={22} height={22} color={color} />
              <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Tiny} color={color}>
                {label}
              </TextPrimary>
              {isSelected && <appImage.Icons.HighlightSelectedSVG style={styles.marker} />}
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Added to both the height and the bottom padding of the bar, so the tabs keep the same room with
 * or without a notch.
 */
const NOTCH_SPACE = DeviceHelper.hasNotch() ? appDimension.Spacing.Large : 0;

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    height: TAB_BAR_HEIGHT + NOTCH_SPACE,
    paddingBottom: NOTCH_SPACE,
    borderTopWidth: appDimension.Size.Min,
    borderTopColor: appColor.Hex.HexD4D4D4,
    backgroundColor: appColor.White,
  },
  tab: { flex: 1, alignItems: "center", justifyContent: "center", gap: appDimension.Spacing.Tiny },
  marker: { position: "absolute", bottom: appDimension.Spacing.Tiny },
});
