/*
 * Walks the node tree of a row and turns it into a list of parts to render. Texts, columns and
 * groups are handled here, while headings, images, buttons, products, countdowns and sliders go to
 * the functions that the caller passes in. The number of columns is handed down from a group or
 * column to its children and decides their width. Nodes are visited depth first in their order,
 * which callers rely on when a countdown changes what a later slider becomes.
 */
import type { CMSItemOptions, PageNode } from "../../../domain/catalog/CMSItem";

export type Size = { width: number; height: number };

/**
 * An element of a row, ready to be rendered. A "line" contains parts side by side, and a "stack" contains parts below
 * each other.
 */
export type RowPart =
  | { kind: "heading"; text: string; headingOptions: HeadingOptions; isBesideButton: boolean }
  | { kind: "html"; html: string; width: number; isDynamicBlock: boolean }
  | { kind: "image"; node: PageNode; size: Size; caption: string; isFullWidth: boolean; isInColumn: boolean }
  | { kind: "rewards"; guestParts: RowPart[] }
  | { kind: "button"; node: PageNode; position: ButtonPosition; isFramed?: boolean }
  | { kind: "products"; tiles: readonly PageNode[]; hasArrows?: boolean }
  // Insider and Klevu are services that recommend products.
  | { kind: "recommendation"; insiderId: number; klevuId?: string }
  | { kind: "countdown"; title: string; subTitle?: string; timeLeft: number }
  | { kind: "slider"; node: PageNode }
  | { kind: "tabSlider"; node: PageNode }
  | { kind: "flashSale"; node: PageNode; tile: Size }
  | { kind: "line"; background?: string; parts: RowPart[] }
  | { kind: "stack"; width: number; parts: RowPart[] };

type HeadingOptions = Pick<CMSItemOptions, "heading_size" | "align">;

/** "topRightCorner" is beside the heading of the row. The other positions are on a separate line. */
export type ButtonPosition = "topRightCorner" | "left" | "center" | "right";

/** Content pages and promotion pages build some nodes differently, so each of them passes its own functions. */
export type RowPartBuilders = {
  windowWidth: number;
  isDynamicBlock?: boolean;
  /** With the value 2, a single column takes only half of the width. */
  minColumns: 1 | 2;
  heading: (node: PageNode) => RowPart[];
  image: (node: PageNode, options: { columnWidth: number; isInColumn: boolean }) => RowPart[];
  button: (node: PageNode, options: { isBelowProducts: boolean }) => RowPart[];
  products: (node: PageNode) => RowPart[];
  countdown: (node: PageNode) => RowPart[];
  slider: (node: PageNode) => RowPart[];
};

export const COLUMN_GAP = 14;

/**
 * There is a gap on both sides of each column, shared between neighbours: with a window of 750 and
 * two columns, (750 - 3 * 14) / 2 = 354.
 */
export const getColumnWidth = (windowWidth: number, columns: number) =>
  (windowWidth - (columns + 1) * COLUMN_GAP) / columns;

/** Returns the visible nodes of a row. Nodes after a recommendation aren't shown. */
export function getListChidren({ children = [] }: PageNode): PageNode[] {
  // Only the first child of a text counts, and the recommendation itself stays in the list.
  const recommendationIndex = children.findIndex(({ text }) => text?.children?.[0]?.type === "recommendation");
  return recommendationIndex < 0 ? children : children.slice(0, recommendationIndex + 1);
}

export function buildRowPartsWith(row: PageNode, builders: RowPartBuilders): RowPart[] {
  const { windowWidth, isDynamicBlock = false, minColumns } = builders;
  // Without a given number of columns, buildParts falls back to one. A node that yields an empty
  // array simply adds nothing to the list.
  const buildAll = (nodes: readonly PageNode[] = [], columns?: number) =>
    nodes.flatMap((node) => buildParts(node, columns));

  function buildParts(node: PageNode, columns = 1): RowPart[] {
    const columnWidth = getColumnWidth(windowWidth, columns);
    switch (node.type) {
      case "text":
        // A text outside columns spans the whole window, without the gaps that columnWidth
        // subtracts.
        return buildTextParts(node, columns === 1 ? windowWidth : columnWidth);
      case "heading":
        return builders.heading(node);
      case "image":
        return builders.image(node, { columnWidth, isInColumn: columns > 1 });
      case "button":
        return builders.button(node, { isBelowProducts: false });
      case "products": {
        const buttons = node.children?.filter(({ type }) => type === "button") ?? [];
        const buttonParts = buttons.flatMap((button) => builders.button(button, { isBelowProducts: true }));
        return [...builders.products(node), ...buttonParts];
      }
      case "column": {
        const columnCount = Math.max(minColumns, columns);
        // The stack includes one gap, so each of two columns in a window of 750 is 354 + 14 = 368
        // wide. The images inside still use 354, as columnCount is passed on to them.
        const width = columnCount === 1 ? windowWidth : getColumnWidth(windowWidth, columnCount) + COLUMN_GAP;
        return [{ kind: "stack", width, parts: buildAll(node.children, columnCount) }];
      }
      case "column-group":
      case "column-line": {
        const { children = [], options } = node;
        // Nodes that aren't columns count too, as the width is divided by the number of all
        // children.
        const columnCount = Math.max(minColumns, children.length);
        return buildLinePart(buildAll(children, columnCount), options?.background_color);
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
    const [firstChild] = text?.children ?? [];
    if (firstChild?.type === "recommendation") {
      return [{ kind: "recommendation", insiderId: Number(firstChild.recommendation), klevuId: firstChild.klevu_id }];
    }
    if (firstChild) return buildLinePart(buildAll(text?.children));
    return text?.text ? [{ kind: "html", html: text.text, width, isDynamicBlock }] : [];
  }

  // Only the top level is cut after a recommendation; one inside a column doesn't hide the nodes
  // that follow it.
  return buildAll(getListChidren(row));
}

/**
 * A line without parts is left out, for example a text whose only countdown is hidden, whereas an
 * empty column still yields a stack.
 */
const buildLinePart = (parts: RowPart[], background?: string): RowPart[] =>
  parts.length > 0 ? [{ kind: "line", background, parts }] : [];
