import { escapeHtml } from "../escapeHtml";
import { descriptionHtml, MainDescriptionHtml } from "./descriptionHtml";

test("typed text can't add markup to a page", () => {
  expect(descriptionHtml(escapeHtml(`<img src="x" onerror='a&b'>`))).toContain(
    "<body>&lt;img src=&quot;x&quot; onerror=&#39;a&amp;b&#39;&gt;</body>",
  );
});

test("page-builder columns stand below each other, other texts keep a margin", () => {
  expect(descriptionHtml('<div class="pagebuilder-column-group"></div>')).toContain("display: block !important");
  expect(descriptionHtml("<p>Bahan linen.</p>")).toContain("padding: 10px 8px !important");
  expect(MainDescriptionHtml(null)).toContain("<body></body>");
});
