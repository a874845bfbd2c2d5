import type { PageNode } from "../../../domain/catalog/CMSItem";

const withNumber = (node: PageNode, number: number): PageNode => ({ ...node, position_GA: String(number) });

const withSameNumberForChildren = (node: PageNode, number: number): PageNode => ({
  ...node,
  children: node.children?.map((child) => withNumber(child, number)),
});

/** The back end numbers the slides of the top banner itself, starting with 0. */
const withOwnNumber = (node: PageNode) => withNumber(node, (node.slide?.slide_position ?? 0) + 1);

/**
 * Numbers the promotion images of a page for analytics. A slider with 3 slides gets 1, 2 and 3, for example, and then a
 * row with 2 images 4 and 4. Columns are counted separately: the images in the first one all get 1.
 */
export function generateItemPosition(rows: readonly PageNode[]): PageNode[] {
  let columnCount = 0;
  let promotionCount = 0;

  const numberColumn = (column: PageNode) => {
    if (column.type !== "column") return column;
    columnCount += 1;
    return withSameNumberForChildren(column, columnCount);
  };
  const numberSlide = (slide: PageNode) => {
    promotionCount += 1;
    return withNumber(slide, promotionCount);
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
      const numberedSlider = { ...slider, children: slider.children?.map(isTopBanner ? withOwnNumber : numberSlide) };
      return { ...row, children: children.map((child) => (child === slider ? numberedSlider : child)) };
    }
    if (!children.some(({ type }) => type === "image")) return row;
    promotionCount += 1;
    // The row gets the number, too, because a tap on its button is reported with it.
    return withNumber(withSameNumberForChildren(row, promotionCount), promotionCount);
  });
}
