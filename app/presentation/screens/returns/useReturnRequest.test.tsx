import { act, renderHook } from "@testing-library/react-native";
import { RETURN_RESOLUTION } from "../../../config/orderConstants";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import {
  errorResponse,
  flushPendingWork,
  RawResponse,
  respondInTurn,
  signInTestMember,
  testShop,
} from "../../../data/testShop";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { useReturnRequest } from "./useReturnRequest";

const address = {
  ...{ firstname: "Siti", lastname: ".", city: "Bandung", telephone: "0813" },
  region: { region: "Jawa Barat" },
  extension_attributes: { city_id: 21 },
};
const lost = errorResponse(504);
const tooMany = errorResponse(400, "Terlalu banyak");

const twoOf = (available: number) => ({
  ...{ item: { item_id: 10 }, available },
  ...{ quantity: "2", reason: RETURN_RESOLUTION[0] },
});

async function openForm({ wrapper }: ReturnType<typeof testShop>, onSaved: () => void, available: number) {
  const form = await renderHook(() => useReturnRequest({ entity_id: 900 }, onSaved), { wrapper });
  await act(() => {
    form.result.current.pickAddress(address);
    form.result.current.updateChoice(0, twoOf(available));
  });
  return form;
}

test.each<[name: string, answers: unknown[], left: unknown[], sent: number, isSaved: boolean]>([
  ["that was made is found at once", [lost], [1], 1, true],
  ["whose line broke, and that is made some seconds later, is waited for", [new RawResponse(0)], [3, lost, 1], 1, true],
  ["that was made is found by the next press", [lost], [lost, 1], 1, true],
  ["of which nothing can be read isn't sent again", [lost], [lost], 1, false],
  ["that wasn't made can be sent again", [lost, { entity_id: 9 }], [3], 2, true],
  ["that the browser has sent twice is no refusal", [tooMany], [1], 1, true],
  ["that is refused, as some pieces went back elsewhere, stays refused", [tooMany], [2], 2, false],
])("a return of two pieces %s", async (_name, answers, left, sent, isSaved) => {
  const shop = testShop({
    "POST rest/V1/returns/save": respondInTurn(...answers),
    "GET rest/V1/rma/item-qty/10/available": respondInTurn(...left),
  });
  await signInTestMember();
  await new StorageGateway().clear(MEMORY_GATEWAY.SENT_RETURNS);
  const onSaved = jest.fn();
  const { result } = await openForm(shop, onSaved, 3);
  // The second attempt ends sooner, because the shopper already knows that the outcome is unknown.
  for (const seconds of [20, 1]) {
    if (onSaved.mock.calls.length > 0) break;
    await act(async () => {
      result.current.submit();
      await flushPendingWork();
      await jest.advanceTimersByTimeAsync(seconds * 1000);
    });
  }
  expect([shop.sent(/POST/).length, onSaved.mock.calls.length]).toEqual([sent, isSaved ? 1 : 0]);
  expect(result.current.choices).toEqual([twoOf(3)]);
});

test.each([
  ["goes back", false],
  ["loads the page anew", true],
])("who %s during a return and sends it again reads of it, and then can send the next", async (_name, isNew) => {
  let left = 6;
  const save = async () => {
    await new Promise((resolve) => setTimeout(resolve, 8000));
    left -= 2;
    return { entity_id: 9 };
  };
  const answers = { "POST rest/V1/returns/save": save, "GET rest/V1/rma/item-qty/10/available": () => left };
  const shop = testShop(answers);
  await signInTestMember();
  const onSaved = jest.fn();
  const send = ({ result }: Awaited<ReturnType<typeof openForm>>, seconds: number) =>
    act(async () => {
      result.current.submit();
      await flushPendingWork();
      await jest.advanceTimersByTimeAsync(seconds * 1000);
    });

  const first = await openForm(shop, onSaved, left);
  await send(first, 3);
  await first.unmount();
  const second = await openForm(isNew ? testShop(answers) : shop, onSaved, left);
  await send(second, 20);
  expect([left, onSaved.mock.calls.length]).toEqual([4, 0]);
  expect(second.result.current.choices).toEqual([twoOf(4)]);
  await send(second, 20);
  expect([left, onSaved.mock.calls.length]).toEqual([2, 1]);
});
