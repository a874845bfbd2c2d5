import type { PageNode } from "../../../domain/catalog/CMSItem";

const withAnalyticsPosition = (node: PageNode, position: number): PageNode => ({
  ...node,
  position_GA: String(position),
});

/** Numbers the promotion images for analytics. Images in columns are counted separately from all others. */
export function generateItemPosition(rows: readonly PageNode[]): PageNode[] {
  let columnCount = 0;
  let promotionCount = 0;

  const numberColumn = (column: PageNode): PageNode => {
    if (column.type !== "column") return column;
    columnCount += 1;
    if (!column.children?.length) return withAnalyticsPosition(column, columnCount);
    return { ...column, children: column.children.map((child) => withAnalyticsPosition(child, columnCount)) };
  };

  return rows.map((row, index) => {
    const { children = [] } = row;
    const [first, ...others] = children;
    if (!first) return row;
    if (first.type === "column-group") {
      return { ...row, children: [{ ...first, children: first.children?.map(numberColumn) }, ...others] };
    }

    const slider = children.find(({ type }) => type === "slider");
    if (slider) {
      const isFirstOfPage = index === 0 && slider === first;
      const slides = slider.children?.map((slide) => {
        if (isFirstOfPage) return withAnalyticsPosition(slide, (slide.slide?.slide_position ?? 0) + 1);
        promotionCount += 1;
        return withAnalyticsPosition(slide, promotionCount);
      });
      return {
        ...row,
        children: children.map((child) => (child === slider ? { ...slider, children: slides } : child)),
      };
    }

    if (!children.some(({ type }) => type === "image")) return row;
    promotionCount += 1;
    return {
      ...withAnalyticsPosition(row, promotionCount),
      children: children.map((child) => withAnalyticsPosition(child, promotionCount)),
    };
  });
}
