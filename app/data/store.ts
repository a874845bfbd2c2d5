import { useDispatch, useSelector, useStore } from "react-redux";
import type { Dispatch, StateFromReducersMapObject, Store } from "redux";
import type { Action } from "../state/ReducerHelper";
import type { rootReducers } from "./rootReducers";

export type RootState = StateFromReducersMapObject<typeof rootReducers>;
export type AppStore = Store<RootState>;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<Action>>();
export const useAppStore = useStore.withTypes<AppStore>();
