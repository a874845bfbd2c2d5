import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MyFlatList } from "../base/MyFlatList";
import { HomeProductItemView } from "../product/HomeProductItemView";
import { ImageContain } from "./CMSImage";
import { RoundedButton } from "./RoundedButton";
import { openButton, openProduct } from "./rowTaps";

type Props = { tiles: readonly PageNode[]; row: PageNode; isFromPromo: boolean };

/** Cards that a strip shows before it is moved. */
const IN_VIEW = 3;

/** Product cards to swipe through. */
export function ProductStrip({ tiles, row, isFromPromo }: Props) {
  const buttons = tiles.filter(({ type }) => type === "button");
  return (
    <View style={styles.strip}>
      <MyFlatList
        horizontal
        data={tiles.filter(({ type, product }) => type === "image" || (type === "product" && product))}
        keyExtractor={(_tile, index) => String(index)}
        renderItem={({ item, index }) =>
          item.product && item.type === "product" ? (
            <HomeProductItemView
              product={item.product}
              priority={index < IN_VIEW ? "high" : undefined}
              onPress={openProduct}
            />
          ) : (
            <ImageContain node={item} isFromPromo={isFromPromo} />
          )
        }
        initNumRender={1}
        maxToRenderPerBatch={1}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
      {buttons.map((node, index) => (
        <RoundedButton
          // biome-ignore lint/suspicious/noArrayIndexKey: the buttons never change their order.
          key={index}
          title={node.button?.text ?? ""}
          style={styles.button}
          onPress={() => openButton(node, row)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: "100%", marginTop: 8 },
  content: { paddingHorizontal: 24 },
  button: { position: "absolute", right: 24 },
});
