import { act, renderHook } from "@testing-library/react-native";
import {
  createErrorResponse,
  flushPendingWork,
  respondInTurn,
  type SentRequest,
  signInTestMember,
  testShop,
} from "../../../../data/testShop";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { dispatch } from "../../../../gateway/dispatch";
import { appEvents } from "../../../../platform/appEvents";
import { appState } from "../../../../platform/appState";
import { unLinkGoPay } from "../../../../state/customer";
import { getStoreConfig } from "../../../../state/general";
import { getString } from "../../../../theme/getString";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import type { CheckoutState } from "../useCheckout";
import { useCheckoutChoices } from "../useCheckoutChoices";
import { getPaymentMethodError } from "./choiceRules";
import { usePaymentChoice } from "./usePaymentChoice";

let mockIsFocused = true;
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => mockIsFocused,
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

const CODES = ["midtrans_creditcard", "midtrans_bank_transfer", "kredivopayment", "gopay", "free"];
const SAVE_METHOD = "PUT rest/V1/carts/mine/selected-payment-method";
const createPlan = (id: string, message = "") => ({ id, title: id, interest_rate: "", message });

const savedCard = {
  entity_id: 1,
  public_hash: "PH",
  gateway_token: "GT",
  is_active: true,
  token_details: '{"type":"VI","maskedCC":"1114","expirationDate":"2027-09-30"}',
};

/** Until the total is known, `amount` is undefined. */
const createCheckout = (amount?: number) =>
  ({
    type: "HOME_DELIVERY",
    amount: amount ?? 0,
    ...(amount !== undefined && {
      totals: { grand_total: amount },
      delivery: { isAvailable: true, payment_methods: CODES.map((code) => ({ code, status: true })) },
    }),
    isBusy: amount === undefined,
    recalculateTotal() {},
  }) as unknown as CheckoutState;

const useChoice = (amount?: number) =>
  usePaymentChoice({ ...createCheckout(amount), choices: useCheckoutChoices() ?? {} });

async function openChoice(responses: Record<string, unknown> = {}) {
  const { wrapper, sent, requests } = testShop({
    "GET rest/V1/carts/mine/payment-methods": CODES.map((code) => ({ code, min_price_total: 1 })),
    "GET rest/V1/carts/7/selected-payment-method": { method: "midtrans_creditcard" },
    [SAVE_METHOD]: true,
    "GET rest/V1/customers/me/cards": [savedCard],
    ...responses,
  });
  await signInTestMember();
  CartHelper.setQuoteId("7");
  const open = (amount?: number) => renderHook(useChoice, { wrapper, initialProps: amount });
  const { result, rerender, unmount } = await open(165_000);
  await act(flushPendingWork);
  const choose = async (title: string) => {
    const methods = result.current.sections.flatMap((section) => section.sectionData);
    const method = methods.find((offered) => offered.title === title);
    await act(async () => {
      if (method) result.current.chooseMethod(method);
      await flushPendingWork();
    });
  };
  return { open, result, rerender, unmount, choose, sent, requests };
}

test("selects the method that is saved with the cart, without saving it again", async () => {
  const { result, sent } = await openChoice();
  expect(result.current.method?.title).toBe("Kartu Kredit / Debit Online");
  expect(sent(/^PUT/)).toEqual([]);
});

test("clears the data of a new card when a saved card is chosen, and keeps that choice after a reload", async () => {
  const { result, choose } = await openChoice();
  await act(() => result.current.changeCard({ cvv: "999" }));

  await choose("**** **** **** 1114");
  await act(async () => {
    result.current.reload();
    await flushPendingWork();
  });
  expect(result.current.method?.additionalData?.public_hash).toBe("PH");
  expect(result.current.card).toBeUndefined();
});

test("doesn't claim that no method is chosen while the chosen card is loading", async () => {
  const cards = Promise.withResolvers();
  const { choose, unmount, open } = await openChoice({
    "GET rest/V1/customers/me/cards": respondInTurn([savedCard], cards.promise),
  });
  await choose("**** **** **** 1114");
  await unmount();
  const { result } = await open(165_000);
  await act(flushPendingWork);
  expect(result.current).toMatchObject({ method: undefined, isBusy: true });
  await act(async () => {
    cards.resolve([savedCard]);
    await flushPendingWork();
  });
  expect(result.current).toMatchObject({ method: { title: "**** **** **** 1114" }, isBusy: false });
});

test("keeps the entered card data for the member's next cart, but not for another member", async () => {
  const { result, rerender, choose } = await openChoice();
  await choose("Kartu Kredit / Debit Online");
  await act(() => result.current.changeCard({ cvv: "999" }));
  CartHelper.setQuoteId("8");
  await rerender(165_000);
  await act(flushPendingWork);
  expect(result.current.card?.cvv).toBe("999");

  for (const isSignedIn of [false, true]) await act(async () => CustomerHelper.setSignedIn(isSignedIn));
  await act(flushPendingWork);
  expect(result.current.card).toBeUndefined();
});

