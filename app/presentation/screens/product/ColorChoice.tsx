import { StyleSheet, View } from "react-native";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { hasOptions } from "../../../domain/catalog/productOptions";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Loading } from "../../components/feedback/Loading";
import { ColorRow } from "./OptionRows";
import { SizeGuideLink } from "./SizeGuideLink";
import type { ProductOptions } from "./useProductOptions";

type Props = {
  product: ProductRecord;
  options: ProductOptions;
  isSoldOut: boolean;
  /** Missing while there is no size chart. */
  onOpenChart?: () => void;
};

/** The colours to choose from, the way to the size chart, or that nothing is left. */
export function ColorChoice({ product, options, isSoldOut, onOpenChart }: Props) {
  const { colorLabel, isLoading } = options;
  const hasColors = hasOptions(product) && options.hasColors;
  if (!hasColors && !isSoldOut && !onOpenChart) return null;
  return (
    <View style={styles.area}>
      <View style={styles.line}>
        {isSoldOut && <SoldOut />}
        {!isSoldOut && hasColors && <ChosenColor label={colorLabel} />}
        {!isSoldOut && onOpenChart && <SizeGuideLink onPress={onOpenChart} />}
      </View>
      {hasColors && (
        <View style={styles.colors}>
          <ColorRow options={options} />
          <Loading notFull loading={isLoading} />
        </View>
      )}
    </View>
  );
}

export const SoldOut = () => (
  <TextPrimary numberOfLines={2} fontSize={appDimension.Font.Large} fontWeight="700" color={appColor.Hex.HexE1001E}>
    {getString("soldOut")}
  </TextPrimary>
);

export function ChosenColor({ label }: { label: string }) {
  const title = `${getString("Select_Color")} `;
  return (
    <TextPrimary fontSize={appDimension.Font.Medium} style={styles.chosen}>
      {title}
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" textTransform="capitalize">
        {label}
      </TextPrimary>
    </TextPrimary>
  );
}

const styles = StyleSheet.create({
  area: { marginBottom: appDimension.Spacing.Large },
  line: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 44,
    paddingHorizontal: appDimension.Spacing.Large,
  },
  chosen: { flex: 1 },
  colors: { height: 50 },
});
