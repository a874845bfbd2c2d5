import { act, renderHook } from "@testing-library/react-native";
import { RETURN_RESOLUTION } from "../../../config/orderConstants";
import { AsItComes, inTurn, refusal, settled, signInDevice, testShop } from "../../../data/testShop";
import { useReturnRequest } from "./useReturnRequest";

const address = {
  ...{ firstname: "Siti", lastname: ".", city: "Bandung", telephone: "0813" },
  region: { region: "Jawa Barat" },
  extension_attributes: { city_id: 21 },
};
const lost = refusal(504);
const tooMany = refusal(400, "Terlalu banyak");

test.each<[name: string, answers: unknown[], left: unknown[], sent: number, isSaved: boolean]>([
  ["that was made is found at once", [lost], [1], 1, true],
  ["whose line broke, and that is made some seconds later, is waited for", [new AsItComes(0)], [3, lost, 1], 1, true],
  ["that was made is found by the next press", [lost], [lost, 1], 1, true],
  ["of which nothing can be read isn't sent again", [lost], [lost], 1, false],
  ["that wasn't made can be sent again", [lost, { entity_id: 9 }], [3], 2, true],
  ["that the browser has sent twice is no refusal", [tooMany], [1], 1, true],
  ["that is refused, as some pieces went back elsewhere, stays refused", [tooMany], [2], 2, false],
])("a return of two pieces %s", async (_name, answers, left, sent, isSaved) => {
  jest.useFakeTimers({ doNotFake: ["setImmediate", "queueMicrotask", "nextTick"] });
  const shop = testShop({
    "POST rest/V1/returns/save": inTurn(...answers),
    "GET rest/V1/rma/item-qty/10/available": inTurn(...left),
  });
  await signInDevice();
  const onSaved = jest.fn();
  const { result } = await renderHook(() => useReturnRequest({ entity_id: 900 }, onSaved), { wrapper: shop.wrapper });
  const choice = { item: { item_id: 10 }, available: 3, quantity: "2", reason: RETURN_RESOLUTION[0] };
  await act(() => {
    result.current.pickAddress(address);
    result.current.change(0, choice);
  });
  for (let press = 0; press < 2 && onSaved.mock.calls.length === 0; press++) {
    await act(async () => {
      result.current.submit();
      await settled();
      await jest.advanceTimersByTimeAsync(20_000);
    });
  }
  jest.useRealTimers();
  expect([shop.sent(/POST/).length, onSaved.mock.calls.length]).toEqual([sent, isSaved ? 1 : 0]);
  expect(result.current.choices).toEqual([choice]);
});
