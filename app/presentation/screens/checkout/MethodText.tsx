import { settings } from "../../../config/settings";
import { useLoad } from "../../../data/useLoad";
import { HtmlView } from "../../../platform/HtmlView";
import { getCmsBlock } from "../../../state/cms";

/** What the shop's editors say about a way to pay; nothing as long as it can't be read. */
export function MethodText({ block, label }: { block: string; label: string }) {
  const text = useLoad(getCmsBlock, block).data?.children?.[0]?.children?.[0]?.text?.text;
  return text ? <HtmlView label={label} html={pageAround(text)} /> : null;
}

const pageAround = (html: string) => `<!DOCTYPE html><html><head>
<link rel="stylesheet" href="${settings.fontAddress}/css2?family=Poppins:wght@300;400;600&amp;display=swap">
<style>body { margin: 0; font: 12px/18px Poppins, sans-serif; } p, ul, ol { margin: 0; } ul, ol { padding-left: 16px; }</style>
</head><body>${html}</body></html>`;
