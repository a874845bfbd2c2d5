import { runInNewContext } from "node:vm";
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
