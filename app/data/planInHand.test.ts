/*
 * Checks the order plan against a small model of what it should be, through random sequences of
 * events at one device. Each event changes the model and drives the app's store, whose requests
 * are answered by handlers that read and change the same model. Once everything has settled, the
 * city from `planInHand` must equal the one the model expects. The model has to be changed first
 * wherever a handler reads it for its answer, as at a sign-in.
 */
import fc from "fast-check";
import { TokenType } from "../config/storageKeys";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { dispatch } from "../gateway/dispatch";
import { StorageGateway } from "../gateway/StorageGateway";
import { createCart, getCart } from "../state/cart";
import { signIn } from "../state/customer";
import { changeOrderPlan, planInHand } from "./planInHand";
import { endExpiredSession, signOut } from "./signOut";
import { refusal, type SentRequest, settled, startAnew, testShop } from "./testShop";

/** A guest has no id. */
type Shopper = "" | "57" | "58";
type Choice = { by: Shopper; city: string; since: number };
type Life = Awaited<ReturnType<typeof beginLife>>["model"];

/**
 * The token handler issues `C57` for member 57, so the digits name the sender. Without the header,
 * `String(undefined)` has no digits, which gives the guest's "".
 */
const senderOf = ({ authorization }: SentRequest) => String(authorization).replace(/\D/g, "") as Shopper;

/** One shopper after the other at one device, with a back end that carries goods from a guest's cart to a member's. */
async function beginLife() {
  const life = {
    who: "" as Shopper,
    canReadProfiles: true,
    merge: "works" as "works" | "is refused" | "finds nobody",
    /** Whether there is something in it; missing where a shopper has no cart. */
    carts: new Map<Shopper, boolean>(),
    /** What counts: the newest choice of a guest, and that of a member. */
    guests: undefined as Choice | undefined,
    members: undefined as Choice | undefined,
    store: testShop({}).store,
    isFilled: () => life.carts.get(life.who) === true,
    /** Whose profile was never read stays nameless until the next start. */
    isKnown: () => CustomerHelper.userId() === life.who,
    // Without a choice, it forgets the current shopper's. One member's choice is kept at a time: a
    // new one by 58 replaces that of 57, but when 58 forgets, the choice of 57 stays.
    choose(choice?: Choice) {
      if (!life.who) life.guests = choice;
      else if (choice || life.members?.by === life.who) life.members = choice;
    },
  };
  // Two choices never come at the same moment.
  let now = Date.now();
  // Each reading is a millisecond later than the one before, so `since` puts choices in a strict
  // order and makes each city name unique.
  jest.spyOn(Date, "now").mockImplementation(() => now++);
  const { carts } = life;
  const cartOf = (owner: Shopper) => {
    const items = carts.get(owner) ? [{ item_id: 1, sku: "S-1", qty: 1 }] : [];
    // `Number("")` is 0, so the guest's cart has id 40, the one in the merge path below. Member 57
    // gets 97.
    return carts.has(owner) ? { id: 40 + Number(owner), items } : refusal(404);
  };
  const openCart = (owner: Shopper, id: string) => {
    if (!carts.has(owner)) carts.set(owner, false);
    return id;
  };
  await new StorageGateway().clear(TokenType.Customer);
  life.store = testShop({
    "POST rest/V2/integration/customer/token": () => ({ token: `C${life.who}` }),
    "GET rest/V1/customers/me": (sent: SentRequest) =>
      life.canReadProfiles ? { id: Number(senderOf(sent)), addresses: [] } : refusal(503),
    "GET rest/V2/guest-carts/g1": () => cartOf(""),
    "POST rest/V1/guest-carts": () => openCart("", "g1"),
    "DELETE rest/V1/guest-carts/g1/items/1": () => Boolean(carts.set("", false)),
    "GET rest/V2/carts/mine": (sent: SentRequest) => cartOf(senderOf(sent)),
    "POST rest/V1/carts/mine": (sent: SentRequest) => openCart(senderOf(sent), "7"),
    "POST rest/V1/carts/mine/items": refusal(400),
    "PUT rest/V1/carts/mine/merge/40": (sent: SentRequest) => {
      if (life.merge !== "works") return refusal(life.merge === "is refused" ? 400 : 503);
      const by = senderOf(sent);
      const { guests, members } = life;
      // Only a later choice by the same member outlasts the guest's. With a guest's choice at 5
      // and one by 57 at 9, a merge for 57 keeps 9, while a merge for 58 takes 5.
      const isNewer = guests && !(members?.by === by && members.since > guests.since);
      if (isNewer) life.members = { ...guests, by };
      carts.set(by, true);
      return carts.delete("");
    },
  }).store;
  CustomerHelper.setUserId("");
  dispatch(createCart());
  await settled();
  return { model: life, real: undefined };
}

