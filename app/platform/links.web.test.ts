import { links } from "./links.web";

/** As much of a browser as links need: an address that the history can replace, and new windows. */
function openPage(address: string) {
  const page = { location: new URL(address), open: jest.fn((): Partial<Window> => ({})) };
  const replaceState = (_state: unknown, _title: string, path: string) => {
    page.location = new URL(path, page.location);
    Object.assign(window, page);
  };
  return Object.assign(window, page, { history: { replaceState } });
}

test("the page's address is handed out as a link once", async () => {
  const page = openPage("http://localhost:8080/gopay/payment-result/77?result=success&order_id=77");
  expect(await links.takeLaunchLink()).toBe("kelvanti://gopay/payment-result/77?result=success&order_id=77");
  expect(await links.takeLaunchLink()).toBeNull();
  expect(page.location.href).toBe("http://localhost:8080/");
});

test("only web, mail and telephone addresses open outside", async () => {
  const page = openPage("http://localhost:8080/");
  for (const address of ["javascript:alert(1)", "file:///etc/hosts", "https://a.id/x", "tel:0211234"]) {
    await links.openExternally(address);
  }
  expect(page.open.mock.calls).toEqual([
    ["https://a.id/x", "_blank"],
    ["tel:0211234", "_blank"],
  ]);
});
