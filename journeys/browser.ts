import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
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
  const candidates = folders.flatMap((folder) => browserPrograms.map((name) => join(folder, name)));
  return candidates.find(isExecutable);
}

/** Exits with a message if the machine has no Chromium. */
export async function openBrowser(): Promise<Browser> {
  const executablePath = process.env.CHROMIUM || findBrowserOnPath();
  // On macOS and Windows, browsers aren't on the PATH. Playwright finds them by their channel.
  const browsers = executablePath ? [{ executablePath }] : [{ channel: "chrome" }, { channel: "msedge" }];
  const args = [
    "--disable-quic",
    "--disable-background-networking",
    "--disable-component-update",
    "--disable-sync",
    // Blocks all servers on the internet, in case `npm start` has replaced the browser build by one for a real back end.
    "--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1, EXCLUDE localhost",
  ];
  for (const browser of browsers) {
    try {
      return await chromium.launch({ ...browser, args });
    } catch (error) {
      const isMissing = /is not found|doesn't exist|not supported on/.test(String(error));
      if (!isMissing) throw error;
    }
  }
  const location = executablePath ? ` at ${executablePath}` : "";
  console.error(
    `There is no Chromium${location}. Install Chromium or Chrome, or set CHROMIUM to the path of its program.`,
  );
  process.exit(1);
}

export async function openPhone(browser: Browser, address: string): Promise<Page> {
  const context = await browser.newContext({
    baseURL: address,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: "id-ID",
    timezoneId: "Asia/Jakarta",
  });
  // The application records its calls of external services only if this list exists.
  await context.addInitScript(() => Object.assign(window, { __calls: [] }));
  const page = await context.newPage();
  // Let `click` tap the screen, because a phone has no mouse.
  const locator = Object.getPrototypeOf(page.locator("body"));
  locator.click = locator.tap;
  return page;
}

/**
 * Presses the browser's own Back button, and waits until the shop shows the screen with this title. Unlike `page.goBack`,
 * the button skips history entries that the shop has added without a tap.
 */
export async function pressBackButton(page: Page, expectedTitle: string) {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send("Input.dispatchMouseEvent", { type: "mouseReleased", button: "back", x: 0, y: 0 });
  // The state is `null` until the shop has returned to the entry that it has added.
  const expression = "history.state && document.title";
  // Don't read the title with Playwright's own functions, because they count as taps.
  const readTitle = async () => (await inspector.send("Runtime.evaluate", { expression })).result.value;
  while ((await readTitle()) !== expectedTitle) await wait(100);
}

/**
 * Waits until the frame can be tapped. Playwright can't detect from inside the frame that its screen is still sliding
 * in.
 */
export async function openFrame(page: Page, selector: string): Promise<FrameLocator> {
  await page.waitForFunction((frame) => {
    const element = document.querySelector(frame);
    const { x = 0, y = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {};
    return element && document.elementFromPoint(x + width / 2, y + height / 2) === element;
  }, selector);
  return page.frameLocator(selector);
}

export async function slowDownProcessor(page: Page, factor: number) {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send("Emulation.setCPUThrottlingRate", { rate: factor });
}

/** Emulates a slow 4G connection. */
export async function slowDownConnection(page: Page) {
  const inspector = await page.context().newCDPSession(page);
  const bytesPerSecond = 1_600_000 / 8;
  await inspector.send("Network.emulateNetworkConditions", {
    offline: false,
    latency: 150,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond / 2,
  });
}
