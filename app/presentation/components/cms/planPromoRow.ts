import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { RunningSale } from "../../../domain/catalog/flashSale";
import { Utilities } from "../../../gateway/Utilities";
import { type ButtonPlace, type Drawn, planNodes } from "./planNodes";

export type PromoRowForm = {
  /** Texts run from edge to edge. */
  isDynamicBlock?: boolean;
  /** Height to the width of the page, of all pictures of the row. */
  whRatio?: number;
};

const placeOf = (align?: string): ButtonPlace => (align === "left" || align === "right" ? align : "center");

/** On the home page a button's type leads into the flash sale; here every button opens the listing that it names. */
const plainButton = (node: PageNode): PageNode => ({
  ...node,
  button: { ...node.button, button_type: undefined },
});

/** What a row of the promotions' pages shows. Its countdowns all count to the end of the sale that runs. */
export function planPromoRow(row: PageNode, form: PromoRowForm, window: number, sale?: RunningSale) {
  const { isDynamicBlock, whRatio } = form;
  let isOfSale = false;

  return planNodes(row, {
    window,
    isDynamicBlock,
    fewestColumns: 1,

    heading({ heading, options }): Drawn[] {
      const look = { heading_size: options?.heading_size || "h2", align: options?.align };
      return [{ draw: "heading", text: Utilities.unEntity(heading?.text), look, isBesideButton: false }];
    },

    image(node, columns, columnWidth): Drawn[] {
      const isColumn = columns !== 1;
      const width = isColumn ? columnWidth : window;
      const size = { width, height: whRatio ? window * whRatio : width * (isColumn ? 1.5 : 0.809) };
      return [{ draw: "image", node, size, caption: "", isFullWidth: !isColumn, isColumn }];
    },

    button: (node): Drawn[] => [
      { draw: "button", node: plainButton(node), place: placeOf(node.options?.align), isFramed: true },
    ],

    products({ children = [], options }): Drawn[] {
      // Editors put the products behind their heading: the arrows know the strip by that place.
      const arrowsPass = options?.appearance === "carousel" ? (row.children?.[1]?.children?.length ?? 0) : undefined;
      return [{ draw: "products", tiles: children, arrowsPass }];
    },

    countdown(): Drawn[] {
      isOfSale = true;
      return sale ? [{ draw: "countdown", ...sale }] : [];
    },

    slider(node): Drawn[] {
      if (!isOfSale) return [{ draw: "slider", node }];
      return sale ? [{ draw: "flashSale", node, tile: { width: window / 3, height: window / 3 } }] : [];
    },
  });
}