/** What happens to a shopper, when it can happen at that moment. */
const event = (name: string, canHappen: (life: Life) => boolean, happen: (life: Life) => unknown) =>
  fc.constant<fc.AsyncCommand<Life, undefined>>({
    toString: () => name,
    check: canHappen,
    async run(life) {
      happen(life);
      await settled();
      // With an unread profile the app can't tell the member from a guest, so there is nothing to
      // compare yet.
      if (!life.isKnown()) return;
      const { who, carts, guests, members, store } = life;
      // A member's guest cart that is empty by now has nothing left to bring.
      if (who && !carts.get("")) life.guests = undefined;
      const own = who ? members : guests;
      expect(planInHand(store.getState())?.address?.city).toBe(own?.by === who ? own.city : undefined);
    },
  });

const isGuest = ({ who }: Life) => !who;
const isMember = ({ who }: Life) => who !== "";
const canOrder = (life: Life) => life.isFilled() && life.isKnown();

const enter = (member: Shopper) => (life: Life) => {
  // Has to come before the dispatch, because the token handler builds its answer from `who`.
  life.who = member;
  dispatch(signIn({ username: "sari@contoh.id", password: "rahasia" }));
};
const fill = (isFilled: boolean) => (life: Life) => {
  life.carts.set(life.who, isFilled);
  dispatch(getCart());
};
const startWith = (change: Partial<Life>) => (life: Life) => Object.assign(life, change, { store: startAnew() });

const events = [
  event("puts something into the cart", (life) => !life.isFilled(), fill(true)),
  event("takes it out again", (life) => life.isFilled(), fill(false)),
  event("chooses an address", canOrder, (life) => {
    // The app reads the clock again for its own `since`. The two values differ, but their order
    // among the choices is the same.
    const since = Date.now();
    const city = `city ${since}`;
    changeOrderPlan({ address: { city } });
    life.choose({ by: life.who, city, since });
  }),
  event("has ordered with another phone", canOrder, (life) => {
    life.carts.delete(life.who);
    life.choose();
    dispatch(getCart());
  }),
  event("signs in as 57", isGuest, enter("57")),
  event("signs in as 58", isGuest, enter("58")),
  event(
    "signs out",
    (life) => isMember(life) && life.isKnown(),
    (life) => {
      // Has to run while `who` still names the member, or it would clear the guest's choice
      // instead.
      life.choose();
      Object.assign(life, { guests: undefined, who: "" });
      signOut();
    },
  ),
  event("finds the login ended", isMember, (life) => {
    // Unlike signing out, this leaves `members` as it is: the same member finds the plan again
    // after the next sign-in, and a guest doesn't see it.
    life.who = "";
    endExpiredSession();
  }),
  event("starts anew", () => true, startWith({ canReadProfiles: true })),
  event("starts anew, and the profile can't be read", isMember, startWith({ canReadProfiles: false })),
  ...(["works", "is refused", "finds nobody"] as const).map((merge) =>
    event(
      `from now on a merge of carts ${merge}`,
      (life) => life.merge !== merge,
      (life) => Object.assign(life, { merge }),
    ),
  ),
];

// `beginLife` runs anew for each sequence, so no model outlives its run. The parameter `life` is
// here the sequence of events, not the model.
test("an order takes what its own shopper has chosen for these goods, whatever happens to them", () =>
  fc.assert(fc.asyncProperty(fc.commands(events, { maxCommands: 30 }), (life) => fc.asyncModelRun(beginLife, life))));
