import type { CMSItemOptions, PageNode } from "../../../domain/catalog/CMSItem";

export type Size = { width: number; height: number };

/** One thing to draw. Everything that depends on the time or on the nodes before it has been decided. */
export type Drawn =
  | { draw: "heading"; text: string; look: HeadingLook; isBesideButton: boolean }
  | { draw: "html"; html: string; width: number; isDynamicBlock: boolean }
  | { draw: "image"; node: PageNode; size: Size; caption: string; isFullWidth: boolean; isColumn: boolean }
  | { draw: "rewards"; guests: Drawn[] }
  | { draw: "button"; node: PageNode; place: ButtonPlace; isFramed?: boolean }
  | { draw: "products"; tiles: readonly PageNode[]; arrowsPass?: number }
  | { draw: "recommendation"; insiderId: number; klevuId?: string }
  | { draw: "countdown"; title: string; subTitle?: string; timeLeft: number }
  | { draw: "slider"; node: PageNode }
  | { draw: "tabSlider"; node: PageNode }
  | { draw: "flashSale"; node: PageNode; tile: Size }
  | { draw: "line"; background?: string; parts: Drawn[] }
  | { draw: "stack"; width: number; parts: Drawn[] };

type HeadingLook = Pick<CMSItemOptions, "heading_size" | "align">;

/** Over the upper end of its row, or on a line of its own. */
export type ButtonPlace = "overRow" | "left" | "center" | "right";

/** How a kind of page draws those nodes that look different on each. */
export type RowLook = {
  /** The width of the page. */
  window: number;
  isDynamicBlock?: boolean;
  /** A column that stands alone takes the room of one of so many. */
  fewestColumns: 1 | 2;
  heading: (node: PageNode) => Drawn[];
  image: (node: PageNode, columns: number, columnWidth: number) => Drawn[];
  button: (node: PageNode, isBelowProducts: boolean) => Drawn[];
  products: (node: PageNode) => Drawn[];
  countdown: (node: PageNode) => Drawn[];
  slider: (node: PageNode) => Drawn[];
};

const MARGIN = 14;

export const columnWidthOf = (window: number, columns: number) => (window - (columns + 1) * MARGIN) / columns;

/** The nodes of a row that are drawn: a recommendation ends it. */
export function getListChidren({ children = [] }: PageNode): PageNode[] {
  const end = children.findIndex(({ text }) => text?.children?.[0]?.type === "recommendation");
  return end < 0 ? children : children.slice(0, end + 1);
}

/** Turns the nodes of a row into what is drawn, in their order. */
export function planNodes(row: PageNode, look: RowLook): Drawn[] {
  const { window, isDynamicBlock = false, fewestColumns } = look;
  const planAll = (nodes: readonly PageNode[] = [], columns?: number) => nodes.flatMap((node) => plan(node, columns));

  function plan(node: PageNode, columns = 1): Drawn[] {
    const columnWidth = columnWidthOf(window, columns);
    switch (node.type) {
      case "text":
        return planText(node, columns === 1 ? window : columnWidth);
      case "heading":
        return look.heading(node);
      case "image":
        return look.image(node, columns, columnWidth);
      case "button":
        return look.button(node, false);
      case "products": {
        const buttons = node.children?.filter(({ type }) => type === "button") ?? [];
        return [...look.products(node), ...buttons.flatMap((button) => look.button(button, true))];
      }
      case "column": {
        const count = Math.max(fewestColumns, columns);
        const width = count === 1 ? window : columnWidthOf(window, count) + MARGIN;
        return [{ draw: "stack", width, parts: planAll(node.children, count) }];
      }
      case "column-group":
      case "column-line": {
        const { children = [], options } = node;
        return planLine(planAll(children, Math.max(fewestColumns, children.length)), options?.background_color);
      }
      case "countdown":
        return look.countdown(node);
      case "slider":
        return look.slider(node);
      default:
        return [];
    }
  }

  function planText({ text }: PageNode, width: number): Drawn[] {
    const [first] = text?.children ?? [];
    if (first?.type === "recommendation") {
      return [{ draw: "recommendation", insiderId: Number(first.recommendation), klevuId: first.klevu_id }];
    }
    if (first) return planLine(planAll(text?.children));
    return text?.text ? [{ draw: "html", html: text.text, width, isDynamicBlock }] : [];
  }

  return planAll(getListChidren(row));
}

const planLine = (parts: Drawn[], background?: string): Drawn[] =>
  parts.length > 0 ? [{ draw: "line", background, parts }] : [];
