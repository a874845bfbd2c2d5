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
  /** The banner of the category or the brand. */
  picture?: string;
  /** Reserves space for the picture, so that the products don't move when it appears. */
  isPictureLoading: boolean;
  /** The number of products on all pages together. */
  productCount?: number;
  /** Tabs and links to other products. */
  children: ReactNode;
};

export function ListingHeader({ title, picture, isPictureLoading, productCount, children }: Props) {
  const count = `${productCount} ${getString("product")}`;
  return (
    <View>
      {(picture || isPictureLoading) && (
        <ImageRenderer source={picture} style={styles.picture} resizeMode="contain" priority="high" />
      )}
      {children}
      <View style={styles.line}>
        {title !== "" && (
          <Heading numberOfLines={1} style={styles.title}>
            {title}
          </Heading>
        )}
        {productCount !== undefined && <BaseText style={styles.count}>{count}</BaseText>}
      </View>
    </View>
  );
}

const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  picture: { aspectRatio: 375 / 172 },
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
