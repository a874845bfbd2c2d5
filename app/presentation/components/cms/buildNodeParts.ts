import type { CMSItemOptions, PageNode } from "../../../domain/catalog/CMSItem";

export type Size = { width: number; height: number };

/** One thing to draw. Everything that depends on the time or on the nodes before it has been decided. */
export type RowPart =
  | { kind: "heading"; text: string; headingOptions: HeadingOptions; isBesideButton: boolean }
  | { kind: "html"; html: string; width: number; isDynamicBlock: boolean }
  | { kind: "image"; node: PageNode; size: Size; caption: string; isFullWidth: boolean; isColumn: boolean }
  | { kind: "rewards"; guestParts: RowPart[] }
  | { kind: "button"; node: PageNode; position: ButtonPosition; isFramed?: boolean }
  | { kind: "products"; tiles: readonly PageNode[]; cardCountForArrows?: number }
  | { kind: "recommendation"; insiderId: number; klevuId?: string }
  | { kind: "countdown"; title: string; subTitle?: string; timeLeft: number }
  | { kind: "slider"; node: PageNode }
  | { kind: "tabSlider"; node: PageNode }
  | { kind: "flashSale"; node: PageNode; tile: Size }
  | { kind: "line"; background?: string; parts: RowPart[] }
  | { kind: "stack"; width: number; parts: RowPart[] };

type HeadingOptions = Pick<CMSItemOptions, "heading_size" | "align">;

/** Over the upper end of its row, or on a line of its own. */
export type ButtonPosition = "overRow" | "left" | "center" | "right";

/** How a kind of page draws those nodes that look different on each. */
export type RowPartBuilders = {
  /** The width of the page. */
  window: number;
  isDynamicBlock?: boolean;
  /** A column that stands alone takes the room of one of so many. */
  minColumns: 1 | 2;
  heading: (node: PageNode) => RowPart[];
  image: (node: PageNode, columns: number, columnWidth: number) => RowPart[];
  button: (node: PageNode, isBelowProducts: boolean) => RowPart[];
  products: (node: PageNode) => RowPart[];
  countdown: (node: PageNode) => RowPart[];
  slider: (node: PageNode) => RowPart[];
};

const MARGIN = 14;

export const getColumnWidth = (window: number, columns: number) => (window - (columns + 1) * MARGIN) / columns;

/** The nodes of a row that are drawn: a recommendation ends it. */
export function getListChidren({ children = [] }: PageNode): PageNode[] {
  const end = children.findIndex(({ text }) => text?.children?.[0]?.type === "recommendation");
  return end < 0 ? children : children.slice(0, end + 1);
}

/** Turns the nodes of a row into what is drawn, in their order. */
export function buildNodeParts(row: PageNode, builders: RowPartBuilders): RowPart[] {
  const { window, isDynamicBlock = false, minColumns } = builders;
  const buildAll = (nodes: readonly PageNode[] = [], columns?: number) =>
    nodes.flatMap((node) => buildParts(node, columns));

  function buildParts(node: PageNode, columns = 1): RowPart[] {
    const columnWidth = getColumnWidth(window, columns);
    switch (node.type) {
      case "text":
        return buildTextParts(node, columns === 1 ? window : columnWidth);
      case "heading":
        return builders.heading(node);
      case "image":
        return builders.image(node, columns, columnWidth);
      case "button":
        return builders.button(node, false);
      case "products": {
        const buttons = node.children?.filter(({ type }) => type === "button") ?? [];
        return [...builders.products(node), ...buttons.flatMap((button) => builders.button(button, true))];
      }
      case "column": {
        const count = Math.max(minColumns, columns);
        const width = count === 1 ? window : getColumnWidth(window, count) + MARGIN;
        return [{ kind: "stack", width, parts: buildAll(node.children, count) }];
      }
      case "column-group":
      case "column-line": {
        const { children = [], options } = node;
        return buildLinePart(buildAll(children, Math.max(minColumns, children.length)), options?.background_color);
      }
      case "countdown":
        return builders.countdown(node);
      case "slider":
        return builders.slider(node);
      default:
        return [];
    }
  }

  function buildTextParts({ text }: PageNode, width: number): RowPart[] {
    const [first] = text?.children ?? [];
    if (first?.type === "recommendation") {
      return [{ kind: "recommendation", insiderId: Number(first.recommendation), klevuId: first.klevu_id }];
    }
    if (first) return buildLinePart(buildAll(text?.children));
    return text?.text ? [{ kind: "html", html: text.text, width, isDynamicBlock }] : [];
  }

  return buildAll(getListChidren(row));
}

const buildLinePart = (parts: RowPart[], background?: string): RowPart[] =>
  parts.length > 0 ? [{ kind: "line", background, parts }] : [];
