import { useLoad } from "../../../../data/useLoad";
import { buildHtmlPage } from "../../../../domain/catalog/descriptionHtml";
import { getNestedText } from "../../../../domain/catalog/getNestedText";
import { HtmlView } from "../../../../platform/HtmlView";
import { getCmsBlock } from "../../../../state/cms";

/** Shows the description that the shop's editors have written for a payment method. */
export function MethodDescription({ block, label }: { block: string; label: string }) {
  const text = getNestedText(useLoad(getCmsBlock, block).data);
  return text ? <HtmlView label={label} html={buildHtmlPage(text, DESCRIPTION_CSS, "wght@300;400;600")} /> : null;
}

const DESCRIPTION_CSS = `body { margin: 0; font: 12px/18px Poppins, sans-serif; }
p, ul, ol { margin: 0; } ul, ol { padding-left: 16px; }`;
