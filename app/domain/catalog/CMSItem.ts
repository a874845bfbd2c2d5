import { type RecordType, unchecked } from "../../gateway/transformClass";
import { Product, type ProductRecord, productRecord } from "./Product";

// A page of the back end's page builder is a tree of nodes. The `children` of a node and of its text become
// `CMSItem`s; a node's own `image`, `slide` and the like stay plain records, in which any member can be missing.

const childNodes = unchecked<PageNode[]>([]);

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
  /** "false" or "true". */
  ignore_promotion: "",
};
export type CMSItemImage = RecordType<typeof image>;

const countdown = {
  title: "",
  subtitle: "",
  active: false,
  /** Seconds; -999 marks a node that carries no countdown. */
  time_left: -999,
  start_time: "",
  end_time: "",
  /** Only in the record of the flash sale. */
  countdown: { title: "", time_left: 0 },
};
export type Countdown = RecordType<typeof countdown>;

const product: ProductRecord = new Product();

/** What a node lacks, the same for all. */
const defaultParts = { button, options, image, heading, text, slide, product, countdown };

export class CMSItem {
  static readonly members = () => ({
    children: [CMSItem],
    text: { ...text, children: [CMSItem] },
    product: productRecord,
    video: { video: { media: "" } },
  });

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
  /** Row of the marketing service that the node shows. */
  recommendation = "";
  position_GA = "";
  event_label = "";
  /** Recommendation of the search service that the node shows. */
  klevu_id = "";
  video?: { video?: { media?: string } };

  /** The device keeps whole pages: written out, what their nodes lack would be most of the text. */
  toJSON(): PageNode {
    const isKnown = ([name, value]: [string, unknown]) =>
      value !== "" && value !== defaultParts[name as keyof typeof defaultParts];
    return Object.fromEntries(Object.entries(this).filter(isKnown));
  }
}

/** A node as the back end sends it, without defaults; a `CMSItem` is one too. */
export type PageNode = Partial<Omit<CMSItem, "children" | "toJSON">> & { children?: PageNode[] };
