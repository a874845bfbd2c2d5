import { MemoryGateway } from "../../gateway/MemoryGateway";
import { CustomerHelper } from "./CustomerHelper";
import type { Address, Customer } from "./memberRecords";

beforeEach(() => MemoryGateway.clear());

const customer = (members: Partial<Customer>): Customer => ({
  id: 57,
  firstname: "",
  lastname: "",
  email: "",
  ...members,
});

test("who waits gets the first decision, who asks later the latest", async () => {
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

test("user id and card number are texts, empty when unknown", () => {
  expect([CustomerHelper.userId(), CustomerHelper.userCardNumber()]).toEqual(["", ""]);
  CustomerHelper.setUserId(57);
  expect(CustomerHelper.userId()).toBe("57");
});

test.each([
  ["0811", "+62811"],
  ["811", "+62811"],
  ["", ""],
])("phone number %p is %p for the world", (value, number) => {
  const custom_attributes = [{ attribute_code: "phone_number", value }];
  expect(new CustomerHelper(customer({ custom_attributes })).getInternalPhoneNumber()).toBe(number);
});

test("the default address is the marked one, else the first", () => {
  const addresses = [{ id: 1 }, { id: 2, default_shipping: true }];
  expect(new CustomerHelper(customer({ addresses })).getDefaultAddress()?.id).toBe(2);
  expect(new CustomerHelper(customer({ addresses: [{ id: 1 }] })).getDefaultAddress()?.id).toBe(1);
  expect(new CustomerHelper().getDefaultAddress()).toBeUndefined();
});

test("checkout gets an address with the region's name and without its id", () => {
  const address = { id: 3, default_shipping: true, region: { region: "Jawa Barat", region_id: 9 }, city: "Bandung" };
  expect(new CustomerHelper().getCheckoutAddress(address)).toEqual({ region: "Jawa Barat", city: "Bandung" });
  expect(new CustomerHelper().getCheckoutAddress({})).toBeNull();
});

const home: Address = { id: 1, street: ["Jl. Melati"] };
const office: Address = { id: 2, street: ["Jl. Cikini"], default_shipping: true };
const member = customer({ addresses: [home, office] });

test.each<[string, Customer | undefined, Address | undefined, Address | undefined]>([
  ["the default one until another is picked", member, undefined, office],
  ["the picked one in its newest version", member, { ...home, street: ["before"] }, home],
  ["none once the picked one is deleted", member, { id: 3 }, undefined],
  ["the picked one while the profile is loaded anew", undefined, home, home],
  ["a guest's, which is in no profile", undefined, { street: ["Jl. Braga"] }, { street: ["Jl. Braga"] }],
])("the address in use is %s", (_name, profile, picked, expected) => {
  expect(new CustomerHelper(profile).getAddressInUse(picked)).toEqual(expected);
});
