import { showEarlyBanner } from "./showEarlyBanner";
import { takeEarlyResponse } from "./takeEarlyResponse.web";

const request = { method: "POST", url: "/rest/home", headers: { Authorization: "Bearer 1" }, data: { customerId: "" } };
const sentRequest = { ...request, url: "http://localhost/rest/home" };
const slider = { type: "slider", children: [{ slide: { media: "http://localhost/media/sale.png" } }] };
const homePage = { children: [{ type: "root" }, { children: [slider] }] };

const sendRequest = jest.fn();
const respondWith = (body: unknown, ok = true) => sendRequest.mockResolvedValue({ ok, text: async () => body });

function openPage(path = "/", savedEntryCount = 0) {
  const banner = { src: "", decode: async () => {} };
  const earlyPage = { hidden: true, querySelector: () => banner };
  const document = { getElementById: () => earlyPage };
  const location = new URL(path, "http://localhost");
  Object.assign(window, { document, location, localStorage: { length: savedEntryCount }, fetch: sendRequest });
  return { banner, earlyPage };
}

beforeEach(() => {
  sendRequest.mockClear();
  respondWith(JSON.stringify(homePage));
});

test("shows the first banner, and passes the response on once", async () => {
  const { banner, earlyPage } = openPage();
  await showEarlyBanner(request);
  expect(earlyPage.hidden).toBe(false);
  expect(banner.src).toBe("http://localhost/media/sale.png");
  expect(await takeEarlyResponse({ ...sentRequest, url: "http://localhost/rest/menu" })).toBeUndefined();
  expect(await takeEarlyResponse(sentRequest)).toBe(JSON.stringify(homePage));
  expect(await takeEarlyResponse(sentRequest)).toBeUndefined();
});

test("doesn't pass the response on to another member's request", async () => {
  openPage();
  await showEarlyBanner(request);
  const memberRequest = { ...sentRequest, data: { customerId: 7 } };
  expect(await takeEarlyResponse(memberRequest)).toBeUndefined();
  expect(await takeEarlyResponse(sentRequest)).toBeUndefined();
});

test.each([
  ["the URL leads to another screen", "/product/1001", 0],
  ["the URL has a query", "/?order_id=77", 0],
  ["the shopper has been here before", "/", 1],
])("requests nothing if %s", async (_name, path, savedEntryCount) => {
  openPage(path, savedEntryCount);
  await showEarlyBanner(request);
  expect(sendRequest).not.toHaveBeenCalled();
});

test.each([
  ["the connection is lost", () => sendRequest.mockRejectedValue(new TypeError())],
  ["the back end is down", () => respondWith("{}", false)],
])("keeps the splash screen and passes nothing on if %s", async (_name, prepareFailure) => {
  prepareFailure();
  const { earlyPage } = openPage();
  await showEarlyBanner(request);
  expect(earlyPage.hidden).toBe(true);
  expect(await takeEarlyResponse(sentRequest)).toBeUndefined();
});

test("keeps the splash screen if the home page doesn't begin with a notice and a banner", async () => {
  respondWith(JSON.stringify({ children: [{ children: [slider] }] }));
  const { earlyPage } = openPage();
  await showEarlyBanner(request);
  expect(earlyPage.hidden).toBe(true);
});
