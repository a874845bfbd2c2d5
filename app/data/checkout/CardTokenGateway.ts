import axios, { type AxiosInstance, isAxiosError } from "axios";
import { getAppConfig } from "../../gateway/AppConfig";

export type CardTokenError = { status: number; message: string };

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
    });
  }

  async get<Result>(path: string): Promise<Result> {
    try {
      const { data } = await this.client.get<Result>(`/${path}`);
      // If the response is a text, it is the error page of a proxy. Throw the error below.
      if (typeof data === "object") return data;
    } catch (error) {
      throw toErrorWithoutUrl(error);
    }
    throw { status: 200, message: "" } satisfies CardTokenError;
  }
}

/** Copies only the status and the message, because an axios error also contains the URL with the card's data. */
function toErrorWithoutUrl(error: unknown): CardTokenError {
  const response = isAxiosError<{ message?: string }>(error) ? error.response : undefined;
  return { status: response?.status ?? 200, message: response?.data?.message ?? "" };
}
