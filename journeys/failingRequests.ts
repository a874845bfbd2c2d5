// Repeats journeys, each time with one failing request. The shopper then tries again, and must still reach the end of the
// journey. In addition, the shop must not crash or lock the page, and must show the same data as the back end.

import { setTimeout as wait } from "node:timers/promises";
import type { Browser, Page } from "playwright-core";
import type { InterceptionRule, RecordedRequest, ShopperData } from "../backend/requestControl.ts";
import type { Journey } from "./journey.ts";
import { keepTrying } from "./keepTrying.ts";
import { openShop } from "./openShop.ts";
import { describeFailedStep, getFirstErrorLine, isSentByPage, readSessionToken } from "./referenceRun.ts";
import { addToCartRequests, faults, isException, optionalRoutes, paymentRoutes } from "./sweepRules.ts";
import type { ReferenceRun, SweepRun } from "./sweepRun.ts";

/** `nth` counts the requests with the same method and route, starting with 0. */
type FailingRequest = { method: string; route: string; nth: number; isChange: boolean };

type RunWithFailingRequest = {
  journey: Journey;
  reference: ReferenceRun;
  request: FailingRequest;
  fault: keyof typeof faults;
};

const runTimeoutMs = 200_000;
const actionTimeoutMs = 12_000;
const actionTimeoutWithDelayMs = 15_000;

type OpenedShop = Awaited<ReturnType<typeof openShop>>;

type Endpoint = Pick<RecordedRequest, "method" | "route">;
const hasSameMethodAndRoute = (one: Endpoint, other: Endpoint) =>
  one.method === other.method && one.route === other.route;

const findFailedRequest = async ({ listRequests }: OpenedShop, failingRequest: FailingRequest) =>
  (await listRequests()).find((one) => hasSameMethodAndRoute(one, failingRequest) && one.isIntercepted);

/** Selects the first request of each route and a later one, unless an earlier journey has already tested them. */
function takeUntestedRequests({ requests }: ReferenceRun, testedRequests: Set<string>): FailingRequest[] {
  return requests.flatMap((request, index) => {
    const { method, route, isChange } = request;
    if (!isSentByPage(request) || request.isIntercepted || request.status >= 400) return [];
    const nth = requests.slice(0, index).filter((one) => hasSameMethodAndRoute(one, request)).length;
    const key = `${nth === 0 ? "first" : "later"} ${method} ${route}`;
    if (testedRequests.has(key)) return [];
    testedRequests.add(key);
    return [{ method, route, nth, isChange }];
  });
}

const errorTexts = [
  "Coba Lagi",
  "coba lagi.",
  "Belum berhasil.",
  "Koneksi Internet Terputus",
  "Pembayaranmu belum kami terima",
];

/** The returned function checks whether an error message has appeared in the meantime. */
async function watchForErrorMessages(page: Page) {
  let wasErrorShown = false;
  await page.exposeFunction("reportErrorMessage", () => {
    wasErrorShown = true;
  });
  await page.addInitScript((texts) => {
    const checkPage = () => {
      const pageText = document.body?.textContent ?? "";
      const isErrorShown = document.querySelector("[role=alert]") || texts.some((text) => pageText.includes(text));
      if (isErrorShown) (window as unknown as { reportErrorMessage(): void }).reportErrorMessage();
    };
    setInterval(checkPage, 300);
  }, errorTexts);
  return () => wasErrorShown;
}

