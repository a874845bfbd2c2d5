import {
  applyMiddleware,
  combineReducers,
  compose,
  legacy_createStore as createStore,
  type StoreEnhancer,
} from "redux";
import { setStoreDispatch } from "../gateway/dispatch";
import { setExpiredSessionHandler } from "../gateway/expiredSession";
import { initCheckoutChoices } from "./checkoutChoices";
import { copyCatalogueToMemory } from "./copyCatalogueToMemory";
import { createEpicMiddleware } from "./epicMiddleware";
import { getPersistedState } from "./persistedState";
import { rootEpics } from "./rootEpics";
import { rootReducers } from "./rootReducers";
import { endExpiredSession } from "./signOut";
import { syncSessionWithOtherTabs } from "./syncSessionWithOtherTabs";

type GlobalWithDevTools = { __REDUX_DEVTOOLS_EXTENSION__?: (options: { name: string }) => StoreEnhancer };

/** The developer tools show every action, including passwords and tokens, so they are only for development builds. */
const devTools = __DEV__ && (globalThis as GlobalWithDevTools).__REDUX_DEVTOOLS_EXTENSION__?.({ name: "Kelvanti" });

export function configureStore() {
  const epicMiddleware = applyMiddleware(createEpicMiddleware(rootEpics));
  const enhancer: StoreEnhancer = devTools ? compose(epicMiddleware, devTools) : epicMiddleware;
  const store = createStore(combineReducers(rootReducers), getPersistedState(), enhancer);
  setStoreDispatch(store.dispatch);
  setExpiredSessionHandler(endExpiredSession);
  syncSessionWithOtherTabs();
  initCheckoutChoices(store);
  copyCatalogueToMemory(store.getState());
  return store;
}
