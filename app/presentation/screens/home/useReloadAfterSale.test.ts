import { act, renderHook } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, testShop } from "../../../data/testShop";
import { appState } from "../../../platform/appState";
import { getCMS, selectCMSReducer } from "../../../state/home";
import { useReloadAfterSale } from "./useReloadAfterSale";

const PAGE = "POST rest/V1/page-builder/cms-page/sale";
const createPage = (title: string) => ({ type: "root", children: [{ type: "heading", heading: { text: title } }] });

async function endSale(response: unknown, meanwhile: (shop: ReturnType<typeof testShop>) => void = () => {}) {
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

test("sends nothing in the background, or if the shopper has reloaded the page meanwhile", async () => {
  const reload = await endSale(createPage("Besok"), ({ store }) => store.dispatch(getCMS("sale")));
  expect(reload).toEqual({ requestCount: 1, title: "Besok" });
  jest.spyOn(appState, "current", "get").mockReturnValue("background");
  expect(await endSale(createPage("Besok"))).toEqual({ requestCount: 0, title: "Flash Sale" });
});
