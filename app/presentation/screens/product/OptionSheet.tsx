import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { BottomSheet } from "../../components/feedback/BottomSheet";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { ChosenColor } from "../../components/product/ChosenColor";
import { ColorRow, SizeRow } from "../../components/product/OptionRows";
import { SoldOut } from "../../components/product/SoldOut";
import type { ProductOptions } from "../../components/product/useProductOptions";
import { SizeGuideLink } from "./SizeGuideLink";

type Props = {
  options: ProductOptions;
  isSoldOut: boolean;
  onConfirm: () => void;
  onClose: () => void;
  onPressCloseButton: () => void;
  onOpenSizeChart?: () => void;
};

export function OptionSheet({ options, isSoldOut, onConfirm, onOpenSizeChart, ...closeHandlers }: Props) {
  const { colors, sizes, colorLabel, isLoading, hasFailed, isComplete } = options;
  const hasColors = colors.length > 0;
  return (
    <BottomSheet {...closeHandlers} hasCloseButton title={getString("selectColorSize")}>
      <View style={[styles.options, (isLoading || hasFailed) && styles.waiting]}>
        {(isSoldOut || hasColors) && (
          <View style={styles.text}>{isSoldOut ? <SoldOut /> : <ChosenColor label={colorLabel} />}</View>
        )}
        {hasColors && <ColorRow options={options} />}
        {sizes.length > 0 && !hasFailed && <SizeRow options={options} />}
        {hasFailed && <ErrorView onRetry={options.reload} />}
        <Loading notFull loading={isLoading} />
      </View>
      {!hasFailed && (
        <BlackButton
          title={getString("select")}
          height={48}
          borderRadius={24}
          marginHorizontal={appDimension.Spacing.Large}
          disabled={!isComplete}
          ignoresStrayTaps
          onPress={onConfirm}
        />
      )}
      <View style={styles.foot}>{onOpenSizeChart && <SizeGuideLink onPress={onOpenSizeChart} />}</View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  options: { gap: appDimension.Spacing.Medium, paddingBottom: appDimension.Spacing.LargeXX },
  waiting: { minHeight: 180 },
  text: { paddingHorizontal: appDimension.Spacing.Large },
  foot: { alignItems: "center", minHeight: appDimension.Spacing.Large, paddingVertical: appDimension.Spacing.Small },
});
