import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../base/Heading";
import { TextPrimary } from "../base/TextPrimary";

type RowProps = {
  label: string;
  value: ReactNode;
  color?: string;
  weight?: TextStyle["fontWeight"];
  valueWeight?: TextStyle["fontWeight"];
  children?: ReactNode;
};

export const DetailRow = ({ label, value, color, weight = "400", valueWeight = weight, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight={weight}>
        {label}
      </TextPrimary>
      {children}
    </View>
    <View style={styles.value}>
      {typeof value === "string" ? (
        <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight={valueWeight} color={color} textAlign="right">
          {value}
        </TextPrimary>
      ) : (
        value
      )}
    </View>
  </View>
);

type DiscountProps = Pick<RowProps, "label" | "valueWeight"> & { amount: string };

export const DiscountRow = ({ amount, ...row }: DiscountProps) => (
  <DetailRow {...row} value={`-${amount}`} color={appColor.Hex.Hex11B443} />
);

export const TextChips = ({ texts }: { texts: readonly string[] }) =>
  texts.length > 0 && (
    <View style={styles.chips}>
      {texts.map((text, index) => (
        // Two vouchers can have the same text, so the key is the index.
        <View key={String(index)} style={styles.chip}>
          <TextPrimary fontSize={appDimension.Font.Tiny} color={appColor.Hex.Hex686868}>
            {text}
          </TextPrimary>
        </View>
      ))}
    </View>
  );

type SectionProps = { title?: string; style?: StyleProp<ViewStyle>; children: ReactNode };

export const DetailSection = ({ title, style, children }: SectionProps) => (
  <View style={[styles.section, style]}>
    {title && <Heading fontSize={appDimension.Font.MediumX}>{title}</Heading>}
    {children}
  </View>
);

export const RowDivider = () => <View style={styles.line} />;
export const SectionDivider = () => <View style={styles.band} />;

const { Tiny, Small } = appDimension.Spacing;

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", gap: appDimension.Spacing.Large },
  label: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.TinyX },
  // Leaves enough width for the label beside a long value.
  value: { maxWidth: "65%" },
  chips: { gap: Tiny, marginVertical: Tiny, alignItems: "flex-start" },
  chip: { paddingVertical: 3, paddingHorizontal: Small, borderRadius: 2, backgroundColor: appColor.Hex.HexF0F0F0 },
  section: { gap: appDimension.Spacing.Medium, padding: appDimension.Spacing.Large },
  line: { height: 1, backgroundColor: appColor.Hex.HexF1F1F1 },
  band: { height: 4, backgroundColor: appColor.Hex.HexEAEAEC },
});
