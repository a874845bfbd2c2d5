import { useAppSelector } from "../../../data/store";
import { selectCustomer } from "../../../state/customer";

/** After a sign-in, also one in another window, the former cart answers until the first profile is there. */
export const useIsOwnerUnknown = () =>
  useAppSelector((state) => selectCustomer(state).isFetching && !selectCustomer(state).data);
