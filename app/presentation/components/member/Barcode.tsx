import { memo } from "react";
import { StyleSheet } from "react-native";
import Svg, { Path } from "react-native-svg";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { encodeCode128 } from "./encodeCode128";

/** Scanners need white space on both sides of the bars. */
const QUIET_ZONE = 10;

type Props = { value: string; height: number };

export const Barcode = memo(function Barcode({ value, height }: Props) {
  let totalWidth = 0;
  const bars = encodeCode128(value).map((width, index) => {
    const left = totalWidth;
    totalWidth += width;
    const isBar = index % 2 === 0;
    return isBar ? `M${left} 0h${width}v1h-${width}z` : "";
  });
  return (
    <Svg
      accessibilityRole="image"
      accessibilityLabel={getString("barcodeOf", { number: value })}
      width="100%"
      height={height}
      viewBox={`${-QUIET_ZONE} 0 ${totalWidth + 2 * QUIET_ZONE} 1`}
      preserveAspectRatio="none"
      style={styles.background}
    >
      <Path d={bars.join("")} fill={appColor.Black} />
    </Svg>
  );
});

const styles = StyleSheet.create({ background: { backgroundColor: appColor.White } });
