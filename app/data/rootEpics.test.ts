import { readdirSync } from "node:fs";
import { join } from "node:path";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import {
  getCategoryById,
  getFeatureCategory,
  selectGetCategoryById,
  selectGetFeatureCategory,
} from "../state/category";
import { getCmsBlock, selectGetCmsBlock } from "../state/cms";
import { getCities, getDistricts, selectCities, selectDistricts } from "../state/general";
import { getCMS, selectCMSReducer } from "../state/home";
import type { Action, SliceState } from "../state/ReducerHelper";
import { rootEpics } from "./rootEpics";
import type { RootState } from "./store";
import { flushPendingWork, respondInTurn, testShop } from "./testShop";

type Row = [path: string, select: (state: RootState) => SliceState, createRequest: (id: number) => Action];

test.each<Row>([
  ["GET categories/{id}", selectGetCategoryById, getCategoryById],
  ["GET feature-categories/{id}", selectGetFeatureCategory, getFeatureCategory],
  ["GET provinces/{id}/cities", selectCities, getCities],
  ["GET cities/{id}/districts", selectDistricts, getDistricts],
  ["GET page-builder/cms-block/{id}", selectGetCmsBlock, (id) => getCmsBlock(String(id))],
  ["POST page-builder/cms-page/{id}", selectCMSReducer, (id) => getCMS(String(id))],
])("%s: ignores the response to an earlier choice", async (path, select, createRequest) => {
  const late = Promise.withResolvers();
  const record = { id: 1, entity_id: 1, items: [] };
  const response = respondInTurn(late.promise, record);
  const getRequest = (id: number) => path.replace(" ", " rest/V1/").replace("{id}", String(id));
  const { store } = testShop({ [getRequest(3)]: response, [getRequest(4)]: response });
  CustomerHelper.setSignedIn(true);
  store.dispatch(createRequest(3));
  store.dispatch(createRequest(4));
  await flushPendingWork();
  const latestState = select(store.getState());
  expect(latestState.success).toBe(true);

  late.resolve(record);
  await flushPendingWork();
  expect(select(store.getState())).toBe(latestState);
});

type Feature = { creators?: Record<string, { type: string; successType?: string }> };

/** Reads the folder, so that the test includes new features. */
const rows = readdirSync(join(__dirname, "../state"))
  .filter((file) => !file.endsWith(".test.ts"))
  .flatMap((file) => Object.values<Feature>(jest.requireActual(`../state/${file}`)))
  .flatMap(({ creators = {} }) => Object.values(creators));

test("has exactly one epic for every request", () => {
  const requests = rows.flatMap((row) => (row.successType ? [row.type] : []));
  const epicCounts = requests.map((type) => [type, rootEpics.filter(({ request }) => request.type === type).length]);
  // PLACE_ORDER has a second epic, which fetches the URL of the payment page.
  expect(epicCounts.filter(([, count]) => count !== 1)).toEqual([["PLACE_ORDER", 2]]);
});
