/*
 * Runs profile changes against a scripted shop and checks the requests that result, the messages
 * shown and the profile left in the state. The first profile response fills the state at sign-in;
 * a change then loads the profile again, compares it with that state and sends the whole record
 * back. Scripted responses are therefore used up in order, and one extra request shifts the rest.
 * Postponed changes are kept per member id outside the store, and the fixtures share id 57, so the
 * order of attempts within a test matters.
 */
import { toAddressFormValues, toAddressRecord, toAreaOption } from "../../domain/member/address";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { Customer } from "../../domain/member/memberRecords";
import type { ProfileChange } from "../../domain/member/profileChange";
import { appEvents } from "../../platform/appEvents";
import { reloadProfile, selectCustomer, updateProfile, updateTavoProfile } from "../../state/customer";
import { getString } from "../../theme/getString";
import { sendRequest } from "../sendRequest";
import { signOutAfterPendingChanges } from "../signOut";
import {
  createErrorResponse,
  flushPendingWork,
  RawResponse,
  respondInTurn,
  signInTestMember,
  testShop,
} from "../testShop";

/**
 * Home is the default, so a change to address 2 really alters the record.
 */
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

/** The first profile request returns `sari`. The later ones return `profileResponses`. */
async function openAccount(profileResponses: unknown[], saveResponse: unknown) {
  // Tests rely on the last scripted response being repeated when the list is used up. Both save
  // addresses take the same `saveResponse`, so a sequence made by `respondInTurn` is shared
  // between them.
  const shop = testShop({
    "GET rest/V1/customers/me": respondInTurn(sari, ...profileResponses),
    "PUT rest/V1/customers/me": saveResponse,
    "PUT rest/V1/tavoCustomers": saveResponse,
  });
  await signInTestMember();
  shop.store.dispatch(reloadProfile());
  // The profile must be in the state before a test starts. Without a known profile, the epic
  // accepts whatever it loads as complete.
  await flushPendingWork();
  // Filters at the time of the call, because the list of requests grows during a test.
  return { ...shop, getSaveRequests: () => shop.requests.filter(({ request }) => request.startsWith("PUT")) };
}

const changes: ProfileChange[] = [{ defaultAddressId: 2 }, { address: { city: "Bali" } }, { wantsNewsletter: true }];
const isRejected = (change: Promise<unknown>) =>
  change.then(
    () => false,
    () => true,
  );

// The empty record fails because it has no id. The other rows have an id but lack data that the
// state knows from `sari`, such as her two addresses, so sending them back could delete it.
test.each([
  ["an empty record", {}],
  ["another member's profile", { ...sari, id: 58 }],
  ["no phone number", { ...sari, custom_attributes: [{ attribute_code: "card_number", value: "1" }] }],
  ["no list of addresses", { ...sari, addresses: undefined }],
  ["null instead of the addresses", { ...sari, addresses: null }],
  ["an empty record instead of the addresses", { ...sari, addresses: {} }],
  ["an empty list of addresses", { ...sari, addresses: [] }],
])("saves no change if the latest profile contains %s", async (_name, response) => {
  // These are functions because a change may start only after its own account is open.
  const actions = [
    ...changes.map((change) => () => sendRequest(updateProfile, change)),
    () => sendRequest(updateTavoProfile, { name: "Siti" }),
  ];
  for (const runAction of actions) {
    // Each action needs a new account. A refused change reloads the profile, so a second action
    // would compare the incomplete profile with itself and be saved.
    const { getSaveRequests } = await openAccount([response], sari);
    // The array is evaluated from left to right, so the requests are read after the change has
    // settled.
    expect([await isRejected(runAction()), getSaveRequests()]).toEqual([true, []]);
    await flushPendingWork();
  }
});

