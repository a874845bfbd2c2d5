// A journey walks the application like a shopper, in a real browser against a stand-in back end of its own.

import assert from "node:assert/strict";
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { after, before, test } from "node:test";
import type { Browser, Page } from "playwright-core";
import { createBackend } from "../backend/createBackend.ts";
import { webFolder } from "../scripts/build.ts";
import { openBrowser, openPhone } from "./browser.ts";

type Request = { method: string; path: string; query: string; body?: unknown; status: number };

type Order = { method?: string; path: string; status?: number; body?: unknown; delay?: number; times?: number };

export type Shop = {
  page: Page;
  /** What the back end was asked, oldest first; `path` is the beginning of the path. */
  requests(method: string, path: string): Promise<Request[]>;
  forgetRequests(): Promise<void>;
  /** Holds back or refuses the next request of a path. */
  next(order: Order): Promise<void>;
};

const failures = join(import.meta.dirname, "failures");

let browser: Browser;
let address: string;
const backend = createBackend({ control: true, page: webFolder });

before(async () => {
  address = await backend.listen({ port: 0, host: "127.0.0.1" });
  browser = await openBrowser();
});

after(async () => {
  await browser?.close();
  await backend.close();
});

async function control(method: string, path: string, body?: unknown) {
  const answer = await fetch(`${address}/_control/${path}`, {
    method,
    headers: body ? { "content-type": "application/json" } : {},
    body: body ? JSON.stringify(body) : undefined,
  });
  assert.ok(answer.ok, `${method} _control/${path}: ${answer.status}`);
  return answer;
}

export function journey(name: string, walk: (shop: Shop) => Promise<void>) {
  test(name, { timeout: 120_000 }, async () => {
    await control("POST", "reset");
    await control("DELETE", "requests");
    const page = await openPhone(browser, address);
    page.setDefaultTimeout(15_000);
    const errors: Error[] = [];
    page.on("pageerror", (error) => errors.push(error));
    const shop: Shop = {
      page,
      requests: async (method, path) => {
        const all = (await (await control("GET", "requests")).json()) as Request[];
        return all.filter((request) => request.method === method && request.path.replace(/^\/+/, "").startsWith(path));
      },
      forgetRequests: async () => void (await control("DELETE", "requests")),
      next: async (order) => void (await control("POST", "next", order)),
    };
    try {
      await walk(shop);
      assert.deepEqual(errors, [], "The page raised errors.");
    } catch (error) {
      mkdirSync(failures, { recursive: true });
      await page.screenshot({ path: join(failures, `${name.replace(/\W+/g, "-")}.png`) }).catch(() => undefined);
      throw error;
    } finally {
      await page.context().close();
    }
  });
}
