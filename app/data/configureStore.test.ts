import { Cart } from "../domain/cart/Cart";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import { CMSItem } from "../domain/catalog/CMSItem";
import { dispatch } from "../gateway/dispatch";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { appState } from "../platform/appState";
import { keyValueStorage } from "../platform/keyValueStorage";
import { selectGetBlogs } from "../state/blog";
import { getCart, selectGetCart } from "../state/cart";
import { getCategory, getCategoryById, selectCategory, selectGetCategoryById } from "../state/category";
import { getAttributeSet, selectTabBar } from "../state/general";
import { getCMS, selectCMSReducer } from "../state/home";
import { configureStore } from "./configureStore";
import { persistState } from "./persistedState";

let reportAppState: (state: string) => void = () => {};

beforeAll(() => {
  jest.spyOn(appState, "onChange").mockImplementation((report) => {
    reportAppState = report;
    return () => {};
  });
});

function start() {
  const store = configureStore();
  persistState(store);
  return store;
}

const homePage = Object.assign(new CMSItem(), { type: "root" });

test.each([
  ["a little later", () => jest.advanceTimersByTime(2000)],
  ["after the application was left at once", () => reportAppState("background")],
])(
  "Started again %s, the catalogue and the content show what was loaded last; the cart begins anew",
  (_when, leave) => {
    for (const key of ["root", "generalReducers", "categoryReducers"]) keyValueStorage.remove(key);
    start();
    dispatch(getCMS.success(homePage));
    dispatch(getCategory.success({ children: [] }));
    dispatch(getAttributeSet.success([{ attribute_code: "size", options: [{ value: "167", label: "M" }] }]));
    dispatch(getCategoryById.success({ id: 3, name: "Pria" }));
    dispatch(getCart.success(new Cart()));
    leave();
    MemoryGateway.clear();

    const state = start().getState();
    expect(selectCMSReducer(state)).toMatchObject({ success: true, data: { type: "root" } });
    expect(selectCategory(state).data).toEqual({ children: [] });
    // Without the names of sizes and colours, nothing could be bought until they are loaded again.
    expect(new AttributeHelper().getSize("167")).toBe("M");
    expect([selectGetCategoryById(state).data, selectGetCart(state).data]).toEqual([undefined, undefined]);
  },
);

test("The selected tab is written without the catalogue", () => {
  start();
  dispatch(getAttributeSet.success([]));
  jest.advanceTimersByTime(2000);
  const written = jest.spyOn(keyValueStorage, "set");
  dispatch(selectTabBar("CartStack"));
  jest.advanceTimersByTime(2000);
  expect(written.mock.calls.map(([entry]) => entry)).toEqual(["tab"]);
});

test("An entry that can't be read counts as absent, and a part that it lacks keeps its beginning", () => {
  const kept = {
    homeReducers: {},
    blogReducers: { getBlogsReducer: { data: [] } },
  };
  keyValueStorage.set("categoryReducers", "{broken");
  keyValueStorage.set("generalReducers", '{"getAttributeSetReducer":null}');
  keyValueStorage.set("root", JSON.stringify(kept));
  const state = start().getState();
  expect(selectCategory(state)).toMatchObject({ isFetching: false, data: undefined });
  expect(selectCMSReducer(state)).toMatchObject({ isFetching: false, data: undefined });
  expect(selectGetBlogs(state).data).toEqual([]);
});
