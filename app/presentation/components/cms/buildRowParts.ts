import { bannerType } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { parseJakartaTime } from "../../../domain/parseJakartaTime";
import { Utilities } from "../../../gateway/Utilities";
import { getString } from "../../../theme/getString";
import { buildRowPartsWith, getColumnWidth, type RowPart } from "./buildRowPartsWith";

export type RowLayout = {
  /** The row takes the full width. Its images have little height, and its texts have a black background. */
  isDynamicBlock?: boolean;
  isRecentProducts?: boolean;
  /** Determines the size of the images, for example "PromoBanner". */
  imageId?: string;
};

type RowContext = { windowWidth: number; now: number; recentProducts?: readonly ProductRecord[] };

const WIDE_IMAGES = ["PromoBanner", "LandingBanner", "Reward"];
const HEADING = { heading_size: "h4", align: "left" };

const CAPTION_HEIGHT = 64;

export function buildRowParts(
  row: PageNode,
  layout: RowLayout,
  { windowWidth, now, recentProducts = [] }: RowContext,
): RowPart[] {
  const { isDynamicBlock = false, isRecentProducts, imageId = "" } = layout;
  const isBesideButton = row.children?.some(({ type }) => type === "button") ?? false;
  // The functions below are called in the order of the nodes, so a countdown changes how the nodes after it are built: the
  // next slider becomes a flash sale, and if the countdown is hidden, buttons move from the corner to a separate line.
  let isNextSliderFlashSale = false;
  let isCountdownHidden = false;

  function getImageHeight(columnWidth: number, isInColumn: boolean): number {
    if (isDynamicBlock || imageId === "Reward") return (49 * windowWidth) / 375;
    if (imageId === "PromoBanner") return (227 * windowWidth) / 671;
    if (!isInColumn) return (300 * columnWidth) / 654;
    // Use the aspect ratio that images have in two columns.
    return ((windowWidth / 1.5 - CAPTION_HEIGHT) * columnWidth) / getColumnWidth(windowWidth, 2);
  }

  return buildRowPartsWith(row, {
    windowWidth,
    isDynamicBlock,
    minColumns: 2,

    heading({ heading }) {
      const title: RowPart = {
        kind: "heading",
        text: Utilities.unEntity(heading?.text),
        headingOptions: HEADING,
        isBesideButton,
      };
      if (!isRecentProducts) return [title];
      if (recentProducts.length === 0) return [];
      return [title, { kind: "products", tiles: recentProducts.map((product) => ({ type: "product", product })) }];
    },

    image(node, { columnWidth, isInColumn }) {
      const isFullWidth = isDynamicBlock || WIDE_IMAGES.includes(imageId);
      const size = { width: isFullWidth ? windowWidth : columnWidth, height: getImageHeight(columnWidth, isInColumn) };
      const caption = Utilities.unEntity(node.image?.event_label);
      const image: RowPart = { kind: "image", node, size, caption, isFullWidth, isInColumn };
      if (imageId !== "Reward") return [image];
      return [{ kind: "rewards", guestParts: node.image?.media ? [image] : [] }];
    },

    button: (node, { isBelowProducts }) => [
      { kind: "button", node, position: isCountdownHidden || isBelowProducts ? "right" : "topRightCorner" },
    ],

    products: ({ children = [] }) => [{ kind: "products", tiles: children }],

    countdown({ countdown }) {
      // The next slider is a flash sale even if the sale isn't running.
      isNextSliderFlashSale = true;
      const start = parseJakartaTime(countdown?.start_time ?? "");
      const end = parseJakartaTime(countdown?.end_time ?? "");
      isCountdownHidden = !(start <= now && now < end);
      if (isCountdownHidden) return [];
      const { title = "", subtitle } = countdown ?? {};
      return [{ kind: "countdown", title, subTitle: subtitle || getString("countdown"), timeLeft: (end - now) / 1000 }];
    },

    slider(node) {
      if (isNextSliderFlashSale) {
        isNextSliderFlashSale = false;
        const width = windowWidth / 2.35;
        return [{ kind: "flashSale", node, tile: { width, height: (512 * width) / 293 } }];
      }
      const hasTabs = node.options?.banner_list === bannerType.PROMO_TERBARU;
      return [{ kind: hasTabs ? "tabSlider" : "slider", node }];
    },
  });
}
