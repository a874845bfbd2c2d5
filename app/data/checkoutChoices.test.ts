import fc from "fast-check";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { dispatch } from "../gateway/dispatch";
import { createCart, getCart } from "../state/cart";
import { signIn } from "../state/customer";
import { GUEST_ID, selectCheckoutChoices, updateCheckoutChoices } from "./checkoutChoices";
import { endExpiredSession, signOut } from "./signOut";
import { createErrorResponse, flushPendingWork, restartApp, type SentRequest, testShop } from "./testShop";

type Shopper = typeof GUEST_ID | "57" | "58";
type SavedChoice = { owner: Shopper; city: string; since: number };
type Scenario = Awaited<ReturnType<typeof startScenario>>["model"];

const getSender = ({ authorization }: SentRequest) => String(authorization).replace(/\D/g, "") as Shopper;

/**
 * Simulates shoppers who use the same device one after the other, and a back end that can merge a guest's cart into a
 * member's.
 */
async function startScenario() {
  const scenario = {
    shopper: GUEST_ID as Shopper,
    canLoadProfile: true,
    merge: "succeeds" as "succeeds" | "is rejected" | "gets no response",
    /** Whether the cart of each shopper contains items. A shopper without a cart has no entry. */
    carts: new Map<Shopper, boolean>(),
    guestChoice: undefined as SavedChoice | undefined,
    memberChoice: undefined as SavedChoice | undefined,
    /** A placeholder. The real store is created below, because its responses use `scenario`. */
    store: testShop({}).store,
    hasItems: () => scenario.carts.get(scenario.shopper) === true,
    /** False if the member's profile couldn't be loaded. */
    isIdKnown: () => CustomerHelper.userId() === scenario.shopper,
    /**
     * The device saves only one member's choice. If the current member has no `choice`, the saved choice of another
     * member stays.
     */
    setExpectedChoice(choice?: SavedChoice) {
      if (!scenario.shopper) scenario.guestChoice = choice;
      else if (choice || scenario.memberChoice?.owner === scenario.shopper) scenario.memberChoice = choice;
    },
  };
  let now = Date.now();
  jest.spyOn(Date, "now").mockImplementation(() => now++);
  const { carts } = scenario;
  const getCartResponse = (owner: Shopper) => {
    const items = carts.get(owner) ? [{ item_id: 1, sku: "S-1", qty: 1 }] : [];
    return carts.has(owner) ? { id: 40 + Number(owner), items } : createErrorResponse(404);
  };
  const openCart = (owner: Shopper, id: string) => {
    if (!carts.has(owner)) carts.set(owner, false);
    return id;
  };
  scenario.store = testShop({
    "POST rest/V2/integration/customer/token": () => ({ token: `C${scenario.shopper}` }),
    "GET rest/V1/customers/me": (sent: SentRequest) =>
      scenario.canLoadProfile ? { id: Number(getSender(sent)), addresses: [] } : createErrorResponse(503),
    "GET rest/V2/guest-carts/g1": () => getCartResponse(GUEST_ID),
    "POST rest/V1/guest-carts": () => openCart(GUEST_ID, "g1"),
    "DELETE rest/V1/guest-carts/g1/items/1": () => Boolean(carts.set(GUEST_ID, false)),
    "GET rest/V2/carts/mine": (sent: SentRequest) => getCartResponse(getSender(sent)),
    "POST rest/V1/carts/mine": (sent: SentRequest) => openCart(getSender(sent), "7"),
    // After a rejected merge, the application adds the items one by one. Reject them, too.
    "POST rest/V1/carts/mine/items": createErrorResponse(400),
    "PUT rest/V1/carts/mine/merge/40": (sent: SentRequest) => {
      if (scenario.merge !== "succeeds") return createErrorResponse(scenario.merge === "is rejected" ? 400 : 503);
      const owner = getSender(sent);
      const { guestChoice, memberChoice } = scenario;
      const hasNewerChoice = memberChoice?.owner === owner && memberChoice.since > (guestChoice?.since ?? 0);
      if (guestChoice && !hasNewerChoice) scenario.memberChoice = { ...guestChoice, owner };
      carts.set(owner, true);
      return carts.delete(GUEST_ID);
    },
  }).store;
  CustomerHelper.setUserId(GUEST_ID);
  dispatch(createCart());
  await flushPendingWork();
  return { model: scenario, real: undefined };
}

