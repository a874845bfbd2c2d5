// Measures the shop against an empty application of the same framework, at phone size with the processor slowed four
// times: time to the first product picture, dropped frames in a listing of 500 products, and the size of the bundle.

import { globSync, statSync } from "node:fs";
import { join } from "node:path";
import type { Browser, Page } from "playwright-core";
import { createBackend } from "../backend/createBackend.ts";
import { build, buildWhenNeeded, root, webFolder } from "../scripts/build.ts";
import { openBrowser, openPhone } from "./browser.ts";

const rounds = 5;
const slowdown = 4;
const frame = 1000 / 60;

const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

async function openSlowPhone(browser: Browser, address: string): Promise<Page> {
  const page = await openPhone(browser, address);
  const inspector = await page.context().newCDPSession(page);
  await inspector.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  return page;
}

/** Median of the moments, counted from the start of the navigation, at which `until` has something to show. */
async function timeToShow(browser: Browser, address: string, until: (page: Page) => Promise<number>) {
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const page = await openSlowPhone(browser, address);
    await page.goto("/", { waitUntil: "commit" });
    times.push(await until(page));
    await page.context().close();
  }
  return median(times);
}

const firstText = (page: Page) =>
  page
    .waitForFunction(() => document.getElementById("root")?.textContent.includes("Kelvanti") && performance.now())
    .then((moment) => moment.jsonValue() as Promise<number>);

/** The first product picture that has arrived and stands inside the window. */
const firstProductPicture = (page: Page) =>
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

/** Scrolls through the listing as a thumb would and tells which frames came late and which tasks took long. */
async function scrollListing(browser: Browser, address: string, path: string) {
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
  const dropped = result.frames.reduce((sum, time) => sum + Math.max(0, Math.round(time / frame) - 1), 0);
  return { ...result, dropped, share: dropped / (dropped + result.frames.length) };
}

const bundleSize = (folder: string) =>
  globSync(join(folder, "_expo/static/js/web/*.js.br")).reduce((sum, file) => sum + statSync(file).size, 0);

buildWhenNeeded();
const emptyFolder = build("web", join(root, "dist", "empty"), join(root, "journeys", "empty"));
const shop = createBackend({ control: true, page: webFolder });
const empty = createBackend({ control: true, page: emptyFolder });
const shopAddress = await shop.listen({ port: 0, host: "127.0.0.1" });
const emptyAddress = await empty.listen({ port: 0, host: "127.0.0.1" });
const browser = await openBrowser();

const emptyStart = await timeToShow(browser, emptyAddress, firstText);
const shopStart = await timeToShow(browser, shopAddress, firstProductPicture);
const scroll = await scrollListing(browser, shopAddress, process.env.BENCH_LISTING ?? "/category/2");

const ms = (time: number) => `${Math.round(time)} ms`;
const kb = (size: number) => `${Math.round(size / 1024)} KB`;
console.log(`
First product picture   ${ms(shopStart)}; the empty application shows its text after ${ms(emptyStart)}: ${(shopStart / emptyStart).toFixed(2)} times
Scrolling a listing     ${scroll.dropped} frames dropped of ${scroll.dropped + scroll.frames.length} (${(scroll.share * 100).toFixed(1)} %), ${scroll.long.length} tasks over 50 ms, the longest ${ms(Math.max(0, ...scroll.long))}
Browser bundle          ${kb(bundleSize(webFolder))} compressed; empty ${kb(bundleSize(emptyFolder))}: ${(bundleSize(webFolder) / bundleSize(emptyFolder)).toFixed(2)} times
`);

await browser.close();
await Promise.all([shop.close(), empty.close()]);
