import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { Loading } from "../../components/feedback/Loading";
import { ChosenColor } from "../../components/product/ChosenColor";
import { ColorRow } from "../../components/product/OptionRows";
import { SoldOut } from "../../components/product/SoldOut";
import type { ProductOptions } from "../../components/product/useProductOptions";
import { SizeGuideLink } from "./SizeGuideLink";

type Props = {
  options: ProductOptions;
  isSoldOut: boolean;
  onOpenSizeChart?: () => void;
};

export function ColorChoice({ options, isSoldOut, onOpenSizeChart }: Props) {
  const { hasColors, colorLabel, variants, isLoading } = options;
  if (!hasColors && !isSoldOut && !onOpenSizeChart) return null;
  return (
    <View style={styles.area}>
      <View style={styles.line}>
        {isSoldOut && <SoldOut />}
        {!isSoldOut && hasColors && (
          <View style={styles.chosen}>
            <ChosenColor label={colorLabel} />
          </View>
        )}
        {!isSoldOut && onOpenSizeChart && <SizeGuideLink onPress={onOpenSizeChart} />}
      </View>
      {hasColors && (
        <View style={styles.colors}>
          <ColorRow options={options} />
          <Loading notFull loading={isLoading && !variants} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { marginBottom: appDimension.Spacing.Large },
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: appDimension.Spacing.Small,
    minHeight: 44,
    paddingHorizontal: appDimension.Spacing.Large,
  },
  chosen: { flexGrow: 1, flexBasis: 130 },
  colors: { height: 50 },
});
