import fc from "fast-check";
import { TokenType } from "../config/storageKeys";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { createCart, getCart } from "../state/cart";
import { signIn } from "../state/customer";
import { selectCheckoutChoices, updateCheckoutChoices } from "./checkoutChoices";
import { endExpiredSession, signOut } from "./signOut";
import { errorResponse, flushPendingWork, restartApp, type SentRequest, testShop } from "./testShop";

/** A guest's id is empty. */
type Shopper = "" | "57" | "58";
type Choice = { by: Shopper; city: string; since: number };
type Scenario = Awaited<ReturnType<typeof startScenario>>["model"];

const getSender = ({ authorization }: SentRequest) => String(authorization).replace(/\D/g, "") as Shopper;

/**
 * Simulates shoppers who use the same device one after the other, and a back end that can merge a guest's cart into a
 * member's.
 */
async function startScenario() {
  const scenario = {
    who: "" as Shopper,
    canReadProfiles: true,
    merge: "works" as "works" | "is refused" | "finds nobody",
    /** Whether the shopper's cart contains items. A shopper without a cart is missing. */
    carts: new Map<Shopper, boolean>(),
    /** The latest choices, which the application must know too. */
    guests: undefined as Choice | undefined,
    members: undefined as Choice | undefined,
    store: testShop({}).store,
    isFilled: () => scenario.carts.get(scenario.who) === true,
    /** If a member's profile was never loaded, the application only finds out who it is after a restart. */
    isKnown: () => CustomerHelper.userId() === scenario.who,
    choose(choice?: Choice) {
      if (!scenario.who) scenario.guests = choice;
      else if (choice || scenario.members?.by === scenario.who) scenario.members = choice;
    },
  };
  // Two choices never have the same time.
  let now = Date.now();
  jest.spyOn(Date, "now").mockImplementation(() => now++);
  const { carts } = scenario;
  const getCartResponse = (owner: Shopper) => {
    const items = carts.get(owner) ? [{ item_id: 1, sku: "S-1", qty: 1 }] : [];
    return carts.has(owner) ? { id: 40 + Number(owner), items } : errorResponse(404);
  };
  const openCart = (owner: Shopper, id: string) => {
    if (!carts.has(owner)) carts.set(owner, false);
    return id;
  };
  await new StorageGateway().clear(TokenType.Customer);
  scenario.store = testShop({
    "POST rest/V2/integration/customer/token": () => ({ token: `C${scenario.who}` }),
    "GET rest/V1/customers/me": (sent: SentRequest) =>
      scenario.canReadProfiles ? { id: Number(getSender(sent)), addresses: [] } : errorResponse(503),
    "GET rest/V2/guest-carts/g1": () => getCartResponse(""),
    "POST rest/V1/guest-carts": () => openCart("", "g1"),
    "DELETE rest/V1/guest-carts/g1/items/1": () => Boolean(carts.set("", false)),
    "GET rest/V2/carts/mine": (sent: SentRequest) => getCartResponse(getSender(sent)),
    "POST rest/V1/carts/mine": (sent: SentRequest) => openCart(getSender(sent), "7"),
    "POST rest/V1/carts/mine/items": errorResponse(400),
    "PUT rest/V1/carts/mine/merge/40": (sent: SentRequest) => {
      if (scenario.merge !== "works") return errorResponse(scenario.merge === "is refused" ? 400 : 503);
      const by = getSender(sent);
      const { guests, members } = scenario;
      const isNewer = guests && !(members?.by === by && members.since > guests.since);
      if (isNewer) scenario.members = { ...guests, by };
      carts.set(by, true);
      return carts.delete("");
    },
  }).store;
  CustomerHelper.setUserId("");
  dispatch(createCart());
  await flushPendingWork();
  return { model: scenario, real: undefined };
}

/** Something that can happen to a shopper, with the condition for it. */
const createStep = (
  name: string,
  canHappen: (scenario: Scenario) => boolean,
  happen: (scenario: Scenario) => unknown,
) =>
  fc.constant<fc.AsyncCommand<Scenario, undefined>>({
    toString: () => name,
    check: canHappen,
    async run(scenario) {
      happen(scenario);
      await flushPendingWork();
      if (!scenario.isKnown()) return;
      const { who, carts, guests, members, store } = scenario;
      // After the sign-in, the choices for an empty guest's cart are gone.
      if (who && !carts.get("")) scenario.guests = undefined;
      const own = who ? members : guests;
      expect(selectCheckoutChoices(store.getState())?.address?.city).toBe(own?.by === who ? own.city : undefined);
    },
  });

const isGuest = ({ who }: Scenario) => !who;
const isMember = ({ who }: Scenario) => who !== "";
const canOrder = (scenario: Scenario) => scenario.isFilled() && scenario.isKnown();

const signInAs = (member: Shopper) => (scenario: Scenario) => {
  scenario.who = member;
  dispatch(signIn({ username: "sari@contoh.id", password: "rahasia" }));
};
const setCartFilled = (isFilled: boolean) => (scenario: Scenario) => {
  scenario.carts.set(scenario.who, isFilled);
  dispatch(getCart());
};
const restartWith = (change: Partial<Scenario>) => (scenario: Scenario) =>
  Object.assign(scenario, change, { store: restartApp() });

const steps = [
  createStep("puts something into the cart", (scenario) => !scenario.isFilled(), setCartFilled(true)),
  createStep("takes it out again", (scenario) => scenario.isFilled(), setCartFilled(false)),
  createStep("chooses an address", canOrder, (scenario) => {
    const since = Date.now();
    const city = `city ${since}`;
    updateCheckoutChoices({ address: { city } });
    scenario.choose({ by: scenario.who, city, since });
  }),
  createStep("has ordered with another phone", canOrder, (scenario) => {
    scenario.carts.delete(scenario.who);
    scenario.choose();
    dispatch(getCart());
  }),
  createStep("signs in as 57", isGuest, signInAs("57")),
  createStep("signs in as 58", isGuest, signInAs("58")),
  createStep(
    "signs out",
    (scenario) => isMember(scenario) && scenario.isKnown(),
    (scenario) => {
      scenario.choose();
      Object.assign(scenario, { guests: undefined, who: "" });
      signOut();
    },
  ),
  createStep("finds the login ended", isMember, (scenario) => {
    scenario.who = "";
    endExpiredSession();
  }),
  createStep("starts anew", () => true, restartWith({ canReadProfiles: true })),
  createStep("starts anew, and the profile can't be read", isMember, restartWith({ canReadProfiles: false })),
  ...(["works", "is refused", "finds nobody"] as const).map((merge) =>
    createStep(
      `from now on a merge of carts ${merge}`,
      (scenario) => scenario.merge !== merge,
      (scenario) => Object.assign(scenario, { merge }),
    ),
  ),
];

test("an order takes what its own shopper has chosen for these goods, whatever happens to them", () =>
  fc.assert(
    fc.asyncProperty(fc.commands(steps, { maxCommands: 30 }), (scenario) => fc.asyncModelRun(startScenario, scenario)),
  ));
