import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { PushHelper } from "../../../integrations/PushHelper";
import { links } from "../../../platform/links";
import { getString } from "../../../theme/getString";
import { ProviderPage } from "./ProviderPage";

type Page = { url: string; loading?: boolean; data?: string; statusCode?: number };
type PageEvent = "loadStart" | "message" | "load" | "error" | "httpError";

async function openProviderPage(method: string) {
  const onResult = jest.fn();
  await render(<ProviderPage url="https://pay.id/1" method={method} label="Bank" onResult={onResult} />);
  // The first child is the mocked web view, which receives the same props as the real one.
  const webView = () => screen.getByLabelText("Bank").children[0] as never;
  return {
    onResult,
    sendEvent: (name: PageEvent, page: Page) => fireEvent(webView(), name, { nativeEvent: page }),
    openLink: (url: string) =>
      act(() => {
        (
          webView() as { props: { onShouldStartLoadWithRequest(page: Page): boolean } }
        ).props.onShouldStartLoadWithRequest({ url });
      }),
  };
}

const successPage = { url: "https://shop.id/onepage/success?id=1" };

test("reports the result once, after the provider's last page has loaded", async () => {
  const { sendEvent, onResult } = await openProviderPage("kredivopayment");
  await sendEvent("load", { url: "https://pay.id/plan" });
  // iOS announces a page before it requests it, so `loading` is still false.
  await sendEvent("loadStart", { ...successPage, loading: false });
  await sendEvent("message", { ...successPage, loading: true, data: "<img src='/notify'>" });
  // On iOS, a page also sends this event when its script changes the URL.
  await sendEvent("load", { ...successPage, loading: true });
  expect(onResult).not.toHaveBeenCalled();
  await sendEvent("load", successPage);
  await sendEvent("load", { url: "https://shop.id/onepage/failure" });
  expect(onResult.mock.calls).toEqual([["paid", successPage.url]]);
});

test("reports the result after ten seconds if the last page doesn't finish loading", async () => {
  const { sendEvent, onResult } = await openProviderPage("kredivopayment");
  await sendEvent("loadStart", successPage);
  await act(() => jest.advanceTimersByTime(10_000));
  expect(onResult.mock.calls).toEqual([["paid", successPage.url]]);
});

test.each([
  ["Android, which sends the text after loading", ["load", "message"]],
  ["iOS, which sends the text before", ["message", "load"]],
] as const)("reads the result of a credit card payment from the text of the page on %s", async (_name, events) => {
  const { sendEvent, onResult } = await openProviderPage("midtrans_creditcard");
  await sendEvent("message", { url: "https://bank.id", data: "<p>Masukkan kode</p>" });
  const lastPage = { url: "https://bank.id/done", data: '<pre>{"status_code":"407"}</pre>' };
  const [firstEvent, lastEvent] = events;
  await sendEvent(firstEvent, { ...lastPage, loading: firstEvent === "message" });
  await sendEvent(lastEvent, { ...lastPage, loading: false });
  expect(onResult.mock.calls).toEqual([["rejected", "https://bank.id/done"]]);
});

test("opens links to the shop and to the wallet's application, but takes the link with the result itself", async () => {
  const openInShop = jest.spyOn(PushHelper, "handDeepLink").mockResolvedValue();
  const openInWallet = jest.spyOn(links, "openPaymentUrl").mockResolvedValue();
  const page = await openProviderPage("atome_payment_gateway");
  await page.openLink("kelvanti://product/9");
  await page.openLink("apaylater://pay/1");
  expect(openInShop.mock.calls).toEqual([["product/9"]]);
  expect(openInWallet.mock.calls).toEqual([["apaylater://pay/1", ["atome", "apaylater"]]]);
  await page.openLink("kelvanti://atome/payment-result/1001");
  expect(page.onResult).toHaveBeenCalledWith("paid", "kelvanti://atome/payment-result/1001");
  expect(openInShop).toHaveBeenCalledTimes(1);
});

test("shows the provider's own page about a wrong code", async () => {
  const { sendEvent } = await openProviderPage("midtrans_direct_debit");
  await sendEvent("httpError", { url: "https://pay.id/1", statusCode: 422 });
  expect(screen.getByLabelText("Bank")).toBeOnTheScreen();
});

test.each([
  ["has lost its connection", "error", undefined],
  ["got a server error", "httpError", 503],
] as const)("loads a page again that %s when the shopper taps to retry", async (_name, event, statusCode) => {
  const { sendEvent, onResult } = await openProviderPage("midtrans_direct_debit");
  await sendEvent(event, { url: "https://pay.id/1", statusCode });
  expect(screen.queryByLabelText("Bank")).toBeNull();
  await fireEvent.press(screen.getByText(getString("tryAgain")));
  expect(screen.getByLabelText("Bank")).toBeOnTheScreen();
  expect(onResult).not.toHaveBeenCalled();
});
