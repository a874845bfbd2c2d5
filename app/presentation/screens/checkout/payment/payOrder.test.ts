import fc from "fast-check";
import { MEMORY_GATEWAY, TokenType } from "../../../../config/storageKeys";
import { isOrderInProgress } from "../../../../data/checkout/orderProgress";
import {
  errorResponse,
  flushPendingWork,
  RawResponse,
  restartApp,
  signInTestMember,
  testShop,
} from "../../../../data/testShop";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { getCartFingerprint } from "../../../../domain/payment/orderChanges";
import { dispatch } from "../../../../gateway/dispatch";
import { StorageGateway } from "../../../../gateway/StorageGateway";
import { resumeSavedOrder } from "../../../../integrations/resumeSavedOrder";
import { NavigationController } from "../../../../routing/NavigationController";
import { selectGetCart } from "../../../../state/cart";
import { setOrderProgress } from "../../../../state/checkout";
import { signIn } from "../../../../state/customer";
import { payOrder } from "./payOrder";

type Windows = typeof import("../../../../platform/tabLock");

// A simulated restart replaces the module, which drops the tasks that are still waiting for a lock.
let mockWindows: Windows;
jest.mock("../../../../platform/tabLock", () => ({
  runExclusivelyAcrossTabs: (...task: Parameters<Windows["runExclusivelyAcrossTabs"]>) =>
    mockWindows.runExclusivelyAcrossTabs(...task),
  waitForOtherTabs: (name: string) => mockWindows.waitForOtherTabs(name),
}));

/** How the back end handles the order, and the failure that the device sees instead of the response. */
type Course = { takes: number; isMade: boolean; trouble?: { after: number; status: number } };
type Life = Awaited<ReturnType<typeof beginLife>>;

const total = 165_000;
const goods = { items: [{ items: [{ items: [{ item_id: 9, qty: 1 }] }] }] };

/** A shopper with one full cart, who can tap the pay button again and again. */
async function beginLife(isGuest: boolean) {
  /** The timers of the back end. A restart ends the application's timers, but not these. */
  let due: { at: number; run: () => void }[] = [];
  let time = 0;
  let page = 0;
  let atWork = 0;
  const later = (after: number, run: () => void) => due.push({ at: time + after, run });

  const life = {
    course: { takes: 0, isMade: true } as Course,
    isOpen: true,
    isLed: false,
    isMerged: false,
    hasDoubled: false,
    store: testShop({}).store,
    canPress: () => {
      const state = life.store.getState();
      return !isOrderInProgress(state) && Boolean(selectGetCart(state).data?.items.length);
    },
    press(course: Course) {
      life.course = course;
      const pressed = page;
      const end = () => pressed === page && isOrderInProgress(life.store.getState()) && dispatch(setOrderProgress());
      dispatch(setOrderProgress("ongoing"));
      const order = { total, guestEmail: isGuest ? "ani@contoh.id" : undefined };
      const choice = { method: { code: "banktransfer", title: "Transfer", icon: 0 } };
      const shownCart = { goods: getCartFingerprint(goods as never), amount: total };
      void payOrder({ address: { city: "Bandung" }, shownCart, choice, order } as never)
        .catch(() => {})
        .finally(end);
    },
    async pass(milliseconds: number) {
      for (const until = time + milliseconds; time < until; ) {
        time += 500;
        await jest.advanceTimersByTimeAsync(500);
        const now = due.filter(({ at }) => at <= time).sort((one, other) => one.at - other.at);
        due = due.filter(({ at }) => at > time);
        for (const { run } of now) run();
        await flushPendingWork();
      }
    },
    /**
     * Ends the page and starts the application. If the shopper continues in another browser tab, that tab was already
     * open and doesn't look for saved orders.
     */
    async start(isOtherWindow = false) {
      page++;
      // The former page gets no more responses, not even to requests that it still sends during the flush.
      await flushPendingWork();
      page++;
      const now = Date.now();
      jest.clearAllTimers();
      jest.setSystemTime(now);
      jest.isolateModules(() => {
        mockWindows = jest.requireActual("../../../../platform/tabLock");
      });
      life.store = restartApp();
      await flushPendingWork();
      if (!isOtherWindow) void resumeSavedOrder();
      await flushPendingWork();
    },
    signIn: () => dispatch(signIn({ username: "ani@contoh.id", password: "rahasia" })),
  };

  const place = () => {
    if (!life.isOpen) return errorResponse(404);
    const { takes, isMade, trouble } = life.course;
    if (atWork > 0) life.hasDoubled = true;
    atWork++;
    // After a server error within five seconds, the back end is no longer working on the order.
    later(trouble?.status && trouble.after < 5000 ? Math.min(takes, trouble.after) : takes, () => {
      atWork--;
      if (isMade) life.isOpen = false;
    });
    const answer = isMade ? "1001" : errorResponse(400, "Stok habis");
    return new Promise((resolve) =>
      later((trouble?.after ?? takes) + 1, () => resolve(trouble ? new RawResponse(trouble.status) : answer)),
    );
  };
  const whileOpen = (answer: unknown) => () => (life.isOpen ? answer : errorResponse(404));
  const cart = isGuest ? "guest-carts/g1" : "carts/mine";
  const answers: Record<string, unknown> = {
    "GET rest/V1/customers/me": { id: 57, addresses: [] },
    [`GET rest/V2/${cart}`]: whileOpen({ id: 7, items: [{ item_id: 9, qty: 1 }] }),
    [`GET rest/V2/${cart}/totals`]: whileOpen(goods),
    [`POST rest/V1/${cart}/shipping-information`]: whileOpen({ totals: { grand_total: total } }),
    [`POST rest/V1/${cart}/totals-information`]: whileOpen({ grand_total: total }),
    "GET rest/V1/orders/mine": () => ({ items: life.isOpen ? [] : [{ entity_id: 1001, grand_total: total }] }),
    [`POST rest/V1/${cart}/payment-information`]: place,
    "POST rest/V2/integration/customer/token": { token: "C57" },
    "PUT rest/V1/carts/mine/merge/7": () => {
      life.isMerged = true;
      return true;
    },
  };
  const ofPage = (answer: unknown) => async () => {
    const asked = page;
    const given = await (typeof answer === "function" ? answer() : answer);
    return asked === page ? given : new Promise(() => {});
  };
  testShop(Object.fromEntries(Object.entries(answers).map(([name, answer]) => [name, ofPage(answer)])));
  jest.spyOn(NavigationController, "popToTop").mockImplementation(() => {});
  jest.spyOn(NavigationController, "navigate").mockImplementation(() => {
    life.isLed = true;
  });
  const storage = new StorageGateway();
  await storage.clear(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);
  if (isGuest) await storage.clear(TokenType.Customer);
  else await signInTestMember();
  CartHelper.setGuestCartId(isGuest ? "g1" : "");
  await life.start();
  return life;
}

