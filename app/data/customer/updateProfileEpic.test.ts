import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { ProfileChange } from "../../domain/member/profileChange";
import { appEvents } from "../../platform/appEvents";
import { getProfile, selectCustomer, updateProfile, updateTavoProfile } from "../../state/customer";
import { getString } from "../../theme/getString";
import { sendRequest } from "../sendRequest";
import { signOutAfterPendingChanges } from "../signOut";
import { errorResponse, flushPendingWork, respondInTurn, signInTestMember, testShop } from "../testShop";

const [home, office] = [
  { id: 1, city: "Bandung", default_shipping: true },
  { id: 2, city: "Jakarta", default_shipping: false },
];
const phone = (value: string) => [{ attribute_code: "phone_number", value }];
const sari = {
  id: 57,
  email: "sari@contoh.id",
  firstname: "Sari",
  lastname: "Dewi",
  addresses: [home, office],
  custom_attributes: phone("0811"),
};

/** Signs in a member whose profile is loaded. `reads` and `save` are the responses to later requests. */
async function openAccount(reads: unknown[], save: unknown) {
  const shop = testShop({
    "GET rest/V1/customers/me": respondInTurn(sari, ...reads),
    "PUT rest/V1/customers/me": save,
    "PUT rest/V1/tavoCustomers": save,
  });
  await signInTestMember();
  shop.store.dispatch(getProfile(true));
  await flushPendingWork();
  return { ...shop, saves: () => shop.requests.filter(({ request }) => request.startsWith("PUT")) };
}

const incompleteProfiles = [undefined, null, {}, []].map((addresses) => ({ ...sari, addresses }));
const changes: ProfileChange[] = [{ defaultAddressId: 2 }, { address: { city: "Bali" } }, { isSubscribed: true }];
const isRejected = (change: Promise<unknown>) =>
  change.then(
    () => false,
    () => true,
  );

test.each([
  {},
  { ...sari, id: 58 },
  { ...sari, custom_attributes: [{ attribute_code: "card_number", value: "1" }] },
  ...incompleteProfiles,
])("no change is saved over an answer like %j", async (answer) => {
  const presses = [
    ...changes.map((change) => () => sendRequest(updateProfile, change)),
    () => sendRequest(updateTavoProfile, { name: "Siti" }),
  ];
  for (const press of presses) {
    const { saves } = await openAccount([answer], sari);
    expect([await isRejected(press()), saves()]).toEqual([true, []]);
    await flushPendingWork();
  }
});

test("what another phone has taken away is told, and stops no second try", async () => {
  const { saves } = await openAccount([{ ...sari, addresses: [] }], sari);
  const add = () => sendRequest(updateProfile, { address: { city: "Bali" } });
  await expect(add()).rejects.toEqual({ message: getString("profileChangedElsewhere") });
  await flushPendingWork();
  await add();
  expect(saves()).toMatchObject([{ body: { customer: { addresses: [{ city: "Bali", default_shipping: true }] } } }]);
});

test("who changes the name keeps the e-mail address and the number of now", async () => {
  const newest = { ...sari, email: "baru@contoh.id", custom_attributes: phone("0822") };
  const { saves } = await openAccount([newest], { outcome_code: 0 });
  await sendRequest(updateTavoProfile, { name: "Siti Dewi" });
  expect(saves()[0]?.body).toMatchObject({
    tavo_customer: { name: "Siti Dewi", email_address: "baru@contoh.id", mobile_number: "0822" },
  });
});

const lost = errorResponse(504);

test.each([
  ["is sent once more", [lost, true], "done"],
  ["twice is uncertain", [lost], getString("changeOutcomeUnknown")],
  ["but a refusal isn't", [errorResponse(400, "Email sudah terdaftar")], "Email sudah terdaftar"],
])("a change without an answer %s", async (_name, answers, end) => {
  for (const change of [
    () => sendRequest(updateTavoProfile, { name: "Siti Dewi" }),
    () => sendRequest(updateProfile, changes[0] ?? {}),
  ]) {
    const { saves } = await openAccount([sari], respondInTurn(...answers));
    expect(
      await change().then(
        () => "done",
        ({ message }) => message,
      ),
    ).toBe(end);
    expect(saves()).toHaveLength(answers[0] === lost ? 2 : 1);
  }
});

test("addresses that an answer lacks are still in the book", async () => {
  for (const reads of [
    [sari, { ...sari, addresses: [office] }],
    [sari, lost],
  ]) {
    const { store } = await openAccount(reads, { ...sari, addresses: [] });
    await sendRequest(updateProfile, { removedAddressId: 1 });
    expect(selectCustomer(store.getState()).data?.addresses).toEqual([office]);
  }
});

test("an address that is gone elsewhere is gone here, too, and can't become the main one", async () => {
  const { store, saves } = await openAccount([{ ...sari, addresses: [home] }], sari);
  await expect(sendRequest(updateProfile, { defaultAddressId: 2 })).rejects.toEqual({
    message: getString("addressDeleted"),
  });
  expect([selectCustomer(store.getState()).data?.addresses, saves()]).toEqual([[home], []]);
});

test("a sign-out waits for the changes before it", async () => {
  const late = Promise.withResolvers();
  const { saves } = await openAccount([late.promise], sari);
  const changing = [
    sendRequest(updateProfile, { defaultAddressId: 2 }),
    sendRequest(updateProfile, { isSubscribed: true }),
  ];
  const leaving = signOutAfterPendingChanges();
  await flushPendingWork();
  expect(CustomerHelper.isSignedIn()).toBe(true);
  late.resolve(sari);
  await Promise.all([...changing, leaving]);
  expect([saves().length, CustomerHelper.isSignedIn()]).toEqual([2, false]);
});

test("a dead line keeps nobody signed in, and the shopper hears of what may be lost", async () => {
  const report = jest.fn();
  const stop = appEvents.on("failure", report);
  await openAccount([new Promise(() => {})], sari);
  void sendRequest(updateProfile, { isSubscribed: true }).catch(() => {});
  const leaving = signOutAfterPendingChanges();
  await jest.advanceTimersByTimeAsync(10_000);
  await leaving;
  expect(CustomerHelper.isSignedIn()).toBe(false);
  expect(report).toHaveBeenCalledWith(getString("changeOutcomeUnknown"));
  stop();
});
