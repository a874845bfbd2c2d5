import { useMemo, useState } from "react";
import { Dimensions, Platform } from "react-native";
import { settings } from "../config/settings";
import { getRandomBytes } from "./getRandomBytes";
import type { HtmlViewProps } from "./HtmlView";
import { links } from "./links";
import { linkYouTubeVideos } from "./linkYouTubeVideos";
import { buildPageReporterScript } from "./pageScripts";
import { toHex } from "./toHex";

const buildPageStyle = (fill?: boolean) =>
  `html { overflow-wrap: break-word;${fill ? "" : " overflow-y: hidden;"} }
img, video, iframe { max-width: 100%; height: auto; }`;

const TAGS_AND_STYLES = /<style[^>]*>[^<]*|<[^>]*>/gi;

/**
 * The view grows to the height of its text, so a text with "min-height: 100vh" would grow without end. For editors, `vh`
 * means the height of the screen.
 */
const convertScreenHeights = (html: string) =>
  html.replace(TAGS_AND_STYLES, (code) =>
    // Doesn't match names such as ".banner-100vh".
    code.replace(/([\s:(,*]-?)([\d.]+)[dls]?vh\b/gi, (_match, before: string, percentage: string) => {
      const pixels = (Number(percentage) * Dimensions.get("window").height) / 100;
      return `${before}${pixels}px`;
    }),
  );

/**
 * Adds a security policy, styles and the reporter script at the start of the page. The page's own styles come later and
 * take precedence.
 */
export function buildHtmlPage(props: HtmlViewProps): { html: string; tapSecret: string } {
  const { html, fill, runScripts, baseUrl } = props;
  const nonce = toHex(getRandomBytes(16));
  // The nonce can't be this secret, because the page's CSS can read attributes.
  const tapSecret = toHex(getRandomBytes(16));
  const scriptPolicy = runScripts ? "" : `; script-src 'nonce-${nonce}'`;
  // Disables forms, because a form would open another page inside the view, where the shopper can't see its URL.
  const head = `
<meta http-equiv="Content-Security-Policy" content="form-action 'none'${scriptPolicy}">
<meta name="viewport" content="width=device-width, user-scalable=no">
<base href="${encodeURI(baseUrl || `${settings.websiteUrl}/`)}">
<style>${buildPageStyle(fill)}</style>
<script nonce="${nonce}">${buildPageReporterScript(tapSecret)}</script>`;
  // Disables <meta http-equiv="refresh">, so that the HTML can't redirect the view.
  const text = linkYouTubeVideos(fill ? html : convertScreenHeights(html));
  const safeHtml = text.replace(/http-equiv/gi, "data-equiv");
  const [doctype = ""] = safeHtml.match(/^\s*<!doctype[^>]*>/i) ?? [];
  return { html: doctype + head + safeHtml.slice(doctype.length), tapSecret };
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
    // The page's own scripts can send any message, but don't know the secret. A false height only affects this view.
    const { link, tapSecret, offset, visible, content } = parseMessageFields(text);
    if (typeof link === "string" && tapSecret === page.tapSecret) onLink(link);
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
