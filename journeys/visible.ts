// What a shopper can see, by all that it says or by a part of it.

import type { Page } from "playwright-core";

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", typeof name === "string" ? { name, exact: true } : { name }).filter({ visible: true });

export const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, typeof words === "string" ? { exact: true } : {}).filter({ visible: true });
