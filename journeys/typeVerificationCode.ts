import type { Page } from "playwright-core";

export async function typeVerificationCode(page: Page, digits: string) {
  for (const [index, digit] of [...digits].entries()) await page.getByLabel(`Digit ${index + 1}`).fill(digit);
}
