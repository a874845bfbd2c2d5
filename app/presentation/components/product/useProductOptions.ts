import { useEffect, useMemo, useState } from "react";
import { loadMissingSharedData } from "../../../data/loadMissingSharedData";
import { useAppSelector, useAppStore } from "../../../data/store";
import { useLatestRef } from "../../../data/useLatestRef";
import { useLoad } from "../../../data/useLoad";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import type { Product, ProductOptionValue, ProductRecord } from "../../../domain/catalog/Product";
import { ProductFindHelper } from "../../../domain/catalog/ProductFindHelper";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import {
  findSelectedVariant,
  getAvailableOptions,
  NO_OPTIONS_SELECTED,
  type OptionKind,
  type OptionSelection,
  preselectColorAndOnlySize,
  toggleProductOption,
} from "../../../domain/catalog/productOptions";
import { selectGetAttributeSet } from "../../../state/general";
import { getChildrenProducts, getProductImageById } from "../../../state/product";
import { useLastDefined } from "../base/useLastDefined";
import { useCatalogueText } from "./useCatalogueText";

export type ProductOptions = {
  variants?: Product[];
  /** Whether the variants, or the names of colours and sizes, are still loading. */
  isLoading: boolean;
  hasFailed: boolean;
  /** Loads only what is missing. */
  reload: () => void;
  /** `hasColors` and `hasSizes` are known even before the variants are loaded. */
  hasColors: boolean;
  hasSizes: boolean;
  colors: ProductOptionValue[];
  sizes: ProductOptionValue[];
  choice: OptionSelection;
  colorLabel: string;
  sizeLabel: string;
  /**
   * Whether each option that the product has is selected. Some products have only colours, or only sizes. A product without
   * options is never complete, so call `hasOptions(product)` first.
   */
  isComplete: boolean;
  toggleOption: (kind: OptionKind, id: string) => void;
  /**
   * The screen shows the price of this product. It is the variant that was selected last, or the product itself. After an
   * option is deselected, the price of its variant stays.
   */
  pricedProduct: ProductRecord;
  pictures: string[];
};

const NO_VARIANTS: Product[] = [];
const NO_PICTURES: string[] = [];

type Options = {
  /** Called with the label of each preselected or tapped option. */
  onChoice?: (kind: OptionKind, label: string) => void;
  getInitialChoice?: typeof preselectColorAndOnlySize;
  /** The id of the colour that the shopper has chosen in a list. */
  pickedColor?: string;
};

export function useProductOptions(
  product: ProductRecord,
  { onChoice = () => {}, getInitialChoice = preselectColorAndOnlySize, pickedColor }: Options = {},
): ProductOptions {
  const store = useAppStore();
  // Load the names of all colours and sizes, because options without a name can't be selected.
  useEffect(() => loadMissingSharedData(store), [store]);
  const latestOnChoice = useLatestRef(onChoice);
  const names = useAppSelector(selectGetAttributeSet);
  const variantsRequest = useLoad(getChildrenProducts, product.parent_sku || product.sku);
  const { data: variants, isLoading: areVariantsLoading } = variantsRequest;
  const haveVariantsFailed = !variants && !areVariantsLoading;
  const loadedVariants = variants ?? NO_VARIANTS;
  const initialChoice = useMemo(
    () => (variants ? getInitialChoice(product, variants, pickedColor) : NO_OPTIONS_SELECTED),
    [product, variants, getInitialChoice, pickedColor],
  );
  const [changedChoice, setChangedChoice] = useState<OptionSelection>();
  /** Keeps a deselected option, so that the price of its variant stays visible. */
  const [pricedChoice, setPricedChoice] = useState<OptionSelection>();
  const choice = changedChoice ?? initialChoice;
  const pictures = useColorPictures(loadedVariants, choice.color);

  useEffect(() => {
    for (const kind of ["color", "size"] as const) {
      const id = initialChoice[kind];
      if (id) latestOnChoice.current(kind, getVariantOptionLabel(kind, id));
    }
  }, [initialChoice, latestOnChoice]);

  const toggleOption = (kind: OptionKind, id: string) => {
    setChangedChoice(toggleProductOption(choice, kind, id));
    setPricedChoice({ ...choice, [kind]: id });
    onChoice(kind, getVariantOptionLabel(kind, id));
  };

  const colorLabel = useCatalogueText(() => getVariantOptionLabel("color", choice.color));
  const sizeLabel = useCatalogueText(() => getVariantOptionLabel("size", choice.size));
  const availableOptions = getAvailableOptions(product, loadedVariants, choice);
  const { color: allColors, size: allSizes } = getProductHelper(product);
  const hasColors = (areVariantsLoading ? allColors : availableOptions.colors).length > 0;
  const hasSizes = (areVariantsLoading ? allSizes : availableOptions.sizes).length > 0;
  const isColorMissing = hasColors && colorLabel === "";
  const isSizeMissing = hasSizes && sizeLabel === "";
  return {
    variants,
    isLoading: areVariantsLoading || (!names.data && names.isFetching),
    hasFailed: haveVariantsFailed || (!names.data && Boolean(names.error)),
    reload() {
      loadMissingSharedData(store);
      if (haveVariantsFailed) variantsRequest.reload();
    },
    hasColors,
    hasSizes,
    ...availableOptions,
    choice,
    colorLabel,
    sizeLabel,
    isComplete: (hasColors || hasSizes) && !isColorMissing && !isSizeMissing,
    toggleOption,
    pricedProduct: findSelectedVariant(product, loadedVariants, pricedChoice ?? initialChoice) ?? product,
    pictures,
  };
}

function getVariantOptionLabel(kind: OptionKind, id: string): string {
  const labels = new AttributeHelper();
  return kind === "color" ? labels.getColor(id) : labels.getSize(id);
}

/** Returns the pictures of a colour. The pictures of the previous colour stay until the new ones are loaded. */
export function useColorPictures(variants: ProductRecord[], color: string): string[] {
  const variant = color ? new ProductFindHelper(variants).findFirstProductByColor(color) : undefined;
  const pictures = useLastDefined(useLoad(getProductImageById, variant?.id).data);
  return (variant && pictures) ?? NO_PICTURES;
}
