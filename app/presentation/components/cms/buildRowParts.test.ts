/*
 * These tests check the kinds of parts, the image sizes and the button positions that
 * buildRowParts produces for a row. They build rows through buildParts, with a window width of 750
 * and a fixed current time, so the countdown cases don't depend on the clock.
 */
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { buildRowParts, type RowLayout } from "./buildRowParts";
import type { RowPart } from "./buildRowPartsWith";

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
/**
 * Jakarta is seven hours ahead of UTC, so 18:00 to 20:00 there is 11:00 to 13:00 UTC, and this
 * sale is running at the fixed time.
 */
const jakartaTime = countdown("2030-06-01 18:00:00", "2030-06-01 20:00:00");
/**
 * The text must not show up as html, because a recommendation as the first child takes precedence
 * over it.
 */
const recommendation: PageNode = {
  type: "text",
  text: { text: "hidden", children: [{ type: "recommendation", recommendation: "12", klevu_id: "home" }] },
};
const product = { sku: "1" };

const buildParts = (children: PageNode[], layout: RowLayout = {}, recentProducts = [product]) =>
  buildRowParts({ type: "row", children }, layout, { windowWidth: 750, now, recentProducts });

test.each<[string, PageNode[], string[]]>([
  ["hides nodes after a recommendation", [heading, recommendation, image], ["heading", "recommendation"]],
  ["shows the flash sale after a countdown", [running, slider, slider], ["countdown", "flashSale", "slider"]],
  ["reads times without a time zone as Jakarta time", [jakartaTime, slider], ["countdown", "flashSale"]],
  ["shows the flash sale even after an ended countdown", [ended, slider], ["flashSale"]],
  ["shows a normal slider before a countdown", [slider, running], ["slider", "countdown"]],
  ["hides a countdown without times", [countdown()], []],
  [
    "shows tabs for new promotions",
    [{ type: "slider", options: { banner_list: "Promo Terbaru Slider" } }],
    ["tabSlider"],
  ],
  [
    "ignores empty and unknown nodes, except for an empty column",
    [{ type: "text" }, { type: "column" }, { type: "map" }, {}],
    ["stack"],
  ],
])("%s", (_name, children, expectedKinds) => {
  expect(buildParts(children).map(({ kind }) => kind)).toEqual(expectedKinds);
});

test("shows the seconds until the end of a sale, and moves the button to its own line when the sale has ended", () => {
  // The sale ends at 13:00 and it is 12:00, so one hour or 3600 seconds remain.
  expect(buildParts([running, button])).toMatchObject([
    { timeLeft: 3600, subTitle: "Berakhir Dalam" },
    { position: "topRightCorner" },
  ]);
  // An ended countdown yields no part, so the button is the only element of the result.
  expect(buildParts([ended, button])).toMatchObject([{ position: "right" }]);
});

test("hides the heading of the recently viewed products if there are none", () => {
  expect(buildParts([heading], { isRecentProducts: true })).toEqual([
    expect.objectContaining({ kind: "heading", text: "Baju & Rok" }),
    { kind: "products", tiles: [{ type: "product", product }] },
  ]);
  expect(buildParts([heading], { isRecentProducts: true }, [])).toEqual([]);
});

// An image alone gets 750 - 2 * 14 = 722, one in a lone column gets the width of one of two
// columns, 354, and one of three gets (750 - 4 * 14) / 3. The height of 436 is 750 / 1.5 - 64, and
// that of the notice is 49 * 750 / 375 = 98.
test.each<[string, PageNode, RowLayout, object]>([
  ["alone", image, {}, { width: 722, height: (300 * 722) / 654 }],
  ["in a column", column, {}, { width: 354, height: 436 }],
  ["one of three columns", { type: "column-group", children: Array(3).fill(column) }, {}, { width: 694 / 3 }],
  ["promotion banner", image, { imageId: "PromoBanner" }, { width: 750, height: (227 * 750) / 671 }],
  ["notice", image, { isDynamicBlock: true }, { width: 750, height: 98 }],
])("calculates the size of an image: %s", (_name, node, layout, size) => {
  // Images can sit inside lines and stacks, so nested parts are unfolded to reach the first image.
  const flatten = (part: RowPart): RowPart[] => ("parts" in part ? part.parts.flatMap(flatten) : [part]);
  const [firstPart] = buildParts([node], layout).flatMap(flatten);
  expect(firstPart).toMatchObject({ kind: "image", size });
});
