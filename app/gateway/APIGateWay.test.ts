import axios, { type InternalAxiosRequestConfig } from "axios";
import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { getRecordedCalls } from "../platform/recordedCalls";
import { getString } from "../theme/getString";
import { APIGateWay } from "./APIGateWay";
import { getAppConfig } from "./AppConfig";
import { setExpiredSessionHandler } from "./expiredSession";
import { MagentoResource } from "./MagentoResource";
import { MemoryGateway } from "./MemoryGateway";
import { NO_RESPONSE } from "./requestOutcome";
import { StorageGateway } from "./StorageGateway";

const { Cart, Category, Checkout, Customer, Product, Wishlist } = MagentoResource;

let requests: InternalAxiosRequestConfig[];
let response: { status: number; data?: unknown };
let onRequest: () => void;
const signOut = jest.fn(() => MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, false));

beforeEach(async () => {
  requests = [];
  onRequest = () => {};
  response = { status: 200, data: "{}" };
  axios.defaults.adapter = async (config) => {
    requests.push(config);
    onRequest();
    if (response.status === 0) throw new Error("Network Error");
    return { data: undefined, statusText: "", headers: {}, config, ...response };
  };
  MemoryGateway.clear();
  setExpiredSessionHandler(signOut);
  signOut.mockClear();
  jest.spyOn(console, "log").mockImplementation(() => {});
  await new StorageGateway().clear(TokenType.Customer);
});

function signIn(token: string) {
  void new StorageGateway().saveString(TokenType.Customer, token);
  MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, true);
}

const getLastHeader = (name: string) => requests.at(-1)?.headers.get(name);

test("sends the application's or the member's token, depending on the route", async () => {
  await new APIGateWay().get(Category.GetCategoryById(12));
  expect(getLastHeader("Authorization")).toBe(`Bearer ${getAppConfig().token}`);

  const headerOfGuest = "Bearer null";
  await new APIGateWay().get(Customer.GetCustomerMe());
  expect(getLastHeader("Authorization")).toBe(headerOfGuest);

  signIn("C1");
  await new APIGateWay().get(Customer.GetCustomerMe());
  expect(getLastHeader("Authorization")).toBe("Bearer C1");
});

test("sends the path with its leading slash, the body and additional headers", async () => {
  MemoryGateway.set(MEMORY_GATEWAY.DEVICE_ID, "d1");
  await new APIGateWay({ "app-version": "1.9.2" }).post(Product.GetKlevuSuggestSearchs(), { term: "kemeja" });

  expect(requests[0]).toMatchObject({
    method: "post",
    url: `${getAppConfig().endpoint}//rest/V1/klevu/search`,
    data: '{"term":"kemeja"}',
  });
  expect([getLastHeader("device-id"), getLastHeader("app-version")]).toEqual(["d1", "1.9.2"]);
  expect(getLastHeader("Content-Type")).toContain("application/json");
});

test("sends form fields as form data", async () => {
  await new APIGateWay().postFormData(Checkout.UpdateClickConnectShippingMethod(), { "data[store]": "JKT01" });
  expect(requests[0]?.data).toBeInstanceOf(FormData);
});

test.each([
  ["an error with a message", { status: 404, data: { message: "Tidak ada", code: 7 } }, [404, "Tidak ada", 7]],
  ["an error without a message", { status: 403, data: "" }, [403, "", null]],
  ["a missing response", { status: 0 }, [NO_RESPONSE.status, "", null]],
  ["a maintenance page", { status: 200, data: "<!DOCTYPE html>" }, [502, "", null]],
  ["an HTML page with an error status", { status: 403, data: "<html>" }, [403, "", null]],
  ["a gateway's 404 page", { status: 404, data: "<html>" }, [502, "", null]],
  ["a gateway's JSON", { status: 503, data: '{"message":"Service Unavailable"}' }, [503, "", null]],
  ["a 404 without a body", { status: 404 }, [502, "", null]],
  [
    "an unavailable route",
    { status: 404, data: '{"message":"Request does not match any route.","code":0}' },
    [502, "", null],
  ],
  [
    "an unavailable route with the Indonesian language pack",
    { status: 404, data: '{"message":"Permintaan tidak cocok dengan rute apapun."}' },
    [502, "", null],
  ],
  [
    "a gateway without a route",
    { status: 404, data: '{"message":"no Route matched with those values"}' },
    [502, "", null],
  ],
  ["an empty response", { status: 200, data: "" }, [502, "", null]],
  ["incomplete JSON", { status: 200, data: '{"items":[' }, [502, "", null]],
])("rejects after %s", async (_name, failedResponse, [status, message, code]) => {
  response = failedResponse;
  await expect(new APIGateWay().get(Cart.GetCartMine())).rejects.toEqual({ status, message, code });
});

