/*
 * Runs epics in a real Redux store against a back end that answers only when a test tells it to,
 * so that each test decides the order of the answers. An action passes the epic middleware, is
 * recorded by the reducer and then changes the `library` slices. The tests dispatch requests,
 * release or reject the paused calls one by one, and compare the recorded actions, the slices and
 * what `beforeSuccess` has kept.
 */
import { applyMiddleware, legacy_createStore as createStore, type Reducer } from "redux";
import type { ListData } from "../gateway/DataListTransformation";
import { NO_RESPONSE } from "../gateway/requestOutcome";
import { defineFeatureState, defineRequest, defineSessionRequest, SIGNED_OUT } from "../state/feature";
import type { Action } from "../state/ReducerHelper";
import { createEpic, createListEpic, type Epic, type WhileBusy } from "./createEpic";
import { createEpicMiddleware } from "./epicMiddleware";

type Book = { id: number };
type Shelf = { shelf: string; pageSize?: number };

/**
 * One request of each kind: `find` is public, `borrow` belongs to the member's session, and `list`
 * loads pages, with "MORE" as the type that asks for the next one.
 */
const { creators, select, reducer } = defineFeatureState("library", {
  find: defineRequest<string, string>("FIND", "findReducer"),
  borrow: defineSessionRequest<string, string>("BORROW", "borrowReducer"),
  list: defineRequest<Shelf, ListData<Book>>("LIST", "listReducer", {
    list: { loadMoreType: "MORE", idField: "id", pageFields: [] },
  }),
});
const { find, borrow, list } = creators;

/**
 * Keeps each call pending under its payload until a test settles it. Objects are found by
 * identity, so a test has to respond with the very payload that it has dispatched. A second call
 * with the same payload takes the place of the first.
 */
function createPausedBackEnd<Payload, Response>() {
  const received: Payload[] = [];
  const pending = new Map<Payload, PromiseWithResolvers<Response>>();
  return {
    received,
    call(payload: Payload) {
      received.push(payload);
      const response = Promise.withResolvers<Response>();
      pending.set(payload, response);
      return response.promise;
    },
    async respond(payload: Payload, response: Response) {
      // Does nothing for a payload that hasn't been received, or whose promise is already settled.
      // The test of `whileBusy` relies on both, as it responds to "b" twice in every mode.
      pending.get(payload)?.resolve(response);
      await flushPendingWork();
    },
    async respondWithError(payload: Payload, error: unknown) {
      pending.get(payload)?.reject(error);
      await flushPendingWork();
    },
  };
}

/**
 * `setImmediate` fires after the queued promise callbacks have run, so the whole chain from an
 * answer to its dispatched actions is finished when this resolves.
 */
const flushPendingWork = () => new Promise((resolve) => setImmediate(resolve));

function createTestStore(...epics: Epic[]) {
  const dispatched: Action[] = [];
  const record: Reducer<{ library: ReturnType<typeof reducer> }, Action> = (state, action) => {
    // Recorded in the reducer, behind the middleware, so the list has the order in which the
    // actions reach the slices.
    dispatched.push(action);
    return { library: reducer(state?.library, action) };
  };
  const store = createStore(record, applyMiddleware(createEpicMiddleware(epics)));
  return {
    ...store,
    getPayloads: (type: string) => dispatched.filter((action) => action.type === type).map(({ payload }) => payload),
    // Leaves out the action that Redux itself dispatches to initialise the store.
    getTypes: () => dispatched.map(({ type }) => type).filter((type) => !type.startsWith("@@redux")),
  };
}

// "b" is answered before "a". With "start" both answers count in that order, with "drop" "b" is
// never sent, with "replace" the late answer to "a" is ignored, and with "wait" "b" is sent only
// once "a" has ended.
test.each<[WhileBusy, { received: string[]; results: string[] }]>([
  ["start", { received: ["a", "b"], results: ["b", "a"] }],
  ["drop", { received: ["a"], results: ["a"] }],
  ["replace", { received: ["a", "b"], results: ["b"] }],
  ["wait", { received: ["a", "b"], results: ["a", "b"] }],
])("%s: handles a second request while the first is running", async (whileBusy, expected) => {
  const { received, call, respond } = createPausedBackEnd<string, string>();
  const savedBooks: string[] = [];
  const store = createTestStore(
    createEpic(find, call, { whileBusy, beforeSuccess: (book) => void savedBooks.push(book) }),
  );
  store.dispatch(find("a"));
  store.dispatch(find("b"));
  await respond("b", "b");
  await respond("a", "a");
  // With "wait", "b" is only sent after the response to "a", so respond to "b" again.
  await respond("b", "b");
  expect({ received, results: store.getPayloads(find.successType) }).toEqual(expected);
  // `beforeSuccess` has to run for exactly the answers that become a success: with "replace", "a"
  // is received but must not be saved.
  expect(savedBooks).toEqual(expected.results);
});

