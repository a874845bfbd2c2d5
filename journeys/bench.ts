// Compares the shop with an empty application of the same framework, on an emulated phone with a slow processor.
// Measures start-up time, dropped frames in a listing, search, browsing of brands, and bundle size.

import { globSync, statSync } from "node:fs";
import { join } from "node:path";
import type { Browser, Page } from "playwright-core";
import { createBackend } from "../backend/createBackend.ts";
import { buildBundle, buildWebIfOutdated, root, webFolder } from "../scripts/build.ts";
import { openBrowser, openPhone, slowDown } from "./browser.ts";

const rounds = 5;
const slowdown = 4;
const frameMs = 1000 / 60;

const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1] ?? 0;

async function openSlowPhone(browser: Browser, address: string): Promise<Page> {
  const page = await openPhone(browser, address);
  await slowDown(page, { processor: slowdown });
  return page;
}

/** Returns the median time in milliseconds from the start of the navigation until the content is visible. */
async function measureTimeToShow(browser: Browser, address: string, until: (page: Page) => Promise<number>) {
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const page = await openSlowPhone(browser, address);
    await page.goto("/", { waitUntil: "commit" });
    times.push(await until(page));
    await page.context().close();
  }
  return median(times);
}

const waitForFirstText = (page: Page) =>
  page
    .waitForFunction(() => document.getElementById("root")?.textContent.includes("Kelvanti") && performance.now())
    .then((moment) => moment.jsonValue() as Promise<number>);

const waitForFirstProductPicture = (page: Page) =>
  page
    .waitForFunction(() => {
      const arrived = (address: string) => performance.getEntriesByName(address).length > 0;
      const shown = [...document.querySelectorAll("img")].some((picture) => {
        const { top, width } = picture.getBoundingClientRect();
        return picture.src.includes("/catalog/product/") && width > 0 && top < innerHeight && arrived(picture.src);
      });
      return shown && performance.now();
    })
    .then((moment) => moment.jsonValue() as Promise<number>);

/** Scrolls for eight seconds. Returns the duration of each frame and of each long task. */
async function measureListingScroll(browser: Browser, address: string, path: string) {
  const page = await openSlowPhone(browser, address);
  await page.goto(path);
  await page.getByText("Lihat Lebih Banyak").first().waitFor({ state: "attached", timeout: 60_000 });
  const result = await page.evaluate(async () => {
    const list = [...document.querySelectorAll("div")].find(
      (box) => box.scrollHeight > box.clientHeight + 400 && getComputedStyle(box).overflowY === "auto",
    );
    if (!list) throw new Error("The listing does not scroll.");
    const long: number[] = [];
    new PerformanceObserver((entries) => long.push(...entries.getEntries().map((entry) => entry.duration))).observe({
      type: "longtask",
    });
    const pause = () => new Promise<number>(requestAnimationFrame);
    const frames: number[] = [];
    let last = await pause();
    const end = last + 8000;
    while (last < end) {
      list.scrollTop += 24;
      const now = await pause();
      frames.push(now - last);
      last = now;
      const more = [...document.querySelectorAll<HTMLElement>("[role=button]")].find((button) =>
        button.textContent.includes("Lihat Lebih Banyak"),
      );
      if (more && more.getBoundingClientRect().top < innerHeight) more.click();
    }
    return { frames, long, scrolled: list.scrollTop };
  });
  await page.context().close();
  const dropped = result.frames.reduce((sum, time) => sum + Math.max(0, Math.round(time / frameMs) - 1), 0);
  return { ...result, dropped, share: dropped / (dropped + result.frames.length) };
}

/** After app launch, the shop loads other screens in the background. */
async function waitForNetworkIdle(page: Page) {
  let newest = Date.now();
  page.on("request", () => {
    newest = Date.now();
  });
  while (Date.now() - newest < 2000) await page.waitForTimeout(100);
}

