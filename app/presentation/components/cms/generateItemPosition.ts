import type { PageNode } from "../../../domain/catalog/CMSItem";

const withNumber = (node: PageNode, number: number): PageNode => ({ ...node, position_GA: String(number) });

const withNumberedChildren = (node: PageNode, getNumber: (child: PageNode) => number): PageNode => ({
  ...node,
  children: node.children?.map((child) => withNumber(child, getNumber(child))),
});

/** The back end numbers the slides of the top banner itself, starting with 0. */
const getOwnNumber = ({ slide }: PageNode) => (slide?.slide_position ?? 0) + 1;

/**
 * Numbers the promotion images of a page for analytics. Images in columns are counted separately:
 *
 *     slider at the top, with two slides    1, 2       the back end has numbered these slides itself
 *     slider with three slides              1, 2, 3
 *     row with two images                   4, 4
 *     two columns with two images each      1, 1 and 2, 2
 *     slider with two slides                5, 6
 */
export function generateItemPosition(rows: readonly PageNode[]): PageNode[] {
  let lastColumnNumber = 0;
  let lastNumber = 0;
  const getNextNumber = () => {
    lastNumber += 1;
    return lastNumber;
  };
  const numberColumn = (column: PageNode) => {
    if (column.type !== "column") return column;
    lastColumnNumber += 1;
    return withNumberedChildren(column, () => lastColumnNumber);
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
      const numberedSlider = withNumberedChildren(slider, isTopBanner ? getOwnNumber : getNextNumber);
      return { ...row, children: children.map((child) => (child === slider ? numberedSlider : child)) };
    }
    if (!children.some(({ type }) => type === "image")) return row;
    // The row gets the same number as its images, because a tap on the row's button is reported with it.
    const rowNumber = getNextNumber();
    const rowWithNumberedImages = withNumberedChildren(row, () => rowNumber);
    return withNumber(rowWithNumberedImages, rowNumber);
  });
}