test("shows that the profile was changed on another device, and saves the second attempt", async () => {
  // The empty list is refused at first, because the state still knows two addresses. The reload
  // then makes the empty list the known one, and the same change passes.
  const { getSaveRequests } = await openAccount([{ ...sari, addresses: [] }], sari);
  const add = () => sendRequest(updateProfile, { address: { city: "Bali" } });
  await expect(add()).rejects.toEqual({ message: getString("profileChangedElsewhere") });
  // Lets the reload that follows the failure reach the state before the second attempt.
  await flushPendingWork();
  await add();
  // The new address becomes the default because the list was empty.
  expect(getSaveRequests()).toMatchObject([
    { body: { customer: { addresses: [{ city: "Bali", default_shipping: true }] } } },
  ]);
});

test("keeps the latest email address and phone number, but sends no empty date of birth, when the name changes", async () => {
  const newest = { ...sari, email: "baru@contoh.id", custom_attributes: phone("0822") };
  const { getSaveRequests } = await openAccount([newest], { outcome_code: 0 });
  await sendRequest(updateTavoProfile, { name: "Siti Dewi" });
  expect(getSaveRequests()[0]?.body).toMatchObject({
    tavo_customer: { name: "Siti Dewi", email_address: "baru@contoh.id", mobile_number: "0822" },
  });
  // `toMatchObject` ignores additional properties, so the absence needs its own check.
  expect(getSaveRequests()[0]?.body).not.toHaveProperty("tavo_customer.birth_date");
});

/** The company's website saves names, phone numbers and addresses in these forms. */
const suharto = {
  ...sari,
  firstname: "Suharto",
  lastname: ".",
  custom_attributes: phone("+6281295550142"),
  addresses: [
    {
      id: 901,
      firstname: "Suharto",
      lastname: ".",
      telephone: "0812-9555-0142",
      street: ["Jl. Melati No. 12", "Blok C3, RT 01/RW 02"],
      city: "Bandung",
      postcode: "40111",
      country_id: "ID",
      region: { region_code: "ID-JB", region: "Jawa Barat", region_id: 545 },
      region_id: 545,
      vat_id: null,
      extension_attributes: { floor: 3 },
    },
    { id: 902, firstname: "Suharto", lastname: ".", telephone: "", street: ["Jl. Lama No. 1"], city: "Bandung" },
  ],
};

test("sends unchanged data from the website as it is saved", async () => {
  const { store, getSaveRequests } = await openAccount([suharto], suharto);
  // Replaces `sari`, which `openAccount` loaded, with the website's data.
  await sendRequest(reloadProfile);
  const [home] = selectCustomer(store.getState()).data?.addresses ?? [];
  const form = toAddressFormValues(home);
  expect(form).toMatchObject({
    name: "Suharto",
    phone: { dialCode: "+62", number: "081295550142" },
    street: "Jl. Melati No. 12, Blok C3, RT 01/RW 02",
  });
  // The website saves no ids of the city and the district, so the member has to select both.
  const values = { ...form, city: toAreaOption(21, { name: "Bandung" }), district: toAreaOption(2100, {}) };
  // The original address is passed along to restore what the form shows differently or not at all.
  // The form's number 081295550142 goes back as 0812-9555-0142, the street as two lines, and
  // `vat_id` and `extension_attributes` are kept.
  await sendRequest(updateProfile, { address: toAddressRecord({ ...values, postcode: "40112" }, home) });
  await sendRequest(updateTavoProfile, { gender: 1 });
  const [savedHome, savedOffice] = suharto.addresses;
  expect(getSaveRequests()).toMatchObject([
    { body: { customer: { addresses: [{ ...savedHome, postcode: "40112" }, savedOffice] } } },
    { body: { tavo_customer: { name: "Suharto", mobile_number: "+6281295550142" } } },
  ]);
});

const phoneMissing = new RawResponse(
  400,
  JSON.stringify({ message: '"%fieldName" is required. Enter and try again.', parameters: { fieldName: "telephone" } }),
);

