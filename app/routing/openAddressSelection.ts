import { CustomerHelper } from "../domain/member/CustomerHelper";
import type { Address } from "../domain/member/memberRecords";
import { NavigationController } from "./NavigationController";
import { type RouteParamList, Routes } from "./Routes";

type AddressSelection = {
  address?: Address;
  onChange: (address: Address) => void;
  addressBookParams?: RouteParamList["AddressBook"];
};

let latestSelectionId = 0;

/** Members select an address from their address book. Guests have only one address, which they edit. */
export function openAddressSelection({ address, onChange, addressBookParams }: AddressSelection): void {
  if (!CustomerHelper.isSignedIn()) {
    NavigationController.navigate(Routes.AddNewAddress, { addressToEdit: address, onCreateAddressSuccess: onChange });
    return;
  }
  // The current address may only be shown because it is the member's default one. Choose it, so that it stays even if
  // the member adds a new default address and returns without selecting one.
  if (address) onChange(address);
  latestSelectionId += 1;
  const selectionId = latestSelectionId;
  NavigationController.navigate(Routes.AddressBook, {
    ...addressBookParams,
    selectMode: true,
    addressAdded: address,
    onSelect: onChange,
    onCreateAddressSuccess(newAddress) {
      // The back end can be slow to save a new address. Ignore it if the member has opened the selection again.
      if (selectionId === latestSelectionId) onChange(newAddress);
    },
  });
}
