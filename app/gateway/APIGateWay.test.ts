import axios, { type InternalAxiosRequestConfig } from "axios";
import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { getRecordedCalls } from "../platform/recordCall";
import { APIGateWay } from "./APIGateWay";
import { getAppConfig } from "./AppConfig";
import { onExpiredSession } from "./expiredSession";
import { MagentoResource } from "./MagentoResource";
import { MemoryGateway } from "./MemoryGateway";
import { StorageGateway } from "./StorageGateway";

const { Cart, Category, Checkout, Customer, Product } = MagentoResource;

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
  onExpiredSession(signOut);
  signOut.mockClear();
  jest.spyOn(console, "log").mockImplementation(() => {});
  await new StorageGateway().clear(TokenType.Customer);
});

/** Like the application, doesn't wait until the device has saved the token. */
function signIn(token: string) {
  void new StorageGateway().saveString(TokenType.Customer, token);
  MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, true);
}

const lastHeader = (name: string) => requests.at(-1)?.headers.get(name);

test("each request carries the token of its kind", async () => {
  await new APIGateWay().get(Category.GetCategoryById(12));
  expect(lastHeader("Authorization")).toBe(`Bearer ${getAppConfig().token}`);

  await new APIGateWay().get(Customer.GetCustomerMe());
  expect(lastHeader("Authorization")).toBe("Bearer null");

  signIn("C1");
  await new APIGateWay().get(Customer.GetCustomerMe());
  expect(lastHeader("Authorization")).toBe("Bearer C1");
});

test("a request keeps its path, its body and the headers that its sender adds", async () => {
  MemoryGateway.set(MEMORY_GATEWAY.DEVICE_ID, "d1");
  await new APIGateWay({ "app-version": "1.9.2" }).post(Product.GetKlevuSuggestSearchs(), { term: "kemeja" });

  expect(requests[0]).toMatchObject({
    method: "post",
    url: `${getAppConfig().endpoint}//rest/V1/klevu/search`,
    data: '{"term":"kemeja"}',
  });
  expect([lastHeader("device-id"), lastHeader("app-version")]).toEqual(["d1", "1.9.2"]);
  expect(lastHeader("Content-Type")).toContain("application/json");
});

test("form fields go out as a form", async () => {
  await new APIGateWay().postFormData(Checkout.UpdateClickConnectShippingMethod(), { "data[store]": "JKT01" });
  expect(requests[0]?.data).toBeInstanceOf(FormData);
});

test.each([
  [
    "a refusal in the back end's words",
    { status: 404, data: { message: "Tidak ada", code: 7 } },
    [404, "Tidak ada", 7],
  ],
  ["a refusal without words", { status: 403, data: "" }, [403, "", null]],
  ["no answer", { status: 0 }, [200, "", null]],
  ["a page of maintenance", { status: 200, data: "<!DOCTYPE html>" }, [502, "", null]],
  ["a page that nobody finds", { status: 404, data: "<html>" }, [404, "", null]],
  ["an empty answer", { status: 200, data: "" }, [502, "", null]],
  ["an answer that was cut off", { status: 200, data: '{"items":[' }, [502, "", null]],
])("%s is rejected", async (_name, given, [status, message, code]) => {
  response = given;
  await expect(new APIGateWay().get(Cart.GetCartMine())).rejects.toEqual({ status, message, code });
});

test("a member can have nothing yet", async () => {
  response = { status: 204, data: "" };
  expect(await new APIGateWay().get(Cart.GetCartMine())).toBeNull();
});

const words = "Kode salah";

test.each([
  ["a change", (gateway: APIGateWay) => gateway.put(Cart.MergeCart(5)), true],
  ["a question by POST", (gateway: APIGateWay) => gateway.post(Product.GetKlevuSuggestSearchs(), {}, false), false],
  ["a deletion by GET", (gateway: APIGateWay) => gateway.get(Customer.DeleteAccount(), true), true],
])("of %s a refusal can come with a status of success", async (_name, send, isRefused) => {
  const answers = [
    false,
    { status: false, message: words },
    { success: false, message: words },
    { outcome_code: -1, outcome_message: words },
    { outcomeCode: "-1", outcomeMessage: words },
  ];
  for (const data of answers) {
    response = { status: 200, data: JSON.stringify(data) };
    const end = await send(new APIGateWay()).catch(({ status, message }) => [status, message]);
    expect(end).toEqual(isRefused ? [400, data ? words : ""] : data);
  }
});

describe("a refused token", () => {
  beforeEach(() => {
    response = { status: 401 };
    signIn("C1");
  });

  test.each([{ message: "Token mati" }, "", "<html>"])("ends the customer's session once, told by %j", async (data) => {
    response = { status: 401, data };
    const refusals = await Promise.allSettled([
      new APIGateWay().get(Customer.GetCustomerMe()),
      new APIGateWay().get(Cart.GetCartMine()),
    ]);
    expect(refusals).toMatchObject([{ reason: { status: 401 } }, { reason: { status: 401 } }]);
    expect(signOut).toHaveBeenCalledTimes(1);
  });

  test.each([
    ["the application's own token", () => new APIGateWay().get(Category.GetCategoryById(12))],
    ["an outside service", () => new APIGateWay().directLink("https://search.test/banner.json")],
    [
      "a request that left before a new sign-in",
      () => {
        onRequest = () => signIn("C2");
        return new APIGateWay().get(Customer.GetCustomerMe());
      },
    ],
    [
      "the products seen last after a social sign-in",
      () => {
        MemoryGateway.set("login_type", true);
        return new APIGateWay().get(Product.getRecentProductsData(57));
      },
    ],
  ])("means nothing for the session when it is %s", async (_name, request) => {
    await Promise.allSettled([request()]);
    expect(signOut).not.toHaveBeenCalled();
  });
});

test("codes and e-mail addresses stay out of the log and the measurements", async () => {
  getRecordedCalls().length = 0;
  await new APIGateWay().get(Checkout.GetPayAccount("geheim"));
  await new APIGateWay().get(Customer.GuestOrderDetail("880", "sari@contoh.id"));

  const written = JSON.stringify([jest.mocked(console.log).mock.calls, getRecordedCalls()]);
  expect(written).toContain("order_id=880");
  expect(written).not.toMatch(/geheim|sari/);
});
