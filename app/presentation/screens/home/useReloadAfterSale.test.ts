import { act, renderHook } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, testShop } from "../../../data/testShop";
import { appState } from "../../../platform/appState";
import { getCMS, selectCMSReducer } from "../../../state/home";
import { useReloadAfterSale } from "./useReloadAfterSale";

const PAGE = "POST rest/V1/page-builder/cms-page/sale";
const createPage = (title: string) => ({ type: "root", children: [{ type: "heading", heading: { text: title } }] });

const respondAfter = (seconds: number, title: string) => () =>
  new Promise((resolve) => setTimeout(resolve, seconds * 1000, createPage(title)));

/** Ends the sale, reloads the page two seconds later, and returns what the screen shows in the end. */
async function endSale(response: unknown, meanwhile: (shop: ReturnType<typeof testShop>) => void = () => {}) {
  jest.spyOn(Math, "random").mockReturnValue(0.1);
  const shop = testShop({ [PAGE]: response });
  shop.store.dispatch(getCMS.success(createPage("Flash Sale") as never));
  const { result } = await renderHook(() => useReloadAfterSale("sale"), { wrapper: shop.wrapper });
  result.current();
  result.current();
  expect(shop.requests).toEqual([]);
  meanwhile(shop);
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  await flushPendingWork();
  const { data, error } = selectCMSReducer(shop.store.getState());
  return { requestCount: shop.requests.length, title: data?.children?.[0]?.heading?.text, error };
}

test("reloads the page once after a sale, and keeps it if that fails", async () => {
  expect(await endSale(createPage("Besok"))).toEqual({ requestCount: 1, title: "Besok" });
  expect(await endSale(createErrorResponse(404))).toEqual({ requestCount: 1, title: "Flash Sale" });
});

test("also reloads the page if it was requested before the end of the sale, and arrives later", async () => {
  for (const seconds of [1, 5]) {
    const responses = [respondAfter(seconds, "Flash Sale"), () => createPage("Besok")];
    const reload = await endSale(
      () => responses.shift()?.(),
      ({ store }) => store.dispatch(getCMS("sale")),
    );
    expect(reload).toEqual({ requestCount: 2, title: "Besok" });
  }
});

test("keeps a page that the shopper has opened before the response arrives", async () => {
  const reload = await endSale(respondAfter(5, "Besok"), ({ store }) =>
    setTimeout(() => store.dispatch(getCMS.success(createPage("Batik") as never)), 4000),
  );
  expect(reload).toEqual({ requestCount: 1, title: "Batik" });
});

test("sends nothing in the background", async () => {
  jest.spyOn(appState, "current", "get").mockReturnValue("background");
  expect(await endSale(createPage("Besok"))).toEqual({ requestCount: 0, title: "Flash Sale" });
});
