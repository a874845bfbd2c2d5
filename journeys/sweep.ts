// Repeats journeys, each time with one failing request. The journey itself may fail then. But the shop must not crash
// or trap the shopper, and must show the same data as the back end.

import { rmSync } from "node:fs";
import { availableParallelism } from "node:os";
import { setTimeout as wait } from "node:timers/promises";
import type { Browser, Page } from "playwright-core";
import type { InterceptionRule, RecordedRequest, ShopperData } from "../backend/requestControl.ts";
import type { Journey } from "./journey.ts";
import { openShop, tokenStorageKey } from "./openShop.ts";

const refusal = "Layanan sedang diperbaiki";

const faults = {
  "refused with 500": { status: 500, body: { message: refusal, code: 0 } },
  "answered after ten seconds": { delay: 10_000 },
  "carried out, but cut off without an answer": { cut: true },
} satisfies Record<string, InterceptionRule>;

type Fault = keyof typeof faults;

/** `nth` counts the requests of the same route, starting at 0. */
type Request = { method: string; route: string; nth: number; isChange: boolean };

/** The result of a journey without failing requests. */
type ReferenceRun = { arrivals: RecordedRequest[]; isSignedIn: boolean };

type SweepRun = { journey: Journey; reference: ReferenceRun; request: Request; fault: Fault };

const maxParallelRuns = availableParallelism();
/** Reference runs use the processor more, because they hardly ever wait. Too many in parallel would time out. */
const maxParallelReferenceRuns = Math.max(2, maxParallelRuns / 2);
const runTimeoutMs = 100_000;
const actionTimeoutMs = 12_000;

/** Requests for optional content. If they fail, the shop may omit it without an error message. */
const optionalRoutes = [
  "/rest/V1/klevu/recommendations",
  "/rest/V1/page-builder/cms-block/:blockIdentifier",
  "/rest/V1/getSizeChart",
  "/rest/V1/notification-message/read/:notificationId",
];

/** Steps of a payment or of an exchange of points. The shop may block navigation during these requests. */
const paymentRoutes = /payment-url|paymentInfo|kredivoInfo|check-order-status|point_exchange/;

type OpenedShop = Awaited<ReturnType<typeof openShop>>;

/** Journeys also send requests themselves. Those have no referrer. */
const isSentByPage = ({ headers, route }: RecordedRequest) => "referer" in headers && /^\/+rest\//.test(route);

const isSameRoute = (one: RecordedRequest, { method, route }: Pick<RecordedRequest, "method" | "route">) =>
  one.method === method && one.route === route;

const readToken = (page: Page) =>
  page.evaluate((entry) => localStorage.getItem(entry), tokenStorageKey).catch(() => null);

async function runWithoutFaults(browser: Browser, { name, run }: Journey): Promise<ReferenceRun | undefined> {
  const visit = await openShop(browser);
  try {
    await run(visit.shop);
    return { arrivals: await visit.listRequests(), isSignedIn: (await readToken(visit.shop.page)) !== null };
  } catch (error) {
    console.log(`✖ ${name}: fails without any fault. ${getFirstLine(error)}`);
    return undefined;
  } finally {
    await visit.close();
  }
}

/**
 * Selects the first and the second request of each route, unless an earlier journey has tested them. Later requests of
 * a route are handled in the same way.
 */
function selectNewRequests({ arrivals }: ReferenceRun, known: Set<string>): Request[] {
  return arrivals.flatMap((arrival, place) => {
    const { method, route, isChange } = arrival;
    if (!isSentByPage(arrival) || arrival.isIntercepted || arrival.status >= 400) return [];
    const nth = arrivals.slice(0, place).filter((one) => isSameRoute(one, arrival)).length;
    const key = `${method} ${route} ${Math.min(nth, 1)}`;
    if (known.has(key)) return [];
    known.add(key);
    return [{ method, route, nth, isChange }];
  });
}

const getFirstLine = (error: unknown) => String(error instanceof Error ? error.message : error).split("\n")[0];

/** Parts of the shop's error messages. */
const errorTexts = [refusal, "Coba Lagi", "coba lagi.", "Koneksi Internet Terputus", "Pembayaranmu belum kami terima"];

async function watchForErrorMessages(page: Page) {
  let isErrorShown = false;
  await page.exposeFunction("reportErrorMessage", () => {
    isErrorShown = true;
  });
  await page.addInitScript((texts) => {
    const look = () => {
      const text = document.body?.textContent ?? "";
      const isErrorShown = document.querySelector("[role=alert]") || texts.some((one) => text.includes(one));
      if (isErrorShown) (window as unknown as { reportErrorMessage(): void }).reportErrorMessage();
    };
    setInterval(look, 300);
  }, errorTexts);
  return () => isErrorShown;
}

