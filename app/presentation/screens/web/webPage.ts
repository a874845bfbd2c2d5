import { createFontLink } from "../../../domain/catalog/descriptionHtml";
import { decodeHtmlEntities } from "../../../gateway/Utilities";

export const buildPageFromEscapedHtml = (fragment: string): string => `<!DOCTYPE html><html><head>
<meta name="viewport" content="width=device-width, initial-scale=1">
${createFontLink("wght@300;600")}
<style>
body { margin: 16px; font: 500 14px Poppins, sans-serif; }
p, h4 { font-weight: 600; font-size: 14px; }
h3 { font-weight: 600; font-size: 18px; }
ul, ol { padding-left: 16px; }
ol li ul { list-style: none; }
ol li ul span { font-size: 12px; }
</style></head><body>${decodeHtmlEntities(fragment)}</body></html>`;

const SITE_ELEMENTS = [
  ".header-title__mobile",
  ".post-nextprev-hld",
  "#a2a_copy_link_custom",
  ".bar-bottom-mb",
  ".product-social-share",
  ".breadcrumbs",
  ".page-header",
];

/**
 * Adds a script that removes the web site's own elements, such as its header. The script stops at the first element
 * that is missing.
 */
export const addElementRemovalScript = (html: string): string => `${html}<script>
const isWhole = ${JSON.stringify(SITE_ELEMENTS)}.every((part) => {
  const element = document.querySelector(part);
  element?.remove();
  return element;
});
const title = document.querySelector(".page-title-wrapper");
if (isWhole && title) title.style.marginTop = "15px";
</script>`;

export function parsePageTitle(html: string): string {
  const [, title = ""] = /<title(?:\s[^>]*)?>(.*?)<\/title>/i.exec(html) ?? [];
  return decodeHtmlEntities(title.split(">")[0] ?? "").trim();
}
