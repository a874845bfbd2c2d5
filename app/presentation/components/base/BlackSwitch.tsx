import type { ComponentProps } from "react";
import { Switch } from "react-native";
import { appColor } from "../../../theme/appColor";

/** React Native Web has a separate prop for the thumb colour of a switch that is on. */
const webSwitchProps = { activeThumbColor: appColor.White };

export const BlackSwitch = (props: ComponentProps<typeof Switch>) => (
  <Switch
    trackColor={{ true: appColor.Black, false: appColor.Hex.HexD4D5D9 }}
    thumbColor={appColor.White}
    {...webSwitchProps}
    {...props}
  />
);
