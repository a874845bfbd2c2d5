import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Address } from "../domain/member/memberRecords";
import { NavigationController } from "./NavigationController";
import { type RouteParamList, Routes } from "./Routes";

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
  NavigationController.navigate(Routes.AddressBook, {
    ...book,
    selectMode: true,
    onSelect: onChange,
    onCreateAddressSuccess: onChange,
    addressAdded: present,
  });
}
