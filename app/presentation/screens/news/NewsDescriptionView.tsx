import { buildHtmlPage } from "../../../domain/catalog/descriptionHtml";
import { HtmlView } from "../../../platform/HtmlView";

const MAX_LINES = 3;

export const NewsDescriptionView = ({ name, html }: { name?: string; html?: string }) =>
  html ? <HtmlView label={name} html={buildHtmlPage(html, CSS_RULES, "wght@400")} /> : null;

const CSS_RULES = `body { display: -webkit-box; -webkit-box-orient: vertical; -webkit-line-clamp: ${MAX_LINES}; overflow: hidden; margin: 0; }
body, p { margin: 0; font: 12px/17px Poppins, sans-serif; }`;
