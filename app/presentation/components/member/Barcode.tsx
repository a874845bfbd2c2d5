import { memo } from "react";
import { StyleSheet } from "react-native";
import Svg, { Path } from "react-native-svg";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { code128 } from "./code128";

/** Bars are found by the white at both sides of them. */
const QUIET = 10;

type Props = { value: string; height: number };

export const Barcode = memo(function Barcode({ value, height }: Props) {
  let end = 0;
  const bars = code128(value).map((size, index) => {
    end += size;
    return index % 2 === 0 ? `M${end - size} 0h${size}v1h-${size}z` : "";
  });
  return (
    <Svg
      accessibilityRole="image"
      accessibilityLabel={getString("barcodeOf", { number: value })}
      width="100%"
      height={height}
      viewBox={`${-QUIET} 0 ${end + 2 * QUIET} 1`}
      preserveAspectRatio="none"
      style={styles.ground}
    >
      <Path d={bars.join("")} fill={appColor.Black} />
    </Svg>
  );
});

const styles = StyleSheet.create({ ground: { backgroundColor: appColor.White } });
