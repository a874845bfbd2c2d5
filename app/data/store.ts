import { useDispatch, useSelector, useStore } from "react-redux";
import type { Dispatch, Store } from "redux";
import type { Action } from "../state/ReducerHelper";
import type { rootReducer } from "./rootReducers";

export type RootState = ReturnType<typeof rootReducer>;
export type AppStore = Store<RootState>;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<Action>>();
export const useAppStore = useStore.withTypes<AppStore>();
