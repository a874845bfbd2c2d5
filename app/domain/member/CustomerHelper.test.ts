import { MemoryGateway } from "../../gateway/MemoryGateway";
import { CustomerHelper } from "./CustomerHelper";
import type { Address, Customer } from "./memberRecords";

beforeEach(() => MemoryGateway.clear());

const customer = (fields: Partial<Customer>): Customer => ({
  id: 57,
  firstname: "",
  lastname: "",
  email: "",
  ...fields,
});

test("checkSignedIn waits until the session is known, and later returns its newest state", async () => {
  const early = CustomerHelper.checkSignedIn();
  const seen: boolean[] = [];
  const stop = CustomerHelper.onSignedInChange(() => seen.push(CustomerHelper.isSignedIn()));

  CustomerHelper.setSignedIn(true);
  CustomerHelper.setSignedIn(false);
  stop();
  CustomerHelper.setSignedIn(false);

  expect(await early).toBe(true);
  expect(await CustomerHelper.checkSignedIn()).toBe(false);
  expect(CustomerHelper.isSignedIn()).toBe(false);
  expect(seen).toEqual([true, false]);
});

test("returns the user's id and card number as texts, which are empty until they are known", () => {
  expect([CustomerHelper.userId(), CustomerHelper.userCardNumber()]).toEqual(["", ""]);
  CustomerHelper.setUserId(57);
  expect(CustomerHelper.userId()).toBe("57");
});

test.each([
  ["0811", "+62811"],
  ["811", "+62811"],
  ["+62 812-9555-0142", "+6281295550142"],
  ["0", ""],
  ["", ""],
])("adds the dial code to the phone number %p: %p", (value, number) => {
  const custom_attributes = [{ attribute_code: "phone_number", value }];
  expect(new CustomerHelper(customer({ custom_attributes })).getInternalPhoneNumber()).toBe(number);
});

test("uses the address that is marked as the default, or else the first one", () => {
  const addresses = [{ id: 1 }, { id: 2, default_shipping: true }];
  expect(new CustomerHelper(customer({ addresses })).getDefaultAddress()?.id).toBe(2);
  expect(new CustomerHelper(customer({ addresses: [{ id: 1 }] })).getDefaultAddress()?.id).toBe(1);
  expect(new CustomerHelper().getDefaultAddress()).toBeUndefined();
});

test("converts an address for the checkout", () => {
  const address = { id: 3, default_shipping: true, region: { region: "Jawa Barat", region_id: 9 }, city: "Bandung" };
  expect(new CustomerHelper().getCheckoutAddress(address)).toEqual({ region: "Jawa Barat", city: "Bandung" });
  expect(new CustomerHelper().getCheckoutAddress({})).toBeNull();
});

const home: Address = { id: 1, street: ["Jl. Melati"] };
const office: Address = { id: 2, street: ["Jl. Cikini"], default_shipping: true };
const member = customer({ addresses: [home, office] });

test.each<[string, Customer | undefined, Address | undefined, Address | undefined]>([
  ["the default address until another one is picked", member, undefined, office],
  ["the newest version of the picked address", member, { ...home, street: ["before"] }, home],
  ["no address after the picked one has been deleted", member, { id: 3 }, undefined],
  ["the picked address while the profile is loading", undefined, home, home],
  ["the address of a guest, who has no profile", undefined, { street: ["Jl. Braga"] }, { street: ["Jl. Braga"] }],
])("uses %s", (_name, profile, picked, expected) => {
  expect(new CustomerHelper(profile).getAddressInUse(picked)).toEqual(expected);
});
