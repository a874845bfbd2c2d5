// Gives each journey its own phone and its own back end, so that all journeys can run in parallel.

import assert from "node:assert/strict";
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import type { Browser, Page } from "playwright-core";
import { createBackend } from "../backend/createBackend.ts";
import type { InterceptionRule, RecordedRequest, ShopperData } from "../backend/requestControl.ts";
import { webFolder } from "../scripts/build.ts";
import { openPhone } from "./browser.ts";
import { interceptSteps } from "./interceptSteps.ts";

export type Shop = {
  page: Page;
  /** Returns the requests whose path starts with `path`, oldest first. */
  findRequests(method: string, path: string): Promise<RecordedRequest[]>;
  clearRequestLog(): Promise<void>;
  interceptNextRequest(rule: InterceptionRule): Promise<void>;
  /** Messages are visible for a few seconds only, so this function also finds those that have already disappeared. */
  waitForMessage(text: string): Promise<void>;
  /**
   * Call this before opening the first page. The default member is Budi, who has a full cart, orders and saved cards.
   * The returned headers are for requests that the journey itself sends as this member.
   */
  signIn(email?: string): Promise<{ Authorization: string }>;
};

export const tokenStorageKey = "secure.Token.Customer";

/** Runs in the page, and saves the text of each alert for `waitForMessage`. */
function recordMessages() {
  const messages: string[] = [];
  const lastTexts = new WeakMap<Element, string>();
  const recordNewMessages = () => {
    for (const alert of document.querySelectorAll("[role=alert]")) {
      const text = alert.textContent;
      const isNew = text !== "" && text !== lastTexts.get(alert);
      if (isNew && alert.checkVisibility()) messages.push(text);
      lastTexts.set(alert, text);
    }
  };
  new MutationObserver(recordNewMessages).observe(document, { childList: true, subtree: true, characterData: true });
  Object.assign(window, { messages });
}

const screenshotFolder = join(import.meta.dirname, "failures");

export async function openShop(browser: Browser) {
  const backend = createBackend({ control: true, webBuildFolder: webFolder });
  const address = await backend.listen({ port: 0, host: "127.0.0.1" });
  const page = await openPhone(browser, address);
  page.setDefaultTimeout(30_000);
  await page.addInitScript(recordMessages);
  interceptSteps(page, ({ act }) => act());
  const errors: Error[] = [];
  page.on("pageerror", (error) => errors.push(error));

  async function requestBackend(method: string, path: string, body?: unknown) {
    const headers = { "content-type": "application/json" };
    const options = body ? { method, headers, body: JSON.stringify(body) } : { method };
    const response = await fetch(`${address}/${path}`, options);
    assert.ok(response.ok, `The back end has responded to ${method} ${path} with status ${response.status}.`);
    return response.json();
  }
  const listRequests = (): Promise<RecordedRequest[]> => requestBackend("GET", "_control/requests");

  const shop: Shop = {
    page,
    async findRequests(method, path) {
      const requests = await listRequests();
      const hasPath = (request: RecordedRequest) => request.path.replace(/^\/+/, "").startsWith(path);
      return requests.filter((request) => request.method === method && hasPath(request));
    },
    clearRequestLog: () => requestBackend("DELETE", "_control/requests"),
    interceptNextRequest: (rule) => requestBackend("POST", "_control/next", rule),
    async waitForMessage(text) {
      await page.waitForFunction((expected) => {
        const { messages } = window as unknown as { messages: string[] };
        const index = messages.findIndex((message) => message.includes(expected));
        // Remove the message and all older ones. Otherwise, the next call could find the same message again.
        messages.splice(0, index + 1);
        return index >= 0;
      }, text);
    },
    async signIn(email = "budi@contoh.id") {
      const data = { username: email, password: "rahasia123" };
      const { token } = await requestBackend("POST", "rest/V2/integration/customer/token", data);
      const localStorage = [{ name: tokenStorageKey, value: token }];
      await page.context().setStorageState({ cookies: [], origins: [{ origin: address, localStorage }] });
      return { Authorization: `Bearer ${token}` };
    },
  };

  return {
    shop,
    errors,
    listRequests,
    readShopperData: (): Promise<ShopperData> => requestBackend("GET", "_control/shopper-data"),
    async findEmailByToken(token: string): Promise<string | undefined> {
      const headers = { Authorization: `Bearer ${token}` };
      const response = await fetch(`${address}/rest/V1/customers/me`, { headers });
      return response.ok ? (await response.json()).email : undefined;
    },
    async takeScreenshot(name: string) {
      mkdirSync(screenshotFolder, { recursive: true });
      const path = join(screenshotFolder, `${name.replace(/\W+/g, "-")}.png`);
      await page.screenshot({ path, timeout: 5000 }).catch(() => undefined);
      return path;
    },
    async close() {
      await page.context().close();
      await backend.close();
    },
  };
}
