import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { SliceState } from "../../../state/ReducerHelper";
import { appColor } from "../../../theme/appColor";
import { BannerSlider } from "../../components/cms/BannerSlider";
import { HomeRowPromo } from "../../components/cms/HomeRowPromo";

/** Despite its name, `whRatio` is the height divided by the width. */
const bannerLayout = { whRatio: 12 / 23 };

type Props = { block: SliceState<PageNode>; isFromPromo?: boolean };

/**
 * The banner at the top of a promotion tab. The shop's editors can use a slider or another type of row. `isFromPromo`
 * only changes how often the images of a row are reported to analytics.
 */
export function PromoBanner({ block: { data, isFetching }, isFromPromo }: Props) {
  const row = data?.children?.[0];
  const firstNode = row?.children?.[0];
  if (!row) return isFetching ? <View aria-busy style={[styles.box, styles.waiting]} /> : null;
  return (
    <View style={styles.box}>
      {firstNode?.type === "slider" ? (
        <BannerSlider node={firstNode} design="promo" {...bannerLayout} />
      ) : (
        <HomeRowPromo row={row} layout={bannerLayout} isFromPromo={isFromPromo} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { aspectRatio: 1 / bannerLayout.whRatio, overflow: "hidden", backgroundColor: appColor.White },
  waiting: { backgroundColor: appColor.Hex.HexEEEEEE },
});