// Address 902 has an empty telephone, so it blocks the new address in Bali. That change is
// postponed and sent again with the correction.
test("names an incomplete address that blocks a change, and saves both together", async () => {
  const { getSaveRequests } = await openAccount([suharto], respondInTurn(phoneMissing, suharto));
  await expect(sendRequest(updateProfile, { address: { city: "Bali" } })).rejects.toMatchObject({
    message: getString("incompleteAddress", { address: "Kantor, Jl. Lama No. 1" }),
  });
  await sendRequest(updateProfile, { address: { id: 902, telephone: "0811" } });
  // The successful save cleared the postponed changes. The profile response still lacks Bali, so a
  // change sent again by mistake would show up here.
  await sendRequest(updateProfile, { wantsNewsletter: true });
  const getSentAddresses = ({ body }: { body?: unknown }) => (body as { customer: Customer }).customer.addresses;
  const [, completed, later] = getSaveRequests().map(getSentAddresses);
  expect(completed).toMatchObject([{ id: 901 }, { id: 902, telephone: "0811" }, { city: "Bali" }]);
  expect(later).toEqual(suharto.addresses);
});

test("names the address whose province was deleted, although the translated message lacks the value", async () => {
  const message = 'Nilai "nilai%" tidak valid diberikan untuk bidang %fieldName.';
  // The address can be found only through the parameters: 545 is the `region_id` of address 901,
  // although the change concerns 902.
  const body = { message, parameters: { fieldName: "regionId", value: "545" } };
  await openAccount([suharto], new RawResponse(400, JSON.stringify(body)));
  await expect(sendRequest(updateProfile, { address: { id: 902, telephone: "0811" } })).rejects.toMatchObject({
    message: getString("incompleteAddress", { address: "Kantor, Jl. Melati No. 12, Blok C3, RT 01/RW 02" }),
  });
});

test("names an address whose name is no longer accepted, unless the member has just typed such a name", async () => {
  const nameRejected = createErrorResponse(400, "First Name is not valid!");
  const [home] = suharto.addresses;
  const member = { ...suharto, addresses: [{ ...home, firstname: "Suharto (Kantor)" }] };
  const { getSaveRequests } = await openAccount(
    [member],
    respondInTurn(nameRejected, nameRejected, nameRejected, member),
  );
  await expect(sendRequest(updateProfile, { address: { city: "Bali" } })).rejects.toMatchObject({
    message: getString("addressNameNotAccepted", { address: "Kantor, Jl. Melati No. 12, Blok C3, RT 01/RW 02" }),
  });
  // The typed name itself is at fault here, so the error passes through and the postponed Bali
  // address is kept. The last request proves that.
  for (const address of [{ id: 901, firstname: "Suharto / Ani" }, { firstname: "Ani (Rumah)" }]) {
    const change = sendRequest(updateProfile, { address });
    await expect(change).rejects.toMatchObject({ message: getString("nameNotAccepted") });
  }
  await sendRequest(updateProfile, { address: { id: 901, firstname: "Suharto" } });
  expect(getSaveRequests().at(-1)).toMatchObject({
    body: { customer: { addresses: [{ id: 901, firstname: "Suharto" }, { city: "Bali" }] } },
  });
});

const noResponse = createErrorResponse(504);

test("saves the latest version of postponed changes, also after a server error", async () => {
  // Four changes are rejected with one request each, the newsletter change uses both 504
  // responses, and the final change succeeds: 4 + 2 + 1 = 7.
  const saveResponses = respondInTurn(...Array(4).fill(phoneMissing), noResponse, noResponse, suharto);
  const { getSaveRequests } = await openAccount([suharto], saveResponses);
  for (const change of [
    { address: { city: "Bali" }, formId: "new" },
    { removedAddressId: 901 },
    { address: { city: "Ubud" }, formId: "new" },
    // The form doesn't show this change when the member opens the same address again.
    { address: { id: 901, city: "Depok" } },
    { wantsNewsletter: true },
  ]) {
    expect(await isRejected(sendRequest(updateProfile, change))).toBe(true);
  }
  await sendRequest(updateProfile, { address: { id: 901, postcode: "40112" } });
  // Ubud replaced Bali because both have the same `formId`. The change to Depok replaced the
  // removal of 901, and the last change replaced Depok, so the city is Bandung again. The 504
  // responses left the postponed Ubud address in place.
  expect(getSaveRequests().at(-1)).toMatchObject({
    body: { customer: { addresses: [{ id: 901, city: "Bandung", postcode: "40112" }, { id: 902 }, { city: "Ubud" }] } },
  });
});

