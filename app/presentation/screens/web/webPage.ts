import { createFontLink, wrapInHtmlPage } from "../../../domain/catalog/descriptionHtml";
import { decodeHtmlEntities } from "../../../gateway/Utilities";

const TERMS_CSS = `body { margin: 16px; font: 500 14px Poppins, sans-serif; }
p, h4 { font-weight: 600; font-size: 14px; }
h3 { font-weight: 600; font-size: 18px; }
ul, ol { padding-left: 16px; }
ol li ul { list-style: none; }
ol li ul span { font-size: 12px; }`;

export const buildPageFromEscapedHtml = (fragment: string): string =>
  wrapInHtmlPage(
    `<meta name="viewport" content="width=device-width, initial-scale=1">${createFontLink("wght@300;600")}`,
    TERMS_CSS,
    decodeHtmlEntities(fragment),
  );

export function parsePageTitle(html: string): string {
  const [, title = ""] = /<title(?:\s[^>]*)?>(.*?)<\/title>/i.exec(html) ?? [];
  return decodeHtmlEntities(title.split(">")[0] ?? "").trim();
}
