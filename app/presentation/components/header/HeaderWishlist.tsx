import { StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { isSelectingWishlistEntries, selectToRemoveItem } from "../../../state/wishlist";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

export function HeaderWishlist() {
  const dispatch = useAppDispatch();
  const isSelecting = useAppSelector(isSelectingWishlistEntries);
  return (
    <Touchable
      accessibilityLabel={getString(isSelecting ? "cancel" : "removeWishlist")}
      style={styles.area}
      hitSlop={10}
      onPress={() => dispatch(selectToRemoveItem(!isSelecting))}
    >
      {isSelecting ? (
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
          {getString("cancel")}
        </TextPrimary>
      ) : (
        <View style={styles.icon}>
          <appImage.Icons.RemoveSVG width={18} height={18} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { height: 28, marginRight: appDimension.Spacing.Large, justifyContent: "center" },
  icon: { width: 28, height: 28, alignItems: "center", justifyContent: "center" },
});
