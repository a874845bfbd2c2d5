import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Address } from "../domain/member/memberRecords";
import { NavigationController } from "./NavigationController";
import { type RouteParamList, Routes } from "./Routes";

/** An address that was added for an earlier choice can still be on its way: it must not take the place of a later one. */
let choices = 0;

/** Leads to another address than the present one: members pick from their book, guests have one that they fill in. */
export function chooseAddress(
  present: Address | undefined,
  onChange: (address: Address) => void,
  book?: RouteParamList["AddressBook"],
): void {
  if (!CustomerHelper.isSignedIn()) {
    NavigationController.navigate(Routes.AddNewAddress, { onCreateAddressSuccess: onChange, addressToEdit: present });
    return;
  }
  // It stays, also when another one becomes the main address.
  if (present) onChange(present);
  choices += 1;
  const choice = choices;
  NavigationController.navigate(Routes.AddressBook, {
    ...book,
    selectMode: true,
    onSelect: onChange,
    onCreateAddressSuccess(added) {
      if (choice === choices) onChange(added);
    },
    addressAdded: present,
  });
}
