import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import { getAttributeSet } from "../state/general";
import { loadNamesOfNewOptions } from "./loadNamesOfNewOptions";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "./testShop";

const request = "GET rest/V1/products/attribute-sets/10/attributes";
const size = {
  attribute_code: "size",
  options: [
    { label: " ", value: "" },
    { label: "M", value: "167" },
  ],
};
const createColors = (...options: object[]) => ({
  attribute_code: "color",
  options: [{ label: " ", value: "" }, ...options],
});
const earlierResponse = [size, createColors()];
const latestResponse = [size, createColors({ label: "Sage", value: "52" })];

test("loads the names again for a new option, also after a short failure, but not repeatedly for an option that the back end doesn't know either", async () => {
  const { store, sent } = testShop({
    [request]: respondInTurn(earlierResponse, createErrorResponse(503), latestResponse),
  });
  const stopListening = loadNamesOfNewOptions(store);
  const lookUpNames = async () => {
    const names = new AttributeHelper();
    const found = [names.getSize("167"), names.getColor("52"), names.getColor("999"), names.getSize("52")];
    for (const _second of [1, 2, 3]) {
      await jest.advanceTimersByTimeAsync(1000);
      await flushPendingWork();
    }
    return found;
  };
  expect(await lookUpNames()).toEqual(["", "", "", ""]);
  expect(sent(/attribute-sets/)).toEqual([]);

  store.dispatch(getAttributeSet());
  await flushPendingWork();
  expect(await lookUpNames()).toEqual(["M", "", "", ""]);
  expect(await lookUpNames()).toEqual(["M", "Sage", "", ""]);
  expect(sent(/attribute-sets/)).toHaveLength(3);
  stopListening();
});
