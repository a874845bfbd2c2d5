import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CategoryHelper } from "../../../domain/catalog/CategoryHelper";
import type { CategoryRecord } from "../../../domain/catalog/catalogRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { getWindowWidth } from "../../components/base/windowSize";
import { CategoryStrip } from "../../components/header/CategoryStrip";

type Props = {
  title: string;
  category?: CategoryRecord;
  isBrandPage: boolean;
  /** Stands in place of the categories beside this one. */
  divisions?: ReactNode;
  /** Of products, over all pages. */
  total: number;
};

/** Stands over the products and scrolls away with them. */
export function ListingHeader({ title, category, isBrandPage, divisions, total }: Props) {
  const picture = isBrandPage ? undefined : new CategoryHelper(category).getImageUrl();
  const count = `${total} ${getString("product")}`;
  return (
    <View>
      {picture && <ImageRenderer source={picture} style={styles.picture} resizeMode="cover" priority="high" />}
      {divisions}
      {!picture && !isBrandPage && !divisions && <CategoryStrip activeName={title} category={category} />}
      <View style={styles.line}>
        <BaseText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </BaseText>
        <BaseText style={styles.count}>{count}</BaseText>
      </View>
    </View>
  );
}

const width = getWindowWidth();
const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  picture: { width, height: (width * 172) / 375 },
  line: {
    flexDirection: "row",
    alignItems: "baseline",
    gap: Spacing.Small,
    paddingHorizontal: Spacing.LargeXX,
    paddingVertical: Spacing.Large,
  },
  title: { flexShrink: 1, fontSize: Font.Large, fontWeight: "600", color: appColor.Black },
  count: { fontSize: Font.Small, color: appColor.Hex.Hex7A7A7A },
});
