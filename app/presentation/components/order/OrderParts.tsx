// What the pages of orders, returns and refunds are put together from.

import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";

type RowProps = {
  label: string;
  /** Text stands at the right end. */
  value: ReactNode;
  color?: string;
  isBold?: boolean;
  /** Stands behind the label. */
  children?: ReactNode;
};

export const DetailRow = ({ label, value, color, isBold = false, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight={isBold ? "700" : "400"}>
        {label}
      </TextPrimary>
      {children}
    </View>
    {typeof value === "string" ? (
      <TextPrimary
        fontSize={appDimension.Font.SmallX}
        fontWeight={isBold ? "700" : "400"}
        color={color}
        style={styles.value}
      >
        {value}
      </TextPrimary>
    ) : (
      value
    )}
  </View>
);

export const DetailHeading = ({ title }: { title: string }) => (
  <TextPrimary accessibilityRole="header" fontSize={appDimension.Font.MediumX} fontWeight="600">
    {title}
  </TextPrimary>
);

/** Parts the rows of a section. */
export const ThinLine = () => <View style={styles.line} />;
/** Parts the sections of a page. */
export const GreyBand = () => <View style={styles.band} />;

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", gap: appDimension.Spacing.Large },
  label: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.TinyX },
  value: { flexShrink: 1, textAlign: "right" },
  line: { height: 1, backgroundColor: appColor.Hex.HexF1F1F1 },
  band: { height: 4, backgroundColor: appColor.Hex.HexEAEAEC },
});
