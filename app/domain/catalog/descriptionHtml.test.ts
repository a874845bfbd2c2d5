import { escapeHtml } from "../escapeHtml";
import { descriptionHtml, MainDescriptionHtml } from "./descriptionHtml";

test("escaped text can't add HTML to a page", () => {
  expect(descriptionHtml(escapeHtml(`<img src="x" onerror='a&b'>`))).toContain(
    "<body>&lt;img src=&quot;x&quot; onerror=&#39;a&amp;b&#39;&gt;</body>",
  );
});

test("stacks the columns of the page builder, and adds padding to other texts", () => {
  expect(descriptionHtml('<div class="pagebuilder-column-group"></div>')).toContain("display: block !important");
  expect(descriptionHtml("<p>Bahan linen.</p>")).toContain("padding: 10px 8px !important");
});

test("builds an empty page if there is no description", () => {
  expect(MainDescriptionHtml(null)).toContain("<body></body>");
});
