import { PickupStoreHelper } from "./PickupStoreHelper";

test.each([
  ["021-5550-106", "021-5550-106"],
  ["(021) 555.0106/07", "(021) 555.0106/07"],
  ["021-5550-106 / 021-5551-106", "0000000000"],
  ["021-5550-106 ext. 7", "0000000000"],
  ["", "0000000000"],
  [undefined, "0000000000"],
])("sends the store's phone number %p as %p", (phone, telephone) => {
  expect(new PickupStoreHelper({ source_code: "JKT02", phone }).getAddress()).toMatchObject({ telephone });
});

test("replaces the characters of the contact's name that the back end rejects", () => {
  const store = { source_code: "JKT02", contact_name: "Rina/Nu'aim @ Lt. 2" };
  const name = "Rina Nu'aim   Lt. 2";
  expect(new PickupStoreHelper(store).getAddress()).toMatchObject({ firstname: name, lastname: name });
});

test("sends the store's name if there is no contact, and an empty province if it is missing", () => {
  const address = new PickupStoreHelper({ source_code: "JKT02", name: "Kelvanti Menteng", region_id: "" }).getAddress();
  expect(address).toMatchObject({ firstname: "Kelvanti Menteng", lastname: "Kelvanti Menteng" });
  expect(address).toMatchObject({ region: "", region_id: 0 });
});
