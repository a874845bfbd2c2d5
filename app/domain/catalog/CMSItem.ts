import { Product, type ProductRecord } from "./Product";

// A page of the back end's page builder is a tree of nodes. Only `children` of a node become `CMSItem`s; a node's own
// `image`, `slide` and the like stay plain records, in which any member can be missing.

export class CMSItemOptions {
  static readonly isPartial = true;

  heading_size?: string = "";
  align?: string = "";
  button_type?: string = "";
  appearance?: string = "";
  background_color?: string = "";
  show_arrows?: boolean = false;
  infinite_loop?: boolean = false;
  max_height?: string | number = "";
  banner_list?: string = "";
}

export class CMSItemButton {
  static readonly isPartial = true;

  text?: string = "";
  link_type?: string = "";
  link_type_value?: string = "";
  children?: unknown = "";
  button_type?: string = "";
}

export class CMSItemHeading {
  static readonly isPartial = true;

  text?: string = "";
}

export class CMSItemText {
  static readonly isPartial = true;

  /** HTML. */
  text?: string = "";
  children?: PageNode[] = [];
}

export class CMSItemImage {
  static readonly isPartial = true;

  /** Such as "category", "product" or "page". */
  link_type?: string = "";
  link_type_value?: string = "";
  media?: string = "";
  media_type?: string = "";
  children?: PageNode[] = [];
  image_text_top?: string = "";
  image_text_bottom?: string = "";
  event_label?: string = "";
  slide_name?: string = "";
  slide_position?: number = 0;
  image_name?: string = "";
  link_title?: string = "";
  banner_id?: string = "";
  /** "false" or "true". */
  ignore_promotion?: string;
}

export class CMSItemSlide {
  static readonly isPartial = true;

  link_type?: string = "";
  link_type_value?: string = "";
  media?: string = "";
  media_type?: string = "";
  slide_name?: string = "";
  children?: PageNode[] = [];
  subtitle?: string = "";
  slide_position?: number = 0;
  link_title?: string = "";
  event_label?: string = "";
  image_name?: string = "";
  banner_id?: string = "";
}

export class Countdown {
  static readonly isPartial = true;

  title?: string = "";
  subtitle?: string = "";
  active?: boolean = false;
  /** Seconds; -999 marks a node that carries no countdown. */
  time_left?: number = -999;
  start_time?: string = "";
  end_time?: string = "";
  /** Only in the record of the flash sale. */
  countdown?: { title?: string; time_left?: number };
}

/** What a node lacks, the same for all. */
const absent = {
  button: new CMSItemButton(),
  options: new CMSItemOptions(),
  image: new CMSItemImage(),
  heading: new CMSItemHeading(),
  text: new CMSItemText(),
  slide: new CMSItemSlide(),
  product: new Product() as ProductRecord,
  countdown: new Countdown(),
};

export class CMSItem {
  static readonly nested = () => ({
    children: CMSItem,
    button: CMSItemButton,
    options: CMSItemOptions,
    image: CMSItemImage,
    heading: CMSItemHeading,
    text: CMSItemText,
    slide: CMSItemSlide,
    countdown: Countdown,
  });

  /** Such as "root", "row", "column", "heading", "image", "slider", "products" or "countdown". */
  type = "";
  children: CMSItem[] = [];
  button = absent.button;
  options = absent.options;
  image = absent.image;
  heading = absent.heading;
  text = absent.text;
  slide = absent.slide;
  product = absent.product;
  countdown = absent.countdown;
  /** Row of the marketing service that the node shows. */
  recommendation = "";
  position_GA = "";
  event_label = "";
  /** Recommendation of the search service that the node shows. */
  klevu_id = "";
  video?: { video?: { media?: string } };

  /** The device keeps whole pages: written out, what their nodes lack would be most of the text. */
  toJSON(): PageNode {
    const isKnown = ([name, value]: [string, unknown]) => value !== "" && value !== absent[name as keyof typeof absent];
    return Object.fromEntries(Object.entries(this).filter(isKnown));
  }
}

/** A node as the back end sends it, without defaults; a `CMSItem` is one too. */
export type PageNode = Partial<Omit<CMSItem, "children" | "toJSON">> & { children?: PageNode[] };
