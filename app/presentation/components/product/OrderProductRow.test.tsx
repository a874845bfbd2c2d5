import { renderHook } from "@testing-library/react-native";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { testShop } from "../../../data/testShop";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useBrandAndOptionTexts } from "./OrderProductRow";

test.each([
  ["a size and a colour", { sizeId: "167", colorId: "52" }, "M / Navy"],
  ["only a size", { sizeId: "167" }, "M"],
  ["only a colour", { colorId: "52" }, "Navy"],
])("shows the options of a product with %s", async (_name, ids, expected) => {
  const { wrapper } = testShop({});
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [
    { attribute_code: "size", options: [{ label: "M", value: "167" }] },
    { attribute_code: "color", options: [{ label: "Navy", value: "52" }] },
  ]);
  const product = { name: "Rok", imageUrl: "", brandId: "", sizeId: "", colorId: "", ...ids };
  const { result } = await renderHook(() => useBrandAndOptionTexts(product), { wrapper });
  expect(result.current.options).toBe(expected);
});
