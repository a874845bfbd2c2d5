import { settings } from "../../config/settings";
import { decodeHtmlEntities } from "../../gateway/Utilities";
import { toBackendUrl, UrlAbsolute } from "../UrlAbsolute";

// Builds web pages from the back end's HTML. This HTML isn't escaped, because the web view runs no scripts. But text
// that a shopper has typed must be escaped first, with `escapeHtml`.

type Fragment = string | null | undefined;

/** `fontFaces` uses the syntax of the font service, such as "wght@300;600". */
export const createFontLink = (fontFaces: string) =>
  `<link rel="stylesheet" href="${settings.fontServiceUrl}/css2?family=Poppins:${fontFaces}&amp;display=swap">`;

/** The page builder escapes the HTML code of editors: `<div data-content-type="html">&lt;p&gt;Katun&lt;/p&gt;</div>`. */
const ESCAPED_CODE = /(<div[^>]* data-content-type="html"[^>]*>)([^<]*)(?=<\/div>)/g;

/** The page builder's URL of a picture: `{{media url=wysiwyg/a.png}}`. Its path can be in quotes, or in escaped quotes. */
const MEDIA_URL = /\{\{media url=([^}]*)\}\}/g;
/** The page builder's URL of a web page: `{{store url="sale.html"}}`. */
const PAGE_URL = /\{\{store (?:direct_)?url=([^}]*)\}\}/g;
const QUOTES = /"|'|&quot;/g;

/**
 * Parts that only the website can render, such as `{{widget type="…"}}`. In links, `{{config path="web/secure/base_url"}}`
 * means the website's URL, and `HtmlView` also opens links without it.
 */
const WEBSITE_PARTS = /\{\{[^}]*\}\}/g;

const convertPageBuilderHtml = (html: string) =>
  html
    .replace(ESCAPED_CODE, (_match, tag: string, code: string) => tag + decodeHtmlEntities(code))
    .replace(MEDIA_URL, (_match, path: string) => toBackendUrl(path.replace(QUOTES, ""), "/media"))
    .replace(PAGE_URL, (_match, path: string) =>
      UrlAbsolute.linkUrl(settings.websiteUrl, path.replace(QUOTES, "") || "/"),
    )
    .replace(WEBSITE_PARTS, "");

/** The page builder adds a second version of each picture for wide screens. */
const PAGE_BUILDER_CSS = `figure { margin: 0; }
.pagebuilder-mobile-hidden { display: none; }`;

/** Stacks the columns, which the page builder puts side by side. */
const COLUMN_CSS = `.pagebuilder-column-group, .pagebuilder-column-line { display: block !important; padding: 0 !important; }
.pagebuilder-column { width: 100% !important; padding: 0 !important; }`;

/** The page builder's own styles only apply below an element with the id "html-body". */
export const wrapInHtmlPage = (head: string, css: string, fragment: Fragment): string =>
  `<!DOCTYPE html><html lang="id"><head>${head}<style>
${PAGE_BUILDER_CSS}
${css}
</style></head><body id="html-body">${convertPageBuilderHtml(fragment ?? "")}</body></html>`;

export const buildHtmlPage = (fragment: Fragment, css: string, fontFaces: string): string =>
  wrapInHtmlPage(`${createFontLink(fontFaces)}<title></title>`, css, fragment);

const buildDescriptionPage = (bodyRules: string, otherRules: string, fragment: Fragment) =>
  buildHtmlPage(
    fragment,
    `body { font-family: Poppins, sans-serif; ${bodyRules} }\n${otherRules}`,
    "ital,wght@0,400;1,600",
  );

export function descriptionHtml(fragment?: Fragment): string {
  const hasColumns = fragment?.includes("pagebuilder-column") === true;
  const padding = hasColumns ? "0" : "10px 8px";
  const bodyRules = `font-size: 0.8rem !important; font-weight: 400; padding: ${padding} !important;`;
  return buildDescriptionPage(bodyRules, hasColumns ? COLUMN_CSS : "", fragment);
}

export const shortDescriptionHtml = (fragment?: Fragment): string =>
  buildDescriptionPage(
    "font-size: 0.8rem !important; font-weight: 500;",
    "span { font-size: 0.8rem !important; }",
    fragment,
  );

export const DeliveryEstimateHtml = shortDescriptionHtml;

export const MainDescriptionHtml = (fragment?: Fragment): string =>
  buildDescriptionPage(
    "font-size: 12px !important; font-weight: 400;",
    "span { font-size: 12px !important; padding-bottom: 0 !important; height: 100%; }",
    fragment,
  );

export const buildArticlePage = (html: string): string =>
  wrapInHtmlPage(
    `<meta name="viewport" content="width=device-width">${createFontLink("wght@300;600")}`,
    `body { margin: 0; font-family: Poppins, sans-serif; } p { font-size: 14px; margin-bottom: 6px; }
p b, p strong { font-size: 15px; }`,
    html,
  );