const createStep = (
  name: string,
  isPossible: (scenario: Scenario) => boolean,
  simulate: (scenario: Scenario) => unknown,
) =>
  fc.constant<fc.AsyncCommand<Scenario, undefined>>({
    toString: () => name,
    check: isPossible,
    async run(scenario) {
      simulate(scenario);
      await flushPendingWork();
      if (!scenario.isIdKnown()) return;
      const { shopper, carts, guestChoice, memberChoice, store } = scenario;
      // After a sign-in, the application deletes the guest's choices, unless the guest's cart still contains items.
      if (shopper && !carts.get(GUEST_ID)) scenario.guestChoice = undefined;
      const ownChoice = shopper ? memberChoice : guestChoice;
      expect(selectCheckoutChoices(store.getState())?.address?.city).toBe(
        ownChoice?.owner === shopper ? ownChoice.city : undefined,
      );
    },
  });

const isGuest = ({ shopper }: Scenario) => shopper === GUEST_ID;
const isMember = ({ shopper }: Scenario) => shopper !== GUEST_ID;
const canOrder = (scenario: Scenario) => scenario.hasItems() && scenario.isIdKnown();

const signInAs = (member: Shopper) => (scenario: Scenario) => {
  scenario.shopper = member;
  dispatch(signIn({ username: "sari@contoh.id", password: "rahasia" }));
};
const setCartFilled = (isCartFilled: boolean) => (scenario: Scenario) => {
  scenario.carts.set(scenario.shopper, isCartFilled);
  dispatch(getCart());
};
const restartWith = (change: Partial<Scenario>) => (scenario: Scenario) =>
  Object.assign(scenario, change, { store: restartApp() });

const steps = [
  createStep("adds an item to the cart", (scenario) => !scenario.hasItems(), setCartFilled(true)),
  createStep("removes the item", (scenario) => scenario.hasItems(), setCartFilled(false)),
  createStep("chooses an address", canOrder, (scenario) => {
    const since = Date.now();
    const city = `city ${since}`;
    updateCheckoutChoices({ address: { city } });
    scenario.setExpectedChoice({ owner: scenario.shopper, city, since });
  }),
  createStep("orders on another device", canOrder, (scenario) => {
    scenario.carts.delete(scenario.shopper);
    scenario.setExpectedChoice();
    dispatch(getCart());
  }),
  createStep("signs in as 57", isGuest, signInAs("57")),
  createStep("signs in as 58", isGuest, signInAs("58")),
  createStep(
    "signs out",
    (scenario) => isMember(scenario) && scenario.isIdKnown(),
    (scenario) => {
      scenario.setExpectedChoice();
      Object.assign(scenario, { guestChoice: undefined, shopper: GUEST_ID });
      signOut();
    },
  ),
  createStep("session expires", isMember, (scenario) => {
    scenario.shopper = GUEST_ID;
    endExpiredSession();
  }),
  createStep("restarts the application", () => true, restartWith({ canLoadProfile: true })),
  createStep(
    "restarts the application, but the profile can't be loaded",
    isMember,
    restartWith({ canLoadProfile: false }),
  ),
  ...(["succeeds", "is rejected", "gets no response"] as const).map((merge) =>
    createStep(
      `from now on, merging carts ${merge}`,
      (scenario) => scenario.merge !== merge,
      (scenario) => Object.assign(scenario, { merge }),
    ),
  ),
];

test("knows the latest choices of the current shopper for the current cart, whatever has happened before", () =>
  fc.assert(
    fc.asyncProperty(fc.commands(steps, { maxCommands: 30 }), (sequence) => fc.asyncModelRun(startScenario, sequence)),
  ));