const made = (takes: number): Course => ({ takes, isMade: true });

test.each<[string, isGuest: boolean, story: (life: Life) => Promise<void>]>([
  [
    "presses again after a refusal, each time followed by a start",
    false,
    async (life) => {
      life.press({ takes: 8000, isMade: false });
      await life.pass(3000);
      await life.start();
      life.press(made(14_000));
      await life.pass(20_000);
      await life.start();
    },
  ],
  [
    "closes the window in which an order hangs, and pays in another one",
    false,
    async (life) => {
      life.press(made(8000));
      await life.pass(3000);
      await life.start(true);
      life.press(made(200));
    },
  ],
  [
    "loads the page anew and signs in",
    true,
    async (life) => {
      life.press(made(8000));
      await life.pass(3000);
      await life.start();
      life.signIn();
    },
  ],
])("who %s has one order, and is led to it", async (_name, isGuest, story) => {
  const life = await beginLife(isGuest);
  await story(life);
  await life.pass(40_000);
  jest.clearAllTimers();
  expect(life).toMatchObject({ isOpen: false, isLed: true, hasDoubled: false, isMerged: false });
});

const event = (name: string, happen: (life: Life) => unknown, canHappen: (life: Life) => boolean = () => true) => ({
  toString: () => name,
  check: (life: Life) => !life.isLed && canHappen(life),
  run: async (life: Life) => void (await happen(life)),
});

const course = fc.record<Course>({
  takes: fc.constantFrom(200, 3000, 8000, 14_000),
  isMade: fc.boolean(),
  trouble: fc.option(
    fc.record({ after: fc.constantFrom(500, 4000, 7000, 12_000), status: fc.constantFrom(0, 502, 503) }),
    { nil: undefined },
  ),
});

const events = [
  course.map((course) =>
    event(
      `presses: ${JSON.stringify(course)}`,
      (life) => life.press(course),
      (life) => life.canPress(),
    ),
  ),
  fc.constantFrom(1, 5).map((seconds) => event(`waits ${seconds} s`, (life) => life.pass(1000 * seconds))),
  fc.constant(event("starts anew", (life) => life.start())),
];

test("one order at a time, and its shopper is led to it, whenever the shop is closed and opened again", () =>
  fc.assert(
    fc.asyncProperty(fc.boolean(), fc.commands(events, { maxCommands: 15 }), async (isGuest, happenings) => {
      const life = await beginLife(isGuest);
      await fc.asyncModelRun(() => ({ model: life, real: undefined }), happenings);
      if (!life.isLed) await life.pass(40_000);
      jest.clearAllTimers();
      expect(life.hasDoubled).toBe(false);
      // A closed cart has become an order, which the shopper must have seen.
      expect(life.isOpen || life.isLed).toBe(true);
    }),
  ));
