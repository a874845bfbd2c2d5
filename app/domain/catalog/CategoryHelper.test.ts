import { getAppConfig } from "../../gateway/AppConfig";
import { convertTypes } from "../../gateway/transformClass";
import { CategoryHelper } from "./CategoryHelper";
import { categoryRecord } from "./catalogRecords";

const { endpoint } = getAppConfig();

test.each([
  ["40.png", `${endpoint}/media/catalog/category/40.png`],
  ["/media/catalog/category/40.png", `${endpoint}/media/catalog/category/40.png`],
  ["https://cdn.example/40.png", "https://cdn.example/40.png"],
  [null, undefined],
])("finds the picture of a category with the image %s", (value, url) => {
  const response = { id: 40, name: "Pria", custom_attributes: [{ attribute_code: "image", value }] };
  expect(new CategoryHelper(convertTypes(response, categoryRecord)).getImageUrl()).toBe(url);
});
