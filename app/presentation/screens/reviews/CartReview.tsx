import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ProductReviewItemModel } from "../../../domain/catalog/Listing";
import { getInitials } from "../../../domain/getInitials";
import { formatUtcInJakartaTime } from "../../../domain/jakartaTime";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { StarReview } from "../../components/product/StarReview";
import { getReviewStars } from "./reviewRules";

const LINE_HEIGHT = 18;
const COLLAPSED_LINES = 4;

export const CartReview = memo(function CartReview({ itemReview }: { itemReview: ProductReviewItemModel }) {
  const [isLong, setLong] = useState(false);
  const [isExpanded, setExpanded] = useState(false);
  const { nickname, detail, review_created_at } = itemReview;
  const isCollapsed = isLong && !isExpanded;
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <View aria-hidden style={styles.badge}>
          <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Mini} fontWeight="700" color={appColor.White}>
            {getInitials(nickname.split(" "))}
          </TextPrimary>
        </View>
        <View style={styles.author}>
          <StarReview stars={getReviewStars(itemReview)} />
          <TextPrimary>{nickname}</TextPrimary>
        </View>
        <TextPrimary fontSize={appDimension.Font.Tiny} color={appColor.Hex.Hex717272}>
          {formatUtcInJakartaTime(review_created_at, "D MMMM YYYY")}
        </TextPrimary>
      </View>
      {detail !== "" && (
        <TextPrimary
          numberOfLines={isCollapsed ? COLLAPSED_LINES : undefined}
          style={styles.text}
          onLayout={({ nativeEvent }) => {
            const lineCount = Math.round(nativeEvent.layout.height / LINE_HEIGHT);
            if (lineCount > COLLAPSED_LINES) setLong(true);
          }}
        >
          {detail}
        </TextPrimary>
      )}
      {isCollapsed && (
        <TextPrimary accessibilityRole="button" fontWeight="600" style={styles.more} onPress={() => setExpanded(true)}>
          {getString("lihatSelengkapnya")}
        </TextPrimary>
      )}
    </View>
  );
});

const { Spacing } = appDimension;

const styles = StyleSheet.create({
  box: {
    gap: Spacing.Medium,
    marginHorizontal: Spacing.Large,
    marginBottom: Spacing.Medium,
    padding: Spacing.Large,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: appColor.Hex.HexEBEBEB,
  },
  head: { flexDirection: "row", gap: Spacing.Medium },
  badge: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
  author: { flex: 1, gap: 2 },
  text: { lineHeight: LINE_HEIGHT },
  more: { alignSelf: "flex-end", textDecorationLine: "underline" },
});
