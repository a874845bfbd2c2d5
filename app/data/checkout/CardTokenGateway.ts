import axios, { type AxiosInstance, isAxiosError } from "axios";
import { getAppConfig } from "../../gateway/AppConfig";
import { NO_RESPONSE } from "../../gateway/requestOutcome";
import { scriptAdapter } from "../../platform/scriptAdapter";

type CardTokenError = { status: number; message: string };

/**
 * Requests card tokens from the payment gateway. The URLs contain the card's number and security code, so never log or
 * store them.
 */
export class CardTokenGateway {
  private readonly client: AxiosInstance;

  constructor(headers?: Record<string, string>) {
    this.client = axios.create({
      baseURL: getAppConfig().midtransBaseUrl,
      timeout: 60_000,
      headers: { "Content-Type": "application/json", ...headers },
      adapter: scriptAdapter,
    });
  }

  async get<Result>(path: string): Promise<Result> {
    const { data } = await this.client.get<Result>(`/${path}`).catch((error) => {
      throw toErrorWithoutUrl(error);
    });
    // A proxy can respond with an error page. In browsers, there is no data after a failed request.
    if (typeof data !== "object") throw toErrorWithoutUrl();
    return data;
  }
}

/** Copies only the status and the message, because an axios error also contains the URL with the card's data. */
function toErrorWithoutUrl(error?: unknown): CardTokenError {
  const response = isAxiosError<{ message?: string }>(error) ? error.response : undefined;
  return { status: response?.status ?? NO_RESPONSE.status, message: response?.data?.message ?? "" };
}
