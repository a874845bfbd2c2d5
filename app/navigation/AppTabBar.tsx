import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { StyleSheet, View } from "react-native";
import { CMS } from "../config/contentConstants";
import { type RouteName, Routes } from "../config/Routes";
import { useAppDispatch, useAppSelector } from "../data/store";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { DeviceHelper } from "../gateway/DeviceHelper";
import { NavigationController } from "../gateway/NavigationController";
import { activeTab } from "../integrations/activeTab";
import { MainNavigator } from "../integrations/MainNavigator";
import { appEvents } from "../platform/appEvents";
import { spoken } from "../presentation/components/base/spoken";
import { TextPrimary } from "../presentation/components/base/TextPrimary";
import { Touchable } from "../presentation/components/base/Touchable";
import { useKeyboardHeight } from "../presentation/components/base/useKeyboardHeight";
import { useSignedIn } from "../presentation/components/base/useSignedIn";
import { lightTab, selectBlurBottomNav, selectLitTab } from "../state/general";
import { getCMS } from "../state/home";
import { appColor } from "../theme/appColor";
import { appDimension } from "../theme/appDimension";
import { appImage } from "../theme/appImage";
import type { Drawing } from "../theme/Drawing";
import { getString } from "../theme/getString";
import { hasTabBar } from "./hasTabBar";

type Tab = { stack: RouteName; label: string; selected: Drawing; unselected: Drawing; open: () => void };

const { Icons } = appImage;

const TABS: Tab[] = [
  {
    stack: Routes.HomeStack,
    label: getString("home"),
    selected: Icons.HomeSVG,
    unselected: Icons.HomeInactiveSVG,
    open: MainNavigator.openHomeStack,
  },
  {
    stack: Routes.CatalogStack,
    label: getString("category"),
    selected: Icons.CatalogSVG,
    unselected: Icons.CatalogInactiveSVG,
    open: MainNavigator.openCatalogStack,
  },
  {
    stack: Routes.BrandStack,
    label: "Brands",
    selected: Icons.TagSVG,
    unselected: Icons.TagInactiveSVG,
    open: MainNavigator.openBrandStack,
  },
  {
    stack: Routes.cartStack,
    label: getString("cart"),
    selected: Icons.CartActiveSVG,
    unselected: Icons.CartInactiveSVG,
    open: MainNavigator.openTabCartStack,
  },
  {
    stack: Routes.MoreStack,
    label: getString("userTab"),
    selected: Icons.ActiveUsersSVG,
    unselected: Icons.UsersSVG,
    open() {
      MainNavigator.openMoreStack();
      if (!CustomerHelper.isSignedIn()) NavigationController.navigate(Routes.More);
    },
  },
];

export function AppTabBar({ state }: Pick<BottomTabBarProps, "state">) {
  const dispatch = useAppDispatch();
  const selectedStack = useAppSelector(selectLitTab).data ?? Routes.HomeStack;
  const isBlurred = useAppSelector(selectBlurBottomNav).data?.isBlur;
  const isSignedIn = useSignedIn();
  const isTyping = useKeyboardHeight() > 0;
  if (isBlurred || isTyping || !hasTabBar(state)) return null;

  const press = ({ stack, open }: Tab) => {
    activeTab.name = stack;
    open();
    dispatch(lightTab(stack));
    if (stack !== Routes.HomeStack) return;
    if (selectedStack === Routes.HomeStack) dispatch(getCMS(CMS.HOME_PAGE_ID));
    appEvents.emit("toggleMenuFocus");
  };

  return (
    <View accessibilityRole="tablist" accessibilityLabel={spoken.tabs} style={styles.bar}>
      {TABS.map((tab) => {
        const isSelected = tab.stack === selectedStack;
        const Icon = isSelected ? tab.selected : tab.unselected;
        const color = isSelected ? appColor.Hex.HexE1001E : appColor.Hex.Hex535353;
        const label = tab.stack === Routes.MoreStack && !isSignedIn ? getString("guestTab") : tab.label;
        return (
          <Touchable
            key={tab.stack}
            accessibilityRole="tab"
            aria-selected={isSelected}
            accessibilityLabel={label}
            style={styles.tab}
            onPress={() => press(tab)}
          >
            <Icon width={22} height={22} fill={color} />
            <TextPrimary fontSize={appDimension.Font.Tiny} color={color}>
              {label}
            </TextPrimary>
            {isSelected && <Icons.HighlightSelectedSVG position="absolute" style={styles.marker} />}
          </Touchable>
        );
      })}
    </View>
  );
}

const NOTCH_SPACE = DeviceHelper.hasNotch() ? appDimension.Spacing.Large : 0;

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    height: 65 + NOTCH_SPACE,
    paddingBottom: NOTCH_SPACE,
    borderTopWidth: appDimension.Size.Min,
    borderTopColor: appColor.Hex.HexD4D4D4,
    backgroundColor: appColor.White,
  },
  tab: { flex: 1, alignItems: "center", justifyContent: "center", gap: appDimension.Spacing.Tiny },
  marker: { bottom: appDimension.Spacing.Tiny },
});
