import { links } from "./links.web";

function openPage(url: string) {
  const replaceState = (_state: unknown, _title: string, path: string) => {
    Object.assign(window, { location: new URL(path, url) });
  };
  const newTab: Partial<Window> = {};
  return Object.assign(window, { location: new URL(url), history: { replaceState }, open: jest.fn(() => newTab) });
}

test("returns the page's URL as the launch link only once", async () => {
  const page = openPage("http://localhost:8080/gopay/payment-result/77?result=success&order_id=77");
  expect(await links.takeLaunchLink()).toBe("kelvanti://gopay/payment-result/77?result=success&order_id=77");
  expect(await links.takeLaunchLink()).toBeNull();
  expect(page.location.href).toBe("http://localhost:8080/");
});

test("remembers until the next launch link that a payment page has replaced the shop", async () => {
  openPage("http://localhost:8080/");
  Object.assign(window.location, { assign: jest.fn() });
  await links.openPaymentUrl("https://pay.id/1");
  // The shopper goes back to the shop, forward to the payment page, and pays.
  await links.takeLaunchLink();
  const returns = [];
  for (const path of ["payment/finish", "lebaran-2019.html"]) {
    openPage(`http://localhost:8080/${path}`);
    await links.takeLaunchLink();
    returns.push(links.hasReturnedFromPayment());
  }
  expect(returns).toEqual([true, false]);
});

test("opens only web, e-mail and telephone links, and a new tab only for web links", async () => {
  const page = openPage("http://localhost:8080/");
  const assign = jest.fn();
  Object.assign(window.location, { assign });
  for (const url of ["javascript:alert(1)", "file:///etc/hosts", "https://a.id/x", "tel:0211234"]) {
    await links.openExternally(url);
  }
  expect(page.open.mock.calls).toEqual([["https://a.id/x", "_blank"]]);
  expect(assign.mock.calls).toEqual([["tel:0211234"]]);
});
