import { PRODUCT_STYLE } from "../../../config/catalogConstants";
import type { ProductLabelItemModel } from "../../../domain/catalog/Listing";
import { decodeHtmlEntities } from "../../../gateway/Utilities";
import { appColor } from "../../../theme/appColor";

type Rule = Pick<ProductLabelItemModel, "products" | "pos" | "name" | "cat_txt" | "cat_style">;

type ProductLabel = { name: string; products: string[]; bgColor: string; textColor: string };

const NO_LABEL: ProductLabel = { name: "", products: [], bgColor: "", textColor: "" };

const labelCache = new WeakMap<readonly Rule[], Map<string, ProductLabel>>();

/** Finds the label of a product, such as "Sale". The rules are parsed only once for all products of a list. */
export class ProductLabelHelper {
  readonly productLabel: ProductLabel;

  constructor(rules: readonly Rule[], productId: string) {
    const labelByProductId = labelCache.get(rules) ?? this.buildLabels(rules);
    this.productLabel = labelByProductId.get(productId) ?? NO_LABEL;
  }

  getBgColor = ({ cat_style }: Rule): string =>
    getStyleValue(cat_style, PRODUCT_STYLE.BACKGROUND) || appColor.Transparent;

  getTextColor = ({ cat_style }: Rule): string => getStyleValue(cat_style, PRODUCT_STYLE.TEXT_COLOR) || appColor.White;

  private buildLabels(rules: readonly Rule[]): Map<string, ProductLabel> {
    const labels = rules.map((rule) => ({
      name: getLabelText(rule),
      products: rule.products?.split(",") ?? [],
      bgColor: this.getBgColor(rule),
      textColor: this.getTextColor(rule),
    }));
    const labelByProductId = new Map<string, ProductLabel>();
    for (const label of labels) for (const id of label.products) labelByProductId.set(id, label);

    // If the first two rules both contain a product, the rule with the lower `pos` wins. In all other cases, the last
    // rule wins.
    const [first, second] = labels;
    if (first && second) {
      const preferredLabel = (rules[1]?.pos ?? 0) < (rules[0]?.pos ?? 0) ? second : first;
      const secondProducts = new Set(second.products);
      for (const id of first.products) if (secondProducts.has(id)) labelByProductId.set(id, preferredLabel);
    }
    labelCache.set(rules, labelByProductId);
    return labelByProductId;
  }
}

/** Only the website can fill in placeholders, as in "-{SAVE_PERCENT}%". */
function getLabelText({ cat_txt, name }: Rule): string {
  const text = decodeHtmlEntities(cat_txt || name);
  return text.includes("{") ? "" : text;
}

/** Returns a value from "key: value;key: value". There must be no space before the key. */
function getStyleValue(style: string | undefined, key: string): string | undefined {
  const pairs = (style ?? "").split(";").map((pair) => pair.split(":"));
  return pairs.find(([name]) => name === key)?.[1]?.trim();
}
