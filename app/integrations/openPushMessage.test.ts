import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { NavigationController } from "../routing/NavigationController";
import { openPushMessage } from "./openPushMessage";

const options = [{ value: "7", label: "Rumah D'Or" }];

test.each([
  [
    "the first field that contains text",
    { category: 12, brand: "rumah d'or", deeplink_key: "category/3" },
    { catId: 2, brandValue: { value: "7" } },
  ],
  ["a category before all other fields", { deeplink_key: "cart", category: "12" }, { catId: 12 }],
  ["the short link", { category: "", deeplink_key: "category/3" }, { catId: 3 }],
])("opens %s of a message", async (_name, data, listing) => {
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [{ attribute_code: "brand", options }]);
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  openPushMessage(data);
  await new Promise(setImmediate);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate.mock.lastCall?.[1]).toMatchObject(listing);
});
