// Compares the shop with an empty application of the same framework, on an emulated phone with a slow processor.
// Measures start-up time, dropped frames in a listing, search, browsing of brands, and bundle size.

import { globSync, statSync } from "node:fs";
import { join } from "node:path";
import type { Browser, Page } from "playwright-core";
import { createBackend } from "../backend/createBackend.ts";
import { buildBundle, buildWebIfOutdated, ignoreSettings, root, webFolder } from "../scripts/build.ts";
import { openBrowser, openPhone, slowDownConnection, slowDownProcessor } from "./browser.ts";

const roundCount = 5;
const frameMs = 1000 / 60;

const getMedian = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function openSlowPhone(browser: Browser, address: string): Promise<Page> {
  const page = await openPhone(browser, address);
  await slowDownProcessor(page, 4);
  return page;
}

async function openSlowPhoneWithSlowConnection(browser: Browser, address: string): Promise<Page> {
  const page = await openSlowPhone(browser, address);
  await slowDownConnection(page);
  return page;
}

/** Returns the median time in milliseconds from the start of the navigation until the content is visible. */
async function measureStartUpTime(
  browser: Browser,
  address: string,
  measureTimeToContent: (page: Page) => Promise<number>,
  openPage = openSlowPhone,
) {
  const times: number[] = [];
  for (let round = 0; round < roundCount; round++) {
    const page = await openPage(browser, address);
    await page.goto("/", { waitUntil: "commit" });
    times.push(await measureTimeToContent(page));
    await page.context().close();
  }
  return getMedian(times);
}

const measureTimeToFirstText = (page: Page) =>
  page
    .waitForFunction(() => document.getElementById("root")?.textContent.includes("Kelvanti") && performance.now())
    .then((time) => time.jsonValue() as Promise<number>);

/** The browser reports a picture only if it is larger than everything before, so icons don't count. */
const measureTimeToFirstPicture = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const observer = new PerformanceObserver((paints) => {
          const picture = paints.getEntries().find((paint) => "url" in paint && paint.url !== "");
          if (picture) resolve(picture.startTime);
        });
        observer.observe({ type: "largest-contentful-paint", buffered: true });
      }),
  );

const measureTimeToFirstProductPicture = (page: Page) =>
  page
    .waitForFunction(() => {
      const isLoaded = (address: string) => performance.getEntriesByName(address).length > 0;
      const isProductVisible = [...document.querySelectorAll("img")].some((picture) => {
        const { top, width } = picture.getBoundingClientRect();
        const isOnScreen = width > 0 && top < innerHeight;
        return picture.src.includes("/catalog/product/") && isOnScreen && isLoaded(picture.src);
      });
      return isProductVisible && performance.now();
    })
    .then((time) => time.jsonValue() as Promise<number>);

/** Returns the durations of the tasks that blocked the page during the action. */
async function measureLongTasks(page: Page, act: () => Promise<void>): Promise<number[]> {
  await page.evaluate(() => {
    const tasks: number[] = [];
    Object.assign(window, { tasks });
    const observer = new PerformanceObserver((entries) => {
      tasks.push(...entries.getEntries().map(({ duration }) => duration));
    });
    observer.observe({ type: "longtask" });
  });
  await act();
  return page.evaluate(() => (window as unknown as { tasks: number[] }).tasks);
}

/** Scrolls through the listing for eight seconds, and loads more products. Returns the duration of each frame. */
const scrollAndMeasureFrames = (page: Page): Promise<number[]> =>
  page.evaluate(async () => {
    const list = [...document.querySelectorAll("div")].find(
      (element) => element.scrollHeight > element.clientHeight + 400 && getComputedStyle(element).overflowY === "auto",
    );
    if (!list) throw new Error("The listing doesn't scroll.");
    const waitForFrame = () => new Promise<number>(requestAnimationFrame);
    const findMoreButton = () =>
      [...document.querySelectorAll<HTMLElement>("[role=button]")].find((button) =>
        button.textContent.includes("Lihat Lebih Banyak"),
      );
    const frameDurations: number[] = [];
    let lastFrame = await waitForFrame();
    const end = lastFrame + 8000;
    while (lastFrame < end) {
      list.scrollTop += 24;
      const frame = await waitForFrame();
      frameDurations.push(frame - lastFrame);
      lastFrame = frame;
      const moreButton = findMoreButton();
      if (moreButton && moreButton.getBoundingClientRect().top < innerHeight) moreButton.click();
    }
    return frameDurations;
  });

async function measureListingScroll(browser: Browser, address: string, path: string) {
  const page = await openSlowPhone(browser, address);
  await page.goto(path);
  await page.getByText("Lihat Lebih Banyak").first().waitFor({ state: "attached", timeout: 60_000 });
  let frameDurations: number[] = [];
  const longTasks = await measureLongTasks(page, async () => {
    frameDurations = await scrollAndMeasureFrames(page);
  });
  await page.context().close();
  const countDroppedFrames = (duration: number) => Math.max(0, Math.round(duration / frameMs) - 1);
  const droppedFrames = frameDurations.reduce((sum, duration) => sum + countDroppedFrames(duration), 0);
  return { longTasks, droppedFrames, frames: droppedFrames + frameDurations.length };
}

