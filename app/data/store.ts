import { useDispatch, useSelector } from "react-redux";
import type { Dispatch } from "redux";
import type { Action } from "../state/ReducerHelper";
import type { rootReducer } from "./rootReducers";

export type RootState = ReturnType<typeof rootReducer>;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<Action>>();
