import { applyMiddleware, compose, legacy_createStore as createStore, type StoreEnhancer } from "redux";
import { bindDispatch } from "../gateway/dispatch";
import { onExpiredSession } from "../gateway/expiredSession";
import { initCheckoutChoices } from "./checkoutChoices";
import { createEpicMiddleware } from "./epicMiddleware";
import { getPersistedState } from "./persistedState";
import { restoreCatalogue } from "./restoreCatalogue";
import { rootEpics } from "./rootEpics";
import { rootReducer } from "./rootReducers";
import { endExpiredSession } from "./signOut";
import { syncWithOtherTabs } from "./syncWithOtherTabs";

type GlobalWithDevTools = { __REDUX_DEVTOOLS_EXTENSION__?: (options: { name: string }) => StoreEnhancer };

/** It sees every action, passwords and tokens too, so it is for development builds alone. */
const devTools = __DEV__ && (globalThis as GlobalWithDevTools).__REDUX_DEVTOOLS_EXTENSION__?.({ name: "Kelvanti" });

/** Builds the application's one store. It begins with what the device keeps. */
export function configureStore() {
  const epicMiddleware = applyMiddleware(createEpicMiddleware(rootEpics));
  const enhancer: StoreEnhancer = devTools ? compose(epicMiddleware, devTools) : epicMiddleware;
  const store = createStore(rootReducer, getPersistedState(), enhancer);
  bindDispatch(store.dispatch);
  onExpiredSession(endExpiredSession);
  syncWithOtherTabs();
  initCheckoutChoices(store);
  restoreCatalogue(store.getState());
  return store;
}
