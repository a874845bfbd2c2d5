import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Address } from "../domain/member/memberRecords";
import { NavigationController } from "./NavigationController";
import { type RouteParamList, Routes } from "./Routes";

/** The back end can be slow to save a new address, which must not replace an address that was selected later. */
let latestSelectionId = 0;

/** Members select an address from their address book. Guests have only one address, which they edit. */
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
  // Keeps the current address selected if the member makes another one the default address.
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
