import { runInNewContext } from "node:vm";
import { parse } from "acorn";
import * as pageScripts from "./pageScripts";

test.each(Object.entries(pageScripts))("old web views understand %s", (_name, script) => {
  const text = typeof script === "string" ? script : script("" as never);
  expect(() => parse(text, { ecmaVersion: 2015 })).not.toThrow();
});

test("reports a height of 0 only if the page has loaded, because browsers may render nothing before the font", () => {
  const listeners: Record<string, () => void> = {};
  const postMessage = jest.fn();
  const document = {
    currentScript: { remove() {} },
    documentElement: { getBoundingClientRect: () => ({ height: 0 }) },
    querySelectorAll: () => [],
    readyState: "interactive",
  };
  const addEventListener = (name: string, listener: () => void) => {
    listeners[name] = listener;
  };
  const window = { parent: { postMessage } };
  const script = pageScripts.buildPageReporterScript("nonce");
  runInNewContext(script, { window, document, addEventListener, scrollY: 0, innerHeight: 600 });
  listeners.resize?.();
  expect(postMessage).not.toHaveBeenCalled();
  document.readyState = "complete";
  listeners.load?.();
  expect(postMessage).toHaveBeenCalledWith('{"offset":0,"visible":600,"content":0}', "*");
});