test.each([
  ["repeats a change without a response", [noResponse, true], "done"],
  ["shows that the outcome is unknown after two attempts", [noResponse], getString("changeOutcomeUnknown")],
  ["doesn't repeat a rejected change", [createErrorResponse(400, "Email sudah terdaftar")], "Email sudah terdaftar"],
])("%s", async (_name, responses, expectedOutcome) => {
  for (const change of [
    () => sendRequest(updateTavoProfile, { name: "Siti Dewi" }),
    () => sendRequest(updateProfile, changes[0] ?? {}),
  ]) {
    // The sequence is created inside the loop so that both kinds of change start with the first
    // response.
    const { getSaveRequests } = await openAccount([sari], respondInTurn(...responses));
    expect(
      await change().then(
        () => "done",
        ({ message }) => message,
      ),
    ).toBe(expectedOutcome);
    // A missing response leads to one repetition, a rejection to none.
    expect(getSaveRequests()).toHaveLength(responses[0] === noResponse ? 2 : 1);
  }
});

test("keeps the other addresses if the response to a removal contains none", async () => {
  // The save response lacks the office address, so the epic loads the profile once more. If that
  // fails with 504, it uses the record it sent, which gives the same list.
  for (const profileResponses of [
    [sari, { ...sari, addresses: [office] }],
    [sari, noResponse],
  ]) {
    const { store } = await openAccount(profileResponses, { ...sari, addresses: [] });
    await sendRequest(updateProfile, { removedAddressId: 1 });
    expect(selectCustomer(store.getState()).data?.addresses).toEqual([office]);
  }
});

test("removes an address that was deleted on another device instead of making it the default", async () => {
  const { store, getSaveRequests } = await openAccount([{ ...sari, addresses: [home] }], sari);
  await expect(sendRequest(updateProfile, { defaultAddressId: 2 })).rejects.toEqual({
    message: getString("addressDeleted"),
  });
  // The latest profile replaces the known one although the change failed, so the deleted address
  // leaves the state without a save request.
  expect([selectCustomer(store.getState()).data?.addresses, getSaveRequests()]).toEqual([[home], []]);
});

test("signs out after earlier changes are saved", async () => {
  const lateProfile = Promise.withResolvers();
  const { getSaveRequests } = await openAccount([lateProfile.promise], sari);
  const savedChanges = [
    sendRequest(updateProfile, { defaultAddressId: 2 }),
    sendRequest(updateProfile, { wantsNewsletter: true }),
  ];
  // Not awaited yet, because signing out waits for the profile response that is still held back.
  const signingOut = signOutAfterPendingChanges();
  await flushPendingWork();
  expect(CustomerHelper.isSignedIn()).toBe(true);
  lateProfile.resolve(sari);
  await Promise.all([...savedChanges, signingOut]);
  expect([getSaveRequests().length, CustomerHelper.isSignedIn()]).toEqual([2, false]);
});

test("signs out without a connection, and shows that changes may be lost", async () => {
  const showMessage = jest.fn();
  const stopListening = appEvents.on("failure", showMessage);
  await openAccount([new Promise(() => {})], sari);
  // The profile request stays pending for good, so this change can't finish. The empty handler
  // keeps a rejection from failing the test.
  void sendRequest(updateProfile, { wantsNewsletter: true }).catch(() => {});
  const signingOut = signOutAfterPendingChanges();
  // Signing out must stop waiting within these ten seconds of fake time, or the next line would
  // hang.
  await jest.advanceTimersByTimeAsync(10_000);
  await signingOut;
  expect(CustomerHelper.isSignedIn()).toBe(false);
  expect(showMessage).toHaveBeenCalledWith(getString("changeOutcomeUnknown"));
  stopListening();
});
