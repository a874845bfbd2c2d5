/*
 * Checks where `openMenuEntry` leads: to the submenu callback, to the product list or nowhere.
 * Navigation is replaced by a spy, so the tests see the route and parameters that come out of the
 * real code in between.
 */
import { NavigationController } from "../../../routing/NavigationController";
import { openMenuEntry } from "./openMenuEntry";

const navigate = jest.spyOn(NavigationController, "navigate").mockImplementation(() => {});
const openSubmenu = jest.fn();

// Clears the recorded calls but keeps the empty implementation of `navigate`; without it, the
// `not.toHaveBeenCalled` checks would see calls of earlier tests.
beforeEach(() => jest.clearAllMocks());

const dress = { name: "Dress", link_type: "category", link_type_data: "31" };
/**
 * Matches on these two fields and tolerates further parameters.
 */
const listing = expect.objectContaining({ nameCategory: "Dress", catId: "31" });

test("opens the subcategories of an entry", () => {
  openMenuEntry({ ...dress, children: [dress] }, openSubmenu);
  expect(openSubmenu).toHaveBeenCalledWith([dress]);
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ["no subcategories", dress],
  ["an empty list of subcategories", { ...dress, children: [] }],
])("opens the products of an entry with %s", (_name, entry) => {
  openMenuEntry(entry, openSubmenu);
  expect(navigate.mock.calls).toEqual([["ProductListing", listing]]);
  expect(openSubmenu).not.toHaveBeenCalled();
});

test("opens products instead of subcategories on the last level", () => {
  openMenuEntry({ ...dress, children: [dress] });
  expect(navigate.mock.calls).toEqual([["ProductListing", listing]]);
});

test("ignores an entry with a custom link", () => {
  openMenuEntry({ ...dress, link_type: "custom_link" }, openSubmenu);
  expect(openSubmenu).not.toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
});
