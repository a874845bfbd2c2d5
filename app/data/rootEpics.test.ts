import { CustomerHelper } from "../domain/member/CustomerHelper";
import { blog } from "../state/blog";
import { brand } from "../state/brand";
import { cardStore } from "../state/cardStore";
import { cart } from "../state/cart";
import * as category from "../state/category";
import { checkout } from "../state/checkout";
import { cms, getCmsBlock, selectGetCmsBlock } from "../state/cms";
import { coupon } from "../state/coupon";
import * as customer from "../state/customer";
import { general, getCities, getDistricts, selectCities, selectDistricts } from "../state/general";
import { getCMS, home, selectCMSReducer } from "../state/home";
import { notification } from "../state/notification";
import { order } from "../state/order";
import * as product from "../state/product";
import { promo } from "../state/promo";
import type { Action, SliceState } from "../state/ReducerHelper";
import { storeLocator } from "../state/storeLocator";
import { wishlist } from "../state/wishlist";
import { rootEpics } from "./rootEpics";
import type { RootState } from "./store";
import { inTurn, settled, testShop } from "./testShop";

type Choice = [path: string, select: (state: RootState) => SliceState, ask: (id: number) => Action];

test.each<Choice>([
  ["GET categories/{id}", category.selectGetCategoryById, category.getCategoryById],
  ["GET feature-categories/{id}", category.selectGetFeatureCategory, category.getFeatureCategory],
  ["GET provinces/{id}/cities", selectCities, getCities],
  ["GET cities/{id}/districts", selectDistricts, getDistricts],
  ["GET page-builder/cms-block/{id}", selectGetCmsBlock, (id) => getCmsBlock(String(id))],
  ["POST page-builder/cms-page/{id}", selectCMSReducer, (id) => getCMS(String(id))],
])("%s: who has chosen anew never sees the answer to the choice before", async (path, select, ask) => {
  const late = Promise.withResolvers();
  const record = { id: 1, entity_id: 1, items: [] };
  const answer = inTurn(late.promise, record);
  const name = (id: number) => path.replace(" ", " rest/V1/").replace("{id}", String(id));
  const { store } = testShop({ [name(3)]: answer, [name(4)]: answer });
  CustomerHelper.setSignedIn(true);
  store.dispatch(ask(3));
  store.dispatch(ask(4));
  await settled();
  const shown = select(store.getState());
  expect(shown.success).toBe(true);

  late.resolve(record);
  await settled();
  expect(select(store.getState())).toBe(shown);
});

const features = [
  blog,
  brand,
  cardStore,
  cart,
  category.category,
  checkout,
  cms,
  coupon,
  customer.customer,
  general,
  home,
  notification,
  order,
  product.product,
  promo,
  storeLocator,
  wishlist,
];

test("every request has one flow that carries it out", () => {
  const rows = features.flatMap((feature) => Object.values(feature.creators));
  const requests = rows.flatMap((row) => ("successType" in row ? [row.type] : []));
  const flows = requests.map((type) => [type, rootEpics.filter(({ request }) => request.type === type).length]);
  // Orders are placed by the `PaymentManager`; dispatched, this one also asks where the order is paid.
  expect(flows.filter(([, count]) => count !== 1)).toEqual([["PLACE_ORDER", 2]]);
});
