import axios, { type AxiosInstance, isAxiosError } from "axios";
import { getAppConfig } from "../../gateway/AppConfig";

export type CardTokenError = { status: number; message: string };

/**
 * Speaks with the payment gateway, the only place that ever gets a card's number and security code. Its addresses hold
 * both: they must not reach a log, a metric or the device's storage.
 */
export class CardTokenGateway {
  private readonly client: AxiosInstance;

  constructor(headers?: Record<string, string>) {
    this.client = axios.create({
      baseURL: getAppConfig().midtransBaseUrl,
      timeout: 60_000,
      headers: { "Content-Type": "application/json", ...headers },
    });
  }

  async get<Result>(path: string): Promise<Result> {
    try {
      const { data } = await this.client.get<Result>(`/${path}`);
      // A page of a proxy is no word on the card.
      if (typeof data === "object") return data;
    } catch (error) {
      throw toErrorWithoutUrl(error);
    }
    throw { status: 200, message: "" } satisfies CardTokenError;
  }
}

/** The client's own error would carry the address along. */
function toErrorWithoutUrl(error: unknown): CardTokenError {
  const response = isAxiosError<{ message?: string }>(error) ? error.response : undefined;
  return { status: response?.status ?? 200, message: response?.data?.message ?? "" };
}
