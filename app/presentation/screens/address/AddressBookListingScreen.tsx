/*
 * Lists the addresses of the stored profile and sends changes to them through one `updateProfile`
 * request. The list keeps no copy of its own, so it follows the store after a change. In select
 * mode, a tapped card goes to `onSelect` and the screen closes, while a newly created address
 * comes back through `selectAddedAddress` and leaves the screen open. Since that can happen after
 * a card was tapped, `hasPicked` decides which of the two counts.
 */
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { isSameAddress, sortAddressBook } from "../../../domain/member/address";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { selectCountryCode, selectCustomer, updateProfile } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { AddButton } from "../../components/base/AddButton";
import { TextPrimary } from "../../components/base/TextPrimary";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { Loading } from "../../components/feedback/Loading";
import { ModalDelete } from "../../components/feedback/ModalDelete";
import { ProfilePlaceholder } from "../../components/member/ProfilePlaceholder";
import { AddressCard } from "./AddressCard";

/** Manages a member's addresses. With `selectMode`, the member picks an address for the screen that opened the list. */
export function AddressBookListingScreen({ route: { params = {} } }: ScreenProps<"AddressBook">) {
  // The parameters are optional, and without them this is the plain address book. `orderNavigate`
  // only affects the footers of the cards.
  const { selectMode = false, orderNavigate: showsUseButtons = false, disableAddNew = false, onSelect } = params;
  const customer = useAppSelector((state) => selectCustomer(state).data);
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const addresses = sortAddressBook(customer?.addresses ?? []);
  // The parameter is just the starting value. After that, only an address created from this screen
  // replaces it.
  const [selectedAddress, setSelectedAddress] = useState(params.addressAdded);
  // Outside select mode this stays undefined, so no card is marked as in use.
  const addressInUse = selectMode ? new CustomerHelper(customer).getAddressInUse(selectedAddress) : undefined;
  // Also controls the dialog: it is visible exactly while an address is set here.
  const [addressToDelete, setAddressToDelete] = useState<Address>();
  // The colons are part of the screen's name in analytics.
  useEffect(() => GTMGateway.sendScreenViewEvent("AddressBookListingScreen::::"), []);

  // The callback given to the form may come from an earlier render. A ref lets it read the current
  // value, which a state variable would not.
  const hasPicked = useRef(false);
  const selectAddedAddress = (added: Address) => {
    // Keep the address that the member has picked while the new one was being saved.
    if (hasPicked.current) return;
    setSelectedAddress(added);
    params.onCreateAddressSuccess?.(added);
  };
  // Serves both deleting an address and making it the primary one. `removedAddressId` is set only
  // for deleting, and so it selects the message.
  const { send, isBusy } = useSend(updateProfile, {
    success(_profile, { removedAddressId }) {
      AlertMessage.showSuccessMessage(
        getString(removedAddressId === undefined ? "editAddressSuccess" : "deleteAddressSuccess"),
      );
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });

  // This return must stay below the hooks, which have to run in each render.
  if (!customer) return <ProfilePlaceholder />;

  const pick = (address: Address) => {
    // Set this first, so that a new address whose save ends later can't replace the pick.
    hasPicked.current = true;
    onSelect?.(address);
    NavigationController.goBack();
  };
  // The order of the cases matters, because the primary address keeps its status even if the other
  // cards offer "use this address". In select mode both of these footers pick the address when
  // tapped; otherwise they have no `onPress` and are plain text. Without `orderNavigate`, the
  // footer of any other address makes it the primary one, even in select mode.
  const buildCardFooter = (address: Address) => {
    const onPress = selectMode ? () => pick(address) : undefined;
    if (address.default_shipping) return { title: getString("mainAddress"), onPress };
    if (showsUseButtons) return { title: getString("useThisAddress"), onPress };
    const makePrimary = () => send({ defaultAddressId: address.id });
    return { title: getString("makePrimaryAddress"), color: appColor.Hex.Hex717272, onPress: makePrimary };
  };
  // A card adapts to the handlers it gets: select mode passes no `onDelete`, so there is no delete
  // icon, and the plain address book passes no `onPick`, so the text can't be tapped. Editing is
  // possible in both.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.list}>
        {addresses.length === 0 && (
          <TextPrimary fontSize={appDimension.Font.Medium} color={appColor.Hex.Hex717272} style={styles.empty}>
            {getString("addAddress")}
          </TextPrimary>
        )}
        {addresses.map((address) => (
          <AddressCard
            key={address.id}
            address={address}
            countries={countries}
            isInUse={addressInUse !== undefined && isSameAddress(address, addressInUse)}
            onEdit={() => NavigationController.navigate(Routes.AddNewAddress, { addressToEdit: address })}
            onDelete={selectMode ? undefined : () => setAddressToDelete(address)}
            onPick={selectMode ? () => pick(address) : undefined}
            footer={buildCardFooter(address)}
          />
        ))}
      </ScrollView>
      <View style={styles.bar}>
        <AddButton
          title={getString("addNewAddress")}
          disabled={disableAddNew}
          onPress={() =>
            NavigationController.navigate(Routes.AddNewAddress, {
              onCreateAddressSuccess: selectMode ? selectAddedAddress : undefined,
            })
          }
        />
      </View>
      <ModalDelete
        addressBookListing
        isVisible={addressToDelete !== undefined}
        headerTitle={getString("removeAddress")}
        onAction={() => {
          // Closes the dialog before the request starts. The next line can still read the id,
          // because setting the state doesn't change `addressToDelete` in the current render.
          setAddressToDelete(undefined);
          send({ removedAddressId: addressToDelete?.id });
        }}
        onDismiss={() => setAddressToDelete(undefined)}
      />
      <Loading loading={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  list: { paddingBottom: appDimension.Spacing.LargeXX },
  empty: { marginTop: 96, textAlign: "center" },
  bar: {
    paddingHorizontal: appDimension.Spacing.Large,
    paddingTop: appDimension.Spacing.Medium,
    paddingBottom: appDimension.Spacing.Medium + DeviceHelper.bottomSpace(),
    borderTopWidth: 1,
    borderTopColor: appColor.Hex.HexF3F3F3,
  },
});
