import { useState } from "react";
import { forgetReturnRequest } from "../../../data/order/sendReturnRequest";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import type { Order } from "../../../domain/order/orderRecords";
import {
  createReturnRequest,
  getReturnItemId,
  type ReturnItemChoice,
  type SavedReturnRequest,
} from "../../../domain/order/returnRequest";
import { selectCustomer } from "../../../state/customer";
import { getDistricts } from "../../../state/general";
import { createFormReturnRefund } from "../../../state/order";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { isFindable, NO_ITEM_CHOSEN, readyChoices } from "./returnRules";

/** What the shopper has chosen to send back, from where, and its way to the back end. */
export function useReturnRequest(order: Order, onSaved: (saved: SavedReturnRequest) => void) {
  const [openedAt] = useState(Date.now);
  const customer = useAppSelector((state) => selectCustomer(state).data);
  const [picked, pickAddress] = useState<Address>();
  const address = new CustomerHelper(customer).getAddressInUse(picked);
  const cityId = address?.extension_attributes?.city_id || undefined;
  const districts = useLoad(getDistricts, cityId).data;

  const [choices, setChoices] = useState<readonly ReturnItemChoice[]>([NO_ITEM_CHOSEN]);
  const ready = address && isFindable(address) ? readyChoices(choices) : undefined;

  const email = order.billing_address?.email ?? order.customer_email;
  const { send, isBusy } = useSend(createFormReturnRefund, {
    success(saved, { form }) {
      void forgetReturnRequest(form);
      const { remainingQuantities } = saved;
      if (!remainingQuantities) return onSaved(saved);
      // Who has sent the same before may want more to go back, or only doubt that it does.
      DropDownHolder.showInfoAlert(getString("returnAlreadyRequested"));
      const count = ({ item }: ReturnItemChoice) => item && remainingQuantities[getReturnItemId(item)];
      setChoices((all) => all.map((choice) => ({ ...choice, available: count(choice) })));
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  return {
    email,
    address,
    pickAddress,
    choices,
    change: (place: number, next: ReturnItemChoice) =>
      setChoices((all) => all.map((choice, at) => (at === place ? next : choice))),
    addChoice: () => setChoices((all) => [...all, NO_ITEM_CHOSEN]),
    isReady: ready !== undefined,
    isBusy,
    submit() {
      if (!address || !ready) return;
      if (cityId === undefined) return DropDownHolder.showErrorAlert(getString("missingDistrict"));
      const available = Object.fromEntries(ready.map(({ item, available }) => [getReturnItemId(item), available]));
      send({ form: createReturnRequest({ order, choices: ready, address, districts }), email, openedAt, available });
    },
  };
}
