import { Cart } from "../domain/Cart.ts";
import { CMSItem } from "../domain/CMSItem.ts";
import { dispatch } from "../gateway/dispatch.ts";
import { keyValueStorage } from "../platform/keyValueStorage";
import { selectGetBlogs } from "../state/blog.ts";
import { getCart, selectGetCart } from "../state/cart.ts";
import { getCategory, getCategoryById, selectCategory, selectGetCategoryById } from "../state/category.ts";
import { getCMS, selectCMSReducer } from "../state/home.ts";
import { configureStore } from "./configureStore.ts";

// What changed is written by and by: no such write shall outlive the tests.
beforeAll(() => void jest.useFakeTimers());

/** Starts the application and waits until what the device keeps is back in place. */
async function start() {
  const { store, persistor } = configureStore();
  await new Promise<void>((resolve) => {
    const check = () => persistor.getState().bootstrapped && resolve();
    persistor.subscribe(check);
    check();
  });
  return { store, persistor };
}

const homePage = Object.assign(new CMSItem(), { type: "root" });

test("After a restart the catalogue and the content show what was loaded last; the cart begins anew", async () => {
  const { persistor } = await start();
  dispatch(getCMS.success(homePage));
  dispatch(getCategory.success({ children: [] }));
  dispatch(getCategoryById.success({ id: 3, name: "Pria" }));
  dispatch(getCart.success(new Cart()));
  await persistor.flush();

  const state = (await start()).store.getState();
  expect(selectCMSReducer(state)).toMatchObject({ success: true, data: { type: "root" } });
  expect(selectCategory(state).data).toEqual({ children: [] });
  expect([selectGetCategoryById(state).data, selectGetCart(state).data]).toEqual([undefined, undefined]);
});

test("An entry that can't be read counts as absent, and a part that it lacks keeps its beginning", async () => {
  keyValueStorage.set("persist:categoryReducers", "{broken");
  keyValueStorage.set(
    "persist:root",
    JSON.stringify({ homeReducers: "{}", blogReducers: '{"getBlogsReducer":{"data":[]}}' }),
  );
  const state = (await start()).store.getState();
  expect(selectCategory(state)).toMatchObject({ isFetching: false, data: undefined });
  expect(selectCMSReducer(state)).toMatchObject({ isFetching: false, data: undefined });
  expect(selectGetBlogs(state).data).toEqual([]);
});
