import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { settings } from "../../../config/settings";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCategory, selectCategory } from "../../../state/category";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import type { Drawing } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { HorizontalScrollView } from "../../components/base/HorizontalScrollView";
import { Touchable } from "../../components/base/Touchable";
import { useSignedIn } from "../../components/base/useSignedIn";
import { ErrorView } from "../../components/feedback/ErrorView";
import { SubCategoryModalScreen } from "../../components/header/SubCategoryModalScreen";
import { DrawerHeader } from "./DrawerHeader";
import { openDrawerEntry } from "./openDrawerEntry";

const NO_HEADINGS: readonly MegaMenuNode[] = [];

export function HomeDrawer() {
  const dispatch = useAppDispatch();
  const menu = useAppSelector(selectCategory);
  const headings = menu.data?.children ?? NO_HEADINGS;
  const [selectedName, setSelectedName] = useState<string>();
  const firstHeadingWithEntries = headings.find((heading) => !findHeadingRoute(heading));
  const selectedHeading = headings.find(({ name }) => name === selectedName) ?? firstHeadingWithEntries;

  const selectHeading = (heading: MegaMenuNode) => {
    const route = findHeadingRoute(heading);
    if (route) NavigationController.navigate(route);
    else setSelectedName(heading.name);
  };
  useFocusEffect(useCallback(() => backButton.onEscapeKey(NavigationController.goBack), []));
  // Select the first heading again when the shopper comes back.
  useFocusEffect(useCallback(() => setSelectedName(undefined), []));

  // If the window has little height, the footer scrolls with the entries, so that they have enough room.
  const isWindowLow = useWindowDimensions().height < LOW_WINDOW_HEIGHT;
  return (
    <View style={styles.page}>
      <DrawerHeader />
      <View style={styles.tabs}>
        <HorizontalScrollView contentContainerStyle={styles.tiles}>
          {headings.map((heading) => (
            <HeadingTile
              key={heading.name}
              name={heading.name}
              isSelected={heading === selectedHeading}
              onPress={() => selectHeading(heading)}
            />
          ))}
        </HorizontalScrollView>
      </View>
      <ScrollView style={styles.entries} contentContainerStyle={styles.list}>
        {!menu.data && menu.error ? (
          <ErrorView onRetry={() => dispatch(getCategory())} />
        ) : (
          selectedHeading && (
            <SubCategoryModalScreen itemSub={getHeadingEntries(selectedHeading)} onDismiss={openDrawerEntry} />
          )
        )}
        {isWindowLow && <Footer />}
      </ScrollView>
      {!isWindowLow && <Footer />}
    </View>
  );
}

/** Some headings open a screen instead of showing entries in the drawer. */
function findHeadingRoute({ link_type_data }: MegaMenuNode) {
  if (link_type_data === "brand") return Routes.Brand;
  return link_type_data === "Promo" ? Routes.Promo : undefined;
}

/** A heading without entries is shown as its own entry. */
const getHeadingEntries = (heading: MegaMenuNode) => (heading.children?.length ? heading.children : [heading]);

function HeadingTile({ name, isSelected, onPress }: { name: string; isSelected: boolean; onPress: () => void }) {
  return (
    <Touchable
      accessibilityState={{ selected: isSelected }}
      aria-current={isSelected}
      style={[styles.tile, isSelected && styles.selected]}
      onPress={onPress}
    >
      <BaseText style={styles.tileText}>{name}</BaseText>
    </Touchable>
  );
}

function Footer() {
  const isSignedIn = useSignedIn();
  const trackOrders = () => NavigationController.navigate(isSignedIn ? Routes.OrderListing : Routes.TrackOrders);
  const openCompany = () => NavigationController.navigate(Routes.Web, { url: `${settings.websiteUrl}/corporate/` });
  return (
    <View style={styles.footer}>
      <FooterRow icon={appImage.Icons.Headset} title={getString("chatService")} onPress={YMChatGateway.showFreshchat} />
      <View style={styles.line} />
      <FooterRow icon={appImage.Icons.TruckImg} title={getString("lacakPesana")} onPress={trackOrders} />
      <View style={styles.line} />
      <FooterRow icon={appImage.Icons.HomeImg} title={getString("company")} onPress={openCompany} />
    </View>
  );
}

function FooterRow({ icon: Icon, title, onPress }: { icon: Drawing; title: string; onPress: () => void }) {
  return (
    <Touchable style={styles.footerRow} onPress={onPress}>
      <Icon width={24} height={24} />
      <BaseText style={styles.footerText}>{title}</BaseText>
    </Touchable>
  );
}

/** A phone in landscape orientation has less height than this. */
const LOW_WINDOW_HEIGHT = 500;
const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  tabs: {
    height: 66,
    justifyContent: "center",
    borderTopWidth: 1.5,
    borderBottomWidth: 1.5,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  tiles: { alignItems: "center", gap: Spacing.Small, paddingHorizontal: Spacing.Large },
  tile: {
    height: 44,
    justifyContent: "center",
    paddingHorizontal: Spacing.Large,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: appColor.Hex.HexEEEEEE,
    backgroundColor: appColor.Hex.HexEEEEEE,
  },
  selected: { borderColor: appColor.Black, backgroundColor: appColor.White },
  tileText: { fontSize: Font.Small, fontWeight: "700", textTransform: "capitalize", color: appColor.Black },
  entries: { flex: 1 },
  list: { flexGrow: 1 },
  footer: {
    paddingBottom: DeviceHelper.bottomSpace(),
    borderTopWidth: 8,
    borderTopColor: appColor.Hex.HEXF7F7F7,
  },
  footerRow: {
    flexDirection: "row",
    alignItems: "center",
    gap: Spacing.Medium,
    minHeight: 48,
    marginHorizontal: Spacing.LargeXX,
  },
  line: { height: 1, marginHorizontal: Spacing.LargeXX, backgroundColor: appColor.Hex.HexD4D5D9 },
  footerText: { fontSize: Font.Medium, fontWeight: "600", color: appColor.Black },
});
