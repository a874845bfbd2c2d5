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

/** A response with any status and body, such as an HTML page. Status 0 means that there is no response. */
export class RawResponse {
  readonly status: number;
  readonly data: string;

  constructor(status: number, data = "") {
    this.status = status;
    this.data = data;
  }
}

type MockResponse = unknown | ((sent: SentRequest) => unknown);

export const createErrorResponse = (status: number, message = "") =>
  new RawResponse(status, JSON.stringify({ message }));

export const respondInTurn =
  (...responses: unknown[]) =>
  () =>
    responses.length > 1 ? responses.shift() : responses[0];

/**
 * Creates the real store, and replaces the back end with a stub that records all requests. The keys of `responses` can
 * leave out the query of a request. Requests without a response fail with status 404.
 *
 *     const { store, sent } = testShop({ "GET rest/V1/customers/me": profile, "POST rest/V1/carts/mine": 42 });
 *     store.dispatch(getProfile());
 *     await flushPendingWork();
 */
export function testShop(responses: Record<string, MockResponse>) {
  const requests: SentRequest[] = [];
  axios.defaults.adapter = async (config) => {
    const sent = toSentRequest(config);
    requests.push(sent);
    const response = findMockResponse(responses, sent.request);
    return createAxiosResponse(config, await (typeof response === "function" ? response(sent) : response));
  };
  jest.spyOn(console, "log").mockImplementation(() => {});
  clearShopperData();
  CustomerHelper.setSignedIn(false);

  const store = configureStore();
  return {
    store,
    wrapper: ({ children }: PropsWithChildren) => createElement(Provider, { store, children }),
    requests,
    sent: (pattern = /./) => requests.map(({ request }) => request).filter((request) => pattern.test(request)),
  };
}

function findMockResponse(responses: Record<string, MockResponse>, request: string): MockResponse {
  if (request in responses) return responses[request];
  const [requestWithoutQuery = ""] = request.split("?");
  if (requestWithoutQuery in responses) return responses[requestWithoutQuery];
  return createErrorResponse(404, `The test has no response to ${request}.`);
}

function clearShopperData(): void {
  MemoryGateway.clear();
  const { GUEST_CART_ID_KEY, GUEST_CHECKOUT_CHOICES, MEMBER_CHECKOUT_CHOICES } = MEMORY_GATEWAY;
  for (const key of [TokenType.Customer, GUEST_CART_ID_KEY, GUEST_CHECKOUT_CHOICES, MEMBER_CHECKOUT_CHOICES]) {
    void new StorageGateway().clear(key);
  }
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

export function restartApp() {
  MemoryGateway.clear();
  // After a restart, the application doesn't know yet whether a member is signed in.
  SessionListener.getInstance().hasResolved = false;
  const store = configureStore();
  store.dispatch(getProfile());
  return store;
}

/**
 * Saves a member's token, but loads no profile. Call `testShop` before this function, not after it: `testShop` signs
 * the shopper out.
 */
export async function signInTestMember(): Promise<void> {
  await new StorageGateway().saveString(TokenType.Customer, "C0");
  CustomerHelper.setSignedIn(true);
}

const EVENT_LOOP_TURNS = 20;

/**
 * Waits until all responses have been handled. Also advances a mocked clock by a millisecond, so that later changes
 * count as newer.
 */
export const flushPendingWork = async () => {
  const areTimersFake = "clock" in setTimeout;
  if (areTimersFake) jest.setSystemTime(Date.now() + 1);
  for (let turn = 0; turn < EVENT_LOOP_TURNS; turn++) await new Promise((resolve) => setImmediate(resolve));
};
