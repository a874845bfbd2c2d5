import { escapedText, keepTypes, type RecordType } from "../../gateway/transformClass";
import { Product, type ProductRecord, productRecord } from "./Product";

// A content page is a tree of nodes, and each node becomes a `CMSItem`. In the parts of a node, such as `image` and
// `slide`, any field can be missing.

const childNodes = keepTypes<PageNode[]>([]);

const options = {
  heading_size: "",
  align: "",
  button_type: "",
  appearance: "",
  background_color: "",
  show_arrows: false,
  infinite_loop: false,
  max_height: "",
  banner_list: "",
};
export type CMSItemOptions = RecordType<typeof options>;

const button = { text: "", link_type: "", link_type_value: "", button_type: "" };
export type CMSItemButton = RecordType<typeof button>;

const heading = { text: "" };
export type CMSItemHeading = RecordType<typeof heading>;

const text = {
  /** HTML. */
  text: "",
  children: childNodes,
};
export type CMSItemText = RecordType<typeof text>;

const slide = {
  /** Such as "category", "product" or "page". */
  link_type: "",
  link_type_value: "",
  link_title: "",
  media: "",
  media_type: "",
  children: childNodes,
  subtitle: "",
  event_label: "",
  slide_name: "",
  slide_position: 0,
  image_name: "",
  banner_id: "",
};
export type CMSItemSlide = RecordType<typeof slide>;

const image = {
  ...slide,
  image_text_top: "",
  image_text_bottom: "",
  /** "true" or "false". */
  ignore_promotion: "",
};
export type CMSItemImage = RecordType<typeof image>;

const countdown = {
  title: "",
  subtitle: "",
  active: false,
  /** The remaining seconds, or -999 if the node has no countdown. */
  time_left: -999,
  start_time: "",
  end_time: "",
  /** Only the record of the flash sale has this field. */
  countdown: { title: "", time_left: 0 },
};
export type Countdown = RecordType<typeof countdown>;

const product: ProductRecord = new Product();

/** All nodes share these objects. If a part of a node is still the same object, `toJSON` leaves it out. */
const defaultParts = { button, options, image, heading, text, slide, product, countdown };

export class CMSItem {
  static readonly fieldTypes = () => ({
    children: [CMSItem],
    text: { ...text, children: [CMSItem] },
    // The listing that opens has the same title.
    image: { ...image, link_title: escapedText },
    slide: { ...slide, link_title: escapedText },
    product: productRecord,
    video: { video: { media: "" } },
  });

  /** Only a whole page has an id. */
  pageId?: string;
  /** Such as "root", "row", "column", "heading", "image", "slider", "products" or "countdown". */
  type = "";
  children: CMSItem[] = [];
  button: CMSItemButton = button;
  options: CMSItemOptions = options;
  image: CMSItemImage = image;
  heading: CMSItemHeading = heading;
  text: CMSItemText = text;
  slide: CMSItemSlide = slide;
  product: ProductRecord = product;
  countdown: Countdown = countdown;
  /** The id of a recommendation campaign of the marketing service. */
  recommendation = "";
  position_GA = "";
  event_label = "";
  /** A page type such as "home", for which the search service recommends products. */
  klevu_id = "";
  video?: { video?: { media?: string } };

  /** Leaves out the defaults, because they would make up most of a page that the device stores. */
  toJSON(): PageNode {
    const hasOwnValue = ([name, value]: [string, unknown]) =>
      value !== "" && value !== defaultParts[name as keyof typeof defaultParts];
    return Object.fromEntries(Object.entries(this).filter(hasOwnValue));
  }
}

/** An empty row is sent as `[]`. It must keep its place, because pages recognise rows by their position. */
class PageRow extends CMSItem {
  static readonly emptyItem = {};
}

export class ContentPage extends CMSItem {
  static override readonly fieldTypes = () => ({ ...CMSItem.fieldTypes(), children: [PageRow] });
}

/** A node as the back end sends it, without defaults. Every `CMSItem` is a `PageNode` too. */
export type PageNode = Partial<Omit<CMSItem, "children" | "toJSON">> & { children?: PageNode[] };
