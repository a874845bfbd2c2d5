import { useMemo, useState } from "react";
import { Platform } from "react-native";
import { getRandomBytes } from "./getRandomBytes";
import type { HtmlViewProps } from "./HtmlView";
import { links } from "./links";
import { toHex } from "./toHex";

/**
 * Reports taps on links and the page's size to the application. Reports of taps contain the secret `nonce`, so that the
 * page's own scripts can't fake a tap. To keep the nonce secret, this script removes its own element, and copies the
 * functions that it calls before the page can replace them.
 */
const buildPageReporterScript = (nonce: string) => `
document.currentScript.remove();
const { parent: shop, ReactNativeWebView: nativeView } = window;
const stringify = JSON.stringify;
const sendText = nativeView ? nativeView.postMessage.bind(nativeView) : (text) => shop.postMessage(text, "*");
const sendToApplication = (message) => sendText(stringify(message));
const sendScrollState = () => {
  const { height } = document.documentElement.getBoundingClientRect();
  sendToApplication({ offset: scrollY, visible: innerHeight, content: Math.ceil(height) });
};
addEventListener("DOMContentLoaded", () => new ResizeObserver(sendScrollState).observe(document.documentElement));
addEventListener("scroll", sendScrollState, { passive: true });
addEventListener("resize", sendScrollState);
addEventListener("click", (event) => {
  const link = event.target.closest("a, area");
  const url = link?.getAttribute("href") ?? link?.getAttribute("xlink:href");
  if (!url) return;
  event.preventDefault();
  const hasBaseUrl = document.querySelector("base") !== null;
  if (url.startsWith("#")) document.getElementById(url.slice(1))?.scrollIntoView();
  else if (event.isTrusted) sendToApplication({ nonce: "${nonce}", link: hasBaseUrl ? link.href : url });
});`;

const buildPageStyle = (fill?: boolean) =>
  `img, video, iframe { max-width: 100%; height: auto; }${fill ? "" : " html { overflow-y: hidden; }"}`;

/**
 * Adds a security policy, styles and the reporter script at the start of the page. The page's own styles come later and
 * take precedence.
 */
export function buildHtmlPage({ html, fill, runScripts, baseUrl }: HtmlViewProps): { html: string; nonce: string } {
  const nonce = toHex(getRandomBytes(16));
  const scriptPolicy = runScripts ? "" : `; script-src 'nonce-${nonce}'`;
  // Disables forms, because a form would open another page inside the view, where the shopper can't see its URL.
  const head = `
<meta http-equiv="Content-Security-Policy" content="form-action 'none'${scriptPolicy}">
<meta name="viewport" content="width=device-width, user-scalable=no">
${baseUrl ? `<base href="${encodeURI(baseUrl)}">` : ""}
<style>${buildPageStyle(fill)}</style>
<script nonce="${nonce}">${buildPageReporterScript(nonce)}</script>`;
  // Disables <meta http-equiv="refresh">, so that the HTML can't redirect the view.
  const safeHtml = html.replace(/http-equiv/gi, "data-equiv");
  const [doctype = ""] = safeHtml.match(/^\s*<!doctype[^>]*>/i) ?? [];
  return { html: doctype + head + safeHtml.slice(doctype.length), nonce };
}

/**
 * The page can only report its height once it is rendered. Android doesn't render a web view with height 0. Browsers
 * render a frame outside the visible area only if its height is 0.
 */
const INITIAL_HEIGHT = Platform.select({ web: 0, default: 1 });

export function useHtmlPage(props: HtmlViewProps) {
  const { html, fill, runScripts, baseUrl, onLink = links.openExternally, onScroll } = props;
  const page = useMemo(() => buildHtmlPage({ html, fill, runScripts, baseUrl }), [html, fill, runScripts, baseUrl]);
  const [height, setHeight] = useState(INITIAL_HEIGHT);

  const handleMessage = (text: unknown) => {
    // The page's own scripts can send any message, but don't know the nonce. A false height only affects this view.
    const { link, nonce, offset, visible, content } = parseMessageFields(text);
    if (typeof link === "string" && nonce === page.nonce) onLink(link);
    if (typeof offset === "number" && typeof visible === "number" && typeof content === "number") {
      setHeight(content);
      onScroll?.({ offset, visibleHeight: visible, contentHeight: content });
    }
  };
  return { html: page.html, height, handleMessage };
}

function parseMessageFields(text: unknown): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(String(text));
    return typeof value === "object" && value !== null ? { ...value } : {};
  } catch {
    return {};
  }
}
