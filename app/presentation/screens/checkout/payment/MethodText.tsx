import { useLoad } from "../../../../data/useLoad";
import { styledPage } from "../../../../domain/catalog/descriptionHtml";
import { firstText } from "../../../../domain/catalog/firstText";
import { HtmlView } from "../../../../platform/HtmlView";
import { getCmsBlock } from "../../../../state/cms";

/** What the shop's editors say about a way to pay; nothing as long as it can't be read. */
export function MethodText({ block, label }: { block: string; label: string }) {
  const text = firstText(useLoad(getCmsBlock, block).data, 2);
  return text ? <HtmlView label={label} html={styledPage(text, RULES, "wght@300;400;600")} /> : null;
}

const RULES = `body { margin: 0; font: 12px/18px Poppins, sans-serif; }
p, ul, ol { margin: 0; } ul, ol { padding-left: 16px; }`;
