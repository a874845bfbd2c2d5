// Adds `showEarlyBanner` to the browser build in the folder named on the command line, with the request and the sizes that
// it needs. Runs as a process of its own, because it changes how Node loads modules.

import "./loadSettings.ts";
import { readFileSync, writeFileSync } from "node:fs";
import { registerHooks } from "node:module";
import { join } from "node:path";
import { CMS, RATIO_BANNER_IMAGE } from "../app/config/contentConstants.ts";
import * as sizes from "../app/config/homePageSizes.ts";
import { type EarlyRequest, showEarlyBanner } from "../app/platform/showEarlyBanner.ts";

const [folder = ""] = process.argv.slice(2);

// Prepare the same environment as the bundler does for the browser, because the application's modules need it. By default,
// the back end has the origin of the page, which isn't known yet. With an empty origin, the request's URL is relative.
Object.assign(globalThis, { window: { location: { origin: "" } } });
const reactNative = `data:text/javascript,export const Platform = { OS: "web", select: ({ web }) => web };`;
registerHooks({
  resolve(name, context, resolveNext) {
    if (name === "react-native") return { url: reactNative, shortCircuit: true };
    const isWithoutExtension = name.startsWith(".") && !name.endsWith(".ts");
    return resolveNext(isWithoutExtension ? `${name}.ts` : name, context);
  },
});
const { getAppConfig } = await import("../app/gateway/AppConfig.ts");
const { MagentoResource } = await import("../app/gateway/MagentoResource.ts");

const { endpoint, token } = getAppConfig();
/** Must be the same as the application's first request, see `HomeRepository.getCMS`. Otherwise, both would be sent. */
const request: EarlyRequest = {
  method: "POST",
  url: `${endpoint}/${MagentoResource.Home.GetCMS(CMS.HOME_PAGE_ID).Path}`,
  headers: { "Content-Type": "application/json", "device-id": "", Authorization: `Bearer ${token}` },
  data: { customerId: "" },
};

const cssSizes = Object.entries(sizes).map(([name, size]) => `--${name}: ${size}px;`);
const additions = `<style>:root { ${cssSizes.join(" ")} --BANNER_RATIO: ${RATIO_BANNER_IMAGE.ratio}; }</style>
    <script>(${showEarlyBanner})(${JSON.stringify(request)}).catch(() => {});</script>`;

const file = join(folder, "index.html");
const html = readFileSync(file, "utf8");
writeFileSync(
  file,
  html.replace(/<!-- early-banner.*?-->/s, () => additions),
);
