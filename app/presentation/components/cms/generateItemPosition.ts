import type { PageNode } from "../../../domain/catalog/CMSItem";

const withAnalyticsPosition = (node: PageNode, position: number): PageNode => ({
  ...node,
  position_GA: String(position),
});

/**
 * Numbers the promotion images of a page for analytics: each slide and each row of images gets the next number. Columns
 * are counted separately.
 */
export function generateItemPosition(rows: readonly PageNode[]): PageNode[] {
  let columnCount = 0;
  let promotionCount = 0;

  const numberColumn = (column: PageNode): PageNode => {
    if (column.type !== "column") return column;
    columnCount += 1;
    return { ...column, children: column.children?.map((child) => withAnalyticsPosition(child, columnCount)) };
  };
  const numberSlide = (slide: PageNode) => {
    promotionCount += 1;
    return withAnalyticsPosition(slide, promotionCount);
  };
  const keepSlidePosition = (node: PageNode) => withAnalyticsPosition(node, (node.slide?.slide_position ?? 0) + 1);

  return rows.map((row, index) => {
    const { children = [] } = row;
    const [first, ...others] = children;
    if (first?.type === "column-group") {
      return { ...row, children: [{ ...first, children: first.children?.map(numberColumn) }, ...others] };
    }
    const slider = children.find(({ type }) => type === "slider");
    if (slider) {
      const isTopBanner = index === 0 && slider === first;
      const slides = slider.children?.map(isTopBanner ? keepSlidePosition : numberSlide);
      return { ...row, children: children.map((child) => (child === slider ? { ...child, children: slides } : child)) };
    }
    if (!children.some(({ type }) => type === "image")) return row;
    promotionCount += 1;
    const images = children.map((child) => withAnalyticsPosition(child, promotionCount));
    return { ...withAnalyticsPosition(row, promotionCount), children: images };
  });
}
