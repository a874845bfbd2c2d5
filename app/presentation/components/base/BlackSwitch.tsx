import { Switch, type SwitchProps } from "react-native";
import { appColor } from "../../../theme/appColor";

/** The browser's switch has a colour of its own for the thumb that is on. */
const webSwitchProps = { activeThumbColor: appColor.White };

export const BlackSwitch = (props: SwitchProps) => (
  <Switch
    trackColor={{ true: appColor.Black, false: appColor.Hex.HexD4D5D9 }}
    thumbColor={appColor.White}
    {...webSwitchProps}
    {...props}
  />
);
