import { type ComponentProps, useId } from "react";
import { Switch } from "react-native";
import { appColor } from "../../../theme/appColor";
import { getTapReporterProps, isStrayTap } from "./strayTaps";
import type { TouchableProps } from "./Touchable";

/** React Native Web has a separate prop for the thumb colour of a switch that is on. */
const webSwitchProps = { activeThumbColor: appColor.White };

type Props = ComponentProps<typeof Switch> & Pick<TouchableProps, "ignoresStrayTaps">;

export function BlackSwitch({ ignoresStrayTaps, onValueChange, ...rest }: Props) {
  const id = useId();
  return (
    <Switch
      trackColor={{ true: appColor.Black, false: appColor.Hex.HexD4D5D9 }}
      thumbColor={appColor.White}
      {...webSwitchProps}
      {...(ignoresStrayTaps && getTapReporterProps(id))}
      {...rest}
      onValueChange={(isOn) => {
        if (!ignoresStrayTaps || !isStrayTap(id)) onValueChange?.(isOn);
      }}
    />
  );
}
