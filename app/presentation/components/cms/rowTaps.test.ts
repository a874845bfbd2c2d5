/*
 * Checks which analytics event a tap on an image or a button of a row sends, and which listing it
 * opens. Spies with empty implementations take the place of the gateway and the navigator, so the
 * tests compare recorded calls and nothing is sent or opened.
 */
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { MainNavigator } from "../../../integrations/MainNavigator";
import { openButtonLink, openImageLink } from "./rowTaps";

const link = { link_type: "category", link_type_value: "30", link_title: "Wanita" };
const image = (ignore_promotion?: string): PageNode => ({ type: "image", image: { ...link, ignore_promotion } });
const title: PageNode = { type: "heading", heading: { text: "Kabar baru" } };
const button: PageNode = { type: "button", button: { link_type: "category", link_type_value: "893" } };

const openProductListing = jest.spyOn(MainNavigator, "openProductListing").mockImplementation();
const sendPromotion = jest.spyOn(GTMGateway, "sendEvent").mockImplementation();
const sendNews = jest.spyOn(GTMGateway, "sendNonEnhanceEcommItemEvent").mockImplementation();
// Clears only the recorded calls. The empty implementations stay, so the real methods don't run in
// later tests either.
beforeEach(() => jest.clearAllMocks());

test.each([
  ["a promotion", "false", 1, []],
  [
    "a news item with the title at the end of the row",
    "true",
    0,
    [[{ category: "News", action: "News Click", label: "Kabar baru", screen: "Home Screen" }]],
  ],
  ["nothing", undefined, 0, []],
])("a tap on an image reports %s and opens its listing", (_name, ignorePromotion, promotionCount, newsReports) => {
  const node = image(ignorePromotion);
  // The row must hold this very object: the label of a news item is found by comparing the tapped
  // node with the row's first node by identity.
  openImageLink(node, { type: "row", children: [node, title] });
  expect(sendPromotion).toHaveBeenCalledTimes(promotionCount);
  expect(sendNews.mock.calls).toEqual(newsReports);
  expect(openProductListing).toHaveBeenCalledWith({
    linkType: "category",
    url: "30",
    nameCategory: "Wanita",
    isFromBanner: true,
  });
});

test("reports a tap on a button as a tap on the row's first image, and opens the flash sale if it is secondary", () => {
  // The image stands second here, which shows that it is found by its type and not by its place.
  openButtonLink(button, { type: "row", position_GA: "4", children: [title, image(), button] });
  expect(sendPromotion).toHaveBeenCalledWith(
    "select_promotion",
    expect.objectContaining({ eventAction: "Promotion Click" }),
  );
  const listing = { linkType: "category", url: "893" };
  expect(openProductListing).toHaveBeenLastCalledWith({ ...listing, nameCategory: "Wanita", isFlashSale: false });

  openButtonLink({ button: { ...button.button, button_type: "secondary" } }, { type: "row", children: [title] });
  // Still the one call from the first tap, because a row without an image reports nothing.
  expect(sendPromotion).toHaveBeenCalledTimes(1);
  expect(openProductListing).toHaveBeenLastCalledWith({ ...listing, isFlashSale: true });
});