test("treats a product whose code contains a slash as missing if the server doesn't accept such paths", async () => {
  response = { status: 404, data: "<html>" };
  const request = new APIGateWay().post(Wishlist.AddToWishlist("AB/12"));
  await expect(request).rejects.toMatchObject({ status: 404 });
});

test.each([
  ["No such entity with %fieldName = %fieldValue", { fieldName: "id", fieldValue: 9 }, "No such entity with id = 9"],
  ["Tersisa %1 dari %2 barang.", [3, "12"], "Tersisa 3 dari 12 barang."],
  ["%name sudah habis.", { name: "LumaTech&trade; Tee" }, "LumaTech™ Tee sudah habis."],
  ["Tersisa %1 dari %2 barang.", [3], ""],
  [
    "The consumer isn't authorized to access %resources.",
    { resources: "self" },
    "The consumer isn't authorized to access %resources.",
  ],
  ["Kode DISKON50%OFF tidak berlaku.", undefined, "Kode DISKON50%OFF tidak berlaku."],
  ["%1", ["The requested qty is not available"], getString("quantityNotAvailable")],
  ["The %1 Cart doesn't contain the %2 item.", ["31", 62], getString("cartItemGone")],
  ['The "%1" Cart doesn\'t contain products.', ["31"], getString("cartEmptied")],
  [
    'Informasi pengiriman tidak dapat disimpan. Kesalahan: "%message"',
    { message: "The shipping address contains invalid data: First Name is not valid!" },
    getString("nameNotAccepted"),
  ],
  [
    "There are no source items with the in stock status.\nThis product is out of stock.\nRok is sold out.",
    undefined,
    `${getString("productSoldOut")}\nRok is sold out.`,
  ],
])("fills the parameters into the error message %j", async (message, parameters, expected) => {
  response = { status: 400, data: { message, parameters } };
  await expect(new APIGateWay().get(Cart.GetCartMine())).rejects.toMatchObject({ message: expected });
});

test.each([
  ["Not enough items for sale", "quantityNotAvailable"],
  ["Only 1 of 3 available", "quantityNotAvailable"],
  ["The requested qty. is not available", "quantityNotAvailable"],
  ["The requested qty exceeds the maximum qty allowed in shopping cart", "quantityTooHigh"],
  ["The most you may purchase is 1.", "quantityTooHigh"],
  ["Please correct the quantity for some products.", "quantityTooHigh"],
  ["This product is out of stock.", "productSoldOut"],
  ["The requested sku is not assigned to given stock", "productSoldOut"],
  ["Cannot add product without stock to wishlist.", "productSoldOut"],
  [
    'Could not add the product with SKU "24-MB04" to the shopping cart: There are no source items with the in stock status',
    "productSoldOut",
  ],
  ["The quote couldn't be saved.", "productNoLongerSold"],
  ["The product that was requested doesn't exist. Verify the product and try again.", "productNoLongerSold"],
  ["Can't check requested quantity for products without Source Items support.", "productNoLongerSold"],
  ["Product that you are trying to add is not available.", "productOrOptionUnavailable"],
  ["You need to choose options for your item.", "productOrOptionUnavailable"],
  ["Some of the products are disabled.", "cartEmptied"],
  ["The coupon code isn't valid. Verify the code and try again.", "voucherInvalid"],
  ["An error occurred on the server. Please try to place the order again.", "orderNotPlaced"],
  [
    "The account sign-in was incorrect or your account is disabled temporarily. Please wait and try again later.",
    "signInRejected",
  ],
  ["Invalid login or password.", "signInRejected"],
  ["The account is locked.", "signInRejected"],
  ["The password doesn't match this account. Verify the password and try again.", "oldPasswordWrong"],
  ["A customer with the same email address already exists in an associated website.", "emailTaken"],
] as const)("translates %j", async (message, key) => {
  response = { status: 400, data: { message } };
  await expect(new APIGateWay().put(Cart.GetCartMine())).rejects.toMatchObject({ message: getString(key) });
});

test.each([
  [
    "the reasons if several fields are rejected",
    {
      message: "One or more input exceptions have occurred.",
      errors: [
        { message: '"%fieldName" is required. Enter and try again.', parameters: { fieldName: "city" } },
        { message: '"%fieldName" is required. Enter and try again.', parameters: { fieldName: "postcode" } },
      ],
    },
    '"city" is required. Enter and try again.\n"postcode" is required. Enter and try again.',
  ],
  [
    "no message after an unexpected error",
    { message: "Internal Error. Details are available in Magento log file. Report ID: webapi-5f3a1c9e7b2d4" },
    "",
  ],
])("returns %s", async (_name, data, message) => {
  response = { status: 400, data: JSON.stringify(data) };
  await expect(new APIGateWay().put(Customer.GetCustomerMe())).rejects.toMatchObject({ message });
});

