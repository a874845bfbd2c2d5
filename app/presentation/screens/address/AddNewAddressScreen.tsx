/*
 * Adds or edits an address. The saved record is turned into form values, and on submit the values
 * are turned back into a record. That record goes either into the member's profile through `save`
 * or, for a guest, straight to the screen that asked for it. The dial code depends on the list of
 * countries, which can arrive after the form is open, so the phone field is updated separately
 * from the other fields.
 */
import { useEffect, useEffectEvent, useId } from "react";
import { sendRequest } from "../../../data/sendRequest";
import { useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import {
  type AddressFormValues,
  findAddedAddress,
  SUB_DISTRIC_KEY,
  toAddressFormValues,
  toAddressRecord,
} from "../../../domain/member/address";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { Utilities } from "../../../gateway/Utilities";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import type { ScreenProps } from "../../../routing/routeParams";
import { selectCountryCode, selectCustomer, updateProfile } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { FormPage } from "../../components/form/FormPage";
import { PhoneField } from "../../components/form/PhoneField";
import { SubmitButton } from "../../components/form/SubmitButton";
import { TextField } from "../../components/form/TextField";
import { useShopForm } from "../../components/form/useShopForm";
import { getPhoneError } from "../../components/member/memberFieldErrors";
import { RegionFields } from "./RegionFields";

/**
 * A check returns the message to show, or `undefined` if the value is accepted.
 */
const checks = {
  phone: getPhoneError,
  // Validates the street together with the selected areas, so the result also depends on fields
  // other than the street. The values are put into the shape of an address record first. An area
  // that isn't selected yet is passed as `undefined`, or as an empty string for the district.
  street: (street: string, { province, city, district }: AddressFormValues) =>
    Utilities.validateAddress({
      street: [street],
      region: { region: province?.label },
      city: city?.label,
      custom_attributes: [{ attribute_code: SUB_DISTRIC_KEY, value: district?.label ?? "" }],
    })
      ? undefined
      : getString("addressWarning"),
  postcode: (text: string) => (Utilities.validatePostcode(text) ? undefined : getString("postCodeWarning")),
};

/**
 * A member's address is saved in the profile, and a new one is then passed to `onCreateAddressSuccess`. A guest's address is
 * only passed on.
 */
export function AddNewAddressScreen({ route: { params } }: ScreenProps<"AddNewAddress">) {
  // Without parameters, the screen adds a new address and reports it to nobody.
  const { addressToEdit, onCreateAddressSuccess } = params ?? {};
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const customer = useAppSelector((state) => selectCustomer(state).data);
  useEffect(() => GTMGateway.sendScreenViewEvent("AddNewAddressScreen"), []);

  // Stays the same while this screen is mounted, so repeated attempts to save from one form carry
  // the same id.
  const formId = useId();
  const save = async (address: Address) => {
    const { addresses = [] } = await sendRequest(updateProfile, { address, formId });
    // Only a record without an id is new. `customer` still comes from the render that started the
    // save, so its addresses are the list from before the request, and the response has the list
    // from after it.
    const added = address.id === undefined && findAddedAddress(address, addresses, customer?.addresses);
    // Don't move this call to `success`, which isn't called after the member has left the screen.
    if (added) onCreateAddressSuccess?.(added);
  };
  const { send, isBusy } = useSend(save, {
    // Going back belongs here and not in `save`: if the member has already left, it would close
    // whichever screen is open by then.
    success() {
      AlertMessage.showSuccessMessage(getString(addressToEdit ? "editAddressSuccess" : "addAddressSuccess"));
      NavigationController.goBack();
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  // Computed in each render, so the phone value follows `countries` as soon as the list is in the
  // store.
  const initialValues = toAddressFormValues(addressToEdit, countries);
  const form = useShopForm<AddressFormValues>({
    values: initialValues,
    checks,
    optional: ["label"],
    send(values) {
      const address = toAddressRecord(values, addressToEdit, countries);
      const isGuest = !CustomerHelper.isSignedIn();
      // No request is sent here, so the screen can close at once. Otherwise `send` closes it after
      // a successful save, and a failed save leaves the form open.
      if (isGuest && onCreateAddressSuccess) {
        onCreateAddressSuccess(address);
        NavigationController.goBack();
      } else send({ ...address, customer_id: customer?.id });
    },
    isBusy,
  });
  // Update the phone number when the list of countries is loaded, because the form may already be visible.
  const { dialCode } = initialValues.phone;
  // If the number is still the one that was filled in, the whole phone value is replaced;
  // otherwise only the dial code is. For example, with a saved "81234567" from Singapore, the form
  // changes to "+65" when the list arrives. If the member has typed "8999" by then, that number
  // stays and only gets the new dial code.
  const updatePhone = useEffectEvent((dialCode: string) => {
    const { number } = form.getValues().phone;
    // Converting the address without countries gives the number as the form shows it before the
    // list is loaded.
    const isUnchanged = number === toAddressFormValues(addressToEdit).phone.number;
    form.setValue("phone", isUnchanged ? initialValues.phone : { dialCode, number });
  });
  // Depends on the string and not on `initialValues`, which is a new object in each render and
  // would overwrite the member's input. On mount, this just writes the values that the form
  // already has.
  useEffect(() => updatePhone(dialCode), [dialCode]);

  // The limit for the street works like the one for the name: a saved street of 130 characters
  // raises it to 130, and a shorter one leaves it at 100.
  return (
    <FormPage footer={<SubmitButton form={form} title={getString("save")} height={44} ignoresStrayTaps />}>
      <TextField
        form={form}
        name="label"
        label={getString("addressLabel")}
        note={getString("addressEx")}
        maxLength={100}
      />
      <TextField
        form={form}
        name="name"
        kind="name"
        label={getString("name")}
        // Phones cut off text beyond `maxLength`, so raise the limit if the saved name is longer.
        maxLength={Math.max(40, initialValues.name.length)}
        marginTop={8}
      />
      <PhoneField
        form={form}
        name="phone"
        hasBoldLabel
        placeholder="081234567890/ +6512345678"
        isRound
        marginTop={16}
      />
      <TextField
        form={form}
        name="street"
        label={getString("shippingAddress")}
        note={getString("inputYourAddressCorrectly")}
        autoComplete="street-address"
        showsCharacterCount
        maxLength={Math.max(100, initialValues.street.length)}
        marginTop={8}
      />
      <RegionFields form={form} />
      <TextField
        form={form}
        name="postcode"
        kind="postcode"
        label={getString("Code")}
        hint={getString("postcodeHint")}
        maxLength={5}
        marginTop={8}
      />
    </FormPage>
  );
}
