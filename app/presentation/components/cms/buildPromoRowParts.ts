import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { RunningSale } from "../../../domain/catalog/flashSale";
import { Utilities } from "../../../gateway/Utilities";
import { type ButtonPosition, buildRowPartsWith, type RowPart } from "./buildRowPartsWith";

export type PromoRowLayout = {
  /** Texts use the whole width. */
  isDynamicBlock?: boolean;
  /** Despite the name, the height of the images divided by the width of the window. If set, the row has no padding. */
  whRatio?: number;
};

const getButtonPosition = (align?: string): ButtonPosition =>
  align === "left" || align === "right" ? align : "center";

/** Removes the button's type, because a "secondary" button would open the flash sale instead of its own listing. */
const withoutButtonType = (node: PageNode): PageNode => ({
  ...node,
  button: { ...node.button, button_type: undefined },
});

/** Builds a row of a promotion page. Every countdown shows the time until the end of the current flash sale. */
export function buildPromoRowParts(row: PageNode, layout: PromoRowLayout, windowWidth: number, sale?: RunningSale) {
  const { isDynamicBlock, whRatio } = layout;
  // The functions below are called in the order of the nodes. All sliders after a countdown show the flash sale.
  let isAfterCountdown = false;

  return buildRowPartsWith(row, {
    windowWidth,
    isDynamicBlock,
    minColumns: 1,

    heading({ heading, options }): RowPart[] {
      const headingOptions = { heading_size: options?.heading_size || "h2", align: options?.align };
      return [{ kind: "heading", text: Utilities.unEntity(heading?.text), headingOptions, isBesideButton: false }];
    },

    image(node, { columnWidth, isInColumn }): RowPart[] {
      const width = isInColumn ? columnWidth : windowWidth;
      const defaultHeight = width * (isInColumn ? 1.5 : 0.809);
      const size = { width, height: whRatio ? windowWidth * whRatio : defaultHeight };
      return [{ kind: "image", node, size, caption: "", isFullWidth: !isInColumn, isInColumn }];
    },

    button: (node): RowPart[] => [
      {
        kind: "button",
        node: withoutButtonType(node),
        position: getButtonPosition(node.options?.align),
        isFramed: true,
      },
    ],

    products: ({ children = [], options }): RowPart[] => [
      { kind: "products", tiles: children, hasArrows: options?.appearance === "carousel" },
    ],

    countdown(): RowPart[] {
      isAfterCountdown = true;
      return sale ? [{ kind: "countdown", ...sale }] : [];
    },

    slider(node): RowPart[] {
      if (!isAfterCountdown) return [{ kind: "slider", node }];
      return sale ? [{ kind: "flashSale", node, tile: { width: windowWidth / 3, height: windowWidth / 3 } }] : [];
    },
  });
}
