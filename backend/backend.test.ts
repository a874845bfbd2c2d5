import assert from "node:assert/strict";
import { after, beforeEach, test } from "node:test";
import { createBackend } from "./createBackend.ts";
import { sentRows } from "./routing.ts";

const server = createBackend({ control: true });
after(() => server.close());

// biome-ignore lint/suspicious/noExplicitAny: tests look into answers of every form
type Json = any;
type Method = "GET" | "POST" | "PUT" | "DELETE";

async function ask(method: Method, url: string, body?: object, token?: string) {
  const headers = token ? { authorization: `Bearer ${token}` } : {};
  const answer = await server.inject({ method, url, headers, payload: body });
  return { status: answer.statusCode, body: answer.json() as Json };
}

async function signIn(username: string) {
  const { body } = await ask("POST", "/rest/V2/integration/customer/token", { username, password: "rahasia123" });
  return String(body.token);
}

beforeEach(() => ask("POST", "/_control/reset"));

test("every request of the application is answered", async () => {
  const failed: string[] = [];
  for (const { name, methods, url } of sentRows()) {
    for (const method of methods as Method[]) {
      // Each on a fresh start: one of them deletes the account.
      await ask("POST", "/_control/reset");
      const token = await signIn("budi@contoh.id");
      const { body: orders } = await ask("GET", "/rest/V1/orders/mine?", undefined, token);
      const { body: guestCartId } = await ask("POST", "/rest/V1/guest-carts");
      const { body: cart } = await ask("GET", `/rest/V2/guest-carts/${guestCartId}`);
      const values: Record<string, unknown> = {
        ...{ categoryId: 30, productId: 1001, sku: "100001001", provinceId: 1, cityId: 100, scope: "mine" },
        ...{ guestCartId, quoteId: cart.id, orderId: orders.items[0]?.entity_id, code: "ONGKIRGRATIS" },
      };
      const address = url.replace(/:(\w+)/g, (_all, key) => String(values[key] ?? 1));
      const body = { username: "sari@contoh.id", password: "rahasia123" };
      const answer = await ask(method, address, method === "GET" ? undefined : body, token);
      if (answer.status === 401 || answer.status >= 500) failed.push(`${name}: ${method} ${address} ${answer.status}`);
    }
  }
  assert.deepEqual(failed, []);
});
