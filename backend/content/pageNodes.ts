// Content pages are trees of nodes, in the format of the real back end's page builder. The application chooses the
// layout of a slider by its `banner_list`, and the layout of an image by its `banner_id`.

import { toProductRecord } from "../catalog/productRecord.ts";
import type { Product } from "../catalog/products.ts";

export type PageNode = { type: string; children: (PageNode | PageNode[])[]; [field: string]: unknown };

type Link = { link_type: string; link_type_value: string; link_title: string };

const createNode = (type: string, children: PageNode["children"], fields: object = {}): PageNode => ({
  type,
  ...fields,
  children,
});

export const root = (...rows: PageNode["children"]) => createNode("root", rows);
/** On the page of the clearance sale, a row of full width is in a list. */
export const fullWidthRow = (...children: PageNode[]) => [root(row(...children))];
export const row = (...children: PageNode[]) => createNode("row", children);
export const coloredRow = (background_color: string, ...children: PageNode[]) =>
  createNode("row", children, { options: { background_color } });
/** What the page builder sends for a row that the editors have switched off. */
export const switchedOffRow: PageNode[] = [];
export const heading = (text: string) =>
  createNode("heading", [], { options: { heading_size: "h4", align: "left" }, heading: { text, children: [] } });
export const htmlText = (text: string) => createNode("text", [], { text: { text, children: [] } });
/** In this format, countdowns and recommendations are children of a text. */
export const embedInText = (...children: PageNode[]) => createNode("text", [], { text: { children } });

export type CategoryOrCampaign = { id: number; name: string };

export const linkToCategory = ({ id, name }: CategoryOrCampaign, title = name): Link => ({
  link_type: "category",
  link_type_value: String(id),
  link_title: title,
});

export const createCustomLink = (link_type_value: string, link_title: string): Link => ({
  link_type: "custom_link",
  link_type_value,
  link_title,
});

export const linkToBrand = (id: number, title: string) => createCustomLink(`brand=${id}`, title);

export const linkToContentPage = (pageId: string, title: string): Link => ({
  link_type: "cms_page",
  link_type_value: pageId,
  link_title: title,
});

type Slide = Link & { media: string; caption?: string; tab?: string };

/** Analytics identify the banners of the slider by `name` and their position. */
export function slider(name: string, slides: Slide[], options: object) {
  const children = slides.map(({ media, caption = "", tab = "", ...link }, index) =>
    createNode("slide", [], {
      event_label: caption || link.link_title,
      options: { heading_size: "h6", align: "left" },
      slide: {
        ...link,
        media,
        media_type: "image",
        subtitle: caption,
        slide_name: "",
        event_label: caption || link.link_title,
        image_name: `HP_${name}_${index + 1}`,
        slide_position: index + 1,
        // The application shows slides with the same `banner_id` in one tab.
        banner_id: tab,
        children: [],
      },
    }),
  );
  return createNode("slider", children, {
    options: { infinite_loop: false, show_arrows: false, banner_list: "", max_height: "300px", ...options },
  });
}

export function image(media: string, link: Link, { caption = "", layout = "" } = {}) {
  return createNode("image", [], {
    event_label: caption,
    options: { heading_size: "h5", align: "left" },
    image: {
      ...link,
      media,
      media_type: "image",
      event_label: caption,
      image_name: `HP_IMAGE_${link.link_type_value}`,
      slide_position: 1,
      banner_id: layout,
      ignore_promotion: "false",
      children: [],
    },
  });
}

export const column = (...children: PageNode[]) => createNode("column", children);
export const columnGroup = (...columns: PageNode[]) => createNode("column-group", columns);

export const button = (text: string, link: Link, button_type = "primary") =>
  createNode("button", [], {
    button: { text, button_type, link_type: link.link_type, link_type_value: link.link_type_value },
  });

export function productCarousel(products: Product[]) {
  const productNodes = products.map((product) => createNode("product", [], { product: toProductRecord(product) }));
  return createNode("products", productNodes, { options: { appearance: "carousel" } });
}

/**
 * Contains the end time twice: the application reads `time_left` in flash sale blocks, but `end_time` in content pages.
 */
export function countdown(title: string, start: number, end: number) {
  return createNode("countdown", [], {
    countdown: {
      title,
      subtitle: "",
      active: true,
      time_left: Math.round((end - Date.now()) / 1000),
      start_time: new Date(start).toISOString(),
      end_time: new Date(end).toISOString(),
    },
  });
}

export function recommendation(klevu_id: string) {
  const campaignId = "12";
  return embedInText(createNode("recommendation", [], { recommendation: campaignId, klevu_id }));
}