/** Returns the durations of the tasks that blocked the page during the action. */
async function measureLongTasks(page: Page, act: () => Promise<void>): Promise<number[]> {
  await page.evaluate(() => {
    const tasks: number[] = [];
    Object.assign(window, { tasks });
    new PerformanceObserver((entries) => tasks.push(...entries.getEntries().map(({ duration }) => duration))).observe({
      type: "longtask",
    });
  });
  await act();
  return page.evaluate(() => (window as unknown as { tasks: number[] }).tasks);
}

/** Types a keyword in parts, so that suggestions appear in between. */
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

/** Replaces the shop's brands with 2,000 others, then opens a letter and scrolls. */
async function measureBrandBrowsing(browser: Browser, address: string) {
  const page = await openSlowPhone(browser, address);
  await page.route("**/attribute-sets/*/attributes*", async (route) => {
    const response = await route.fetch();
    const attributes: { attribute_code: string; options: object[] }[] = await response.json();
    const options = Array.from({ length: 2000 }, (_none, place) => ({
      label: `${String.fromCharCode(65 + (place % 26))} ${place}`,
      value: String(90_000 + place),
    }));
    const json = attributes.map((one) => (one.attribute_code === "brand" ? { ...one, options } : one));
    await route.fulfill({ response, json });
  });
  await page.goto("/");
  await page.getByRole("tab", { name: "Brands" }).click();
  const all = page.getByRole("button", { name: "Lihat Semua A" });
  await all.waitFor();
  await waitForNetworkIdle(page);
  await page.mouse.move(200, 400);
  const tasks = await measureLongTasks(page, async () => {
    await all.click();
    for (let turn = 0; turn < 100; turn++) {
      await page.mouse.wheel(0, 120);
      await page.waitForTimeout(16);
    }
  });
  await page.context().close();
  return tasks;
}

const getBundleSize = (folder: string) =>
  globSync(join(folder, "_expo/static/js/web/*.js.br")).reduce((sum, file) => sum + statSync(file).size, 0);

const browser = await openBrowser();
buildWebIfOutdated();
const emptyFolder = buildBundle("web", join(root, "dist", "empty"), join(root, "journeys", "empty"));
const shop = createBackend({ control: true, page: webFolder });
const empty = createBackend({ control: true, page: emptyFolder });
const shopAddress = await shop.listen({ port: 0, host: "127.0.0.1" });
const emptyAddress = await empty.listen({ port: 0, host: "127.0.0.1" });

const emptyStart = await measureTimeToShow(browser, emptyAddress, waitForFirstText);
const shopStart = await measureTimeToShow(browser, shopAddress, waitForFirstProductPicture);
const scroll = await measureListingScroll(browser, shopAddress, process.env.BENCH_LISTING ?? "/category/2");

const typing = await measureSearchTyping(browser, shopAddress);
const brands = await measureBrandBrowsing(browser, shopAddress);

const formatMilliseconds = (time: number) => `${Math.round(time)} ms`;
const describeTasks = (tasks: number[]) =>
  `${tasks.length} tasks over 50 ms, the longest ${formatMilliseconds(Math.max(0, ...tasks))}`;
const formatKilobytes = (size: number) => `${Math.round(size / 1024)} KB`;
console.log(`
First product picture   ${formatMilliseconds(shopStart)}; the empty application shows its text after ${formatMilliseconds(emptyStart)}: ${(shopStart / emptyStart).toFixed(2)} times
Scrolling a listing     ${scroll.dropped} frames dropped of ${scroll.dropped + scroll.frames.length} (${(scroll.share * 100).toFixed(1)} %), ${describeTasks(scroll.long)}
Typing a search         ${describeTasks(typing)}
Index of 2,000 brands   ${describeTasks(brands)}
Browser bundle          ${formatKilobytes(getBundleSize(webFolder))} compressed; empty ${formatKilobytes(getBundleSize(emptyFolder))}: ${(getBundleSize(webFolder) / getBundleSize(emptyFolder)).toFixed(2)} times
`);

await browser.close();
await Promise.all([shop.close(), empty.close()]);
