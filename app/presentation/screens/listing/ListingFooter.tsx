import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { BlackButton } from "../../components/base/BlackButton";
import { SORT_BAR_HEIGHT } from "../../components/product/SortAndFilterBar";

type Props = { isEmpty: boolean; isEnd: boolean; onLoadMore: () => void };

export function ListingFooter({ isEmpty, isEnd, onLoadMore }: Props) {
  if (isEmpty) return <BaseText style={styles.empty}>{getString("noProducts")}</BaseText>;
  return (
    <View style={styles.footer}>
      {isEnd ? (
        <BaseText style={styles.end}>{getString("itemsDisplayed")}</BaseText>
      ) : (
        <BlackButton
          title={getString("loadMore")}
          height={40}
          borderRadius={20}
          style={styles.more}
          onPress={onLoadMore}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { paddingTop: appDimension.Spacing.Small, paddingBottom: SORT_BAR_HEIGHT + appDimension.Spacing.LargeXX },
  more: { alignSelf: "center", paddingHorizontal: appDimension.Spacing.HugeX },
  empty: {
    marginVertical: 64,
    marginHorizontal: 48,
    textAlign: "center",
    fontSize: appDimension.Font.Medium,
    color: appColor.Black,
  },
  end: { textAlign: "center", fontSize: appDimension.Font.Small, color: appColor.Hex.Hex717272 },
});