/** The header and the tabs don't count as content. */
const isPageBlank = (page: Page) =>
  page.evaluate(() => {
    const isSeen = (element: Element) => {
      const { top, bottom, width, height } = element.getBoundingClientRect();
      return width > 8 && height > 8 && bottom > 90 && top < innerHeight && !element.closest("[role=tablist]");
    };
    const hasText = (element: Element) =>
      [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim());
    const isContent = (element: Element) =>
      element.matches("img, svg, iframe, input, [role=progressbar]") || hasText(element);
    return ![...document.querySelectorAll("#root *, [aria-modal] *")].some((one) => isContent(one) && isSeen(one));
  });

const tab = (page: Page, name: string) =>
  page.getByRole("tablist", { name: "Menu utama" }).getByRole("tab").filter({ hasText: name });

const tryToOpenTab = (page: Page, name: string) =>
  tab(page, name)
    .click({ timeout: 4000 })
    .then(
      () => true,
      () => false,
    );

/** Goes back until the tab is visible and opens its first screen. Screens on a higher level have no tabs. */
async function openTab(page: Page, name: string): Promise<boolean> {
  for (let turn = 0; turn < 10; turn++) {
    if ((await tab(page, name).isVisible()) && (await tryToOpenTab(page, name))) {
      await wait(500);
      if (await tab(page, name).isVisible()) return true;
    }
    await page.goBack({ timeout: 2000 }).catch(() => undefined);
    if (page.url() === "about:blank") await page.goto("/");
    // Going back from a wallet's website restarts the shop.
    await tab(page, name)
      .waitFor({ timeout: 2000 })
      .catch(() => undefined);
  }
  return false;
}

/**
 * A loading indicator that blocks the whole page. If a sheet is loading its list, it still has a button to close it.
 */
const isPageLocked = (page: Page) =>
  page
    .locator("[aria-modal=true]")
    .filter({ has: page.getByRole("progressbar"), hasNot: page.getByRole("button") })
    .first()
    .isVisible();

/** While a request only loads data, the shopper must be able to go back or switch tabs. */
async function detectLockedPage({ shop: { page }, listRequests }: OpenedShop, request: Request, isOver: () => boolean) {
  if (request.isChange || paymentRoutes.test(request.route)) return false;
  let locked = 0;
  while (!isOver() && locked < 4) {
    await wait(1000);
    const isHeld = (await listRequests()).some(
      (one) => isSameRoute(one, request) && one.isIntercepted && one.status === 0,
    );
    locked = isHeld && (await isPageLocked(page).catch(() => false)) ? locked + 1 : 0;
  }
  return locked >= 4;
}

/** Each run has its own back end, so all carts of guests belong to this phone. */
function getCartQuantities({ carts, members }: ShopperData, isSignedIn: boolean, email?: string) {
  const member = isSignedIn ? members.find((one) => one.email === email) : undefined;
  const own = carts.filter(({ memberId }) => memberId === undefined || memberId === member?.id);
  return own.flatMap(({ items }) => items.map(({ qty }) => qty)).sort();
}

async function findCartDifference({ shop: { page }, readShopperData }: OpenedShop, email?: string) {
  if (!(await openTab(page, "Keranjang"))) return "the way to the cart is blocked";
  const shown = async () => {
    const fields = await page.getByRole("textbox", { name: /^Jumlah/ }).all();
    return (await Promise.all(fields.map((field) => field.inputValue({ timeout: 1000 })))).map(Number).sort();
  };
  let seen: number[] = [];
  let owned: number[] = [];
  for (const end = Date.now() + actionTimeoutMs; Date.now() < end; await wait(400)) {
    seen = await shown().catch(() => []);
    owned = getCartQuantities(await readShopperData(), email !== undefined, email);
    const isLoading = await page.getByRole("progressbar").first().isVisible();
    if (!isLoading && String(seen) === String(owned)) return undefined;
    const retry = page.getByRole("button", { name: "Coba Lagi" }).first();
    if (await retry.isVisible()) await retry.click({ timeout: 1000 }).catch(() => undefined);
  }
  return `the cart shows quantities [${seen}], the back end has [${owned}]`;
}

/**
 * Most PUT and DELETE requests set a final state, such as a quantity. The shop may repeat them if the response is lost.
 */
const idempotentChanges = /^(PUT|DELETE) (?!.*(re-order|merge))/;

function findDuplicateChanges(arrivals: RecordedRequest[], reference: ReferenceRun) {
  const nameOf = ({ method, route, body }: RecordedRequest) =>
    `${method} ${route} ${JSON.stringify(body ?? "").replace(/[0-9a-f]{32}/g, "…")}`;
  const count = (list: RecordedRequest[], name: string) => list.filter((one) => nameOf(one) === name).length;
  const done = arrivals.filter(({ isChange }) => isChange);
  return [...new Set(done.map(nameOf))].filter(
    (name) => !idempotentChanges.test(name) && count(done, name) > Math.max(1, count(reference.arrivals, name)),
  );
}

