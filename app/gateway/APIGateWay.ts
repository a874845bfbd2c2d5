import axios, { type AxiosRequestConfig, type AxiosResponse } from "axios";
import { MEMORY_GATEWAY, TokenType } from "../config/storageKeys";
import { performanceMetric } from "../platform/performanceMetric";
import { takeEarlyResponse } from "../platform/takeEarlyResponse";
import { getAppConfig } from "./AppConfig";
import { callExpiredSessionHandler } from "./expiredSession";
import { MemoryGateway } from "./MemoryGateway";
import { isMockEnabled, mockData } from "./mocks";
import { isSuccessStatus, isTokenRejected, parseResponse } from "./parseResponse";
import { AuthorizationType, type ResourceDescriptor } from "./ResourceDescriptor";
import { removeSecrets } from "./removeSecrets";
import { StorageGateway } from "./StorageGateway";

type Method = "GET" | "POST" | "PUT" | "DELETE";
type BackendResponse = Pick<AxiosResponse, "status" | "data"> & { config: AxiosRequestConfig };
type SendOptions = { data?: unknown; isChange?: boolean; contentType?: string };

/**
 * Create a new gateway for each request, because the environment and the device id can change. All methods reject with
 * an `APIError`.
 */
export class APIGateWay {
  private readonly config = getAppConfig();
  private readonly headers: Record<string, string>;

  constructor(extraHeaders: Record<string, string> = {}) {
    this.headers = { "device-id": MemoryGateway.get(MEMORY_GATEWAY.DEVICE_ID) ?? "", ...extraHeaders };
  }

  /** Set `isChange` if the HTTP method is misleading: accounts are deleted by GET, and searches use POST. */
  get<Body = unknown>(resource: ResourceDescriptor, isChange = false): Promise<Body> {
    return this.send("GET", resource, { isChange });
  }

  post<Body = unknown>(resource: ResourceDescriptor, data?: unknown, isChange = true): Promise<Body> {
    return this.send("POST", resource, { data, isChange });
  }

  postFormData<Body = unknown>(resource: ResourceDescriptor, fields: Record<string, string>): Promise<Body> {
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) form.append(name, value);
    return this.send("POST", resource, { data: form, contentType: "multipart/form-data" });
  }

  put<Body = unknown>(resource: ResourceDescriptor, data?: unknown): Promise<Body> {
    return this.send("PUT", resource, { data });
  }

  delete<Body = unknown>(resource: ResourceDescriptor): Promise<Body> {
    return this.send("DELETE", resource);
  }

  /** Fetches a file from another service, which must not get the shop's tokens and headers. */
  async directLink<Body = unknown>(url: string): Promise<Body> {
    const response = await axios.get(url, { validateStatus: null, responseType: "text" }).catch(treatAsNoResponse);
    return getBodyOrHandleError(response, { isChange: false });
  }

  private async send<Body>(
    method: Method,
    { Type, Path }: ResourceDescriptor,
    { data, isChange = true, contentType = "application/json" }: SendOptions = {},
  ): Promise<Body> {
    if (!this.config.ignoreMock && isMockEnabled(Path)) return mockData(Path);

    // Build the full URL here. With `baseURL`, axios would remove the leading slash of some paths.
    const url = `${this.config.endpoint}/${Path}`;
    console.log(`Request ${method}: ${removeSecrets(url)}`);
    const sendRequest = async () => {
      const Authorization = await this.getAuthorization(Type);
      // `scripts/insertEarlyBanner.ts` must create the same fields and headers in the same order. Otherwise, browsers load the
      // home page twice.
      const headers = { "Content-Type": contentType, ...this.headers, Authorization };
      const request = { method, url, headers, data };
      const earlyBody = await takeEarlyResponse(request);
      if (earlyBody !== undefined) return { status: 200, data: earlyBody, config: request };
      return sendAndMeasureRequest({ ...request, ...requestOptions });
    };
    const response = await sendRequest().catch(treatAsNoResponse);
    return getBodyOrHandleError(response, { isChange });
  }

  private async getAuthorization(type: AuthorizationType): Promise<string | undefined> {
    if (type === AuthorizationType.Integration) return undefined;
    return type === AuthorizationType.Customer ? getCustomerAuthorization() : `Bearer ${this.config.token}`;
  }
}

/**
 * With `withXSRFToken: false`, axios doesn't read cookies. Reading them would delay requests while the page is
 * rendering.
 */
const requestOptions = { timeout: 60_000, validateStatus: null, withXSRFToken: false, responseType: "text" } as const;

/** For guests, this returns "Bearer null". Only routes that also serve guests accept it, such as `GetPromo`. */
const getCustomerAuthorization = async () => `Bearer ${await new StorageGateway().get(TokenType.Customer)}`;

/**
 * axios rejects after a timeout, without a network, or after an error before sending. In all these cases, there is no
 * response.
 */
const treatAsNoResponse = () => undefined;

async function sendAndMeasureRequest(request: AxiosRequestConfig & { method: Method }): Promise<AxiosResponse> {
  const metric = performanceMetric.start(removeSecrets(request.url), request.method);
  const response = await axios.request(request);
  const { status, headers } = response;
  const payloadSize = isSuccessStatus(status) ? Number(headers["content-length"]) || undefined : undefined;
  metric?.stop({ status, contentType: headers["content-type"]?.toString(), payloadSize });
  return response;
}

async function getBodyOrHandleError<Body>(
  response: BackendResponse | undefined,
  { isChange }: { isChange: boolean },
): Promise<Body> {
  try {
    const body = parseResponse(response, isChange);
    console.log(`Response Success ${response?.config.method}: ${removeSecrets(response?.config.url)}`);
    return body as Body;
  } catch (error) {
    // Recently viewed products are optional, so ignore the error and keep the session.
    if (isRecentlyViewedAfterSocialSignIn(response)) return undefined as Body;
    if (response?.data) console.log(response.data);
    if (response && isTokenRejected(response)) await endSessionOfRejectedToken(response);
    throw error;
  }
}

function isRecentlyViewedAfterSocialSignIn(response?: BackendResponse): boolean {
  const isSocialSignIn = MemoryGateway.get("login_type") === true;
  return isSocialSignIn && Boolean(response?.config.url?.includes("getRecentViewProducts"));
}

async function endSessionOfRejectedToken({ config }: BackendResponse): Promise<void> {
  const isCurrentToken = config.headers?.Authorization === (await getCustomerAuthorization());
  // If several requests are rejected at the same time, end the session only once.
  const isSignedIn = MemoryGateway.get(MEMORY_GATEWAY.LOGIN_KEY) === true;
  if (isCurrentToken && isSignedIn) callExpiredSessionHandler();
}