/**
 * Waits until two seconds pass without a request, because the shop loads other screens in the background after app
 * launch.
 */
async function waitForNetworkIdle(page: Page) {
  let lastRequestTime = Date.now();
  page.on("request", () => {
    lastRequestTime = Date.now();
  });
  while (Date.now() - lastRequestTime < 2000) await page.waitForTimeout(100);
}

/** Pauses after each part of the keyword, so that the shop shows suggestions in between. */
async function measureSearchTyping(browser: Browser, address: string) {
  const page = await openSlowPhone(browser, address);
  await page.goto("/");
  await page.getByRole("button", { name: "Cari di Kelvanti" }).click();
  const field = page.getByRole("textbox", { name: "Cari di Kelvanti" });
  await field.waitFor();
  await waitForNetworkIdle(page);
  const tasks = await measureLongTasks(page, async () => {
    for (const part of ["kem", "eja", " linen"]) {
      await Promise.all([page.waitForResponse(/klevu\/search/), field.pressSequentially(part, { delay: 120 })]);
      await page.waitForTimeout(500);
    }
  });
  await page.context().close();
  return tasks;
}

async function measureBrandBrowsing(browser: Browser, address: string) {
  const page = await openSlowPhone(browser, address);
  await page.request.post("/_control/brands", { data: { count: 2000 } });
  await page.goto("/");
  await page.getByRole("tab", { name: "Brands" }).click();
  const showAllButton = page.getByRole("button", { name: "Lihat Semua A" });
  await showAllButton.waitFor();
  await waitForNetworkIdle(page);
  await page.mouse.move(200, 400);
  const tasks = await measureLongTasks(page, async () => {
    await showAllButton.click();
    for (let step = 0; step < 100; step++) {
      await page.mouse.wheel(0, 120);
      await page.waitForTimeout(16);
    }
  });
  await page.context().close();
  return tasks;
}

const getCompressedBundleSize = (folder: string) =>
  globSync(join(folder, "_expo/static/js/web/*.js.br")).reduce((sum, file) => sum + statSync(file).size, 0);

const browser = await openBrowser();
ignoreSettings();
buildWebIfOutdated();
const emptyAppFolder = buildBundle("web", join(root, "dist", "empty"), join(root, "journeys", "empty"));
const shop = createBackend({ control: true, webBuildFolder: webFolder });
const emptyApp = createBackend({ control: true, webBuildFolder: emptyAppFolder });
const shopAddress = await shop.listen({ port: 0, host: "127.0.0.1" });
const emptyAppAddress = await emptyApp.listen({ port: 0, host: "127.0.0.1" });

const emptyAppTime = await measureStartUpTime(browser, emptyAppAddress, measureTimeToFirstText);
const shopTime = await measureStartUpTime(browser, shopAddress, measureTimeToFirstProductPicture);
const pictureTime = await measureStartUpTime(
  browser,
  shopAddress,
  measureTimeToFirstPicture,
  openSlowPhoneWithSlowConnection,
);
const scroll = await measureListingScroll(browser, shopAddress, process.env.BENCH_LISTING ?? "/category/2");
const searchTasks = await measureSearchTyping(browser, shopAddress);
const brandTasks = await measureBrandBrowsing(browser, shopAddress);
const shopSize = getCompressedBundleSize(webFolder);
const emptyAppSize = getCompressedBundleSize(emptyAppFolder);

const formatMilliseconds = (time: number) => `${Math.round(time)} ms`;
const formatKilobytes = (size: number) => `${Math.round(size / 1024)} KB`;
const formatPercentage = (part: number, whole: number) => `${((part / whole) * 100).toFixed(1)} %`;
const describeLongTasks = (tasks: number[]) =>
  `${tasks.length} tasks over 50 ms, the longest took ${formatMilliseconds(Math.max(0, ...tasks))}`;
console.log(`
First picture           ${formatMilliseconds(pictureTime)} on a slow connection
First product picture   ${formatMilliseconds(shopTime)}, ${(shopTime / emptyAppTime).toFixed(2)} times as long as the empty application needs for its text (${formatMilliseconds(emptyAppTime)})
Scrolling a listing     ${scroll.droppedFrames} of ${scroll.frames} frames dropped (${formatPercentage(scroll.droppedFrames, scroll.frames)}), ${describeLongTasks(scroll.longTasks)}
Typing a search         ${describeLongTasks(searchTasks)}
Index of 2,000 brands   ${describeLongTasks(brandTasks)}
Browser bundle          ${formatKilobytes(shopSize)} compressed, ${(shopSize / emptyAppSize).toFixed(2)} times the size of the empty application (${formatKilobytes(emptyAppSize)})
`);

await browser.close();
await Promise.all([shop.close(), emptyApp.close()]);
