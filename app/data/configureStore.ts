import { applyMiddleware, compose, legacy_createStore as createStore, type StoreEnhancer } from "redux";
import { persistStore } from "redux-persist";
import { bindDispatch } from "../gateway/dispatch";
import { onExpiredSession } from "../gateway/expiredSession";
import { appState } from "../platform/appState";
import { createFlowRunner } from "./flowRunner";
import { followOtherWindows } from "./followOtherWindows";
import { writeChanges } from "./persisted";
import { restoreCatalogue } from "./restoreCatalogue";
import { rootEpics } from "./rootEpics";
import { rootReducer } from "./rootReducers";
import { endExpiredSession } from "./signOut";

type Inspected = { __REDUX_DEVTOOLS_EXTENSION__?: (options: { name: string }) => StoreEnhancer };

/** It sees every action, passwords and tokens too, so it is for development builds alone. */
const inspector = __DEV__ && (globalThis as Inspected).__REDUX_DEVTOOLS_EXTENSION__?.({ name: "Kelvanti" });

/** Builds the application's one store. `persistor` tells when the parts kept on the device are back in place. */
export function configureStore() {
  const flows = applyMiddleware(createFlowRunner(rootEpics));
  const enhancer: StoreEnhancer = inspector ? compose(flows, inspector) : flows;
  const store = createStore(rootReducer, enhancer);
  bindDispatch(store.dispatch);
  onExpiredSession(endExpiredSession);
  followOtherWindows();
  const persistor = persistStore(store, null, () => restoreCatalogue(store.getState()));
  // The system may end an application that is out of sight without another word.
  appState.onChange((state) => {
    if (state === "active") return;
    void persistor.flush();
    writeChanges();
  });
  return { store, persistor };
}
