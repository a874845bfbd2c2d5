import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Address } from "../domain/member/memberRecords";
import { NavigationController } from "./NavigationController";
import { type RouteParamList, Routes } from "./Routes";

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
  // Save the current address as the member's choice. Otherwise, a new default address would also change the order.
  if (currentAddress) onChange(currentAddress);
  latestSelectionId += 1;
  const selectionId = latestSelectionId;
  NavigationController.navigate(Routes.AddressBook, {
    ...addressBookParams,
    selectMode: true,
    onSelect: onChange,
    onCreateAddressSuccess(added) {
      // The back end can be slow to save a new address. Ignore the address if the member has opened the selection again
      // in the meantime.
      if (selectionId === latestSelectionId) onChange(added);
    },
    addressAdded: currentAddress,
  });
}
