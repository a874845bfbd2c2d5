import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import { appDimension } from "../../../theme/appDimension";
import { HorizontalScrollView } from "../base/HorizontalScrollView";
import { ProductColor } from "./ProductColor";
import { ProductSize } from "./ProductSize";
import { useCatalogueText } from "./useCatalogueText";
import type { ProductOptions } from "./useProductOptions";

type Props = { options: ProductOptions };

export const ColorRow = ({ options: { colors, choice, toggleOption } }: Props) => (
  <HorizontalOptions>
    {colors.map(({ value_index }) => {
      const id = String(value_index);
      return (
        <ProductColor
          key={id}
          colorId={id}
          size={36}
          borderWidth={choice.color === id ? 1 : 0}
          onPress={() => toggleOption("color", id)}
        />
      );
    })}
  </HorizontalOptions>
);

export const SizeRow = ({ options: { sizes, choice, toggleOption } }: Props) => (
  <HorizontalOptions>
    {sizes.map(({ value_index }) => {
      const id = String(value_index);
      return <Size key={id} id={id} isChosen={choice.size === id} onPress={() => toggleOption("size", id)} />;
    })}
  </HorizontalOptions>
);

const Size = ({ id, ...size }: { id: string; isChosen: boolean; onPress: () => void }) => (
  <ProductSize {...size} sizeLabel={useCatalogueText(() => new AttributeHelper().getSize(id))} />
);

const HorizontalOptions = ({ children }: { children: ReactNode }) => (
  <HorizontalScrollView
    accessibilityRole="radiogroup"
    alwaysBounceHorizontal={false}
    contentContainerStyle={styles.row}
  >
    {children}
  </HorizontalScrollView>
);

const styles = StyleSheet.create({
  row: { alignItems: "center", gap: appDimension.Spacing.TinyX, paddingHorizontal: appDimension.Spacing.Large },
});
