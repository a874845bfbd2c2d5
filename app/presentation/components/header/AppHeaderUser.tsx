import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { openWishlist } from "../../../integrations/openWishlist";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appDimension } from "../../../theme/appDimension";
import { useSignedIn } from "../base/useSignedIn";
import { ErrorBoundary } from "../feedback/ErrorBoundary";
import { HeaderWishlistIcon } from "./HeaderWishlistIcon";
import { NotificationIcon } from "./NotificationIcon";
import { SideMenu } from "./SideMenu";

export const AppHeaderUser = ({ children }: { children?: ReactNode }) => (
  <View style={styles.row}>
    {children}
    <ErrorBoundary>
      <HeaderWishlistIcon onPress={openWishlist} />
    </ErrorBoundary>
    {useSignedIn() && (
      <ErrorBoundary>
        <NotificationIcon onPress={() => NavigationController.navigate(Routes.NotificationScreen)} />
      </ErrorBoundary>
    )}
    <SideMenu onPress={() => NavigationController.navigate(Routes.HomeDrawer)} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    marginRight: appDimension.Spacing.Large,
  },
});
