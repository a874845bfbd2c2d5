import type { PageNode } from "../../../domain/catalog/CMSItem";
import type { RowPart } from "./buildNodeParts";
import { buildRowParts, type RowLayout } from "./buildRowParts";

const now = Date.parse("2030-06-01T12:00:00Z");
const heading: PageNode = { type: "heading", heading: { text: "Baju &amp; Rok" } };
const image: PageNode = { type: "image", image: {} };
const column: PageNode = { type: "column", children: [image] };
const slider: PageNode = { type: "slider" };
const button: PageNode = { type: "button" };
const countdown = (start_time?: string, end_time?: string): PageNode => ({
  type: "countdown",
  countdown: { title: "Flash Sale", start_time, end_time },
});
const running = countdown("2030-06-01T11:00:00Z", "2030-06-01T13:00:00Z");
const ended = countdown("2030-06-01T10:00:00Z", "2030-06-01T11:00:00Z");
const inWords = countdown("2030-06-01 18:00:00", "2030-06-01 20:00:00");
const recommendation: PageNode = {
  type: "text",
  text: { text: "hidden", children: [{ type: "recommendation", recommendation: "12", klevu_id: "home" }] },
};
const product = { sku: "1" };

const buildParts = (children: PageNode[], form: RowLayout = {}, recentProducts = [product]) =>
  buildRowParts({ type: "row", children }, form, { window: 750, now, recentProducts });

test.each<[string, PageNode[], string[]]>([
  ["a recommendation ends the row", [heading, recommendation, image], ["heading", "recommendation"]],
  ["a slider after a running countdown is the sale's", [running, slider, slider], ["countdown", "flashSale", "slider"]],
  ["the back office writes its own time, without a zone", [inWords, slider], ["countdown", "flashSale"]],
  ["a slider after an ended countdown too", [ended, slider], ["flashSale"]],
  ["a countdown that comes later changes nothing before it", [slider, running], ["slider", "countdown"]],
  ["without times there is no countdown", [countdown()], []],
  ["a tabbed slider", [{ type: "slider", options: { banner_list: "Promo Terbaru Slider" } }], ["tabSlider"]],
  ["sparse and unknown nodes", [{ type: "text" }, { type: "column" }, { type: "map" }, {}], ["stack"]],
])("%s", (_name, children, drawn) => {
  expect(buildParts(children).map(({ kind }) => kind)).toEqual(drawn);
});

test("A countdown tells the seconds to its end; without it the row's button has a line of its own", () => {
  expect(buildParts([running, button])).toMatchObject([
    { timeLeft: 3600, subTitle: "Berakhir Dalam" },
    { position: "overRow" },
  ]);
  expect(buildParts([ended, button])).toMatchObject([{ position: "right" }]);
});

test("Products seen last show with their heading, or neither does", () => {
  expect(buildParts([heading], { isRecentProducts: true })).toEqual([
    expect.objectContaining({ kind: "heading", text: "Baju & Rok" }),
    { kind: "products", tiles: [{ type: "product", product }] },
  ]);
  expect(buildParts([heading], { isRecentProducts: true }, [])).toEqual([]);
});

test.each<[string, PageNode, RowLayout, object]>([
  ["alone", image, {}, { width: 722, height: (300 * 722) / 654 }],
  ["in a column", column, {}, { width: 354, height: 436 }],
  ["one of three columns", { type: "column-group", children: Array(3).fill(column) }, {}, { width: 694 / 3 }],
  ["promotion banner", image, { imageId: "PromoBanner" }, { width: 750, height: (227 * 750) / 671 }],
  ["notice", image, { isDynamicBlock: true }, { width: 750, height: 98 }],
])("Size of a picture: %s", (_name, node, form, size) => {
  const inner = (part: RowPart): RowPart[] => ("parts" in part ? part.parts.flatMap(inner) : [part]);
  const [drawn] = buildParts([node], form).flatMap(inner);
  expect(drawn).toMatchObject({ kind: "image", size });
});
