import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Address } from "../domain/member/memberRecords";
import { NavigationController } from "./NavigationController";
import { type RouteParamList, Routes } from "./Routes";

/** An address that was added for an earlier choice can still be on its way: it must not take the place of a later one. */
let latestSelectionId = 0;

/** Leads to another address than the present one: members pick from their book, guests have one that they fill in. */
export function openAddressSelection(
  currentAddress: Address | undefined,
  onChange: (address: Address) => void,
  addressBookParams?: RouteParamList["AddressBook"],
): void {
  if (!CustomerHelper.isSignedIn()) {
    NavigationController.navigate(Routes.AddNewAddress, {
      onCreateAddressSuccess: onChange,
      addressToEdit: currentAddress,
    });
    return;
  }
  // It stays, also when another one becomes the main address.
  if (currentAddress) onChange(currentAddress);
  latestSelectionId += 1;
  const selectionId = latestSelectionId;
  NavigationController.navigate(Routes.AddressBook, {
    ...addressBookParams,
    selectMode: true,
    onSelect: onChange,
    onCreateAddressSuccess(added) {
      if (selectionId === latestSelectionId) onChange(added);
    },
    addressAdded: currentAddress,
  });
}
