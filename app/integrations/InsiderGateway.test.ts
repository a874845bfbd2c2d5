import { MEMORY_GATEWAY } from "../config/storageKeys";
import type { Product } from "../domain/catalog/Product";
import type { TavoCustomer } from "../domain/member/accountRecords";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Customer } from "../domain/member/memberRecords";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { type MarketingMessage, type MarketingMessageKind, marketing } from "../platform/marketing";
import { getRecordedCalls } from "../platform/recordedCalls";
import { InsiderGateway } from "./InsiderGateway";
import { openPushMessage } from "./openPushMessage";

jest.mock("./openPushMessage");

const customer = {
  id: 5,
  email: "ani@contoh.id",
  firstname: "Ani",
  gender: 4,
  custom_attributes: [
    { attribute_code: "phone_number", value: "0812" },
    { attribute_code: "card_number", value: "900123" },
  ],
} as Customer;

const getSentValues = (operation: string) =>
  getRecordedCalls()
    .filter((call) => call.operation === operation)
    .map(({ values }) => values);

beforeEach(() => {
  InsiderGateway.sendLogoutEvent();
  getRecordedCalls().length = 0;
});

test("identifies a member to the marketing service once until the next sign-out", () => {
  InsiderGateway.sendLoginEvent(customer);
  InsiderGateway.sendLoginEvent(customer, "ani@contoh.id", "User");
  expect(getSentValues("tag")).toEqual([]);
  expect(getSentValues("user.logIn")).toEqual([[{ email: "ani@contoh.id", userId: "@5", phone: "+62812" }]]);
  expect(getSentValues("user.gender")).toEqual([[1]]);
  expect(getSentValues("user.attribute")).toContainEqual(["vek_no", "int", 900123]);

  InsiderGateway.sendLogoutEvent();
  InsiderGateway.sendLoginEvent(customer);
  expect(getSentValues("user.logIn")).toHaveLength(2);
});

test.each([
  ["ani@contoh.id", "User", customer, "Email"],
  ["0812", "User", customer, "Phone"],
  ["0812", "facebook", customer, "Email"],
  ["0812", "facebook", { ...customer, email: "" }, "Phone"],
])("reports the kind of user name after a sign-in as %s with %s", (userName, loginType, member, type) => {
  InsiderGateway.sendLoginEvent(member, userName, loginType);
  expect(getSentValues("tag")[0]?.[1]).toContainEqual(["username_type", "text", type]);
});

test("reports the campaign and the referral code of a registration", () => {
  const member = { mobile_country_code: "+62", mobile_number: "812", gender_id: 1, referral_code: "BUDI" };
  InsiderGateway.sendRegisterEvent(member as TavoCustomer, { utmCampaign: "lebaran", utmSource: "ig" });
  expect(getSentValues("user.logIn")).toEqual([[{ userId: "@+62812", phone: "+62812" }]]);
  const attributes = getSentValues("user.attribute");
  expect(attributes).toContainEqual(["is_used_referal_code", "boolean", true]);
  expect(attributes).toContainEqual(["utm_campaign", "text", "lebaran"]);
  expect(attributes.map(([name]) => name)).not.toContain("utm_medium");
});

test("opens the last tapped message once, after the home page is visible", () => {
  let sendMessage: (kind: MarketingMessageKind, message: MarketingMessage) => void = () => {};
  jest.spyOn(marketing, "init").mockImplementation((_partner, _group, listener) => {
    sendMessage = listener;
  });
  InsiderGateway.setUp();
  sendMessage("notificationOpened", { data: { category: "1" } });
  sendMessage("buttonTapped", { data: { category: "2" } });
  sendMessage("messageSeen", { data: { category: "3" } });
  expect(openPushMessage).not.toHaveBeenCalled();

  MemoryGateway.set("HomeLoaded", true);
  InsiderGateway.handleInsiderDeeplink();
  InsiderGateway.handleInsiderDeeplink();
  expect(jest.mocked(openPushMessage).mock.calls).toEqual([[{ category: "2" }]]);
});

test("keeps the prices when products are converted for the service and back", () => {
  const product = { sku: "A1", name: "Blus", price: 80, original_price: 100, custom_attributes: [] };
  expect(InsiderGateway.insiderProductFromProduct(product)).toMatchObject({
    id: "A1",
    imageUrl: "image URL",
    unitPrice: 100,
    salePrice: 80,
    currency: "Rp",
  });
  expect(InsiderGateway.insiderProductFromProduct({ ...product, price: 100 })).not.toHaveProperty("salePrice");
  const fromCatalogue = { ...product, original_price: undefined };
  expect(InsiderGateway.insiderProductFromProduct(fromCatalogue)).toMatchObject({ unitPrice: 80 });
  const withVariants = { ...fromCatalogue, price: 0, extension_attributes: { final_price: "80.000000" } };
  expect(InsiderGateway.insiderProductFromProduct(withVariants)).toMatchObject({ unitPrice: 80 });

  const recommended = { item_id: "7", name: "Blus", image_url: "/a.jpg", in_stock: true };
  const row = InsiderGateway.convertToCMSItem([{ ...recommended, price: { IDR: 80 }, original_price: { IDR: 100 } }]);
  const shownProduct = row.children[0]?.children[0]?.product as Product;
  expect(shownProduct).toMatchObject({ id: 7, price: 100, status: 1, extension_attributes: { final_price: "80" } });
});

test("identifies members by their card number in events", () => {
  MemoryGateway.set(MEMORY_GATEWAY.USER_CARD_NUMBER, "900123");
  CustomerHelper.setSignedIn(true);
  expect(InsiderGateway.getUsername()).toBe("900123");
  CustomerHelper.setSignedIn(false);
  expect(InsiderGateway.getUsername()).toBe("Guest");
});
