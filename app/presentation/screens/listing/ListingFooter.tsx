import { StyleSheet, View } from "react-native";
import { BaseText } from "../../components/BaseText";
import { BlackButton } from "../../components/BlackButton";
import { BAR_HEIGHT } from "../../components/SortAndFilterBar";
import { appColor } from "../../theme/appColor";
import { appDimension } from "../../theme/appDimension";
import { getString } from "../../theme/getString";

type Props = { isEnd: boolean; onMore: () => void };

/** Loads more products, or says that there are no more. */
export function ListingFooter({ isEnd, onMore }: Props) {
  return (
    <View style={styles.footer}>
      {isEnd ? (
        <BaseText style={styles.end}>{getString("itemsDisplayed")}</BaseText>
      ) : (
        <BlackButton title={getString("loadMore")} height={40} borderRadius={20} style={styles.more} onPress={onMore} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { paddingTop: appDimension.Spacing.Small, paddingBottom: BAR_HEIGHT + appDimension.Spacing.LargeXX },
  more: { alignSelf: "center", paddingHorizontal: appDimension.Spacing.HugeX },
  end: { textAlign: "center", fontSize: appDimension.Font.Small, color: appColor.Hex.Hex7A7A7A },
});
