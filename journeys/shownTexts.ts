import { readFileSync } from "node:fs";
import { join } from "node:path";
import type { Page } from "playwright-core";

const textFile = join(import.meta.dirname, "../app/theme/appString.ts");

/** The returned set contains all lines of text that have been visible on the page until now. */
export async function recordShownLines(page: Page): Promise<ReadonlySet<string>> {
  const lines = new Set<string>();
  await page.exposeFunction("reportText", (text: string) => {
    for (const line of text.split("\n")) lines.add(line.trim());
  });
  await page.addInitScript(() => {
    let lastText = "";
    const reportNewText = () => {
      // biome-ignore lint/performance/useDomNodeTextContent: textContent includes hidden text
      const text = document.body?.innerText ?? "";
      if (text !== lastText) (window as unknown as { reportText(text: string): void }).reportText(text);
      lastText = text;
    };
    setInterval(reportNewText, 200);
  });
  return lines;
}

/** With the text "Ditulis: {{date}}", the pattern matches "Ditulis: 1 Mei 2026". */
function createPattern(text: string) {
  const parts = text.split(/\{\{\w+\}\}/).map((part) => part.replace(/[^\w\s]/g, "\\$&"));
  return new RegExp(`^${parts.join(".+")}$`, "i");
}

/** Omits texts that the back end sends, because the names of products can't be false. */
const shopTexts = [...readFileSync(textFile, "utf8").matchAll(/"(.+)",$/gm)].map(([, text = ""]) => ({
  text,
  pattern: createPattern(text),
}));

/** Returns the texts of the shop that are among these lines, but not among the expected ones. */
export function findUnexpectedTexts(lines: ReadonlySet<string>, expectedLines: ReadonlySet<string>) {
  const isShown = (pattern: RegExp, shownLines: ReadonlySet<string>) =>
    [...shownLines].some((line) => pattern.test(line));
  return shopTexts
    .filter(({ pattern }) => isShown(pattern, lines) && !isShown(pattern, expectedLines))
    .map(({ text }) => text);
}
