import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MainNavigator } from "../../../integrations/MainNavigator";
import type { Size } from "./buildNodeParts";
import { buildPromoPageParts } from "./buildPromoPageParts";
import { buildPromoRowParts } from "./buildPromoRowParts";
import { openButtonLink } from "./rowTaps";

const slider: PageNode = { type: "slider", children: [] };
const countdown: PageNode = { type: "text", text: { children: [{ type: "countdown" }] } };
const image: PageNode = { type: "image", image: { event_label: "B1" } };
const row = (...children: PageNode[]): PageNode => ({ type: "row", children });
const sale = { title: "Flash Sale", timeLeft: 3600 };

test("A slider opens the page as its banner, and a list of rows is one row from edge to edge", () => {
  const list = [{ type: "root", children: [row(image)] }] as PageNode;
  const page = [row(slider), row(slider), list, row(), row({ type: "video" }), [] as PageNode];
  expect(buildPromoPageParts(page)).toMatchObject([
    { kind: "banner", layout: "promo" },
    { kind: "promoRow" },
    { kind: "promoRow", row: row(image), layout: { isDynamicBlock: true } },
  ]);
});

test.each([
  ["a slider after the clock belongs to the sale", [countdown, slider], sale, ["line", "flashSale"]],
  ["both go with the sale", [countdown, slider], undefined, []],
  ["a slider before the clock is like any other", [slider, countdown], undefined, ["slider"]],
])("%s, however often the row is drawn", (_name, children, running, drawn) => {
  const kind = () => buildPromoRowParts(row(...children), {}, 750, running).map((part) => part.kind);
  expect([kind(), kind()]).toEqual([drawn, drawn]);
});

test("Columns share the window, one alone has all of it, and no picture tells its label for reports", () => {
  const column: PageNode = { type: "column", children: [image, image, image] };
  const group = (...children: PageNode[]): PageNode => ({ type: "column-group", children });
  const parts = buildPromoRowParts(row(group(column, column), group(column), column), {}, 750);
  const stack = (width: number, size: Size) => {
    const picture = { kind: "image", caption: "", size };
    return { kind: "stack", width, parts: [picture, picture, picture] };
  };
  const half = stack(368, { width: 354, height: 531 });
  const whole = stack(750, { width: 750, height: 750 * 0.809 });
  expect(parts).toMatchObject([{ parts: [half, half] }, { parts: [whole] }, whole]);
});

test("A button that would open the flash sale on the home page opens its own listing here", () => {
  const open = jest.spyOn(MainNavigator, "openProductListing").mockImplementation();
  const button = { link_type: "category", link_type_value: "30", button_type: "secondary" };
  const node: PageNode = { type: "button", button };
  const strip: PageNode = { type: "products", children: [node] };
  const drawn = buildPromoRowParts(row(node, strip), {}, 750).flatMap((part) =>
    part.kind === "button" ? part.node : [],
  );
  for (const one of drawn) openButtonLink(one, row(one));
  const plain = ["category", "30", undefined, false];
  expect(open.mock.calls).toEqual([plain, plain]);
});
