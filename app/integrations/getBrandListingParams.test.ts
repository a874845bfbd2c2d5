/*
 * Checks how the link value of a brand's logo is read: as a brand inside a query, as the id of a
 * category, or as nothing to open.
 */
import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { getBrandListingParams } from "./getBrandListingParams";

test("returns the listing that a brand's logo opens, which can belong to a brand or a category", () => {
  const options = [{ label: "Alda", value: "5123" }];
  // The brand's title is looked up in these labels, so they must be in memory before the first
  // call.
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [{ attribute_code: "brand", options }]);
  // Only the brand is taken from the query; "cat=2" is ignored and the root category is listed.
  expect(getBrandListingParams({ link_type: "custom_link", link_type_value: "cat=2&brand=5123" })).toMatchObject({
    nameCategory: "Alda",
    catId: DEFAULT_CATEGORY_ROOT,
    brandPage: true,
    brandValue: { label: "Alda", value: "5123" },
  });
  // With the brand in front, its value must end at the "&" and not run on into "cat=2".
  expect(getBrandListingParams({ link_type_value: "brand=5123&cat=2" })?.brandValue?.value).toBe("5123");
  const categoryListing = getBrandListingParams({ link_type: "category", link_type_value: "87" });
  // The id of a category is passed on as text, without conversion to a number.
  expect(categoryListing).toMatchObject({ catId: "87", brandPage: false });
  expect(categoryListing?.nameCategory).toBeUndefined();
  // A missing value counts as an empty text, for which there is no listing.
  expect(getBrandListingParams({ link_type: "category" })).toBeUndefined();
});
