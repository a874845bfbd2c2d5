// Walks journeys again and again, each time with one of their requests failing. A walk may end early then, but the shop
// must neither break nor lock the shopper in, and must show what the back end has.

import { rmSync } from "node:fs";
import { availableParallelism } from "node:os";
import { setTimeout as wait } from "node:timers/promises";
import type { Browser, Page } from "playwright-core";
import type { InterceptionRule, RecordedRequest, ShopperData } from "../backend/requestControl.ts";
import type { Journey } from "./journey.ts";
import { openShop, tokenEntry } from "./openShop.ts";

const refusal = "Layanan sedang diperbaiki";

const faults = {
  "refused with 500": { status: 500, body: { message: refusal, code: 0 } },
  "answered after ten seconds": { delay: 10_000 },
  "carried out, but cut off without an answer": { cut: true },
} satisfies Record<string, InterceptionRule>;

type Fault = keyof typeof faults;

/** The `nth` request of a route, counted from 0. */
type Request = { method: string; route: string; nth: number; isChange: boolean };

/** How an undisturbed walk goes. */
type Model = { arrivals: RecordedRequest[]; isSignedIn: boolean };

type Walk = { journey: Journey; model: Model; request: Request; fault: Fault };

const phonesAtOnce = availableParallelism();
/** An undisturbed walk hardly ever waits, and has to succeed. */
const phonesThatLearn = Math.max(2, phonesAtOnce / 2);
const longestWalk = 100_000;
const patience = 12_000;

/** What they bring is an extra on a page that is complete without it, so it may be missing without a word. */
const extras = [
  "/rest/V1/klevu/recommendations",
  "/rest/V1/page-builder/cms-block/:blockIdentifier",
  "/rest/V1/getSizeChart",
  "/rest/V1/notification-message/read/:notificationId",
];

/** Steps of an order on its way to its payment, and of an exchange of points: these may hold the shopper. */
const paymentSteps = /payment-url|paymentInfo|kredivoInfo|check-order-status|point_exchange/;

type Visit = Awaited<ReturnType<typeof openShop>>;

/** Requests of the page itself, not of the journey's own preparations. */
const isOfPage = ({ headers, route }: RecordedRequest) => "referer" in headers && /^\/+rest\//.test(route);

const isSame = (one: RecordedRequest, { method, route }: Pick<RecordedRequest, "method" | "route">) =>
  one.method === method && one.route === route;

const tokenOf = (page: Page) => page.evaluate((entry) => localStorage.getItem(entry), tokenEntry).catch(() => null);

async function learn(browser: Browser, { name, walk }: Journey): Promise<Model | undefined> {
  const visit = await openShop(browser);
  try {
    await walk(visit.shop);
    return { arrivals: await visit.arrivals(), isSignedIn: (await tokenOf(visit.shop.page)) !== null };
  } catch (error) {
    console.log(`✖ ${name}: fails without any fault. ${firstLine(error)}`);
    return undefined;
  } finally {
    await visit.close();
  }
}

/**
 * The first request of a route and its first repetition: later ones go the same way, and so do those of the journeys
 * that were looked at before.
 */
function requestsOf({ arrivals }: Model, known: Set<string>): Request[] {
  return arrivals.flatMap((arrival, place) => {
    const { method, route, isChange } = arrival;
    if (!isOfPage(arrival) || arrival.isIntercepted || arrival.status >= 400) return [];
    const nth = arrivals.slice(0, place).filter((one) => isSame(one, arrival)).length;
    const key = `${method} ${route} ${Math.min(nth, 1)}`;
    if (known.has(key)) return [];
    known.add(key);
    return [{ method, route, nth, isChange }];
  });
}

const firstLine = (error: unknown) => String(error instanceof Error ? error.message : error).split("\n")[0];

/** Texts by which the shop tells that something went wrong. */
const troubleTexts = [
  refusal,
  "Coba Lagi",
  "coba lagi.",
  "Koneksi Internet Terputus",
  "Pembayaranmu belum kami terima",
];

async function listenForTrouble(page: Page) {
  let isTold = false;
  await page.exposeFunction("tellTrouble", () => {
    isTold = true;
  });
  await page.addInitScript((texts) => {
    const look = () => {
      const text = document.body?.textContent ?? "";
      const isTold = document.querySelector("[role=alert]") || texts.some((one) => text.includes(one));
      if (isTold) (window as unknown as { tellTrouble(): void }).tellTrouble();
    };
    setInterval(look, 300);
  }, troubleTexts);
  return () => isTold;
}

