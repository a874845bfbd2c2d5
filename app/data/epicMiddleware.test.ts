import { applyMiddleware, legacy_createStore as createStore, type Reducer } from "redux";
import type { ListData } from "../gateway/DataListTransformation";
import { createFeature, defineMemberRequest, defineRequest, SIGNED_OUT } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { type ConcurrencyPolicy, createEpic, createListEpic, type Epic } from "./createEpic";
import { createEpicMiddleware } from "./epicMiddleware";

type Book = { id: number };
type Shelf = { shelf: string; pageSize?: number };

const { creators, select, reducer } = createFeature("library", {
  find: defineRequest<string, string>("FIND", "findReducer"),
  borrow: defineMemberRequest<string, string>("BORROW", "borrowReducer"),
  list: defineRequest<Shelf, ListData<Book>>("LIST", "listReducer", {
    list: { loadMoreType: "MORE", idField: "id", pageFields: [] },
  }),
});
const { find, borrow, list } = creators;

/** A back end that responds when the test wants it to. */
function createPausedBackEnd<Payload, Answer>() {
  const asked: Payload[] = [];
  const open = new Map<Payload, PromiseWithResolvers<Answer>>();
  return {
    asked,
    call(payload: Payload) {
      asked.push(payload);
      open.set(payload, Promise.withResolvers<Answer>());
      return open.get(payload)?.promise ?? Promise.reject();
    },
    async answer(payload: Payload, answer: Answer) {
      open.get(payload)?.resolve(answer);
      await flushPendingWork();
    },
    async refuse(payload: Payload, error: unknown) {
      open.get(payload)?.reject(error);
      await flushPendingWork();
    },
  };
}

const flushPendingWork = () => new Promise((resolve) => setImmediate(resolve));

function createTestStore(...flows: Epic[]) {
  const dispatched: Action[] = [];
  const record: Reducer<{ library: ReturnType<typeof reducer> }, Action> = (state, action) => {
    dispatched.push(action);
    return { library: reducer(state?.library, action) };
  };
  const store = createStore(record, applyMiddleware(createEpicMiddleware(flows)));
  return {
    ...store,
    answersOf: (type: string) => dispatched.filter((action) => action.type === type).map(({ payload }) => payload),
    types: () => dispatched.map(({ type }) => type).slice(1),
  };
}

test.each<[ConcurrencyPolicy, { asked: string[]; answered: string[] }]>([
  ["concurrent", { asked: ["a", "b"], answered: ["b", "a"] }],
  ["drop-while-busy", { asked: ["a"], answered: ["a"] }],
  ["latest-wins", { asked: ["a", "b"], answered: ["b"] }],
  ["queued", { asked: ["a", "b"], answered: ["a", "b"] }],
])("%s: a second request while the first runs, the second answering first", async (policy, expected) => {
  const { asked, call, answer } = createPausedBackEnd<string, string>();
  const kept: string[] = [];
  const store = createTestStore(createEpic(find, call, { policy, beforeSuccess: (book) => void kept.push(book) }));
  store.dispatch(find("a"));
  store.dispatch(find("b"));
  await answer("b", "b");
  await answer("a", "a");
  await answer("b", "b");
  expect({ asked, answered: store.answersOf(find.successType) }).toEqual(expected);
  expect(kept).toEqual(expected.answered);
});

test("What a change affects is reloaded after its side effects, also when it was refused", async () => {
  const report = jest.spyOn(console, "error").mockImplementation(() => {});
  const { call, answer, refuse } = createPausedBackEnd<string, string>();
  const store = createTestStore(
    createEpic(borrow, call, {
      beforeSuccess: (book) => {
        if (book === "torn") throw new Error("torn");
      },
      followUps: [() => find("shelf")],
    }),
  );
  store.dispatch(borrow("a"));
  await refuse("a", { status: 400, message: "closed", code: 0 });
  expect(select.borrow(store.getState())).toMatchObject({ isFetching: false, error: { message: "closed" } });
  store.dispatch(borrow("b"));
  await answer("b", "torn");
  // An error in the application itself is reported to its developers. Shoppers see no details.
  expect(select.borrow(store.getState()).error).toMatchObject({ status: 200, message: "" });
  expect(report).toHaveBeenCalledTimes(1);
  store.dispatch(borrow("c"));
  await answer("c", "whole");
  expect(store.types()).toEqual([
    ...["BORROW", "BORROW_FAILURE", "FIND"],
    ...["BORROW", "BORROW_FAILURE"],
    ...["BORROW", "BORROW_SUCCESS", "FIND"],
  ]);
});

test("Sign-out empties the member's slices and drops the answers that are still under way", async () => {
  const ofMember = createPausedBackEnd<string, string>();
  const ofAll = createPausedBackEnd<string, string>();
  const kept: string[] = [];
  const store = createTestStore(
    createEpic(borrow, ofMember.call, { policy: "drop-while-busy", beforeSuccess: (book) => void kept.push(book) }),
    createEpic(find, ofAll.call),
  );
  store.dispatch(borrow("a"));
  await ofMember.answer("a", "former member's");
  store.dispatch(borrow("b"));
  store.dispatch(find("x"));
  store.dispatch({ type: SIGNED_OUT });
  expect(select.borrow(store.getState())).toMatchObject({ isFetching: false, data: undefined, actionType: "" });

  await ofMember.answer("b", "former member's");
  await ofAll.answer("x", "anyone's");
  expect(select.borrow(store.getState()).data).toBeUndefined();
  expect(kept).toHaveLength(1);
  expect(select.find(store.getState()).data).toBe("anyone's");

  store.dispatch(borrow("c"));
  await ofMember.answer("c", "next member's");
  expect(select.borrow(store.getState()).data).toBe("next member's");
});

test("A list grows by its next pages until one is not full", async () => {
  const { call, answer } = createPausedBackEnd<Shelf, { items: Book[] }>();
  const store = createTestStore(createListEpic(list, call));
  const pages: [typeof list | typeof list.loadMore, Book[], (string | number)[], boolean][] = [
    [list, [{ id: 1 }, { id: 2 }], [1, 2], true],
    [list.loadMore, [{ id: 2 }, { id: 3 }], [1, 2, 2, 3], true],
    [list.loadMore, [{ id: 4 }], [1, 2, 2, 3, 4], false],
    [list, [{ id: 5 }, { id: 5 }], [5], true],
  ];
  for (const [ask, items, ids, canLoadMore] of pages) {
    const page = { shelf: "novels", pageSize: 2 };
    store.dispatch(ask(page));
    await answer(page, { items });
    expect(select.list(store.getState())).toMatchObject({ data: { ids }, canLoadMore });
  }
});
