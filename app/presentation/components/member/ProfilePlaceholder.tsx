import { useAppDispatch, useAppSelector } from "../../../data/store";
import { getProfile, selectCustomer } from "../../../state/customer";
import { ErrorView } from "../feedback/ErrorView";
import { Loading } from "../feedback/Loading";

/** Stands in for a page that shows the profile, until that has come. */
export function ProfilePlaceholder() {
  const dispatch = useAppDispatch();
  const isFetching = useAppSelector((state) => selectCustomer(state).isFetching);
  return isFetching ? <Loading notFull loading /> : <ErrorView onRetry={() => dispatch(getProfile(true))} />;
}
