// Scripts for pages in web views. The build doesn't compile these texts, and the web views of older phones only know
// ECMAScript 2015.

/**
 * Reports taps on links and the page's size to the application. Reports of taps contain `tapSecret`, so that the page's
 * own scripts can't fake a tap. The page must not read the secret:
 * - This script removes its own element, and copies the functions that it calls before the page can replace them.
 * - On iOS, it sends messages directly to the system, because `ReactNativeWebView` calls `String`, which the page can
 *   replace.
 * - Strict mode hides this script's code from functions of the page that it calls, such as a replaced `closest`.
 * - Without a prototype, the message has no `toJSON` function of the page.
 */
export const buildPageReporterScript = (tapSecret: string): string => `"use strict";
document.currentScript.remove();
const { parent: shop, ReactNativeWebView: webView } = window;
const nativeView = webView && window.webkit ? window.webkit.messageHandlers.ReactNativeWebView : webView;
const stringify = JSON.stringify;
const sendText = nativeView ? nativeView.postMessage.bind(nativeView) : (text) => shop.postMessage(text, "*");
const sendToApplication = (message) => sendText(stringify(message));
const sendScrollState = () => {
  const { width, height } = document.documentElement.getBoundingClientRect();
  // The width is 0 while the application hides the view. The height is 0 in browsers that render no text before its font has loaded.
  const isRendered = width > 0 && (height > 0 || document.readyState === "complete");
  if (isRendered) sendToApplication({ offset: scrollY, visible: innerHeight, content: Math.ceil(height) });
};
const makeWideTablesScrollable = () => {
  document.querySelectorAll("table").forEach((table) => {
    const isCutOff = table.getBoundingClientRect().right > document.documentElement.clientWidth;
    if (!isCutOff || table.parentNode.style.overflowX === "auto") return;
    const box = document.createElement("div");
    box.style.overflowX = "auto";
    table.parentNode.insertBefore(box, table);
    box.appendChild(table);
  });
};
const reportNewSize = () => {
  makeWideTablesScrollable();
  sendScrollState();
};
addEventListener("DOMContentLoaded", () => {
  // Missing in web views before version 64, which only report the size when everything has loaded.
  if (window.ResizeObserver) new ResizeObserver(reportNewSize).observe(document.documentElement);
});
addEventListener("load", reportNewSize);
addEventListener("scroll", sendScrollState, { passive: true });
addEventListener("resize", reportNewSize);
addEventListener("click", (event) => {
  const link = event.target.closest("a, area");
  const url = link && link.getAttribute(link.hasAttribute("href") ? "href" : "xlink:href");
  if (url === null) return;
  event.preventDefault();
  if (url.startsWith("#")) {
    const target = document.getElementById(url.slice(1));
    if (target) target.scrollIntoView();
  } else if (event.isTrusted) {
    const webUrl = url
      .trim()
      .replace(/^www\\./i, "https://$&")
      // The web page also works without the WhatsApp application.
      .replace(/^whatsapp:\\/\\/send/i, "https://api.whatsapp.com/send");
    const link = new URL(webUrl, document.baseURI).href;
    sendToApplication({ __proto__: null, tapSecret: "${tapSecret}", link });
  }
});`;

export const postPageHtmlScript = "window.ReactNativeWebView.postMessage(document.documentElement.innerHTML);";

/** The script ends with `true`, because iOS logs a warning if a script returns a promise, as `play()` does. */
export const buildPlaybackScript = (isPlaying: boolean): string =>
  `document.querySelectorAll("video").forEach((video) => video.${isPlaying ? "play" : "pause"}()); true;`;

const SITE_ELEMENTS = [
  ".header-title__mobile",
  ".post-nextprev-hld",
  "#a2a_copy_link_custom",
  ".bar-bottom-mb",
  ".product-social-share",
  ".breadcrumbs",
  ".page-header",
];

/** Removes the web site's own elements from an article, such as its header. Stops at the first missing element. */
export const removeSiteElementsScript = `
const isWhole = ${JSON.stringify(SITE_ELEMENTS)}.every((part) => {
  const element = document.querySelector(part);
  if (element) element.remove();
  return element;
});
const title = document.querySelector(".page-title-wrapper");
if (isWhole && title) title.style.marginTop = "15px";`;
