import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { PushHelper } from "../../../integrations/PushHelper";
import { links } from "../../../platform/links";
import { getString } from "../../../theme/getString";
import { ProviderPage } from "./ProviderPage";

type Page = { url: string; loading?: boolean; data?: string };

async function open(method: string) {
  const onResult = jest.fn();
  await render(<ProviderPage url="https://pay.id/1" method={method} label="Bank" onResult={onResult} />);
  // The mocked web view receives the same props as the real one.
  const view = () => screen.getByLabelText("Bank").children[0] as never;
  return {
    onResult,
    go: (page: Page) => fireEvent(view(), "navigationStateChange", page),
    say: (page: Page) => fireEvent(view(), "message", { nativeEvent: page }),
    fail: () => fireEvent(view(), "error", { nativeEvent: { url: "https://pay.id/1" } }),
    follow: (url: string) =>
      act(() => {
        (view() as { props: { onShouldStartLoadWithRequest(page: Page): boolean } }).props.onShouldStartLoadWithRequest(
          { url },
        );
      }),
  };
}

test("the end of the provider's pages is told once, when its last page has loaded", async () => {
  const { go, onResult } = await open("kredivopayment");
  await go({ url: "https://pay.id/plan", loading: false });
  await go({ url: "https://shop.id/onepage/success?id=1", loading: true });
  expect(onResult).not.toHaveBeenCalled();
  await go({ url: "https://shop.id/onepage/success?id=1", loading: false });
  await go({ url: "https://shop.id/onepage/failure", loading: false });
  expect(onResult.mock.calls).toEqual([["paid", "https://shop.id/onepage/success?id=1"]]);
});

test("a last page that never finishes loading doesn't hold the shopper", async () => {
  const { go, onResult } = await open("kredivopayment");
  await go({ url: "https://shop.id/onepage/success", loading: true });
  await act(() => jest.advanceTimersByTime(10_000));
  expect(onResult.mock.calls).toEqual([["paid", "https://shop.id/onepage/success"]]);
});

test("a card's page tells its result by its text", async () => {
  const { say, onResult } = await open("midtrans_creditcard");
  await say({ url: "https://bank.id", data: "<p>Masukkan kode</p>" });
  await say({ url: "https://bank.id/done", data: '<pre>{"status_code":"407"}</pre>' });
  expect(onResult.mock.calls).toEqual([["rejected", "https://bank.id/done"]]);
});

test("links lead to the shop and to the wallet in use, and to nothing that could run code", async () => {
  const follow = jest.spyOn(PushHelper, "handDeepLink").mockReturnValue();
  const leave = jest.spyOn(links, "openPaymentUrl").mockResolvedValue();
  const page = await open("atome_payment_gateway");
  await page.follow("kelvanti://product/9");
  await page.follow("atome://pay/1");
  expect(follow.mock.calls).toEqual([["product/9", true]]);
  expect(leave.mock.calls).toEqual([["atome://pay/1", ["atome"]]]);
  await page.follow("kelvanti://atome/payment-result/1001");
  expect(page.onResult).toHaveBeenCalledWith("paid", "kelvanti://atome/payment-result/1001");
  expect(follow).toHaveBeenCalledTimes(1);
});

test("a page that doesn't come can be asked for again", async () => {
  const { fail, onResult } = await open("midtrans_direct_debit");
  await fail();
  await fireEvent.press(screen.getByText(getString("tryAgain")));
  expect(screen.getByLabelText("Bank")).toBeOnTheScreen();
  expect(onResult).not.toHaveBeenCalled();
});