test("returns null for a response with status 204", async () => {
  response = { status: 204, data: "" };
  expect(await new APIGateWay().get(Cart.GetCartMine())).toBeNull();
});

const message = "Kode salah";
const isChange = true;

test.each([
  ["rejects a change", (gateway: APIGateWay) => gateway.put(Cart.MergeCart(5)), true],
  ["rejects a deletion by GET", (gateway: APIGateWay) => gateway.get(Customer.DeleteAccount(), isChange), true],
  [
    "returns the result of a search by POST",
    (gateway: APIGateWay) => gateway.post(Product.GetKlevuSuggestSearchs(), {}, !isChange),
    false,
  ],
])("%s if the response contains an error despite its success status", async (_name, send, isRejected) => {
  const bodies = [
    false,
    { status: false, message },
    { success: false, message },
    { outcome_code: -1, outcome_message: message },
    { outcomeCode: "-1", outcomeMessage: message },
  ];
  for (const body of bodies) {
    response = { status: 200, data: JSON.stringify(body) };
    const result = await send(new APIGateWay()).catch((error) => [error.status, error.message]);
    expect(result).toEqual(isRejected ? [400, body ? message : ""] : body);
  }
});

describe("after a rejected token", () => {
  beforeEach(() => {
    response = { status: 401 };
    signIn("C1");
  });

  test.each([{ message: "Token mati" }, "", "<html>"])(
    "ends the session only once if the response body is %j",
    async (data) => {
      response = { status: 401, data };
      const results = await Promise.allSettled([
        new APIGateWay().get(Customer.GetCustomerMe()),
        new APIGateWay().get(Cart.GetCartMine()),
      ]);
      expect(results).toMatchObject([{ reason: { status: 401 } }, { reason: { status: 401 } }]);
      expect(signOut).toHaveBeenCalledTimes(1);
    },
  );

  test.each([
    [
      "ends the session after a rejected token",
      '{"message":"Consumer is not authorized to access %resources","parameters":{"resources":"self"}}',
      1,
    ],
    ["ends the session if a proxy rejects the token", "", 1],
    ["keeps the session after a wrong password", '{"message":"Password lama salah."}', 0],
  ])("%s when the password is changed", async (_name, data, signOutCount) => {
    response = { status: 401, data };
    await expect(new APIGateWay().put(Customer.ChangeTavoPassword())).rejects.toMatchObject({ status: 401 });
    expect(signOut).toHaveBeenCalledTimes(signOutCount);
  });

  test("ends the session after every other change with status 401", async () => {
    response = { status: 401, data: '{"message":"Sesi tidak valid."}' };
    await expect(new APIGateWay().put(Cart.MergeCart(5))).rejects.toMatchObject({ status: 401 });
    expect(signOut).toHaveBeenCalledTimes(1);
  });

  test.each([
    ["with the application's own token", () => new APIGateWay().get(Category.GetCategoryById(12))],
    ["to another service", () => new APIGateWay().directLink("https://search.test/banner.json")],
    [
      "that was sent before a new sign-in",
      () => {
        onRequest = () => signIn("C2");
        return new APIGateWay().get(Customer.GetCustomerMe());
      },
    ],
    [
      "for recently viewed products after a social sign-in",
      () => {
        MemoryGateway.set("login_type", true);
        return new APIGateWay().get(Product.getRecentProductsData(57));
      },
    ],
  ])("keeps the session if the request was one %s", async (_name, request) => {
    await Promise.allSettled([request()]);
    expect(signOut).not.toHaveBeenCalled();
  });
});

test("hides codes, e-mail addresses and ids in the log and in performance metrics", async () => {
  getRecordedCalls().length = 0;
  await new APIGateWay().get(Checkout.GetPayAccount("rahasia"));
  await new APIGateWay().get(Customer.GuestOrderDetail("880", "sari@contoh.id"));
  await new APIGateWay().get(Cart.GetGuestCartTotals("x7Kq"));

  const output = JSON.stringify([jest.mocked(console.log).mock.calls, getRecordedCalls()]);
  expect(output).toContain("rest/V2/guest-carts/:id/totals");
  expect(output).not.toMatch(/rahasia|sari|x7Kq/);
});
