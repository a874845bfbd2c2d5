import { useRef, useState } from "react";
import { ProductRepository } from "../../../data/product/ProductRepository";
import { useRequest } from "../../../data/useOutcome";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import type { Product, ProductOptionValue, ProductRecord } from "../../../domain/catalog/Product";
import { productHelper } from "../../../domain/catalog/ProductHelper";
import {
  chosenProduct,
  initialChoice,
  NOTHING_CHOSEN,
  type OptionKind,
  offeredOptions,
  type ProductChoice,
  toggleOption,
} from "../../../domain/catalog/productOptions";
import { getProductImageById } from "../../../state/product";
import { useCatalogueText } from "../../components/product/useCatalogueText";
import { reportOption } from "./productReports";
import { useAnswer } from "./useAnswer";

export type ProductOptions = {
  /** Unknown until they have been loaded. */
  children?: Product[];
  isLoading: boolean;
  /** After a failure. */
  loadAgain: () => void;
  /** Also while they are on their way. */
  hasColors: boolean;
  colors: ProductOptionValue[];
  sizes: ProductOptionValue[];
  choice: ProductChoice;
  colorLabel: string;
  sizeLabel: string;
  /** Colour and size are chosen, and the catalogue has names for both. */
  isComplete: boolean;
  pick: (kind: OptionKind, id: string) => void;
  /** The product whose price counts. */
  priced: ProductRecord;
  /** Of the chosen colour, as far as they have come. */
  pictures: string[];
};

const NO_CHILDREN: Product[] = [];

/** What can be chosen of a product, and what the shopper has chosen. */
export function useProductOptions(product: ProductRecord): ProductOptions {
  const [loaded, setChildren] = useState<Product[]>();
  const children = loaded ?? NO_CHILDREN;
  const [choice, setChoice] = useState(NOTHING_CHOSEN);
  const [priced, setPriced] = useState<ProductRecord>();
  const [pictures, showPicturesOf] = useColorPictures();

  const begin = (answer: Product[]) => {
    setChildren(answer);
    const first = initialChoice(product, answer);
    setChoice(first);
    setPriced(chosenProduct(answer, first));
    if (first.color) showPicturesOf(chosenProduct(answer, { ...first, size: "" }));
    for (const kind of ["color", "size"] as const) if (first[kind]) reportOption(kind, optionLabel(kind, first[kind]));
  };
  const { isWaiting, askAgain } = useAnswer(
    () => ProductRepository.create().getChildrenProducts(product.parent_sku || product.sku || ""),
    begin,
  );

  const pick = (kind: OptionKind, id: string) => {
    const next = toggleOption(choice, kind, id);
    setChoice(next);
    // Taking an option back leaves its price on the page.
    setPriced(chosenProduct(children, { ...choice, [kind]: id }));
    if (kind === "color") showPicturesOf(next.color ? chosenProduct(children, { ...next, size: "" }) : undefined);
    reportOption(kind, optionLabel(kind, id));
  };

  const colorLabel = useCatalogueText(() => optionLabel("color", choice.color));
  const sizeLabel = useCatalogueText(() => optionLabel("size", choice.size));
  const offered = offeredOptions(product, children, choice);
  return {
    children: loaded,
    isLoading: isWaiting,
    loadAgain: askAgain,
    hasColors: isWaiting ? productHelper(product).color.length > 0 : offered.colors.length > 0,
    ...offered,
    choice,
    colorLabel,
    sizeLabel,
    isComplete: colorLabel !== "" && sizeLabel !== "",
    pick,
    priced: priced ?? product,
    pictures,
  };
}

function optionLabel(kind: OptionKind, id: string): string {
  const labels = new AttributeHelper();
  return kind === "color" ? labels.getColor(id) : labels.getSize(id);
}

const NO_PICTURES: string[] = [];
/** The back end has no pictures for it. */
const NO_CHILD = -1;

/** The pictures of the child asked for last: other pages ask for theirs at the same time, and answers can cross. */
function useColorPictures(): [string[], (child: ProductRecord | undefined) => void] {
  const [pictures, setPictures] = useState(NO_PICTURES);
  const wanted = useRef(NO_CHILD);
  const ask = useRequest(getProductImageById, {
    success: (addresses, id) => id === wanted.current && setPictures(addresses ?? NO_PICTURES),
  });
  const show = (child: ProductRecord | undefined) => {
    wanted.current = child?.id ?? NO_CHILD;
    ask(wanted.current);
  };
  return [pictures, show];
}
