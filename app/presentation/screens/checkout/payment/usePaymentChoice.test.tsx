import { act, renderHook } from "@testing-library/react-native";
import { errorResponse, flushPendingWork, type SentRequest, testShop } from "../../../../data/testShop";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { appEvents } from "../../../../platform/appEvents";
import { appState } from "../../../../platform/appState";
import { getString } from "../../../../theme/getString";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import type { CheckoutState } from "../useCheckout";
import { useCheckoutChoices } from "../useCheckoutChoices";
import { getPaymentMethodError } from "./choiceRules";
import { usePaymentChoice } from "./usePaymentChoice";

let mockIsInFront = true;
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => mockIsInFront,
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

const CODES = ["midtrans_creditcard", "midtrans_bank_transfer", "kredivopayment", "gopay", "free"];
const SAVE = "PUT rest/V1/carts/mine/selected-payment-method";
const plan = (id: string, message = "") => ({ id, title: id, interest_rate: "", message });

const createCheckout = (amount: number) =>
  ({
    type: "HOME_DELIVERY",
    amount,
    totals: { grand_total: amount },
    delivery: { isAvailable: true, payment_methods: CODES.map((code) => ({ code, status: true })) },
    isBusy: false,
    reload() {},
  }) as unknown as CheckoutState;

async function openChoice(responses: Record<string, unknown> = {}) {
  const { wrapper, sent, requests } = testShop({
    "GET rest/V1/carts/mine/payment-methods": CODES.map((code) => ({ code, min_price_total: 1 })),
    "GET rest/V1/carts/7/selected-payment-method": { method: "midtrans_creditcard" },
    [SAVE]: true,
    "GET rest/V1/customers/me/cards": [
      {
        ...{ entity_id: 1, public_hash: "PH", gateway_token: "GT", is_active: true },
        token_details: '{"type":"VI","maskedCC":"1114","expirationDate":"2027-09-30"}',
      },
    ],
    ...responses,
  });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("7");
  const open = () =>
    renderHook(
      (amount: number) => usePaymentChoice({ ...createCheckout(amount), choices: useCheckoutChoices() ?? {} }),
      {
        wrapper,
        initialProps: 165_000,
      },
    );
  const { result, rerender, unmount } = await open();
  await act(flushPendingWork);
  const choose = async (title: string) => {
    const method = result.current.sections.flatMap((section) => section.sectionData).find((one) => one.title === title);
    await act(async () => {
      if (method) result.current.chooseMethod(method);
      await flushPendingWork();
    });
  };
  return { open, result, rerender, unmount, choose, sent, requests };
}

test("what is typed for a new card is gone when a saved one is chosen, which then stays", async () => {
  const { result, choose, sent } = await openChoice();
  expect(result.current.method?.title).toBe("Kartu Kredit / Debit Online");
  expect(sent(/^PUT/)).toEqual([]);
  await act(() => result.current.changeCard({ cvv: "999" }));

  await choose("**** **** **** 1114");
  await act(async () => {
    result.current.reload();
    await flushPendingWork();
  });
  expect(result.current.method?.additionalData?.public_hash).toBe("PH");
  expect(result.current.card).toBeUndefined();
});

test("what a member has typed for a card is there for their next cart, but not for the next member", async () => {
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

test("a plan counts as long as the shop offers it for the sum", async () => {
  const plans = "GET rest/V1/checkout/kerdivo/payment-installment";
  const { result, choose } = await openChoice({ [plans]: [plan("30_days"), plan("6_months", "Limit tidak cukup")] });
  await choose("Kredivo");
  await act(() => result.current.chooseInstallmentPlan("6_months"));
  expect(result.current.installmentOption).toBeUndefined();
  await act(() => result.current.chooseInstallmentPlan("30_days"));
  expect(result.current.installmentOption).toBe("30_days");
  await choose("BCA Virtual Account");
  await choose("Kredivo");
  expect(result.current.installmentOption).toBeUndefined();
});

test("who goes back to the first method while it is still being saved pays by that one", async () => {
  const responses: (() => void)[] = [];
  const { result, choose, requests } = await openChoice({
    [SAVE]: () => new Promise((end) => responses.push(() => end(true))),
  });
  for (const title of ["BCA Virtual Account", "Mandiri Virtual Account", "BCA Virtual Account"]) await choose(title);
  while (result.current.isBusy) {
    await act(async () => {
      responses.shift()?.();
      await flushPendingWork();
    });
  }
  expect(requests.filter(({ request }) => request === SAVE).at(-1)?.body).toMatchObject({
    method: { extension_attributes: { bank_code: "bca" } },
  });
});

test("who opens the checkout anew finds the choice that the one before was still saving", async () => {
  let saved: unknown = { method: "midtrans_creditcard" };
  let save = () => {};
  const { choose, unmount, open } = await openChoice({
    [SAVE]: ({ body }: SentRequest) =>
      new Promise((end) => {
        save = () => {
          saved = (body as { method: unknown }).method;
          end(true);
        };
      }),
    "GET rest/V1/carts/7/selected-payment-method": () => saved,
  });
  await choose("BCA Virtual Account");
  await unmount();
  const { result } = await open();
  await act(async () => {
    save();
    await flushPendingWork();
  });
  expect(result.current.method?.title).toBe("BCA Virtual Account");
});

test("a checkout that is being left after its order tells the next cart nothing", async () => {
  const { rerender, choose, sent } = await openChoice();
  await choose("BCA Virtual Account");
  mockIsInFront = false;
  for (const cartId of ["", "8"]) {
    CartHelper.setQuoteId(cartId);
    await rerender(165_000);
    await act(flushPendingWork);
  }
  mockIsInFront = true;
  expect(sent(/^PUT/)).toEqual([SAVE]);
});

test("a choice that could not be saved doesn't stand in the way of an order that costs nothing", async () => {
  jest.spyOn(DropDownHolder, "showErrorAlert").mockReturnValue();
  const { result, rerender, choose } = await openChoice({ [SAVE]: errorResponse(500) });
  await choose("BCA Virtual Account");
  expect(getPaymentMethodError(result.current, 165_000)).toBe("Pilihan metode pembayaran belum tersimpan.");
  await rerender(0);
  expect(getPaymentMethodError(result.current, 0)).toBeUndefined();
});

const follow = jest.spyOn(appState, "onChange").mockReturnValue(() => {});

test.each([
  ["filling it up", () => follow.mock.calls.forEach(([tell]) => void tell("active"))],
  ["linking it", () => appEvents.emit("walletLinked")],
])("a wallet pays as soon as the member comes back from %s", async (_name, comeBack) => {
  let value = 1000;
  const account = () => ({
    status: true,
    response: JSON.stringify({ payment_options: [{ name: "GOPAY_WALLET", active: true, balance: { value } }] }),
  });
  const { result, choose } = await openChoice({ "GET rest/V2/account/get-pay-account-app/": account });
  await choose("GoPay");
  expect(getPaymentMethodError(result.current, 165_000)).toBe(getString("invalidBalance"));

  value = 200_000;
  await act(async () => {
    comeBack();
    await flushPendingWork();
  });
  expect(getPaymentMethodError(result.current, 165_000)).toBeUndefined();
});
