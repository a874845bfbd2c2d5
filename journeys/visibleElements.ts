// Finds elements that the shopper can see. A string must match the whole text, but a regular expression can match a
// part.

import type { Page } from "playwright-core";

export const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole("button", typeof name === "string" ? { name, exact: true } : { name }).filter({ visible: true });

export const getByText = (page: Page, words: string | RegExp) =>
  page.getByText(words, typeof words === "string" ? { exact: true } : {}).filter({ visible: true });
