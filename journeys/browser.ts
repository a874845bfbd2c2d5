import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { type Browser, chromium, type FrameLocator, type Page } from "playwright-core";

/** The headless shell comes first, because it needs only a third of the processor time of the others. */
const browserPrograms = [
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "chrome",
];

function isExecutable(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function findBrowserOnPath() {
  const folders: string[] = (process.env.PATH ?? "").split(delimiter);
  return folders.flatMap((folder) => browserPrograms.map((name) => join(folder, name))).find(isExecutable);
}

/** Exits with a message if the machine has no Chromium. */
export async function openBrowser(): Promise<Browser> {
  const executablePath = process.env.CHROMIUM || findBrowserOnPath();
  // On macOS and Windows, browsers aren't on the PATH. Playwright finds them by their channel.
  const places = executablePath ? [{ executablePath }] : [{ channel: "chrome" }, { channel: "msedge" }];
  const args = ["--disable-quic", "--disable-background-networking", "--disable-component-update", "--disable-sync"];
  for (const place of places) {
    try {
      return await chromium.launch({ ...place, args });
    } catch (error) {
      if (!/is not found|doesn't exist|not supported on/.test(String(error))) throw error;
    }
  }
  console.error(
    `No Chromium ${executablePath ? `at ${executablePath}` : "found"}: install Chromium or Chrome, or name its program in the setting CHROMIUM.`,
  );
  process.exit(1);
}

export async function openPhone(browser: Browser, address: string): Promise<Page> {
  const phone = await browser.newContext({
    baseURL: address,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: "id-ID",
    timezoneId: "Asia/Jakarta",
  });
  // The application appends its calls of external services to this list.
  await phone.addInitScript(() => Object.assign(window, { __calls: [] }));
  const page = await phone.newPage();
  // The emulated phone has no mouse, so `click` must tap.
  const locator = Object.getPrototypeOf(page.locator("body"));
  locator.click = locator.tap;
  return page;
}

/**
 * Waits until nothing covers the frame. While a screen slides in, taps don't reach the frame, and Playwright can't
 * detect that from inside.
 */
export async function openFrame(page: Page, selector: string): Promise<FrameLocator> {
  await page.waitForFunction((frame) => {
    const shown = document.querySelector(frame);
    const { x = 0, y = 0, width = 0, height = 0 } = shown?.getBoundingClientRect() ?? {};
    return shown && document.elementFromPoint(x + width / 2, y + height / 2) === shown;
  }, selector);
  return page.frameLocator(selector);
}

/** Emulates a processor that is slower by this factor, and a weak mobile network if `line` is set. */
export async function slowDown(page: Page, { processor = 1, line = false }) {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send("Emulation.setCPUThrottlingRate", { rate: processor });
  if (!line) return;
  await inspector.send("Network.enable");
  const throughput = (1.6 * 1024 * 1024) / 8;
  await inspector.send("Network.emulateNetworkConditions", {
    ...{ offline: false, latency: 300, downloadThroughput: throughput, uploadThroughput: throughput / 2 },
  });
}
