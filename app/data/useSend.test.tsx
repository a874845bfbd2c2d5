import { act, renderHook } from "@testing-library/react-native";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Customer } from "../domain/member/memberRecords";
import { updateProfile } from "../state/customer";
import { putReOrder } from "../state/order";
import { signOut } from "./signOut";
import { createErrorResponse, flushPendingWork, type SentRequest, testShop } from "./testShop";
import { useSend } from "./useSend";

async function renderScreen(shop: ReturnType<typeof testShop>) {
  const outcomes: string[] = [];
  const { result, unmount } = await renderHook(
    () =>
      useSend(putReOrder, {
        success: (_response, id) => outcomes.push(`${id} ordered`),
        error: ({ message }, id) => outcomes.push(`${id}: ${message}`),
      }),
    { wrapper: shop.wrapper },
  );
  return { outcomes, getState: () => result.current, unmount };
}

const reorders = {
  "PUT rest/V1/orders/mine/1/re-order": true,
  "PUT rest/V1/orders/mine/2/re-order": createErrorResponse(400, "Stok habis"),
};

test("sends each change once, and ignores a second tap with the same content", async () => {
  const shop = testShop(reorders);
  CustomerHelper.setSignedIn(true);
  const { outcomes, getState } = await renderScreen(shop);
  await act(async () => {
    for (const id of [1, 1, 2]) getState().send(id);
    await flushPendingWork();
  });
  expect(shop.sent(/PUT/)).toEqual(Object.keys(reorders));
  expect(outcomes).toEqual(["1 ordered", "2: Stok habis"]);
  expect(getState().isBusy).toBe(false);
});

test("ignores responses after a sign-out, and reports no success to a closed screen", async () => {
  const late = Promise.withResolvers();
  const shop = testShop({ ...reorders, "PUT rest/V1/orders/mine/1/re-order": late.promise });
  CustomerHelper.setSignedIn(true);
  const [open, closed] = [await renderScreen(shop), await renderScreen(shop)];
  await act(async () => {
    open.getState().send(1);
    closed.getState().send(1);
    await closed.unmount();
    signOut();
    late.resolve(true);
    await flushPendingWork();
  });
  expect([open.getState().isBusy, open.outcomes, closed.outcomes]).toEqual([false, [], []]);
});

test("reports a failed change after the screen was closed, but not a failed read", async () => {
  const screensClosed = Promise.withResolvers();
  const lateResponses = Object.entries(reorders).map(([request, response]) => [
    request,
    screensClosed.promise.then(() => response),
  ]);
  const { wrapper } = testShop(Object.fromEntries(lateResponses));
  CustomerHelper.setSignedIn(true);
  const outcomes: string[] = [];
  for (const isReadOnly of [false, true]) {
    const error = ({ message }: { message: string }) => outcomes.push(message);
    const success = () => outcomes.push("success");
    const { result, unmount } = await renderHook(() => useSend(putReOrder, { success, error, isReadOnly }), {
      wrapper,
    });
    await act(async () => {
      for (const id of [1, 2]) result.current.send(id);
      await unmount();
    });
  }
  screensClosed.resolve(true);
  await flushPendingWork();
  expect(outcomes).toEqual(["Stok habis"]);
});

test("saves two addresses that are added quickly", async () => {
  let siti: Customer = { id: 7, firstname: "Siti", lastname: "Aminah", email: "siti@contoh.id", addresses: [] };
  const save = ({ body }: SentRequest) => {
    siti = (body as { customer: Customer }).customer;
    return siti;
  };
  const shop = testShop({ "GET rest/V1/customers/me": () => siti, "PUT rest/V1/customers/me": save });
  const { result } = await renderHook(() => useSend(updateProfile), { wrapper: shop.wrapper });
  await act(async () => {
    for (const city of ["Bandung", "Bali"]) result.current.send({ address: { city } });
    await flushPendingWork();
  });
  expect(siti.addresses?.map(({ city }) => city)).toEqual(["Bandung", "Bali"]);
});

test("never runs a function twice at the same time", async () => {
  const { wrapper } = testShop({});
  const steps = jest.fn(() => flushPendingWork());
  const { result } = await renderHook(() => useSend(steps), { wrapper });
  await act(async () => {
    result.current.send();
    result.current.send();
    await flushPendingWork();
  });
  expect(steps).toHaveBeenCalledTimes(1);
});
