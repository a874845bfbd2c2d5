import { DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { type ReactNode, useEffect, useRef } from "react";
import { Platform, StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useAppStore } from "../data/store";
import { AppsflyerGateway } from "../integrations/AppsflyerGateway";
import { backButton } from "../platform/backButton";
import { device } from "../platform/device";
import { tapObserverProps } from "../presentation/components/base/strayTaps";
import { useAndroidKeyboardHeight } from "../presentation/components/base/useAndroidKeyboardHeight";
import { AlertMessage } from "../presentation/components/feedback/AlertMessage";
import { DropDownAlert } from "../presentation/components/feedback/DropDownAlert";
import { DropDownHolder } from "../presentation/components/feedback/DropDownHolder";
import { LayerHost } from "../presentation/components/feedback/ModalLayer";
import { blockTaps, TapBlocker } from "../presentation/components/feedback/TapBlocker";
import { Toast } from "../presentation/components/feedback/Toast";
import { ToastBottom } from "../presentation/components/feedback/ToastBottom";
import { ToastView } from "../presentation/components/feedback/ToastView";
import { NavigationController } from "../routing/NavigationController";
import { appColor } from "../theme/appColor";
import { getString } from "../theme/getString";
import { AppNavigator } from "./AppNavigator";
import { NetworkOfflineView } from "./NetworkOfflineView";
import { startUp } from "./startUp";
import { UpdateDialog } from "./UpdateDialog";
import { useUpdateCheck } from "./useUpdateCheck";

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: appColor.White } };

/** Handles the Back button of the browser. The navigation library only handles the phone's. */
function goBack(): boolean {
  const canGoBack = NavigationController.navigationRef.current?.canGoBack() ?? false;
  if (canGoBack) NavigationController.goBack();
  return canGoBack;
}

/** Converts titles in capitals to lower case, because a screen reader might spell capitals letter by letter. */
function formatDocumentTitle({ title }: { title?: string } = {}): string {
  const shopName = getString("kelvanti");
  if (!title) return shopName;
  const isUpperCase = title === title.toUpperCase();
  const readableTitle = isUpperCase ? title.charAt(0) + title.slice(1).toLowerCase() : title;
  return `${readableTitle} | ${shopName}`;
}

export function RootContainer() {
  const { updateOffer, checkForUpdate, declineUpdate, openStore } = useUpdateCheck();
  const store = useAppStore();
  useEffect(() => startUp(store, checkForUpdate), [store, checkForUpdate]);
  useEffect(() => backButton.onPress(goBack), []);

  const shownRouteKey = useRef<string>(undefined);
  // A screen that is still sliding in must not receive taps.
  const blockTapsOnNavigation = () => {
    const routeKey = NavigationController.navigationRef.getCurrentRoute()?.key;
    if (routeKey !== shownRouteKey.current) blockTaps();
    shownRouteKey.current = routeKey;
  };

  return (
    <KeyboardAwareFrame>
      <StatusBar barStyle="dark-content" />
      <NavigationContainer
        ref={NavigationController.navigationRef}
        theme={theme}
        documentTitle={{ formatter: formatDocumentTitle }}
        onReady={AppsflyerGateway.handleDeeplink}
        onStateChange={blockTapsOnNavigation}
      >
        <AppNavigator />
      </NavigationContainer>
      <TapBlocker />
      <NetworkOfflineView />
      <DropDownAlert ref={DropDownHolder.setDropDown} />
      <ToastView ref={Toast.setToast} />
      <ToastBottom ref={AlertMessage.setToast} />
      {updateOffer && (
        <UpdateDialog
          headerTitle={getString("updateTitle")}
          contentTitle={getString("updateContent") + (device.os === "ios" ? "App Store" : "Play Store")}
          forceUpdate={updateOffer === "compulsory"}
          onAction={openStore}
          onDismiss={declineUpdate}
        />
      )}
      <LayerHost />
    </KeyboardAwareFrame>
  );
}

/** On Android, the system's buttons and the keyboard cover the bottom of the window. */
function KeyboardAwareFrame({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useAndroidKeyboardHeight();
  const coveredHeight = Platform.OS === "android" ? bottom + keyboardHeight : 0;
  return (
    <View {...tapObserverProps} style={[styles.frame, { paddingBottom: coveredHeight }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: appColor.White } });
