import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { PushHelper } from "../../../integrations/PushHelper";
import { links } from "../../../platform/links";
import { getString } from "../../../theme/getString";
import { ProviderPage } from "./ProviderPage";

type Page = { url: string; loading?: boolean; data?: string };

async function openProviderPage(method: string) {
  const onResult = jest.fn();
  await render(<ProviderPage url="https://pay.id/1" method={method} label="Bank" onResult={onResult} />);
  // The first child is the mocked web view, which receives the same props as the real one.
  const webView = () => screen.getByLabelText("Bank").children[0] as never;
  return {
    onResult,
    loadPage: (page: Page) => fireEvent(webView(), "navigationStateChange", page),
    sendPageText: (page: Page) => fireEvent(webView(), "message", { nativeEvent: page }),
    failToLoad: () => fireEvent(webView(), "error", { nativeEvent: { url: "https://pay.id/1" } }),
    openLink: (url: string) =>
      act(() => {
        (
          webView() as { props: { onShouldStartLoadWithRequest(page: Page): boolean } }
        ).props.onShouldStartLoadWithRequest({ url });
      }),
  };
}

test("reports the result once, after the provider's last page has loaded", async () => {
  const { loadPage, onResult } = await openProviderPage("kredivopayment");
  await loadPage({ url: "https://pay.id/plan", loading: false });
  await loadPage({ url: "https://shop.id/onepage/success?id=1", loading: true });
  expect(onResult).not.toHaveBeenCalled();
  await loadPage({ url: "https://shop.id/onepage/success?id=1", loading: false });
  await loadPage({ url: "https://shop.id/onepage/failure", loading: false });
  expect(onResult.mock.calls).toEqual([["paid", "https://shop.id/onepage/success?id=1"]]);
});

test("reports the result after ten seconds if the last page doesn't finish loading", async () => {
  const { loadPage, onResult } = await openProviderPage("kredivopayment");
  await loadPage({ url: "https://shop.id/onepage/success", loading: true });
  await act(() => jest.advanceTimersByTime(10_000));
  expect(onResult.mock.calls).toEqual([["paid", "https://shop.id/onepage/success"]]);
});

test("reads the result of a credit card payment from the text of the page", async () => {
  const { sendPageText, onResult } = await openProviderPage("midtrans_creditcard");
  await sendPageText({ url: "https://bank.id", data: "<p>Masukkan kode</p>" });
  await sendPageText({ url: "https://bank.id/done", data: '<pre>{"status_code":"407"}</pre>' });
  expect(onResult.mock.calls).toEqual([["rejected", "https://bank.id/done"]]);
});

test("opens links to the shop and to the wallet's application, but takes the link with the result itself", async () => {
  const openInShop = jest.spyOn(PushHelper, "handDeepLink").mockResolvedValue();
  const openInWallet = jest.spyOn(links, "openPaymentUrl").mockResolvedValue();
  const page = await openProviderPage("atome_payment_gateway");
  await page.openLink("kelvanti://product/9");
  await page.openLink("atome://pay/1");
  expect(openInShop.mock.calls).toEqual([["product/9"]]);
  expect(openInWallet.mock.calls).toEqual([["atome://pay/1", ["atome"]]]);
  await page.openLink("kelvanti://atome/payment-result/1001");
  expect(page.onResult).toHaveBeenCalledWith("paid", "kelvanti://atome/payment-result/1001");
  expect(openInShop).toHaveBeenCalledTimes(1);
});

test("loads a failed page again when the shopper taps to retry", async () => {
  const { failToLoad, onResult } = await openProviderPage("midtrans_direct_debit");
  await failToLoad();
  await fireEvent.press(screen.getByText(getString("tryAgain")));
  expect(screen.getByLabelText("Bank")).toBeOnTheScreen();
  expect(onResult).not.toHaveBeenCalled();
});
