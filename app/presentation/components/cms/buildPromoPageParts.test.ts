/*
 * These tests check how a promotion page is split into parts and how its rows are built from
 * nodes. The page test sends a raw response through convertTypes first, so it covers the shapes
 * that exist before conversion, while the row tests pass nodes straight to buildPromoRowParts with
 * a window width of 750. The last test carries the built buttons on to openButtonLink and checks
 * the navigation call that results.
 */
import { CMSItem, type PageNode } from "../../../domain/catalog/CMSItem";
import { convertTypes } from "../../../gateway/transformClass";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { buildPromoPageParts } from "./buildPromoPageParts";
import { buildPromoRowParts } from "./buildPromoRowParts";
import type { Size } from "./buildRowPartsWith";
import { openButtonLink } from "./rowTaps";

const slider: PageNode = { type: "slider", children: [] };
const countdown: PageNode = { type: "text", text: { children: [{ type: "countdown" }] } };
const image: PageNode = { type: "image", image: { event_label: "B1" } };
const row = (...children: PageNode[]): PageNode => ({ type: "row", children });
const sale = { title: "Flash Sale", timeLeft: 3600 };

test("turns a slider at the top into the banner and a list into a full-width row, and skips empty rows", () => {
  // After conversion this nested array must be a node whose first child is a row, because only
  // that shape gets the full-width layout.
  const fullWidthRow = [{ type: "root", children: [row(image)] }];
  const response = {
    type: "root",
    children: [row(slider), { type: "root", children: [slider] }, fullWidthRow, row(), row({ type: "video" }), []],
  };
  expect(buildPromoPageParts(convertTypes(response, CMSItem)?.children)).toMatchObject([
    { kind: "banner", design: "promo" },
    { kind: "promoRow", row: { children: [slider] } },
    { kind: "promoRow", row: row(image), layout: { isDynamicBlock: true } },
  ]);
});

test.each([
  ["shows the flash sale after a countdown", [countdown, slider], sale, ["line", "flashSale"]],
  ["hides the countdown and its slider without a sale", [countdown, slider], undefined, []],
  ["shows a normal slider before a countdown", [slider, countdown], undefined, ["slider"]],
])("%s, also when the row is built again", (_name, children, runningSale, expectedKinds) => {
  // The flag that a countdown sets lives inside one call, so a second build must start without it.
  // If it outlived the call, the slider before the countdown would disappear from the second
  // result.
  const buildKinds = () => buildPromoRowParts(row(...children), {}, 750, runningSale).map((part) => part.kind);
  expect([buildKinds(), buildKinds()]).toEqual([expectedKinds, expectedKinds]);
});

test("two columns share the width, a single one fills it, and images have no caption", () => {
  const column: PageNode = { type: "column", children: [image, image, image] };
  const group = (...children: PageNode[]): PageNode => ({ type: "column-group", children });
  const parts = buildPromoRowParts(row(group(column, column), group(column), column), {}, 750);
  const stack = (width: number, size: Size) => {
    const picture = { kind: "image", caption: "", size };
    return { kind: "stack", width, parts: [picture, picture, picture] };
  };
  // Two columns leave (750 - 3 * 14) / 2 = 354 for an image, whose height is 354 * 1.5 = 531. The
  // stack adds one gap of 14 and gets 368.
  const half = stack(368, { width: 354, height: 531 });
  const whole = stack(750, { width: 750, height: 750 * 0.809 });
  expect(parts).toMatchObject([{ parts: [half, half] }, { parts: [whole] }, whole]);
});

test("a secondary button opens its own listing instead of the flash sale", () => {
  const open = jest.spyOn(MainNavigator, "openProductListing").mockImplementation();
  const button = { link_type: "category", link_type_value: "30", button_type: "secondary" };
  const node: PageNode = { type: "button", button };
  const strip: PageNode = { type: "products", children: [node] };
  // The same button is reached directly and as a child of the products, so both ways must drop its
  // type.
  const buttons = buildPromoRowParts(row(node, strip), {}, 750).flatMap((part) =>
    part.kind === "button" ? part.node : [],
  );
  for (const buttonNode of buttons) openButtonLink(buttonNode, row(buttonNode));
  const ownListing = [{ linkType: "category", url: "30", isFlashSale: false }];
  expect(open.mock.calls).toEqual([ownListing, ownListing]);
});
