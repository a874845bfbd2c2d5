import { getRandomBytes } from "./getRandomBytes";
import type { HtmlViewProps, ScrollMetrics } from "./HtmlView";
import { links } from "./links";

/**
 * Tells the application about taps on links, and the page's measures whenever they change. It stands before the page's own
 * scripts: they can't read its pass, and so can't tap for the shopper.
 */
const buildReporterScript = (nonce: string) => `
document.currentScript.remove();
const { parent: shop, ReactNativeWebView: phone } = window;
const write = JSON.stringify;
const tell = phone ? phone.postMessage.bind(phone) : (text) => shop.postMessage(text, "*");
const post = (message) => tell(write(message));
const measure = () =>
  post({ offset: scrollY, visible: innerHeight, content: Math.ceil(document.documentElement.getBoundingClientRect().height) });
addEventListener("DOMContentLoaded", () => new ResizeObserver(measure).observe(document.documentElement));
addEventListener("scroll", measure, { passive: true });
addEventListener("resize", measure);
addEventListener("click", (event) => {
  const link = event.target.closest("a, area");
  const address = link?.getAttribute("href") ?? link?.getAttribute("xlink:href");
  if (!address) return;
  event.preventDefault();
  if (address.startsWith("#")) document.getElementById(address.slice(1))?.scrollIntoView();
  else if (event.isTrusted) post({ pass: "${nonce}", link: document.querySelector("base") ? link.href : address });
});`;

const buildStyle = (fill?: boolean) =>
  `img, video, iframe { max-width: 100%; height: auto; }${fill ? "" : " html { overflow-y: hidden; }"}`;

type HtmlPage = {
  html: string;
  /** What the page's own reporter proves itself by. Whatever else comes to stand in the view doesn't know it. */
  nonce: string;
};

/**
 * The page with what the view needs before anything of its own: no script of the page can run before it is forbidden, and
 * the page's own rules can still overrule the style. Browsers take what stands there for the beginning of the head.
 */
export function buildHtmlPage({ html, fill, runScripts, baseUrl }: HtmlViewProps): HtmlPage {
  const nonce = Array.from(getRandomBytes(16), (byte) => byte.toString(16)).join("");
  // A form would lead to another page inside the view, which hides that page's address.
  const policy = `form-action 'none'${runScripts ? "" : `; script-src 'nonce-${nonce}'`}`;
  const additions = [
    `<meta http-equiv="Content-Security-Policy" content="${policy}">`,
    `<meta name="viewport" content="width=device-width, user-scalable=no">`,
    baseUrl && `<base href="${encodeURI(baseUrl)}">`,
    `<style>${buildStyle(fill)}</style><script nonce="${nonce}">${buildReporterScript(nonce)}</script>`,
  ];
  // Without this attribute no text can send the view to another page.
  const quiet = html.replace(/http-equiv/gi, "data-equiv");
  const text = quiet.replace(/^(?:\s*<!doctype[^>]*>)?/i, (doctype) => doctype + additions.filter(Boolean).join(""));
  return { html: text, nonce };
}

/** Messages of a page that runs its own scripts can hold anything. */
export function handlePageMessage(
  text: unknown,
  { nonce }: HtmlPage,
  props: HtmlViewProps,
  onMetrics: (metrics: ScrollMetrics) => void,
): void {
  const message = typeof text === "string" ? parseMessage(text) : {};
  const { link, offset, visible, content } = message;
  if (typeof link === "string" && message.pass === nonce) (props.onLink ?? links.openExternally)(link);
  if (typeof offset === "number" && typeof visible === "number" && typeof content === "number") {
    onMetrics({ offset, visibleHeight: visible, contentHeight: content });
    props.onScroll?.({ offset, visibleHeight: visible, contentHeight: content });
  }
}

function parseMessage(text: string): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === "object" && value !== null ? { ...value } : {};
  } catch {
    return {};
  }
}
