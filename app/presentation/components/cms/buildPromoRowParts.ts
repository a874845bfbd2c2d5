import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { RunningSale } from "../../../domain/catalog/flashSale";
import { Utilities } from "../../../gateway/Utilities";
import { type ButtonPosition, buildNodeParts, type RowPart } from "./buildNodeParts";

export type PromoRowLayout = {
  /** Texts run from edge to edge. */
  isDynamicBlock?: boolean;
  /** Height to the width of the page, of all pictures of the row. */
  whRatio?: number;
};

const getButtonPosition = (align?: string): ButtonPosition =>
  align === "left" || align === "right" ? align : "center";

/** On the home page a button's type leads into the flash sale; here every button opens the listing that it names. */
const withoutButtonType = (node: PageNode): PageNode => ({
  ...node,
  button: { ...node.button, button_type: undefined },
});

/** What a row of the promotions' pages shows. Its countdowns all count to the end of the sale that runs. */
export function buildPromoRowParts(row: PageNode, layout: PromoRowLayout, window: number, sale?: RunningSale) {
  const { isDynamicBlock, whRatio } = layout;
  let isOfSale = false;

  return buildNodeParts(row, {
    window,
    isDynamicBlock,
    minColumns: 1,

    heading({ heading, options }): RowPart[] {
      const headingOptions = { heading_size: options?.heading_size || "h2", align: options?.align };
      return [{ kind: "heading", text: Utilities.unEntity(heading?.text), headingOptions, isBesideButton: false }];
    },

    image(node, columns, columnWidth): RowPart[] {
      const isColumn = columns !== 1;
      const width = isColumn ? columnWidth : window;
      const size = { width, height: whRatio ? window * whRatio : width * (isColumn ? 1.5 : 0.809) };
      return [{ kind: "image", node, size, caption: "", isFullWidth: !isColumn, isColumn }];
    },

    button: (node): RowPart[] => [
      {
        kind: "button",
        node: withoutButtonType(node),
        position: getButtonPosition(node.options?.align),
        isFramed: true,
      },
    ],

    products({ children = [], options }): RowPart[] {
      // Editors put the products behind their heading: the arrows know the strip by that place.
      const cardCountForArrows =
        options?.appearance === "carousel" ? (row.children?.[1]?.children?.length ?? 0) : undefined;
      return [{ kind: "products", tiles: children, cardCountForArrows }];
    },

    countdown(): RowPart[] {
      isOfSale = true;
      return sale ? [{ kind: "countdown", ...sale }] : [];
    },

    slider(node): RowPart[] {
      if (!isOfSale) return [{ kind: "slider", node }];
      return sale ? [{ kind: "flashSale", node, tile: { width: window / 3, height: window / 3 } }] : [];
    },
  });
}
