import axios, { AxiosError, type InternalAxiosRequestConfig } from "axios";
import { createElement, type PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { SessionListener } from "../domain/member/SessionListener";
import { getAppConfig } from "../gateway/AppConfig";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";
import { getProfile } from "../state/customer";
import { configureStore } from "./configureStore";

export type SentRequest = { request: string; body?: unknown; authorization?: unknown };

/** An answer in any form, such as a web page; with the status 0 there is none. */
export class RawResponse {
  readonly status: number;
  readonly data: string;

  constructor(status: number, data = "") {
    this.status = status;
    this.data = data;
  }
}

type MockResponse = unknown | ((sent: SentRequest) => unknown);

export const errorResponse = (status: number, message = "") => new RawResponse(status, JSON.stringify({ message }));

/** Answers that are given one after the other; the last one stays. */
export const respondInTurn =
  (...responses: unknown[]) =>
  () =>
    responses.length > 1 ? responses.shift() : responses[0];

/**
 * For tests: the real store before a back end that gives these answers and lists what it was asked for. A query may be
 * left out of a request's name; what has no answer is refused with 404.
 *
 *     const { store, sent } = testShop({ "GET rest/V1/customers/me": profile, "POST rest/V1/carts/mine": 42 });
 *     store.dispatch(getProfile());
 *     await settled();
 */
export function testShop(responses: Record<string, MockResponse>) {
  const requests: SentRequest[] = [];
  axios.defaults.adapter = async (config) => {
    const sent = toSentRequest(config);
    requests.push(sent);
    const name = sent.request in responses ? sent.request : (sent.request.split("?")[0] ?? "");
    const response = name in responses ? responses[name] : errorResponse(404, `No answer to ${sent.request}`);
    return createAxiosResponse(config, await (typeof response === "function" ? response(sent) : response));
  };
  // The gateway logs every request.
  jest.spyOn(console, "log").mockImplementation(() => {});
  MemoryGateway.clear();
  const { GUEST_CART_ID_KEY, GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN } = MEMORY_GATEWAY;
  for (const key of [TokenType.Customer, GUEST_CART_ID_KEY, GUESTS_ORDER_PLAN, MEMBERS_ORDER_PLAN]) {
    void new StorageGateway().clear(key);
  }

  // The start has found nobody signed in.
  CustomerHelper.setSignedIn(false);

  const store = configureStore();
  return {
    store,
    /** For `render` and `renderHook`. */
    wrapper: ({ children }: PropsWithChildren) => createElement(Provider, { store, children }),
    requests,
    /** The names of the requests so far, of those that the test is about. */
    sent: (pattern = /./) => requests.map(({ request }) => request).filter((request) => pattern.test(request)),
  };
}

function toSentRequest({
  method = "get",
  baseURL = "",
  url = "",
  data,
  headers,
}: InternalAxiosRequestConfig): SentRequest {
  const path = `${baseURL}${url}`.replace(`${getAppConfig().endpoint}/`, "");
  return {
    request: `${method.toUpperCase()} ${path}`,
    body: typeof data === "string" ? JSON.parse(data) : data,
    authorization: headers.get("Authorization"),
  };
}

function createAxiosResponse(config: InternalAxiosRequestConfig, mockResponse: unknown) {
  const { status, data } =
    mockResponse instanceof RawResponse ? mockResponse : new RawResponse(200, JSON.stringify(mockResponse));
  const response = { data, status, statusText: "", headers: {}, config };
  if (status === 0) throw new AxiosError("Network Error", undefined, config);
  if (config.validateStatus && !config.validateStatus(status)) {
    throw new AxiosError("", undefined, config, undefined, response);
  }
  return response;
}

/** The system has ended the application, or the page was loaded anew. */
export function restartApp() {
  MemoryGateway.clear();
  SessionListener.getInstance().hasResolved = false;
  const store = configureStore();
  store.dispatch(getProfile());
  return store;
}

/** After `testShop`: the device holds the login of a member, whose profile has not been asked for yet. */
export async function signInTestMember(): Promise<void> {
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  CustomerHelper.setSignedIn(true);
}

/** Lets all answers arrive and all that follows from them happen. What comes next is later, though the clock stands still. */
export const flushPendingWork = async () => {
  if ("clock" in setTimeout) jest.setSystemTime(Date.now() + 1);
  for (let turn = 0; turn < 20; turn++) await new Promise((resolve) => setImmediate(resolve));
};
