import { useRef, useState } from "react";
import { ask, read } from "../../../data/ask";
import { lookForEnd } from "../../../data/inDoubt";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { type Order, returnOrder } from "../../../domain/order/orderRecords";
import {
  type ReturnForm,
  type ReturnItemChoice,
  returnedLineId,
  returnFormOf,
  type SavedReturn,
} from "../../../domain/order/returnForm";
import { mayBeAtWork } from "../../../gateway/isUnanswered";
import { recordOf } from "../../../gateway/transformClass";
import { selectCustomer } from "../../../state/customer";
import { getDistricts } from "../../../state/general";
import { createFormReturnRefund, getQuantityRefundProduct } from "../../../state/order";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { type Chosen, isFindable, NO_ITEM_CHOSEN, readyChoices } from "./returnRules";

/** A return that failed, if only its answer got lost: then its pieces can't go back any more. */
async function findReturn(form: ReturnForm, chosen: readonly Chosen[]): Promise<SavedReturn | undefined> {
  const left = await Promise.all(chosen.map(({ item }) => read(getQuantityRefundProduct, returnedLineId(item))));
  const isMade = chosen.every(({ available = 0, quantity }, at) => Number(left[at]) <= available - Number(quantity));
  return isMade ? { returnForm: { ...recordOf(form, returnOrder), itemsOrder: [] } } : undefined;
}

/** What the shopper has chosen to send back, from where, and its way to the back end. */
export function useReturnRequest(order: Order, onSaved: (saved: SavedReturn) => void) {
  const customer = useAppSelector((state) => selectCustomer(state).data);
  const [picked, pickAddress] = useState<Address>();
  const address = new CustomerHelper(customer).getAddressInUse(picked);
  const cityId = address?.extension_attributes?.city_id || undefined;
  const districts = useLoad(getDistricts, cityId).data;

  const [choices, setChoices] = useState<readonly ReturnItemChoice[]>([NO_ITEM_CHOSEN]);
  const ready = address && isFindable(address) ? readyChoices(choices) : undefined;

  const email = order.billing_address?.email ?? order.customer_email;
  const findFailed = useRef<() => Promise<SavedReturn | undefined>>(undefined);
  const { send, isBusy } = useSend(
    async (form: ReturnForm, chosen: readonly Chosen[]) => {
      // It can have been made since. Until that is known, nothing is sent again.
      const made = await findFailed.current?.();
      if (made) return made;
      const since = Date.now();
      return ask(createFormReturnRefund, form, email).catch(async (error) => {
        const find = () => findReturn(form, chosen);
        findFailed.current = find;
        const look = () => find().catch(() => undefined);
        return (await (mayBeAtWork(error, since) ? lookForEnd(look, Boolean) : look())) ?? Promise.reject(error);
      });
    },
    { success: onSaved, error: ({ message }) => DropDownHolder.showErrorAlert(message) },
  );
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
      send(returnFormOf({ order, choices: ready, address, districts }), ready);
    },
  };
}
