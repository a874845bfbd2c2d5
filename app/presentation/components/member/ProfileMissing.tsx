import { useAppDispatch, useAppSelector } from "../../../data/store";
import { getProfile, selectCustomer } from "../../../state/customer";
import { Loading } from "../feedback/Loading";
import { PageFailure } from "../feedback/PageFailure";

/** Stands in for a page that shows the profile, until that has come. */
export function ProfileMissing() {
  const dispatch = useAppDispatch();
  const isFetching = useAppSelector((state) => selectCustomer(state).isFetching);
  return isFetching ? <Loading notFull loading /> : <PageFailure onRetry={() => dispatch(getProfile(true))} />;
}