/** Ignores the header and the tabs, because they are visible on blank pages too. */
const isPageBlank = (page: Page) =>
  page.evaluate(() => {
    const headerHeight = 90;
    const isVisibleBelowHeader = (element: Element) => {
      const { top, bottom, width, height } = element.getBoundingClientRect();
      return width > 8 && height > 8 && bottom > headerHeight && top < innerHeight;
    };
    const isContent = (element: Element) => {
      const isText = (node: Node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim();
      return element.matches("img, svg, iframe, input, [role=progressbar]") || [...element.childNodes].some(isText);
    };
    const elements = [...document.querySelectorAll("#root *, [aria-modal] *")];
    const contents = elements.filter((element) => isContent(element) && !element.closest("[role=tablist]"));
    return !contents.some(isVisibleBelowHeader);
  });

const getTab = (page: Page, name: string) =>
  page.getByRole("tablist", { name: "Menu utama" }).getByRole("tab").filter({ hasText: name });

const tryToOpenTab = (page: Page, name: string) =>
  getTab(page, name)
    .click({ timeout: 4000 })
    .then(
      () => true,
      () => false,
    );

/**
 * Goes back until the tab is visible, because some screens cover the tabs. Returns false if the tab can't be opened.
 */
async function openTab(page: Page, name: string): Promise<boolean> {
  for (let attempt = 0; attempt < 10; attempt++) {
    if ((await getTab(page, name).isVisible()) && (await tryToOpenTab(page, name))) {
      await wait(500);
      if (await getTab(page, name).isVisible()) return true;
    }
    await page.goBack({ timeout: 2000 }).catch(() => undefined);
    if (page.url() === "about:blank") await page.goto("/");
    // Going back from a wallet's website restarts the shop, so wait until its tabs are visible.
    await getTab(page, name)
      .waitFor({ timeout: 5000 })
      .catch(() => undefined);
  }
  return false;
}

/** `getByRole` ignores the indicators beside a text, because they are hidden from screen readers. */
const getLoadingIndicators = (page: Page) => page.locator("[role=progressbar]:visible");

/**
 * Returns true if a loading indicator covers the whole page. Sheets with a loading indicator don't count, because the
 * shopper can close them.
 */
const isPageLocked = (page: Page) =>
  page
    .locator("[aria-modal=true]")
    .filter({ has: getLoadingIndicators(page), hasNot: page.getByRole("button") })
    .first()
    .isVisible();

const maxLockedSeconds = 4;

/** Returns true if the page stays locked while `request` is pending. Only changes and payments may lock the page. */
async function detectLockedPage(openedShop: OpenedShop, request: FailingRequest, journeyEnd: AbortSignal) {
  if (request.isChange || paymentRoutes.test(request.route)) return false;
  let lockedSeconds = 0;
  while (!journeyEnd.aborted && lockedSeconds < maxLockedSeconds) {
    await wait(1000);
    const isPending = (await findFailedRequest(openedShop, request))?.status === 0;
    const isLocked = isPending && (await isPageLocked(openedShop.shop.page).catch(() => false));
    lockedSeconds = isLocked ? lockedSeconds + 1 : 0;
  }
  return lockedSeconds >= maxLockedSeconds;
}

/** Each run has its own back end, so all guest carts belong to this shopper. */
function getCartQuantities({ carts, members }: ShopperData, email?: string) {
  const member = members.find((one) => one.email === email);
  const shopperCarts = carts.filter(({ memberId }) => memberId === undefined || memberId === member?.id);
  return shopperCarts.flatMap(({ items }) => items.map(({ qty }) => qty)).sort();
}

async function readShownQuantities(page: Page) {
  const fields = await page.getByRole("textbox", { name: /^Jumlah/ }).all();
  const values = await Promise.all(fields.map((field) => field.inputValue({ timeout: 1000 })));
  return values.map(Number).sort();
}

async function findCartDifference({ shop: { page }, readShopperData }: OpenedShop, email?: string) {
  if (!(await openTab(page, "Keranjang"))) return "The shopper can't open the cart.";
  let shown: number[] = [];
  let expected: number[] = [];
  for (const end = Date.now() + actionTimeoutMs; Date.now() < end; await wait(400)) {
    shown = await readShownQuantities(page).catch(() => []);
    expected = getCartQuantities(await readShopperData(), email);
    const isLoading = await getLoadingIndicators(page).first().isVisible();
    if (!isLoading && String(shown) === String(expected)) return undefined;
    const retryButton = page.getByRole("button", { name: "Coba Lagi" }).first();
    if (await retryButton.isVisible()) await retryButton.click({ timeout: 1000 }).catch(() => undefined);
  }
  return `The cart shows the quantities [${shown}], but the back end has [${expected}].`;
}

/** Idempotent changes set a final state, such as a quantity. The shop may repeat them if the response was lost. */
const isIdempotent = (change: string) => /^(PUT|DELETE) /.test(change) && !/re-order|merge/.test(change);

/** Replaces the ids of guest carts, because each run has others. */
const describeRequest = ({ method, route, body }: RecordedRequest) =>
  `${method} ${route} ${JSON.stringify(body ?? "").replace(/[0-9a-f]{32}/g, "…")}`;

/** Finds changes that the back end has carried out more often than in the run without a failing request. */
function findDuplicateChanges(requests: RecordedRequest[], reference: ReferenceRun, hasTriedAgain: boolean) {
  const expected = reference.requests.map(describeRequest);
  const changes = requests.filter(({ isChange }) => isChange).map(describeRequest);
  const count = (list: string[], change: string) => list.filter((one) => one === change).length;
  const mayBeRepeated = (change: string) => isIdempotent(change) || (hasTriedAgain && addToCartRequests.test(change));
  return [...new Set(changes)].filter(
    (change) => !mayBeRepeated(change) && count(changes, change) > Math.max(1, count(expected, change)),
  );
}

async function runWithFailingRequest(openedShop: OpenedShop, { journey, request, fault }: RunWithFailingRequest) {
  const { shop, takeScreenshot } = openedShop;
  const { method, route, nth } = request;
  shop.page.setDefaultTimeout("delay" in faults[fault] ? actionTimeoutWithDelayMs : actionTimeoutMs);
  const wasErrorShown = await watchForErrorMessages(shop.page);
  await shop.interceptNextRequest({ method, route, skip: nth, ...faults[fault] });

  const progress = keepTrying(shop);
  const journeyEnd = new AbortController();
  const lockDetection = detectLockedPage(openedShop, request, journeyEnd.signal).catch(() => false);
  const timeout = new Error(`It hasn't ended after ${runTimeoutMs / 1000} seconds.`);
  const error = await Promise.race([
    journey.run(shop).catch((reason: unknown) => reason as Error),
    wait(runTimeoutMs, timeout, { ref: false }),
  ]);
  journeyEnd.abort();
  const screenshot = await takeScreenshot(`sweep ${journey.name} ${method} ${route} ${nth} ${fault}`);
  const problems: string[] = [];
  if (await lockDetection) problems.push("The page blocks navigation while it only loads data.");
  if (error && !isException(journey, route, fault))
    problems.push(`The shopper doesn't reach the end of the journey: ${describeFailedStep(error)}`);
  if (progress.firstError && !wasErrorShown() && !optionalRoutes.includes(route))
    problems.push(`The shop shows no error message after a failed step: ${describeFailedStep(progress.firstError)}`);
  return { screenshot, problems, hasFailed: error !== undefined, hasTriedAgain: progress.firstError !== undefined };
}

async function findProblemsAfterJourney(openedShop: OpenedShop, reference: ReferenceRun, hasJourneyFailed: boolean) {
  const { page } = openedShop.shop;
  const problems: string[] = [];
  // The journey may have opened another browser tab, which covers the page.
  await page.bringToFront();
  if (page.url() === "about:blank") await page.goto("/");
  if (await isPageBlank(page)) {
    await wait(3000);
    if (await isPageBlank(page)) problems.push("The page is blank.");
  }
  if (!(await openTab(page, "Beranda"))) return [...problems, "Neither the Back button nor the tabs work."];

  const token = await readSessionToken(page);
  if (reference.isSignedIn && token === null && !hasJourneyFailed) problems.push("The member is signed out.");
  const email = token ? await openedShop.findEmailByToken(token) : undefined;
  if (token && !email) problems.push("The shop uses a session that the back end doesn't know.");
  const difference = await findCartDifference(openedShop, email);
  return difference ? [...problems, difference] : problems;
}

async function runJourneyAndFindProblems(browser: Browser, run: RunWithFailingRequest) {
  const openedShop = await openShop(browser);
  const { errors, listRequests, takeScreenshot } = openedShop;
  const { journey, reference, request, fault } = run;
  try {
    const { screenshot, problems, hasFailed, hasTriedAgain } = await runWithFailingRequest(openedShop, run);
    const wasRequestSent = (await findFailedRequest(openedShop, request)) !== undefined;
    if (!wasRequestSent) return { screenshot, problems: [] };
    // Wait for the end of a delayed request, and until the page has processed the response and the fault is over.
    while ((await findFailedRequest(openedShop, request))?.status === 0) await wait(300);
    await wait((faults[fault] as InterceptionRule).duration ?? 1000);
    // A journey can close the page itself and end in another browser tab. Then there is no page to check.
    if (!openedShop.shop.page.isClosed())
      problems.push(...(await findProblemsAfterJourney(openedShop, reference, hasFailed)));
    for (const change of findDuplicateChanges(await listRequests(), reference, hasTriedAgain))
      problems.push(`The back end has carried out a change twice: ${change}`);
    for (const error of errors) problems.push(`The page has thrown an exception: ${getFirstErrorLine(error)}`);
    return { screenshot, problems };
  } catch (error) {
    return { screenshot: await takeScreenshot(`sweep ${journey.name}`), problems: [getFirstErrorLine(error)] };
  } finally {
    await openedShop.close();
  }
}

/** `testedRequests` contains the requests that earlier journeys have tested. */
export function planFailingRequests(
  browser: Browser,
  reference: ReferenceRun,
  testedRequests: Set<string>,
): SweepRun[] {
  const { journey } = reference;
  return takeUntestedRequests(reference, testedRequests).flatMap((request) =>
    (Object.keys(faults) as (keyof typeof faults)[]).map((fault) => ({
      journey,
      fault: `${request.method} ${request.route}, request ${request.nth + 1}, was ${fault}.`,
      isChange: request.isChange,
      findProblems: () => runJourneyAndFindProblems(browser, { journey, reference, request, fault }),
    })),
  );
}
