import type { PageNode } from "../../../domain/catalog/CMSItem";

const withNumber = (node: PageNode, number: number): PageNode => ({ ...node, position_GA: String(number) });

const withNumberedChildren = (node: PageNode, getNumber: (child: PageNode) => number): PageNode => ({
  ...node,
  children: node.children?.map((child) => withNumber(child, getNumber(child))),
});

/** The back end numbers the slides of the top banner itself, starting with 0. */
const getOwnNumber = ({ slide }: PageNode) => (slide?.slide_position ?? 0) + 1;

/** Numbers the promotion images of a page for analytics. Columns are counted separately. */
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
    // The images in the first column all get 1, and the images in the second column 2.
    if (first?.type === "column-group") {
      return { ...row, children: [{ ...first, children: first.children?.map(numberColumn) }, ...others] };
    }
    // The slides of a slider get 1, 2 and 3, for example.
    const slider = children.find(({ type }) => type === "slider");
    if (slider) {
      const isTopBanner = index === 0 && slider === first;
      const numberedSlider = withNumberedChildren(slider, isTopBanner ? getOwnNumber : getNextNumber);
      return { ...row, children: children.map((child) => (child === slider ? numberedSlider : child)) };
    }
    if (!children.some(({ type }) => type === "image")) return row;
    // The images of the next row then all get 4. So does the row, because a tap on its button is reported with it.
    const rowNumber = getNextNumber();
    const rowWithNumberedImages = withNumberedChildren(row, () => rowNumber);
    return withNumber(rowWithNumberedImages, rowNumber);
  });
}
