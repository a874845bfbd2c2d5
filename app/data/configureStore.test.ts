import { Cart } from "../domain/cart/Cart";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import { CMSItem } from "../domain/catalog/CMSItem";
import { dispatch } from "../gateway/dispatch";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { appState } from "../platform/appState";
import { keyValueStorage } from "../platform/keyValueStorage";
import { selectGetBlog } from "../state/blog";
import { getCart, selectGetCart } from "../state/cart";
import { getCategory, getCategoryById, selectCategory, selectGetCategoryById } from "../state/category";
import { getAttributeSet, selectTabBar } from "../state/general";
import { getCMS, selectCMSReducer } from "../state/home";
import { configureStore } from "./configureStore";
import { persistState } from "./persistedState";

let changeAppState: (state: string) => void = () => {};

beforeAll(() => {
  jest.spyOn(appState, "onChange").mockImplementation((listener) => {
    changeAppState = listener;
    return () => {};
  });
});

function launchApp() {
  const store = configureStore();
  persistState(store);
  return store;
}

const homePage = Object.assign(new CMSItem(), { type: "root" });

test.each([
  ["after a short delay", () => jest.advanceTimersByTime(2000)],
  ["when the shopper leaves the application", () => changeAppState("background")],
])("saves the catalogue and the content %s, so that the next launch shows them, but not the cart", (_when, wait) => {
  for (const key of ["root", "generalReducers", "categoryReducers"]) keyValueStorage.remove(key);
  launchApp();
  dispatch(getCMS.success(homePage));
  dispatch(getCategory.success({ children: [] }));
  dispatch(getAttributeSet.success([{ attribute_code: "size", options: [{ value: "167", label: "M" }] }]));
  dispatch(getCategoryById.success({ id: 3, name: "Pria" }));
  dispatch(getCart.success(new Cart()));
  wait();
  MemoryGateway.clear();

  const state = launchApp().getState();
  expect(selectCMSReducer(state)).toMatchObject({ success: true, data: { type: "root" } });
  expect(selectCategory(state).data).toEqual({ children: [] });
  // Without the names of the sizes, shoppers couldn't buy anything until the back end responds.
  expect(new AttributeHelper().getSize("167")).toBe("M");
  expect([selectGetCategoryById(state).data, selectGetCart(state).data]).toEqual([undefined, undefined]);
});

test("saves the selected tab without writing the catalogue again", () => {
  launchApp();
  dispatch(getAttributeSet.success([]));
  jest.advanceTimersByTime(2000);
  const write = jest.spyOn(keyValueStorage, "set");
  dispatch(selectTabBar("CartStack"));
  jest.advanceTimersByTime(2000);
  expect(write.mock.calls.map(([entry]) => entry)).toEqual(["tab"]);
});

test("starts with the initial state for unreadable entries and missing slices", () => {
  const savedSlices = {
    homeReducers: {},
    blogReducers: { getBlogsReducer: { data: [] } },
  };
  keyValueStorage.set("categoryReducers", "{broken");
  keyValueStorage.set("generalReducers", '{"getAttributeSetReducer":null}');
  keyValueStorage.set("root", JSON.stringify(savedSlices));
  const state = launchApp().getState();
  expect(selectCategory(state)).toMatchObject({ isFetching: false, data: undefined });
  expect(selectCMSReducer(state)).toMatchObject({ isFetching: false, data: undefined });
  expect(selectGetBlog(state).data).toEqual([]);
});
