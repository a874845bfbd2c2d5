// Finds elements that the shopper can see. A string must match the whole text, but a regular expression can match a
// part.

import type { Page } from "playwright-core";

export const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });

export const getHeading = (page: Page, name: string | RegExp) =>
  page.getByRole("heading", { name, exact: true }).filter({ visible: true });

export const getByText = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
