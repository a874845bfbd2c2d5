import { applyMiddleware, compose, legacy_createStore as createStore, type StoreEnhancer } from "redux";
import { bindDispatch } from "../gateway/dispatch";
import { onExpiredSession } from "../gateway/expiredSession";
import { createFlowRunner } from "./flowRunner";
import { followOtherWindows } from "./followOtherWindows";
import { keptState } from "./keptState";
import { followOrderPlan } from "./planInHand";
import { restoreCatalogue } from "./restoreCatalogue";
import { rootEpics } from "./rootEpics";
import { rootReducer } from "./rootReducers";
import { endExpiredSession } from "./signOut";

type Inspected = { __REDUX_DEVTOOLS_EXTENSION__?: (options: { name: string }) => StoreEnhancer };

/** It sees every action, passwords and tokens too, so it is for development builds alone. */
const inspector = __DEV__ && (globalThis as Inspected).__REDUX_DEVTOOLS_EXTENSION__?.({ name: "Kelvanti" });

/** Builds the application's one store. It begins with what the device keeps. */
export function configureStore() {
  const flows = applyMiddleware(createFlowRunner(rootEpics));
  const enhancer: StoreEnhancer = inspector ? compose(flows, inspector) : flows;
  const store = createStore(rootReducer, keptState(), enhancer);
  bindDispatch(store.dispatch);
  onExpiredSession(endExpiredSession);
  followOtherWindows();
  followOrderPlan(store);
  restoreCatalogue(store.getState());
  return store;
}
