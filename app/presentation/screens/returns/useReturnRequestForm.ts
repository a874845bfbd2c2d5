import { useState } from "react";
import { deleteSavedReturnAttempt } from "../../../data/order/sendReturnRequest";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { getParentOrOwnItemId } from "../../../domain/order/orderItems";
import type { Order } from "../../../domain/order/orderRecords";
import {
  createReturnRequest,
  type ReturnItemChoice,
  type SavedReturnRequest,
} from "../../../domain/order/returnRequest";
import { selectCustomer } from "../../../state/customer";
import { getDistricts } from "../../../state/general";
import { createFormReturnRefund } from "../../../state/order";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { EMPTY_RETURN_CHOICE, getChoicesIfComplete, isCompletePickupAddress } from "./returnRules";

export function useReturnRequestForm(order: Order, onSaved: (saved: SavedReturnRequest) => void) {
  // Return requests that were sent before this time came from an earlier visit to this form.
  const [openedAt] = useState(Date.now);
  const customer = useAppSelector((state) => selectCustomer(state).data);
  const [pickedAddress, pickAddress] = useState<Address>();
  const address = new CustomerHelper(customer).getAddressInUse(pickedAddress);
  const cityId = address?.extension_attributes?.city_id || undefined;
  const districts = useLoad(getDistricts, cityId).data;

  const [choices, setChoices] = useState<readonly ReturnItemChoice[]>([EMPTY_RETURN_CHOICE]);
  const completeChoices = address && isCompletePickupAddress(address) ? getChoicesIfComplete(choices) : undefined;

  const email = order.billing_address?.email ?? order.customer_email;
  const { send, isBusy } = useSend(createFormReturnRefund, {
    success(saved, { form }) {
      // Don't move this line into `sendReturnRequest`. If the shopper leaves before the response arrives, `success`
      // isn't called. The shopper may then send the same request again, and only the saved attempt prevents a second
      // return.
      void deleteSavedReturnAttempt(form);
      // If `remainingQuantities` is set, nothing was sent now, because the same request had already been sent before the
      // form was opened. Only the remaining quantities can still be returned.
      const { remainingQuantities } = saved;
      if (!remainingQuantities) return onSaved(saved);
      DropDownHolder.showInfoAlert(getString("returnAlreadyRequested"));
      const getRemainingQuantity = ({ item }: ReturnItemChoice) =>
        item && remainingQuantities[getParentOrOwnItemId(item)];
      setChoices((current) => current.map((choice) => ({ ...choice, available: getRemainingQuantity(choice) })));
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  return {
    email,
    address,
    pickAddress,
    choices,
    updateChoice: (changedIndex: number, changedChoice: ReturnItemChoice) =>
      setChoices((current) => current.map((choice, index) => (index === changedIndex ? changedChoice : choice))),
    addChoice: () => setChoices((current) => [...current, EMPTY_RETURN_CHOICE]),
    isReady: completeChoices !== undefined,
    isBusy,
    submit() {
      if (!address || !completeChoices) return;
      if (cityId === undefined) return DropDownHolder.showErrorAlert(getString("missingDistrict"));
      const availableQuantities = Object.fromEntries(
        completeChoices.map(({ item, available }) => [getParentOrOwnItemId(item), available]),
      );
      send({
        form: createReturnRequest({ order, choices: completeChoices, address, districts }),
        email,
        openedAt,
        available: availableQuantities,
      });
    },
  };
}