test("accepts only available installment plans, and clears the plan when the method changes", async () => {
  const { result, choose } = await openChoice({
    "GET rest/V1/checkout/kerdivo/payment-installment": [
      createPlan("30_days"),
      createPlan("6_months", "Limit tidak cukup"),
    ],
  });
  await choose("Kredivo");
  await act(() => result.current.chooseInstallmentPlan("6_months"));
  expect(result.current.installmentPlanId).toBeUndefined();
  await act(() => result.current.chooseInstallmentPlan("30_days"));
  expect(result.current.installmentPlanId).toBe("30_days");
  await choose("BCA Virtual Account");
  await choose("Kredivo");
  expect(result.current.installmentPlanId).toBeUndefined();
});

test("saves the last chosen method last, even if the shopper has returned to an earlier one", async () => {
  const pendingResponses: (() => void)[] = [];
  const { result, choose, requests } = await openChoice({
    [SAVE_METHOD]: () => new Promise((resolve) => pendingResponses.push(() => resolve(true))),
  });
  for (const title of ["BCA Virtual Account", "Mandiri Virtual Account", "BCA Virtual Account"]) await choose(title);
  while (result.current.isBusy) {
    await act(async () => {
      pendingResponses.shift()?.();
      await flushPendingWork();
    });
  }
  expect(requests.filter(({ request }) => request === SAVE_METHOD).at(-1)?.body).toMatchObject({
    method: { extension_attributes: { bank_code: "bca" } },
  });
});

test("shows the method that the previous checkout was still saving", async () => {
  let savedMethod: unknown = { method: "midtrans_creditcard" };
  let finishSaving = () => {};
  const { choose, unmount, open } = await openChoice({
    [SAVE_METHOD]: ({ body }: SentRequest) =>
      new Promise((resolve) => {
        finishSaving = () => {
          savedMethod = (body as { method: unknown }).method;
          resolve(true);
        };
      }),
    "GET rest/V1/carts/7/selected-payment-method": () => savedMethod,
  });
  await choose("BCA Virtual Account");
  await unmount();
  const { result } = await open(165_000);
  await act(async () => {
    finishSaving();
    await flushPendingWork();
  });
  expect(result.current.method?.title).toBe("BCA Virtual Account");
});

test("doesn't save the method for the next cart after an order", async () => {
  const { rerender, choose, sent } = await openChoice();
  await choose("BCA Virtual Account");
  mockIsFocused = false;
  for (const cartId of ["", "8"]) {
    CartHelper.setQuoteId(cartId);
    await rerender(165_000);
    await act(flushPendingWork);
  }
  mockIsFocused = true;
  expect(sent(/^PUT/)).toEqual([SAVE_METHOD]);
});

const otherCodes = CODES.filter((code) => code !== "free");

test.each([
  ["is the only one", ["free"]],
  ["is listed with the others", CODES],
])("uses the method for orders that cost nothing if it %s, and then the chosen one again", async (_name, freeCodes) => {
  let total = 165_000;
  const { result, rerender, choose, requests } = await openChoice({
    "GET rest/V1/carts/mine/payment-methods": () =>
      (total === 0 ? freeCodes : otherCodes).map((code) => ({ code, title: code })),
  });
  await choose("BCA Virtual Account");
  const usedMethods: unknown[] = [];
  for (total of [0, 165_000]) {
    await rerender(total);
    await act(flushPendingWork);
    usedMethods.push(result.current.method?.title);
  }
  expect(usedMethods).toEqual(["free", "BCA Virtual Account"]);
  // The shop saves the chosen method again, because a rejected order would have replaced it in the cart.
  expect(requests.filter(({ request }) => request === SAVE_METHOD)).toMatchObject([
    { body: { method: { method: "midtrans_bank_transfer" } } },
    { body: { method: { method: "midtrans_bank_transfer" } } },
  ]);
});

test("loads the methods again if the total has changed since they were requested", async () => {
  const toRecords = (codes: string[]) => codes.map((code) => ({ code, title: code }));
  const { result, rerender } = await openChoice({
    "GET rest/V1/carts/mine/payment-methods": respondInTurn(...[["free"], otherCodes, ["free"]].map(toRecords)),
  });
  expect(result.current.method?.title).toBe("Kartu Kredit / Debit Online");
  await rerender(0);
  await act(flushPendingWork);
  expect(result.current.method?.title).toBe("free");
});

test("saves no method until the total is known, because the order may cost nothing", async () => {
  const { choose, unmount, open, sent } = await openChoice();
  await choose("BCA Virtual Account");
  await unmount();
  const { result, rerender } = await open();
  await act(flushPendingWork);
  await rerender(0);
  await act(flushPendingWork);
  expect(result.current.method?.code).toBe("free");
  expect(sent(/^PUT/)).toEqual([SAVE_METHOD]);
});

test("saves the method with the member's token if the application's token isn't accepted", async () => {
  const { result, choose, requests } = await openChoice({
    [SAVE_METHOD]: ({ authorization }: SentRequest) =>
      authorization === "Bearer C0"
        ? "7"
        : createErrorResponse(401, "The consumer isn't authorized to access %resources."),
  });
  await choose("BCA Virtual Account");
  expect(requests.filter(({ request }) => request === SAVE_METHOD)).toHaveLength(2);
  expect(result.current).toMatchObject({ hasSaveFailed: false, isMember: true });
});