/** Whether something stands between the header and the tabs. */
const isBlank = (page: Page) =>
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

const press = (page: Page, name: string) =>
  tab(page, name)
    .click({ timeout: 4000 })
    .then(
      () => true,
      () => false,
    );

/** Goes back until the tab can be pressed and shows its first screen. Pages further in have no tabs. */
async function openTab(page: Page, name: string): Promise<boolean> {
  for (let turn = 0; turn < 10; turn++) {
    if ((await tab(page, name).isVisible()) && (await press(page, name))) {
      await wait(500);
      if (await tab(page, name).isVisible()) return true;
    }
    await page.goBack({ timeout: 2000 }).catch(() => undefined);
    if (page.url() === "about:blank") await page.goto("/");
    // Back from a wallet's page starts the shop anew.
    await tab(page, name)
      .waitFor({ timeout: 2000 })
      .catch(() => undefined);
  }
  return false;
}

/** A sign of waiting that takes all touches and leaves no way back. A sheet that waits for its list can be closed. */
const isLocked = (page: Page) =>
  page
    .locator("[aria-modal=true]")
    .filter({ has: page.getByRole("progressbar"), hasNot: page.getByRole("button") })
    .first()
    .isVisible();

/** While a request is held back, Back and the tabs must stay in reach, unless it changes something. */
async function watchLock({ shop: { page }, arrivals }: Visit, request: Request, isOver: () => boolean) {
  if (request.isChange || paymentSteps.test(request.route)) return false;
  let locked = 0;
  while (!isOver() && locked < 4) {
    await wait(1000);
    const isHeld = (await arrivals()).some((one) => isSame(one, request) && one.isIntercepted && one.status === 0);
    locked = isHeld && (await isLocked(page).catch(() => false)) ? locked + 1 : 0;
  }
  return locked >= 4;
}

/** Guests' carts belong to this phone: each walk has a back end of its own. */
function quantitiesIn({ carts, members }: ShopperData, isSignedIn: boolean, email?: string) {
  const member = isSignedIn ? members.find((one) => one.email === email) : undefined;
  const own = carts.filter(({ memberId }) => memberId === undefined || memberId === member?.id);
  return own.flatMap(({ items }) => items.map(({ qty }) => qty)).sort();
}

async function compareCart({ shop: { page }, belongings }: Visit, email?: string) {
  if (!(await openTab(page, "Keranjang"))) return "the way to the cart is blocked";
  const shown = async () => {
    const fields = await page.getByRole("textbox", { name: /^Jumlah/ }).all();
    return (await Promise.all(fields.map((field) => field.inputValue({ timeout: 1000 })))).map(Number).sort();
  };
  let seen: number[] = [];
  let owned: number[] = [];
  for (const end = Date.now() + patience; Date.now() < end; await wait(400)) {
    seen = await shown().catch(() => []);
    owned = quantitiesIn(await belongings(), email !== undefined, email);
    const isLoading = await page.getByRole("progressbar").first().isVisible();
    if (!isLoading && String(seen) === String(owned)) return undefined;
    const retry = page.getByRole("button", { name: "Coba Lagi" }).first();
    if (await retry.isVisible()) await retry.click({ timeout: 1000 }).catch(() => undefined);
  }
  return `the cart shows quantities [${seen}], the back end has [${owned}]`;
}

/** They name their end, such as a quantity: without an answer they are sent once more, which changes nothing. */
const repeatable = /^(PUT|DELETE) (?!.*(re-order|merge))/;

/** Changes that were carried out more often than the shopper asked for. */
function repeatedChanges(arrivals: RecordedRequest[], model: Model) {
  const nameOf = ({ method, route, body }: RecordedRequest) =>
    `${method} ${route} ${JSON.stringify(body ?? "").replace(/[0-9a-f]{32}/g, "…")}`;
  const count = (list: RecordedRequest[], name: string) => list.filter((one) => nameOf(one) === name).length;
  const done = arrivals.filter(({ isChange }) => isChange);
  return [...new Set(done.map(nameOf))].filter(
    (name) => !repeatable.test(name) && count(done, name) > Math.max(1, count(model.arrivals, name)),
  );
}

