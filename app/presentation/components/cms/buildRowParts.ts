import { bannerType } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { parseJakartaTime } from "../../../domain/parseJakartaTime";
import { Utilities } from "../../../gateway/Utilities";
import { getString } from "../../../theme/getString";
import { buildNodeParts, getColumnWidth, type RowPart } from "./buildNodeParts";

/** What the place of a row on its page, or its first picture, says about the whole row. */
export type RowLayout = {
  /** Full width, with flat pictures and texts on black. */
  isDynamicBlock?: boolean;
  /** The heading opens the products that the shopper saw last. */
  isRecentProducts?: boolean;
  /** Layout of the pictures, such as "PromoBanner". */
  imageId?: string;
};

type RowContext = { window: number; now: number; recentProducts?: readonly ProductRecord[] };

const WIDE_IMAGES = ["PromoBanner", "LandingBanner", "Reward"];
const HEADING = { heading_size: "h4", align: "left" };

/** The caption below a picture takes this much of a column. */
const CAPTION_SHARE = 64;

/** What a row of the home page, or of a page in its place, shows at this moment. */
export function buildRowParts(
  row: PageNode,
  layout: RowLayout,
  { window, now, recentProducts = [] }: RowContext,
): RowPart[] {
  const { isDynamicBlock = false, isRecentProducts, imageId = "" } = layout;
  const isBesideButton = row.children?.some(({ type }) => type === "button") ?? false;
  let isFlashSale = false;
  let isCountdownHidden = false;

  return buildNodeParts(row, {
    window,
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

    image(node, columns, columnWidth) {
      const isFullWidth = isDynamicBlock || WIDE_IMAGES.includes(imageId);
      const isColumn = columns !== 1;
      // Pictures of three columns have the shape of those in two.
      const columnHeight = ((window / 1.5 - CAPTION_SHARE) * columnWidth) / getColumnWidth(window, 2);
      const height = isColumn ? columnHeight : (300 * columnWidth) / 654;
      const size = { width: isFullWidth ? window : columnWidth, height };
      if (imageId === "PromoBanner") size.height = (227 * window) / 671;
      if (isDynamicBlock || imageId === "Reward") size.height = (49 * window) / 375;
      const caption = Utilities.unEntity(node.image?.event_label);
      const image: RowPart = { kind: "image", node, size, caption, isFullWidth, isColumn };
      if (imageId !== "Reward") return [image];
      return [{ kind: "rewards", guestParts: node.image?.media ? [image] : [] }];
    },

    button: (node, isBelowProducts) => [
      { kind: "button", node, position: isCountdownHidden || isBelowProducts ? "right" : "overRow" },
    ],

    products: ({ children = [] }) => [{ kind: "products", tiles: children }],

    /** The slider after a countdown belongs to the sale, also while the sale is not on. */
    countdown({ countdown }) {
      isFlashSale = true;
      const start = parseJakartaTime(countdown?.start_time ?? "");
      const end = parseJakartaTime(countdown?.end_time ?? "");
      isCountdownHidden = !(start <= now && now < end);
      if (isCountdownHidden) return [];
      const { title = "", subtitle } = countdown ?? {};
      return [{ kind: "countdown", title, subTitle: subtitle || getString("countdown"), timeLeft: (end - now) / 1000 }];
    },

    slider(node) {
      if (isFlashSale) {
        isFlashSale = false;
        const width = window / 2.35;
        return [{ kind: "flashSale", node, tile: { width, height: (512 * width) / 293 } }];
      }
      const hasTabs = node.options?.banner_list === bannerType.PROMO_TERBARU;
      return [{ kind: hasTabs ? "tabSlider" : "slider", node }];
    },
  });
}
