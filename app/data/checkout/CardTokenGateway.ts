import axios, { type AxiosInstance, isAxiosError } from "axios";
import { getAppConfig } from "../../gateway/AppConfig";

export type CardTokenError = { status: number; message: string };

/**
 * Only the payment gateway may receive a card's number and security code. Both are part of the URLs, so no URL may get
 * into logs, metrics or the device's storage.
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
      // A text is a proxy's error page, which says nothing about the card.
      if (typeof data === "object") return data;
    } catch (error) {
      throw toErrorWithoutUrl(error);
    }
    throw { status: 200, message: "" } satisfies CardTokenError;
  }
}

/** An axios error contains the URL. */
function toErrorWithoutUrl(error: unknown): CardTokenError {
  const response = isAxiosError<{ message?: string }>(error) ? error.response : undefined;
  return { status: response?.status ?? 200, message: response?.data?.message ?? "" };
}
