import { NavigationController } from "../../../routing/NavigationController";
import { openMenuEntry } from "./openMenuEntry";

const navigate = jest.spyOn(NavigationController, "navigate").mockImplementation(() => {});
const openSubmenu = jest.fn();

beforeEach(() => jest.clearAllMocks());

const dress = { name: "Dress", link_type: "category", link_type_data: "31" };
const listing = expect.objectContaining({ nameCategory: "Dress", catId: "31" });

test.each([
  ["with a level below it", { ...dress, children: [dress] }, [[[dress]]], []],
  ["with an empty level below it", { ...dress, children: [] }, [], [["ProductListing", listing]]],
  ["without levels", dress, [], [["ProductListing", listing]]],
  ["that is a link", { ...dress, link_type: "custom_link" }, [], []],
])("an entry %s", (_name, entry, levels, routes) => {
  openMenuEntry(entry, openSubmenu);
  expect([openSubmenu.mock.calls, navigate.mock.calls]).toEqual([levels, routes]);
});

test("on the last level an entry opens its products, whatever stands below it", () => {
  openMenuEntry({ ...dress, children: [dress] });
  expect(navigate).toHaveBeenCalledWith("ProductListing", listing);
});
