import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { SliceState } from "../../../state/ReducerHelper";
import { appColor } from "../../../theme/appColor";
import { BannerSlider } from "../../components/cms/BannerSlider";
import { HomeRowPromo } from "../../components/cms/HomeRowPromo";

const RATIO = 12 / 23;
const form = { whRatio: RATIO };

type Props = { block: SliceState<PageNode>; isFromPromo?: boolean };

/** Stands above a tab: banners that take turns, or whatever else the block's first row holds. */
export function PromoBanner({ block: { data, isFetching }, isFromPromo }: Props) {
  const row = data?.children?.[0];
  const first = row?.children?.[0];
  if (!row) return isFetching ? <View aria-busy style={[styles.box, styles.waiting]} /> : null;
  return (
    <View style={styles.box}>
      {first?.type === "slider" ? (
        <BannerSlider node={first} layout="promo" whRatio={RATIO} />
      ) : (
        <HomeRowPromo row={row} layout={form} isFromPromo={isFromPromo} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { aspectRatio: 1 / RATIO, overflow: "hidden", backgroundColor: appColor.White },
  waiting: { backgroundColor: appColor.Hex.HexEEEEEE },
});