/** What the shop did wrong in a walk, and a picture of the page on which the walk ended. */
async function findProblems(browser: Browser, { journey, model, request, fault }: Walk) {
  const visit = await openShop(browser);
  const { shop, errors, arrivals } = visit;
  const { page } = shop;
  try {
    const isLate = "delay" in faults[fault];
    page.setDefaultTimeout(isLate ? 15_000 : patience);
    const isTold = await listenForTrouble(page);
    const { method, route, nth } = request;
    await shop.next({ method, route, skip: nth, ...faults[fault] });

    let isOver = false;
    const locked = watchLock(visit, request, () => isOver).catch(() => false);
    const end = await Promise.race([
      journey.walk(shop).catch((error: unknown) => error as Error),
      wait(longestWalk, new Error("endless"), { ref: false }),
    ]);
    isOver = true;
    const picture = await visit.takePicture(`sweep ${journey.name} ${method} ${route} ${nth} ${fault}`);
    const problems: string[] = [];
    if (await locked) problems.push("the page is locked while it only reads");
    const disturbed = () => arrivals().then((all) => all.find((one) => isSame(one, request) && one.isIntercepted));
    if (!(await disturbed())) return { picture, problems: [] };
    if (end?.message === "endless") problems.push("the journey never ends: bound its loops");
    if (end?.name === "TimeoutError" && !isTold() && !extras.includes(route))
      problems.push(`no word about it, and no way on: ${firstLine(end)}`);

    while ((await disturbed())?.status === 0) await wait(300);
    await wait(1000);
    // It can lie behind another window.
    await page.bringToFront();
    if (page.url() === "about:blank") await page.goto("/");
    if (await isBlank(page)) {
      await wait(3000);
      if (await isBlank(page)) problems.push("the page is blank");
    }
    if (await openTab(page, "Beranda")) {
      const token = await tokenOf(page);
      if (model.isSignedIn && token === null && !end) problems.push("the member is signed out");
      const email = token ? await visit.emailOf(token) : undefined;
      if (token && !email) problems.push("the page keeps a login that the back end doesn't know");
      const difference = await compareCart(visit, email);
      if (difference) problems.push(difference);
    } else problems.push("neither Back nor the tabs lead on");
    for (const change of repeatedChanges(await arrivals(), model)) problems.push(`carried out twice: ${change}`);
    for (const error of errors) problems.push(`exception: ${firstLine(error)}`);
    return { picture, problems };
  } catch (error) {
    return { picture: await visit.takePicture(`sweep ${journey.name}`), problems: [firstLine(error)] };
  } finally {
    await visit.close();
  }
}

async function sideBySide<Task>(tasks: Task[], phones: number, run: (task: Task) => Promise<unknown>) {
  const waiting = [...tasks];
  const work = async () => {
    for (let task = waiting.shift(); task; task = waiting.shift()) await run(task);
  };
  await Promise.all(Array.from({ length: phones }, work));
}

/** `only` picks the requests whose method and route contain it. */
export async function sweep(browser: Browser, journeys: Journey[], only = "") {
  // A walk that ends early leaves behind what it was waiting for.
  process.on("unhandledRejection", () => undefined);
  const walks: Walk[] = [];
  const models = new Map<Journey, Model | undefined>();
  await sideBySide(journeys, phonesThatLearn, async (journey) => models.set(journey, await learn(browser, journey)));
  const known = new Set<string>();
  for (const journey of journeys) {
    const model = models.get(journey);
    for (const request of model ? requestsOf(model, known) : []) {
      if (!`${request.method} ${request.route}`.includes(only)) continue;
      for (const fault of Object.keys(faults) as Fault[])
        walks.push({ journey, model: model as Model, request, fault });
    }
  }
  // What the shop asks at every start is the least likely to surprise.
  walks.reverse().sort((one, other) => Number(other.request.isChange) - Number(one.request.isChange));
  console.log(`${walks.length} walks…`);
  let count = 0;
  await sideBySide(walks, phonesAtOnce, async (walk) => {
    const first = await findProblems(browser, walk);
    // A busy machine can be the reason: what is the shop's fault comes again.
    const { problems, picture } = first.problems.length > 0 ? await findProblems(browser, walk) : first;
    if (problems.length === 0) return rmSync(picture, { force: true });
    count++;
    const { journey, request, fault } = walk;
    const { method, route, nth } = request;
    console.log(`✖ "${journey.name}": ${method} ${route} (time ${nth + 1}) ${fault}`);
    for (const problem of problems) console.log(`    ${problem}`);
    console.log(`    ${picture}`);
  });
  await browser.close();
  if (count > 0) process.exitCode = 1;
}
