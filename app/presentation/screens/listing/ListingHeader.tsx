import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { Heading } from "../../components/base/Heading";
import { ImageRenderer } from "../../components/base/ImageRenderer";

type Props = {
  title: string;
  banner?: string;
  /** Reserves space for the banner, so that the products don't move when it appears. */
  isBannerLoading: boolean;
  totalProductCount?: number;
  children: ReactNode;
};

export function ListingHeader({ title, banner, isBannerLoading, totalProductCount, children }: Props) {
  const count = `${totalProductCount} ${getString("product")}`;
  return (
    <View>
      {(banner || isBannerLoading) && (
        <ImageRenderer source={banner} style={styles.banner} resizeMode="contain" priority="high" />
      )}
      {children}
      <View style={styles.line}>
        {title !== "" && (
          <Heading numberOfLines={1} style={styles.title}>
            {title}
          </Heading>
        )}
        {totalProductCount !== undefined && <BaseText style={styles.count}>{count}</BaseText>}
      </View>
    </View>
  );
}

const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  banner: { aspectRatio: 375 / 172 },
  line: {
    flexDirection: "row",
    alignItems: "baseline",
    gap: Spacing.Small,
    paddingHorizontal: Spacing.LargeXX,
    paddingVertical: Spacing.Large,
  },
  title: { flexShrink: 1 },
  count: { fontSize: Font.Small, color: appColor.Hex.Hex717272 },
});
