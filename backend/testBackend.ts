import { after, beforeEach } from "node:test";
import { createBackend } from "./createBackend.ts";

export const server = createBackend({ control: true });
after(() => server.close());

export type Method = "GET" | "POST" | "PUT" | "DELETE";

export async function sendRequest<Body>(
  method: Method,
  url: string,
  { body, token = "" }: { body?: object; token?: string } = {},
) {
  const headers = { authorization: `Bearer ${token}` };
  const response = await server.inject({ method, url, headers, payload: body });
  return { status: response.statusCode, body: response.json<Body>() };
}

export const fetchBody = async <Body>(url: string, token?: string) =>
  (await sendRequest<Body>("GET", url, { token })).body;

export const resetShop = () => sendRequest("POST", "/_control/reset");
beforeEach(resetShop);

export const sendSignIn = (username: string, password = "rahasia123") =>
  sendRequest<{ token: string }>("POST", "/rest/V2/integration/customer/token", { body: { username, password } });

export const signIn = async (username = "budi@contoh.id") => (await sendSignIn(username)).body.token;

export const createGuestCart = async () => (await sendRequest<string>("POST", "/rest/V1/guest-carts")).body;
