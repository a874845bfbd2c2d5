import fc from "fast-check";
import { MEMORY_GATEWAY, TokenType } from "../../../../config/storageKeys";
import {
  createErrorResponse,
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
import { isOrderInProgress, setOrderProgress } from "../../../../state/checkout";
import { signIn } from "../../../../state/customer";
import { payOrder } from "./payOrder";

type TabLock = typeof import("../../../../platform/tabLock");

// This module remembers which tasks wait for a lock. A real restart clears its memory, so a simulated restart loads the
// module again.
let mockTabLock: TabLock;
jest.mock("../../../../platform/tabLock", () => ({
  runExclusivelyAcrossTabs: (...args: Parameters<TabLock["runExclusivelyAcrossTabs"]>) =>
    mockTabLock.runExclusivelyAcrossTabs(...args),
  waitUntilUnlocked: (name: string) => mockTabLock.waitUntilUnlocked(name),
}));

/** How the back end handles an order. With `failure`, the device receives an error instead of the response. */
type OrderScenario = { durationMs: number; succeeds: boolean; failure?: { afterMs: number; status: number } };
type Shopper = "member" | "guest";
type Simulation = Awaited<ReturnType<typeof startSimulation>>;

const total = 165_000;
const cartSection = { items: [{ items: [{ item_id: 9, qty: 1 }] }] };
const cartTotals = { items: [cartSection] };

/** Simulates a shopper with one full cart, who can tap the pay button several times. */
async function startSimulation(shopper: Shopper) {
  const isGuest = shopper === "guest";
  /** The work that the back end still has to do. It continues when the application restarts. */
  let backEndTimers: { at: number; run: () => void }[] = [];
  let time = 0;
  let launchCount = 0;
  let ordersInProgress = 0;
  const schedule = (delayMs: number, run: () => void) => backEndTimers.push({ at: time + delayMs, run });

  const simulation = {
    scenario: { durationMs: 0, succeeds: true } as OrderScenario,
    isCartOpen: true,
    hasSeenOrder: false,
    isCartMerged: false,
    hasOrderedTwice: false,
    store: testShop({}).store,
    canPay: () => {
      const state = simulation.store.getState();
      return !isOrderInProgress(state) && Boolean(selectGetCart(state).data?.items.length);
    },
    pay(scenario: OrderScenario) {
      simulation.scenario = scenario;
      const launch = launchCount;
      const endOrder = () => {
        const isStillRunning = launch === launchCount && isOrderInProgress(simulation.store.getState());
        if (isStillRunning) dispatch(setOrderProgress());
      };
      dispatch(setOrderProgress("ongoing"));
      const orderDetails = { total, guestEmail: isGuest ? "ani@contoh.id" : undefined };
      const choice = { method: { code: "banktransfer", title: "Transfer", icon: 0 } };
      const shownCart = { fingerprint: getCartFingerprint(cartTotals as never), amount: total };
      void payOrder({ address: { city: "Bandung" }, shownCart, choice, orderDetails } as never)
        .catch(() => {})
        .finally(endOrder);
    },
    async wait(milliseconds: number) {
      for (const end = time + milliseconds; time < end; ) {
        time += 500;
        await jest.advanceTimersByTimeAsync(500);
        const dueTimers = backEndTimers.filter(({ at }) => at <= time).sort((one, other) => one.at - other.at);
        backEndTimers = backEndTimers.filter(({ at }) => at > time);
        for (const { run } of dueTimers) run();
        await flushPendingWork();
      }
    },
    /**
     * Simulates an app launch, which resumes saved orders. With `inOtherTab`, the shopper switches to another open
     * browser tab instead, where no order is resumed.
     */
    async restart({ inOtherTab = false } = {}) {
      launchCount++;
      await flushPendingWork();
      // The previous launch may have sent more requests during the flush. Count again, so that their responses are
      // dropped too.
      launchCount++;
      const now = Date.now();
      jest.clearAllTimers();
      jest.setSystemTime(now);
      jest.isolateModules(() => {
        mockTabLock = jest.requireActual("../../../../platform/tabLock");
      });
      simulation.store = restartApp();
      await flushPendingWork();
      if (!inOtherTab) void resumeSavedOrder();
      await flushPendingWork();
    },
    signIn: () => dispatch(signIn({ username: "ani@contoh.id", password: "rahasia" })),
  };

  const placeOrder = () => {
    if (!simulation.isCartOpen) return createErrorResponse(404);
    const { durationMs, succeeds, failure } = simulation.scenario;
    if (ordersInProgress > 0) simulation.hasOrderedTwice = true;
    ordersInProgress++;
    // If the server fails within five seconds, it stops working on the order at that moment.
    const isEarlyServerError = failure !== undefined && failure.status !== 0 && failure.afterMs < 5000;
    schedule(isEarlyServerError ? Math.min(durationMs, failure.afterMs) : durationMs, () => {
      ordersInProgress--;
      if (succeeds) simulation.isCartOpen = false;
    });
    const response = succeeds ? "1001" : createErrorResponse(400, "Stok habis");
    const responseDelayMs = (failure?.afterMs ?? durationMs) + 1;
    return new Promise((resolve) =>
      schedule(responseDelayMs, () => resolve(failure ? new RawResponse(failure.status) : response)),
    );
  };
  const ifCartIsOpen = (response: unknown) => () => (simulation.isCartOpen ? response : createErrorResponse(404));
  const cart = isGuest ? "guest-carts/g1" : "carts/mine";
  const responses: Record<string, unknown> = {
    "GET rest/V1/customers/me": { id: 57, addresses: [] },
    [`GET rest/V2/${cart}`]: ifCartIsOpen({ id: 7, items: [{ item_id: 9, qty: 1 }] }),
    [`GET rest/V2/${cart}/totals`]: ifCartIsOpen(cartTotals),
    [`POST rest/V1/${cart}/shipping-information`]: ifCartIsOpen({ totals: { grand_total: total } }),
    [`POST rest/V1/${cart}/totals-information`]: ifCartIsOpen({ grand_total: total }),
    "GET rest/V1/orders/mine": () => ({
      items: simulation.isCartOpen ? [] : [{ entity_id: 1001, grand_total: total }],
    }),
    [`POST rest/V1/${cart}/payment-information`]: placeOrder,
    "POST rest/V2/integration/customer/token": { token: "C57" },
    "PUT rest/V1/carts/mine/merge/7": () => {
      simulation.isCartMerged = true;
      return true;
    },
  };
  const dropAfterRestart = (response: unknown) => async () => {
    const launch = launchCount;
    const result = await (typeof response === "function" ? response() : response);
    return launch === launchCount ? result : new Promise(() => {});
  };
  testShop(
    Object.fromEntries(Object.entries(responses).map(([request, response]) => [request, dropAfterRestart(response)])),
  );
  jest.spyOn(NavigationController, "popToTop").mockImplementation(() => {});
  jest.spyOn(NavigationController, "navigate").mockImplementation(() => {
    simulation.hasSeenOrder = true;
  });
  const storage = new StorageGateway();
  await storage.clear(MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA);
  if (isGuest) await storage.clear(TokenType.Customer);
  else await signInTestMember();
  CartHelper.setGuestCartId(isGuest ? "g1" : "");
  await simulation.restart();
  return simulation;
}

const createSuccess = (durationMs: number): OrderScenario => ({ durationMs, succeeds: true });

test.each<[string, Shopper, runSteps: (simulation: Simulation) => Promise<void>]>([
  [
    "two attempts that are both interrupted by a restart",
    "member",
    async (simulation) => {
      simulation.pay({ durationMs: 8000, succeeds: false });
      await simulation.wait(3000);
      await simulation.restart();
      simulation.pay(createSuccess(14_000));
      await simulation.wait(20_000);
      await simulation.restart();
    },
  ],
  [
    "closing the browser tab with a slow order and paying in another tab",
    "member",
    async (simulation) => {
      simulation.pay(createSuccess(8000));
      await simulation.wait(3000);
      await simulation.restart({ inOtherTab: true });
      simulation.pay(createSuccess(200));
    },
  ],
  [
    "reloading the page and signing in",
    "guest",
    async (simulation) => {
      simulation.pay(createSuccess(8000));
      await simulation.wait(3000);
      await simulation.restart();
      simulation.signIn();
    },
  ],
])("creates one order and opens it after %s", async (_name, shopper, runSteps) => {
  const simulation = await startSimulation(shopper);
  await runSteps(simulation);
  await simulation.wait(40_000);
  jest.clearAllTimers();
  const expected = { isCartOpen: false, hasSeenOrder: true, hasOrderedTwice: false, isCartMerged: false };
  expect(simulation).toMatchObject(expected);
});

const createCommand = (
  name: string,
  run: (simulation: Simulation) => unknown,
  canRun: (simulation: Simulation) => boolean = () => true,
) => ({
  toString: () => name,
  check: (simulation: Simulation) => !simulation.hasSeenOrder && canRun(simulation),
  run: async (simulation: Simulation) => void (await run(simulation)),
});

const shoppers = fc.constantFrom<Shopper>("member", "guest");

const scenarios = fc.record<OrderScenario>({
  durationMs: fc.constantFrom(200, 3000, 8000, 14_000),
  succeeds: fc.boolean(),
  failure: fc.option(
    fc.record({ afterMs: fc.constantFrom(500, 4000, 7000, 12_000), status: fc.constantFrom(0, 502, 503) }),
    { nil: undefined },
  ),
});

const commands = [
  scenarios.map((scenario) =>
    createCommand(
      `pay: ${JSON.stringify(scenario)}`,
      (simulation) => simulation.pay(scenario),
      (simulation) => simulation.canPay(),
    ),
  ),
  fc
    .constantFrom(1, 5)
    .map((seconds) => createCommand(`wait ${seconds} s`, (simulation) => simulation.wait(1000 * seconds))),
  fc.constant(createCommand("restart", (simulation) => simulation.restart())),
];

test("never places two orders at once, and always opens the order, whenever the application restarts", () =>
  fc.assert(
    fc.asyncProperty(shoppers, fc.commands(commands, { maxCommands: 15 }), async (shopper, chosenCommands) => {
      const simulation = await startSimulation(shopper);
      await fc.asyncModelRun(() => ({ model: simulation, real: undefined }), chosenCommands);
      if (!simulation.hasSeenOrder) await simulation.wait(40_000);
      jest.clearAllTimers();
      expect(simulation.hasOrderedTwice).toBe(false);
      // A closed cart has become an order, which the shopper must have seen.
      expect(simulation.isCartOpen || simulation.hasSeenOrder).toBe(true);
    }),
  ));
