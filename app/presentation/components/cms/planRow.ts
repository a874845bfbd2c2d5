import { bannerType } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { Utilities } from "../../../gateway/Utilities";
import { getWindowWidth } from "../base/windowSize";

/** What the place of a row on its page, or its first picture, says about the whole row. */
export type RowForm = {
  /** Full width, with flat pictures and texts on black. */
  isDynamicBlock?: boolean;
  /** The heading opens the products that the shopper saw last. */
  isRecentProducts?: boolean;
  /** Layout of the pictures, such as "PromoBanner". */
  imageId?: string;
};

export type Size = { width: number; height: number };

/** One thing to draw. Everything that depends on the time or on the nodes before it has been decided. */
export type Drawn =
  | { draw: "heading"; text: string; isBesideButton: boolean }
  | { draw: "html"; html: string; width: number; isDynamicBlock: boolean }
  | { draw: "image"; node: PageNode; size: Size; isFullWidth: boolean; isColumn: boolean }
  | { draw: "rewards"; guests: Drawn[] }
  | { draw: "button"; node: PageNode; isOnOwnLine: boolean; maxWidth: number }
  | { draw: "products"; tiles: readonly PageNode[] }
  | { draw: "recommendation"; insiderId: number; klevuId?: string }
  | { draw: "countdown"; title: string; subTitle: string; timeLeft: number }
  | { draw: "slider"; node: PageNode }
  | { draw: "tabSlider"; node: PageNode }
  | { draw: "flashSale"; node: PageNode; tile: Size }
  | { draw: "line"; background?: string; parts: Drawn[] }
  | { draw: "stack"; width: number; parts: Drawn[] };

type Situation = { now: number; recentProducts?: readonly ProductRecord[] };

const planLine = (parts: Drawn[], background?: string): Drawn[] =>
  parts.length > 0 ? [{ draw: "line", background, parts }] : [];

const WIDE_IMAGES = ["PromoBanner", "LandingBanner", "Reward"];
const MARGIN = 14;

/** The caption below a picture takes this much of a column. */
const CAPTION_SHARE = 64;

/** The nodes of a row that are drawn: a recommendation ends it. */
export function getListChidren({ children = [] }: PageNode): PageNode[] {
  const end = children.findIndex(({ text }) => text?.children?.[0]?.type === "recommendation");
  return end < 0 ? children : children.slice(0, end + 1);
}

/** Turns the nodes of a row into what is drawn at this moment. */
export function planRow(row: PageNode, form: RowForm, { now, recentProducts = [] }: Situation): Drawn[] {
  const { isDynamicBlock = false, isRecentProducts, imageId = "" } = form;
  const window = getWindowWidth();
  const widthOf = (columns: number) => (window - (columns + 1) * MARGIN) / columns;
  let isFlashSale = false;
  let isCountdownHidden = false;

  const planAll = (nodes: readonly PageNode[] = [], columns?: number) => nodes.flatMap((node) => plan(node, columns));

  function plan(node: PageNode, columns = 1): Drawn[] {
    const columnWidth = widthOf(columns);
    switch (node.type) {
      case "text":
        return planText(node, columns === 1 ? window : columnWidth);
      case "heading":
        return planHeading(node);
      case "image":
        return planImage(node, columns, columnWidth);
      case "button":
        return [{ draw: "button", node, isOnOwnLine: isCountdownHidden, maxWidth: columnWidth + 20 }];
      case "products":
        return [{ draw: "products", tiles: node.children ?? [] }];
      case "column": {
        const count = Math.max(2, columns);
        return [{ draw: "stack", width: widthOf(count) + MARGIN, parts: planAll(node.children, count) }];
      }
      case "column-group":
      case "column-line": {
        const { children = [], options } = node;
        return planLine(planAll(children, Math.max(2, children.length)), options?.background_color);
      }
      case "countdown":
        return planCountdown(node);
      case "slider":
        return [planSlider(node)];
      default:
        return [];
    }
  }

  function planText({ text }: PageNode, width: number): Drawn[] {
    const [first] = text?.children ?? [];
    if (first?.type === "recommendation") {
      return [{ draw: "recommendation", insiderId: Number(first.recommendation), klevuId: first.klevu_id }];
    }
    if (first) return planLine(planAll(text?.children));
    return text?.text ? [{ draw: "html", html: text.text, width, isDynamicBlock }] : [];
  }

  function planHeading({ heading }: PageNode): Drawn[] {
    const isBesideButton = row.children?.some(({ type }) => type === "button") ?? false;
    const title: Drawn = { draw: "heading", text: Utilities.unEntity(heading?.text), isBesideButton };
    if (!isRecentProducts) return [title];
    if (recentProducts.length === 0) return [];
    return [title, { draw: "products", tiles: recentProducts.map((product) => ({ type: "product", product })) }];
  }

  function planImage(node: PageNode, columns: number, columnWidth: number): Drawn[] {
    const isFullWidth = isDynamicBlock || WIDE_IMAGES.includes(imageId);
    const isColumn = columns !== 1;
    // Pictures of three columns have the shape of those in two.
    const columnHeight = ((window / 1.5 - CAPTION_SHARE) * columnWidth) / widthOf(2);
    const height = isColumn ? columnHeight : (300 * columnWidth) / 654;
    const size = { width: isFullWidth ? window : columnWidth, height };
    if (imageId === "PromoBanner") size.height = (227 * window) / 671;
    if (isDynamicBlock || imageId === "Reward") size.height = (49 * window) / 375;
    const image: Drawn = { draw: "image", node, size, isFullWidth, isColumn };
    if (imageId !== "Reward") return [image];
    return [{ draw: "rewards", guests: node.image?.media ? [image] : [] }];
  }

  /** The slider after a countdown belongs to the sale, also while the sale is not on. */
  function planCountdown({ countdown }: PageNode): Drawn[] {
    isFlashSale = true;
    const start = Date.parse(countdown?.start_time ?? "");
    const end = Date.parse(countdown?.end_time ?? "");
    isCountdownHidden = !(start <= now && now < end);
    if (isCountdownHidden) return [];
    const { title = "", subtitle } = countdown ?? {};
    return [{ draw: "countdown", title, subTitle: subtitle || "Berakhir Dalam", timeLeft: (end - now) / 1000 }];
  }

  function planSlider(node: PageNode): Drawn {
    if (isFlashSale) {
      isFlashSale = false;
      const width = window / 2.35;
      return { draw: "flashSale", node, tile: { width, height: (512 * width) / 293 } };
    }
    const hasTabs = node.options?.banner_list === bannerType.PROMO_TERBARU;
    return { draw: hasTabs ? "tabSlider" : "slider", node };
  }

  return planAll(getListChidren(row));
}
