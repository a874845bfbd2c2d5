import { type StackHeaderLeftProps, type StackNavigationOptions, TransitionPresets } from "@react-navigation/stack";
import { Platform, StyleSheet, type TextStyle } from "react-native";
import { HEADER_HEIGHT } from "../../../config/homePageSizes";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { withPoppinsFont } from "../base/withPoppinsFont";
import { AppHeaderBackImage } from "./AppHeaderBackImage";

const createHeaderTitleStyle = (style: TextStyle) =>
  StyleSheet.flatten(withPoppinsFont({ fontSize: appDimension.Font.Large, fontWeight: "600", ...style }));

export const headerTitleStyle = createHeaderTitleStyle({ textAlign: "center" });
export const headerTitleLeftStyle = createHeaderTitleStyle({ marginTop: 5 });

// On iPhones, these heights include the status bar. On Android, `TabStack` adds it.
const notchHeight = DeviceHelper.hasDynamicIsland() ? 100 : 90;
const iosHeight = { shadowed: DeviceHelper.hasNotch() ? notchHeight : 60, flat: 90 };
const height = Platform.OS === "ios" ? iosHeight : { shadowed: HEADER_HEIGHT, flat: HEADER_HEIGHT };

export const headerStyle = {
  backgroundColor: appColor.White,
  height: height.shadowed,
  ...Platform.select({
    web: { borderBottomWidth: 0, boxShadow: "0 2px 2px rgba(0, 0, 0, 0.2)" },
    default: {
      elevation: 5,
      shadowColor: appColor.Black,
      shadowOpacity: 0.2,
      shadowOffset: { width: 0, height: 2 },
      shadowRadius: 2,
    },
  }),
};

export const headerStyleNoShaw = {
  backgroundColor: appColor.White,
  height: height.flat,
  ...Platform.select({ web: { borderBottomWidth: 0 }, default: { elevation: 0, shadowOpacity: 0 } }),
};

export const headerHide = { height: 0 };

/** The navigator would wrap the back image into a button, but the image already is a button. */
const renderBackImage = ({ canGoBack, backImage }: StackHeaderLeftProps) =>
  canGoBack ? backImage?.({ tintColor: appColor.Black }) : null;

const sharedHeaderConfig: StackNavigationOptions = {
  headerShown: true,
  headerBackButtonDisplayMode: "minimal",
  headerTitleAllowFontScaling: false,
  gestureEnabled: true,
  ...TransitionPresets.SlideFromRightIOS,
};

export const defaultHeaderConfig: StackNavigationOptions = {
  ...sharedHeaderConfig,
  headerBackImage: () => <AppHeaderBackImage />,
  headerLeft: renderBackImage,
  headerTitleAlign: "center",
  headerTitleStyle,
  headerStyle,
};

export const noShadowHeaderConfig: StackNavigationOptions = { ...defaultHeaderConfig, headerStyle: headerStyleNoShaw };

// `headerTitleStyle` has no effect so far, because `HeaderHelper` renders its own titles in the headers that use this
// configuration.
export const defaultHeaderLeftConfig: StackNavigationOptions = {
  ...sharedHeaderConfig,
  headerTitleStyle: headerTitleLeftStyle,
  headerStyle,
};

export const headerLeftConfig: StackNavigationOptions = { ...sharedHeaderConfig, headerStyle };

/** For the filter screens, which render their own header. */
export const filerHeaderConfig: StackNavigationOptions = {
  headerShown: false,
  ...TransitionPresets.ModalSlideFromBottomIOS,
};
