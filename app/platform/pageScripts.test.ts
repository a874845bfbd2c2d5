import { parse } from "acorn";
import * as pageScripts from "./pageScripts";

test.each(Object.entries(pageScripts))("old web views understand %s", (_name, script) => {
  const text = typeof script === "string" ? script : script("" as never);
  expect(() => parse(text, { ecmaVersion: 2015 })).not.toThrow();
});
