import type { PageNode } from "../../../domain/catalog/CMSItem";

const numberChildren = (node: PageNode, getNumber: (child: PageNode) => number): PageNode => ({
  ...node,
  children: node.children?.map((child) => ({ ...child, position_GA: String(getNumber(child)) })),
});

/** The back end numbers the slides of the top banner itself, starting with 0. */
const getOwnNumber = ({ slide }: PageNode) => (slide?.slide_position ?? 0) + 1;

/**
 * Numbers the promotion images of a page for analytics: each slide and each row of images gets the next number. Columns
 * are counted separately.
 */
export function generateItemPosition(rows: readonly PageNode[]): PageNode[] {
  let columnCount = 0;
  let promotionCount = 0;

  const numberColumn = (column: PageNode) => {
    if (column.type !== "column") return column;
    columnCount += 1;
    return numberChildren(column, () => columnCount);
  };
  const getNextNumber = () => {
    promotionCount += 1;
    return promotionCount;
  };

  return rows.map((row, index) => {
    const { children = [] } = row;
    const [first, ...others] = children;
    if (first?.type === "column-group") {
      return { ...row, children: [{ ...first, children: first.children?.map(numberColumn) }, ...others] };
    }
    const slider = children.find(({ type }) => type === "slider");
    if (slider) {
      const isTopBanner = index === 0 && slider === first;
      const numberedSlider = numberChildren(slider, isTopBanner ? getOwnNumber : getNextNumber);
      return { ...row, children: children.map((child) => (child === slider ? numberedSlider : child)) };
    }
    if (!children.some(({ type }) => type === "image")) return row;
    const rowNumber = getNextNumber();
    // The row gets the number, too, because a tap on its button is reported with it.
    return { ...numberChildren(row, () => rowNumber), position_GA: String(rowNumber) };
  });
}
