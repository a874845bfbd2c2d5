import { act, renderHook } from "@testing-library/react-native";
import { RETURN_RESOLUTION } from "../../../config/orderConstants";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import {
  createErrorResponse,
  flushPendingWork,
  RawResponse,
  respondInTurn,
  signInTestMember,
  testShop,
} from "../../../data/testShop";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { useReturnRequestForm } from "./useReturnRequestForm";

const address = {
  firstname: "Siti",
  lastname: "Aminah",
  city: "Bandung",
  telephone: "0813",
  region: { region: "Jawa Barat" },
  extension_attributes: { city_id: 21 },
};
const noResponse = createErrorResponse(504);
const connectionLost = new RawResponse(0);
const quantityRejected = createErrorResponse(400, "Terlalu banyak");

const createChoice = (available: number) => ({
  item: { item_id: 10 },
  available,
  quantity: "2",
  reason: RETURN_RESOLUTION[0],
});

// The shopper returns 2 out of 3 items.
const leftAfterRequest = 3 - 2;
const leftAfterLostRequest = 3;
const leftAfterOtherReturn = 3 - 1;

async function openForm({ wrapper }: ReturnType<typeof testShop>, onSaved: () => void, available: number) {
  const form = await renderHook(() => useReturnRequestForm({ entity_id: 900 }, onSaved), { wrapper });
  await act(() => {
    form.result.current.pickAddress(address);
    form.result.current.updateChoice(0, createChoice(available));
  });
  return form;
}

const submitAndWait = ({ result }: Awaited<ReturnType<typeof openForm>>, seconds: number) =>
  act(async () => {
    result.current.submit();
    await flushPendingWork();
    await jest.advanceTimersByTimeAsync(seconds * 1000);
  });

test.each<[name: string, saveResponses: unknown[], quantityResponses: unknown[], sentCount: number, isSaved: boolean]>([
  ["finds a received request after a lost response", [noResponse], [leftAfterRequest], 1, true],
  [
    "waits for a request that arrives after a lost connection",
    [connectionLost],
    [leftAfterLostRequest, noResponse, leftAfterRequest],
    1,
    true,
  ],
  ["finds a received request on the second attempt", [noResponse], [noResponse, leftAfterRequest], 1, true],
  ["doesn't repeat a request whose outcome is unknown", [noResponse], [noResponse], 1, false],
  ["repeats a request that wasn't received", [noResponse, { entity_id: 9 }], [leftAfterLostRequest], 2, true],
  [
    "ignores the rejection of a request that the browser has sent twice",
    [quantityRejected],
    [leftAfterRequest],
    1,
    true,
  ],
  ["fails if another request has reduced the available quantity", [quantityRejected], [leftAfterOtherReturn], 2, false],
])("%s", async (_name, saveResponses, quantityResponses, sentCount, isSaved) => {
  const shop = testShop({
    "POST rest/V1/returns/save": respondInTurn(...saveResponses),
    "GET rest/V1/rma/item-qty/10/available": respondInTurn(...quantityResponses),
  });
  await signInTestMember();
  await new StorageGateway().clear(MEMORY_GATEWAY.SENT_RETURN_REQUESTS);
  const onSaved = jest.fn();
  const form = await openForm(shop, onSaved, 3);
  // The first attempt waits for the pending request. The second one doesn't, so one second is enough.
  for (const seconds of [20, 1]) {
    if (onSaved.mock.calls.length > 0) break;
    await submitAndWait(form, seconds);
  }
  expect(shop.sent(/POST/)).toHaveLength(sentCount);
  expect(onSaved).toHaveBeenCalledTimes(isSaved ? 1 : 0);
  expect(form.result.current.choices).toEqual([createChoice(3)]);
});

test.each([
  ["leaving the form", false],
  ["reloading the page", true],
])("recognises a pending request after %s, and then accepts another one", async (_name, isReloaded) => {
  let available = 6;
  const save = async () => {
    await new Promise((resolve) => setTimeout(resolve, 8000));
    available -= 2;
    return { entity_id: 9 };
  };
  const responses = { "POST rest/V1/returns/save": save, "GET rest/V1/rma/item-qty/10/available": () => available };
  const shop = testShop(responses);
  await signInTestMember();
  const onSaved = jest.fn();

  const first = await openForm(shop, onSaved, available);
  await submitAndWait(first, 3);
  await first.unmount();
  const second = await openForm(isReloaded ? testShop(responses) : shop, onSaved, available);
  await submitAndWait(second, 20);
  expect(available).toBe(4);
  expect(onSaved).not.toHaveBeenCalled();
  expect(second.result.current.choices).toEqual([createChoice(4)]);
  await submitAndWait(second, 20);
  expect(available).toBe(2);
  expect(onSaved).toHaveBeenCalledTimes(1);
});