test("sends follow-up requests after a success and after a rejection, but not if `beforeSuccess` fails", async () => {
  // Keeps the expected error out of the test output and counts how often it is logged.
  const logError = jest.spyOn(console, "error").mockImplementation(() => {});
  const { call, respond, respondWithError } = createPausedBackEnd<string, string>();
  const store = createTestStore(
    createEpic(borrow, call, {
      beforeSuccess: (book) => {
        if (book === "torn") throw new Error("torn");
      },
      followUps: [() => find("shelf")],
    }),
  );
  store.dispatch(borrow("a"));
  await respondWithError("a", { status: 400, message: "closed", code: 0 });
  expect(select.borrow(store.getState())).toMatchObject({ isFetching: false, error: { message: "closed" } });
  store.dispatch(borrow("b"));
  await respond("b", "torn");
  // A programming error is logged for the developers, but shoppers don't see its message.
  expect(select.borrow(store.getState()).error).toEqual(NO_RESPONSE);
  expect(logError).toHaveBeenCalledTimes(1);
  store.dispatch(borrow("c"));
  await respond("c", "whole");
  const rejection = ["BORROW", "BORROW_FAILURE", "FIND"];
  const programmingError = ["BORROW", "BORROW_FAILURE"];
  const success = ["BORROW", "BORROW_SUCCESS", "FIND"];
  // "FIND" stands alone because no epic in this store handles it: the follow-up is recorded but
  // calls nothing. It comes after the outcome, so the slice of `borrow` is up to date by then.
  expect(store.getTypes()).toEqual([...rejection, ...programmingError, ...success]);
});

// At the sign-out "a" has been answered, while the member's "b" and the public "x" are still
// pending. The slice must lose the first, ignore the second and leave the third alone.
test("empties the member's slices at sign-out, and ignores later responses to the member's requests only", async () => {
  const memberBackEnd = createPausedBackEnd<string, string>();
  const publicBackEnd = createPausedBackEnd<string, string>();
  const savedBooks: string[] = [];
  const store = createTestStore(
    createEpic(borrow, memberBackEnd.call, {
      whileBusy: "drop",
      beforeSuccess: (book) => void savedBooks.push(book),
    }),
    createEpic(find, publicBackEnd.call),
  );
  store.dispatch(borrow("a"));
  await memberBackEnd.respond("a", "former member's");
  store.dispatch(borrow("b"));
  store.dispatch(find("x"));
  store.dispatch({ type: SIGNED_OUT });
  expect(select.borrow(store.getState())).toMatchObject({ isFetching: false, data: undefined, actionType: "" });

  await memberBackEnd.respond("b", "former member's");
  await publicBackEnd.respond("x", "anyone's");
  expect(select.borrow(store.getState()).data).toBeUndefined();
  // Only "a" was saved. The answer to "b" came after the sign-out, so even `beforeSuccess` must
  // not see it.
  expect(savedBooks).toHaveLength(1);
  expect(select.find(store.getState()).data).toBe("anyone's");

  // With "drop", this request would be lost if the cancelled "b" still counted as running.
  store.dispatch(borrow("c"));
  await memberBackEnd.respond("c", "next member's");
  expect(select.borrow(store.getState()).data).toBe("next member's");
});

test("adds pages to a list until a page isn't full, and removes duplicates within a page only", async () => {
  const { call, respond } = createPausedBackEnd<Shelf, { items: Book[] }>();
  const store = createTestStore(createListEpic(list, call));
  // Each row holds the request, the items of its page, the ids expected afterwards and whether
  // another page may follow. Id 2 stays twice, as it came on two pages. In the last row `list`
  // starts afresh: the two items with id 5 become one, yet they still count as a full page of two.
  const pages: [typeof list | typeof list.loadMore, Book[], (string | number)[], boolean][] = [
    [list, [{ id: 1 }, { id: 2 }], [1, 2], true],
    [list.loadMore, [{ id: 2 }, { id: 3 }], [1, 2, 2, 3], true],
    [list.loadMore, [{ id: 4 }], [1, 2, 2, 3, 4], false],
    [list, [{ id: 5 }, { id: 5 }], [5], true],
  ];
  for (const [createRequest, items, ids, canLoadMore] of pages) {
    // The same object is dispatched and responded to, since the back end looks it up by identity.
    const page = { shelf: "novels", pageSize: 2 };
    store.dispatch(createRequest(page));
    await respond(page, { items });
    expect(select.list(store.getState())).toMatchObject({ data: { ids }, canLoadMore });
  }
});
