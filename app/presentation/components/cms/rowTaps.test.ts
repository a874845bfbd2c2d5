import type { PageNode } from "../../../domain/catalog/CMSItem";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { openButtonLink, openImageLink } from "./rowTaps";

const link = { link_type: "category", link_type_value: "30", link_title: "Wanita" };
const picture = (ignore_promotion?: string): PageNode => ({ type: "image", image: { ...link, ignore_promotion } });
const title: PageNode = { type: "heading", heading: { text: "Kabar baru" } };
const button: PageNode = { type: "button", button: { link_type: "category", link_type_value: "893" } };

const open = jest.spyOn(MainNavigator, "openProductListing").mockImplementation();
const promotion = jest.spyOn(GTMGateway, "sendEvent").mockImplementation();
const news = jest.spyOn(GTMGateway, "sendNonEnhanceEcommItemEvent").mockImplementation();
beforeEach(() => jest.clearAllMocks());

test.each([
  ["a promotion", "false", 1, []],
  ["news, by the title that ends the row", "true", 0, [["News", "News Click", "Kabar baru", "Home Screen"]]],
  ["nothing", undefined, 0, []],
])("A tapped picture reports %s and opens its listing", (_name, ignored, promotions, told) => {
  const node = picture(ignored);
  openImageLink(node, { type: "row", children: [node, title] });
  expect(promotion).toHaveBeenCalledTimes(promotions);
  expect(news.mock.calls).toEqual(told);
  expect(open).toHaveBeenCalledWith("category", "30", "Wanita", false, true);
});

test("A button counts for the row's first picture and lends its title; the secondary form opens the flash sale", () => {
  openButtonLink(button, { type: "row", position_GA: "4", children: [title, picture(), button] });
  expect(promotion).toHaveBeenCalledWith(
    "select_promotion",
    expect.objectContaining({ eventAction: "Promotion Click" }),
  );
  expect(open).toHaveBeenLastCalledWith("category", "893", "Wanita", false);

  openButtonLink({ button: { ...button.button, button_type: "secondary" } }, { type: "row", children: [title] });
  expect(promotion).toHaveBeenCalledTimes(1);
  expect(open).toHaveBeenLastCalledWith("category", "893", undefined, true);
});
