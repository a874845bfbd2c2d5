import { NavigationController } from "../../../routing/NavigationController";
import { openMenuEntry } from "./openMenuEntry";

const navigate = jest.spyOn(NavigationController, "navigate").mockImplementation(() => {});
const openSubmenu = jest.fn();

beforeEach(() => jest.clearAllMocks());

const dress = { name: "Dress", link_type: "category", link_type_data: "31" };
const listing = expect.objectContaining({ nameCategory: "Dress", catId: "31" });

test.each([
  ["the subcategories of an entry", { ...dress, children: [dress] }, [[[dress]]], []],
  [
    "the products of an entry with an empty list of subcategories",
    { ...dress, children: [] },
    [],
    [["ProductListing", listing]],
  ],
  ["the products of an entry without subcategories", dress, [], [["ProductListing", listing]]],
  ["nothing for a link", { ...dress, link_type: "custom_link" }, [], []],
])("opens %s", (_name, entry, submenus, routes) => {
  openMenuEntry(entry, openSubmenu);
  expect([openSubmenu.mock.calls, navigate.mock.calls]).toEqual([submenus, routes]);
});

test("opens products instead of subcategories on the last level", () => {
  openMenuEntry({ ...dress, children: [dress] });
  expect(navigate).toHaveBeenCalledWith("ProductListing", listing);
});
