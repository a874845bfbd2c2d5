// The machine's own Chromium, at phone size.

import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { type Browser, chromium, type FrameLocator, type Page } from "playwright-core";

/** The first has no windows to draw: a page costs it a third of the others' work. */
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

/** Ends the program with one line when the machine has none. */
export async function openBrowser(): Promise<Browser> {
  const executablePath = process.env.CHROMIUM || findBrowserOnPath();
  // On macOS and Windows browsers stand where their installers put them, and not on the path.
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
  // The application reports to this list what it tells outside services.
  await phone.addInitScript(() => Object.assign(window, { __calls: [] }));
  const page = await phone.newPage();
  // A phone has no mouse: journeys say `click`, and the page gets a touch.
  const locator = Object.getPrototypeOf(page.locator("body"));
  locator.click = locator.tap;
  return page;
}

/** A page that has just slid in takes no taps yet, and inside its frame nobody would notice. */
export async function openFrame(page: Page, selector: string): Promise<FrameLocator> {
  await page.waitForFunction((frame) => {
    const shown = document.querySelector(frame);
    const { x = 0, y = 0, width = 0, height = 0 } = shown?.getBoundingClientRect() ?? {};
    return shown && document.elementFromPoint(x + width / 2, y + height / 2) === shown;
  }, selector);
  return page.frameLocator(selector);
}

/** A page on a weak phone (`processor`: so many times slower) or on a slow line, as at the edge of a town. */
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
