import { useAppDispatch, useAppSelector } from "../../../data/store";
import { reloadProfile, selectCustomer } from "../../../state/customer";
import { ErrorView } from "../feedback/ErrorView";
import { Loading } from "../feedback/Loading";

export function ProfilePlaceholder() {
  const dispatch = useAppDispatch();
  const isFetching = useAppSelector((state) => selectCustomer(state).isFetching);
  return isFetching ? <Loading notFull loading /> : <ErrorView onRetry={() => dispatch(reloadProfile())} />;
}