/** Also returns the path of a screenshot. */
async function findProblems(browser: Browser, { journey, reference, request, fault }: SweepRun) {
  const visit = await openShop(browser);
  const { shop, errors, listRequests } = visit;
  const { page } = shop;
  try {
    const isLate = "delay" in faults[fault];
    page.setDefaultTimeout(isLate ? 15_000 : actionTimeoutMs);
    const isErrorShown = await watchForErrorMessages(page);
    const { method, route, nth } = request;
    await shop.interceptNextRequest({ method, route, skip: nth, ...faults[fault] });

    let isOver = false;
    const locked = detectLockedPage(visit, request, () => isOver).catch(() => false);
    const end = await Promise.race([
      journey.run(shop).catch((error: unknown) => error as Error),
      wait(runTimeoutMs, new Error("endless"), { ref: false }),
    ]);
    isOver = true;
    const picture = await visit.takeScreenshot(`sweep ${journey.name} ${method} ${route} ${nth} ${fault}`);
    const problems: string[] = [];
    if (await locked) problems.push("the page is locked while it only reads");
    const disturbed = () =>
      listRequests().then((all) => all.find((one) => isSameRoute(one, request) && one.isIntercepted));
    if (!(await disturbed())) return { picture, problems: [] };
    if (end?.message === "endless") problems.push("the journey never ends: bound its loops");
    if (end?.name === "TimeoutError" && !isErrorShown() && !optionalRoutes.includes(route))
      problems.push(`no word about it, and no way on: ${getFirstLine(end)}`);

    while ((await disturbed())?.status === 0) await wait(300);
    await wait(1000);
    // The page may be covered by another browser tab.
    await page.bringToFront();
    if (page.url() === "about:blank") await page.goto("/");
    if (await isPageBlank(page)) {
      await wait(3000);
      if (await isPageBlank(page)) problems.push("the page is blank");
    }
    if (await openTab(page, "Beranda")) {
      const token = await readToken(page);
      if (reference.isSignedIn && token === null && !end) problems.push("the member is signed out");
      const email = token ? await visit.findEmailByToken(token) : undefined;
      if (token && !email) problems.push("the page keeps a login that the back end doesn't know");
      const difference = await findCartDifference(visit, email);
      if (difference) problems.push(difference);
    } else problems.push("neither Back nor the tabs lead on");
    for (const change of findDuplicateChanges(await listRequests(), reference))
      problems.push(`carried out twice: ${change}`);
    for (const error of errors) problems.push(`exception: ${getFirstLine(error)}`);
    return { picture, problems };
  } catch (error) {
    return { picture: await visit.takeScreenshot(`sweep ${journey.name}`), problems: [getFirstLine(error)] };
  } finally {
    await visit.close();
  }
}

async function runInParallel<Task>(tasks: Task[], phones: number, run: (task: Task) => Promise<unknown>) {
  const waiting = [...tasks];
  const work = async () => {
    for (let task = waiting.shift(); task; task = waiting.shift()) await run(task);
  };
  await Promise.all(Array.from({ length: phones }, work));
}

/** Tests only requests whose method and route contain `only`. */
export async function sweep(browser: Browser, journeys: Journey[], only = "") {
  // A journey that fails early leaves promises behind, which are rejected later.
  process.on("unhandledRejection", () => undefined);
  const sweepRuns: SweepRun[] = [];
  const references = new Map<Journey, ReferenceRun | undefined>();
  await runInParallel(journeys, maxParallelReferenceRuns, async (journey) =>
    references.set(journey, await runWithoutFaults(browser, journey)),
  );
  const known = new Set<string>();
  for (const journey of journeys) {
    const reference = references.get(journey);
    for (const request of reference ? selectNewRequests(reference, known) : []) {
      if (!`${request.method} ${request.route}`.includes(only)) continue;
      for (const fault of Object.keys(faults) as Fault[])
        sweepRuns.push({ journey, reference: reference as ReferenceRun, request, fault });
    }
  }
  // Start with changes, and end with the requests of every app launch, because these are the least likely to reveal a
  // fault.
  sweepRuns.reverse().sort((one, other) => Number(other.request.isChange) - Number(one.request.isChange));
  console.log(`${sweepRuns.length} walks…`);
  let count = 0;
  await runInParallel(sweepRuns, maxParallelRuns, async (sweepRun) => {
    const first = await findProblems(browser, sweepRun);
    // Try again, because a busy machine can cause problems too.
    const { problems, picture } = first.problems.length > 0 ? await findProblems(browser, sweepRun) : first;
    if (problems.length === 0) return rmSync(picture, { force: true });
    count++;
    const { journey, request, fault } = sweepRun;
    const { method, route, nth } = request;
    console.log(`✖ "${journey.name}": ${method} ${route} (time ${nth + 1}) ${fault}`);
    for (const problem of problems) console.log(`    ${problem}`);
    console.log(`    ${picture}`);
  });
  await browser.close();
  if (count > 0) process.exitCode = 1;
}
