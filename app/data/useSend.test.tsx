import { act, renderHook } from "@testing-library/react-native";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Customer } from "../domain/member/memberRecords";
import { updateProfile } from "../state/customer";
import { putReOrder } from "../state/order";
import { signOut } from "./signOut";
import { errorResponse, flushPendingWork, type testShop as Shop, testShop } from "./testShop";
import { useSend } from "./useSend";

type Sent = { body?: unknown };

async function openScreen(shop: ReturnType<typeof Shop>) {
  const heard: string[] = [];
  const { result, unmount } = await renderHook(
    () =>
      useSend(putReOrder, {
        success: (_answer, id) => heard.push(`${id} ordered`),
        error: ({ message }, id) => heard.push(`${id}: ${message}`),
      }),
    { wrapper: shop.wrapper },
  );
  return { heard, screen: () => result.current, unmount };
}

const reorders = {
  "PUT rest/V1/orders/mine/1/re-order": true,
  "PUT rest/V1/orders/mine/2/re-order": errorResponse(400, "Stok habis"),
};

test("every change of a screen is sent once and ends once; a second press with the same content does nothing", async () => {
  const shop = testShop(reorders);
  CustomerHelper.setSignedIn(true);
  const { heard, screen } = await openScreen(shop);
  await act(async () => {
    for (const id of [1, 1, 2]) screen().send(id);
    await flushPendingWork();
  });
  expect(shop.sent(/PUT/)).toEqual(Object.keys(reorders));
  expect(heard).toEqual(["1 ordered", "2: Stok habis"]);
  expect(screen().isBusy).toBe(false);
});

test("a sign-out ends what the member has sent; and a closed screen hears no success", async () => {
  const late = Promise.withResolvers();
  const shop = testShop({ ...reorders, "PUT rest/V1/orders/mine/1/re-order": late.promise });
  CustomerHelper.setSignedIn(true);
  const [open, closed] = [await openScreen(shop), await openScreen(shop)];
  await act(async () => {
    open.screen().send(1);
    closed.screen().send(1);
    await closed.unmount();
    signOut();
    late.resolve(true);
    await flushPendingWork();
  });
  expect([open.screen().isBusy, open.heard, closed.heard]).toEqual([false, [], []]);
});

test("who has left hears that a change failed, and nothing of what was only read", async () => {
  const left = Promise.withResolvers();
  const { wrapper } = testShop(
    Object.fromEntries(Object.entries(reorders).map(([request, answer]) => [request, left.promise.then(() => answer)])),
  );
  CustomerHelper.setSignedIn(true);
  const heard: string[] = [];
  for (const isReadOnly of [false, true]) {
    const error = ({ message }: { message: string }) => heard.push(message);
    const success = () => heard.push("success");
    const { result, unmount } = await renderHook(() => useSend(putReOrder, { success, error, isReadOnly }), {
      wrapper,
    });
    await act(async () => {
      for (const id of [1, 2]) result.current.send(id);
      await unmount();
    });
  }
  left.resolve(true);
  await flushPendingWork();
  expect(heard).toEqual(["Stok habis"]);
});

test("of two addresses that are added quickly none is lost", async () => {
  let siti: Customer = { id: 7, firstname: "Siti", lastname: "Aminah", email: "siti@contoh.id", addresses: [] };
  const save = ({ body }: Sent) => {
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

test("a function runs once at a time", async () => {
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
