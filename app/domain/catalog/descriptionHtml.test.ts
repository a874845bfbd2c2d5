import { settings } from "../../config/settings";
import { getAppConfig } from "../../gateway/AppConfig";
import { escapeHtml } from "../escapeHtml";
import { buildArticlePage, descriptionHtml, MainDescriptionHtml } from "./descriptionHtml";

const mediaUrl = `${getAppConfig().endpoint}/media`;

test("escaped text can't add HTML to a page", () => {
  expect(descriptionHtml(escapeHtml(`<img src="x" onerror='a&b'>`))).toContain(
    '<body id="html-body">&lt;img src=&quot;x&quot; onerror=&#39;a&amp;b&#39;&gt;</body>',
  );
});

test("stacks the columns only in product descriptions, and adds padding to descriptions without columns", () => {
  const columns = '<div class="pagebuilder-column-group"></div>';
  expect(descriptionHtml(columns)).toContain("display: block !important");
  expect(buildArticlePage(columns)).not.toContain("display: block");
  expect(descriptionHtml("<p>Bahan linen.</p>")).toContain("padding: 10px 8px !important");
});

test.each([
  [
    "HTML code",
    '<div data-content-type="html" data-element="main">&lt;p&gt;Katun &amp;amp; linen&lt;/p&gt;</div>',
    '<div data-content-type="html" data-element="main"><p>Katun &amp; linen</p></div>',
  ],
  [
    "HTML code that is already decoded",
    '<div data-content-type="html" data-decoded="true"><p>S &lt; M</p></div>',
    '<div data-content-type="html" data-decoded="true"><p>S &lt; M</p></div>',
  ],
  ["a picture", '<img src="{{media url="wysiwyg/a.png"}}">', `<img src="${mediaUrl}/wysiwyg/a.png">`],
  ["a picture without quotes", '<img src="{{media url=wysiwyg/a.png}}">', `<img src="${mediaUrl}/wysiwyg/a.png">`],
  [
    "a picture in HTML code",
    '<div data-content-type="html">&lt;img src="{{media url=&quot;wysiwyg/a.png&quot;}}"&gt;</div>',
    `<div data-content-type="html"><img src="${mediaUrl}/wysiwyg/a.png"></div>`,
  ],
  ["a link", `<a href="{{store url='sale.html'}}">`, `<a href="${settings.websiteUrl}/sale.html">`],
  ["a link to the home page", '<a href="{{store direct_url=""}}">', `<a href="${settings.websiteUrl}/">`],
  ["a link to a path below the website's URL", `<a href="{{config path='web/secure/base_url'}}a">`, '<a href="a">'],
  ["a part that needs the website", '<p>{{widget type="Magento\\Cms\\Block" id="7"}}</p>', "<p></p>"],
])("converts %s of the page builder", (_name, description, body) => {
  for (const buildPage of [descriptionHtml, buildArticlePage]) {
    expect(buildPage(description)).toContain(`<body id="html-body">${body}</body>`);
  }
});

test("builds an empty page if there is no description", () => {
  expect(MainDescriptionHtml(null)).toContain('<body id="html-body"></body>');
});