test("ignores a method that couldn't be saved if the order costs nothing", async () => {
  jest.spyOn(DropDownHolder, "showErrorAlert").mockReturnValue();
  const { result, rerender, choose } = await openChoice({ [SAVE_METHOD]: createErrorResponse(500) });
  await choose("BCA Virtual Account");
  expect(getPaymentMethodError(result.current, 165_000)).toBe("Pilihan metode pembayaran belum tersimpan.");
  await rerender(0);
  expect(getPaymentMethodError(result.current, 0)).toBeUndefined();
});

const onAppStateChange = jest.spyOn(appState, "onChange").mockReturnValue(() => {});

test.each([
  ["topping it up", () => onAppStateChange.mock.calls.forEach(([listener]) => void listener("active"))],
  ["linking it", () => appEvents.emit("walletLinked")],
])("accepts a wallet as soon as the member returns from %s", async (_name, returnToCheckout) => {
  let value = 1000;
  const createAccount = () => ({
    status: true,
    response: JSON.stringify({ payment_options: [{ name: "GOPAY_WALLET", active: true, balance: { value } }] }),
  });
  const { result, choose } = await openChoice({ "GET rest/V2/account/get-pay-account-app/": createAccount });
  await choose("GoPay");
  expect(getPaymentMethodError(result.current, 165_000)).toBe(getString("invalidBalance"));

  value = 200_000;
  await act(async () => {
    returnToCheckout();
    await flushPendingWork();
  });
  expect(getPaymentMethodError(result.current, 165_000)).toBeUndefined();
});

const gopayAccount = {
  status: true,
  response: JSON.stringify({ payment_options: [{ name: "GOPAY_WALLET", active: true, balance: { value: 200_000 } }] }),
};

test("accepts a linked wallet whenever its balance arrives, and doesn't delay other methods", async () => {
  const account = Promise.withResolvers();
  const { result, choose } = await openChoice({ "GET rest/V2/account/get-pay-account-app/": () => account.promise });
  expect(result.current.isBusy).toBe(false);
  await choose("GoPay");
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(result.current.unavailableReason).toBe("balanceLoading");
  await act(async () => {
    account.resolve(gopayAccount);
    await flushPendingWork();
  });
  expect(getPaymentMethodError(result.current, 165_000)).toBeUndefined();
});

test.each([
  ["doesn't accept a wallet that the member has unlinked", { status: true }, "balanceLoading"],
  ["still accepts a wallet that the back end refuses to unlink", createErrorResponse(400), undefined],
])("%s, even if the new balances take long", async (_name, response, expectedReason) => {
  const { result, choose } = await openChoice({
    "GET rest/V2/account/get-pay-account-app/": respondInTurn(gopayAccount, new Promise(() => {})),
    "POST rest/V2/account/unbind": response,
  });
  await choose("GoPay");
  expect(result.current.unavailableReason).toBeUndefined();
  await act(async () => {
    dispatch(unLinkGoPay({ email: "budi@contoh.id" }));
    await flushPendingWork();
  });
  expect(result.current.unavailableReason).toBe(expectedReason);
});

test("waits ten seconds for the balance of the shop's default wallet, and then keeps the next default", async () => {
  const account = Promise.withResolvers();
  const defaultMethods = ["gopay", "bca"].map((methodCode, sortOrder) => ({ methodCode, sortOrder }));
  const { result } = await openChoice({
    "GET rest/V1/store/storeConfigs": [
      {
        id: 1,
        extension_attributes: { enable_default_payment_method: 1, default_payment_method_code: defaultMethods },
      },
    ],
    "GET rest/V1/carts/7/selected-payment-method": null,
    "GET rest/V2/account/get-pay-account-app/": () => account.promise,
  });
  const waitAndReadMethod = async (milliseconds: number) => {
    await act(() => jest.advanceTimersByTimeAsync(milliseconds));
    return result.current.method?.title;
  };
  await act(async () => dispatch(getStoreConfig()));
  expect(await waitAndReadMethod(9000)).toBeUndefined();
  expect(await waitAndReadMethod(1000)).toBe("BCA Virtual Account");
  account.resolve(gopayAccount);
  expect(await waitAndReadMethod(1000)).toBe("BCA Virtual Account");
});

test.each([
  ["offers to link a wallet if the member has none", { status: false }, "notLinked"],
  ["offers to link a wallet if the response is empty", null, "notLinked"],
  [
    "doesn't claim that a wallet isn't linked if the balances can't be loaded",
    createErrorResponse(503),
    "walletsNotLoaded",
  ],
  [
    "doesn't claim that a new wallet isn't linked if the balances can't be loaded again",
    respondInTurn({ status: false }, createErrorResponse(503)),
    "walletsNotLoaded",
  ],
])("%s", async (_name, account, expectedReason) => {
  const { result, choose } = await openChoice({ "GET rest/V2/account/get-pay-account-app/": account });
  await act(async () => appEvents.emit("walletLinked"));
  await choose("GoPay");
  expect(result.current.unavailableReason).toBe(expectedReason);
});
