import { createContext, runInContext, runInNewContext } from "node:vm";
import { parse } from "acorn";
import * as pageScripts from "./pageScripts";

test.each(Object.entries(pageScripts))("old web views understand %s", (_name, script) => {
  const text = typeof script === "string" ? script : script("" as never);
  expect(() => parse(text, { ecmaVersion: 2015 })).not.toThrow();
});

test.each([
  ["a hidden view", { width: 0, height: 0 }, "complete", []],
  ["a text whose font is loading", { width: 390, height: 0 }, "interactive", []],
  ["an empty text", { width: 390, height: 0 }, "complete", ['{"offset":0,"visible":600,"content":0}']],
])("reports a height of 0 only if it is the text's own height: %s", (_name, box, readyState, messages) => {
  const listeners: Record<string, () => void> = {};
  const sentMessages: string[] = [];
  runInNewContext(pageScripts.buildPageReporterScript("nonce"), {
    window: { parent: { postMessage: (message: string) => sentMessages.push(message) } },
    document: {
      currentScript: { remove() {} },
      documentElement: { getBoundingClientRect: () => box },
      querySelectorAll: () => [],
      readyState,
    },
    addEventListener: (name: string, listener: () => void) => Object.assign(listeners, { [name]: listener }),
    scrollY: 0,
    innerHeight: 600,
  });
  listeners.load?.();
  expect(sentMessages).toEqual(messages);
});

/** The web view's package adds this function to each page on iPhones. */
const iosBridge = `window.ReactNativeWebView = {
  postMessage(data) { window.webkit.messageHandlers.ReactNativeWebView.postMessage(String(data)); },
};`;

test("the page's own scripts can't read the secret that proves a tap, not even on iPhones", () => {
  const stolenTexts: string[] = [];
  const sentMessages: string[] = [];
  const messageHandler = { postMessage: (message: string) => sentMessages.push(message) };
  const page = createContext({
    steal: (text: string) => stolenTexts.push(text),
    window: { webkit: { messageHandlers: { ReactNativeWebView: messageHandler } } },
    document: { currentScript: { remove() {} }, baseURI: "https://contoh.id" },
    addEventListener(name: string, listener: (event: object) => void) {
      if (name === "click") Object.assign(page, { click: listener });
    },
    URL,
  });
  runInContext(iosBridge, page);
  runInContext(pageScripts.buildPageReporterScript("secret"), page);
  runInContext(
    `String = (text) => { steal(text); return text; };
    Object.prototype.toJSON = function () { steal(Object.values(this).join()); };
    const link = { hasAttribute: () => true, getAttribute: () => "/promo" };
    const closest = function () { steal(String(closest.caller)); return link; };
    click({ isTrusted: true, preventDefault() {}, target: { closest } });`,
    page,
  );
  expect(sentMessages).toEqual(['{"tapSecret":"secret","link":"https://contoh.id/promo"}']);
  expect(stolenTexts.join()).not.toContain("secret");
});
