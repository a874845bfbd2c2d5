/*
 * Checks which listing a push message opens when it names several targets: a category given as
 * text comes first, and the short link is used when that text is empty.
 */
import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { NavigationController } from "../routing/NavigationController";
import { openPushMessage } from "./openPushMessage";

const options = [{ value: "7", label: "Rumah D'Or" }];

test.each([
  [
    "the brand, because the category isn't a text",
    { category: 12, brand: "rumah d'or", deeplink_key: "category/3" },
    { catId: DEFAULT_CATEGORY_ROOT, brandValue: { value: "7" } },
  ],
  ["the category, although there is a short link", { deeplink_key: "cart", category: "12" }, { catId: 12 }],
  ["the short link, because the category is empty", { category: "", deeplink_key: "category/3" }, { catId: 3 }],
])("opens %s", async (_name, data, listing) => {
  // The stored label has capitals and the message has none, yet the brand must still be found as
  // "7".
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [{ attribute_code: "brand", options }]);
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  openPushMessage(data);
  // `openPushMessage` isn't awaited, so this lets its pending promises settle before the calls are
  // counted.
  await new Promise(setImmediate);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate.mock.lastCall?.[1]).toMatchObject(listing);
});
