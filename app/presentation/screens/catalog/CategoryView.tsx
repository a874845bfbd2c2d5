import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useImageAspectRatio } from "../../components/base/useImageAspectRatio";

type Props = { item: MegaMenuNode; onPressCategoryItem: (item: MegaMenuNode) => void };

export const CategoryView = memo(function CategoryView({ item, onPressCategoryItem }: Props) {
  const { name, thumbnail, background_color, text_color } = item;
  const aspectRatio = useImageAspectRatio(thumbnail);
  return (
    <Touchable
      pressedOpacity={0.75}
      style={[styles.card, { backgroundColor: background_color || appColor.White }]}
      onPress={() => onPressCategoryItem(item)}
    >
      <TextPrimary
        fontSize={appDimension.Font.Medium}
        fontWeight="600"
        textTransform="uppercase"
        color={text_color || appColor.Black}
        style={styles.name}
      >
        {name}
      </TextPrimary>
      {aspectRatio && (
        <ImageRenderer source={thumbnail} resizeMode="contain" style={[styles.picture, { aspectRatio }]} />
      )}
    </Touchable>
  );
});

export const CategoryViewPlaceholder = () => (
  <View aria-busy style={styles.card}>
    <View style={styles.greyName} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 100,
    paddingLeft: appDimension.Spacing.Large,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexD4D5D9,
  },
  name: { flex: 1 },
  greyName: { width: 120, height: 20, borderRadius: 4, backgroundColor: appColor.Hex.HexEEEEEE },
  picture: { height: 98 },
});
