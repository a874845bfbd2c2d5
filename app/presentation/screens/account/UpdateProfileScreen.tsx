/*
 * Shows the member's profile as a read-only form that the header button switches to edit mode and
 * then submits. The outer component owns the edit mode and the save request, while `ProfileForm`
 * owns the fields and decides how a change is saved. A new email or phone number first goes
 * through the code screen, which needs the phone number from a freshly reloaded profile; other
 * changes are sent at once. Two refs carry state between these steps: the profile that edits are
 * compared with, and whether a code is still awaited.
 */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { sendReadOnlyRequest } from "../../../data/sendRequest";
import { useAppSelector } from "../../../data/store";
import { useLatestRef } from "../../../data/useLatestRef";
import { useSend } from "../../../data/useSend";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Customer } from "../../../domain/member/memberRecords";
import type { PhoneNumber } from "../../../domain/member/phoneNumber";
import {
  getChangedProfileValues,
  type ProfileFormValues,
  toProfileFormValues,
} from "../../../domain/member/profileFormValues";
import { getResponseMessage } from "../../../gateway/parseResponse";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { reloadProfile, selectCustomer, updateTavoProfile } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextButtonNormal } from "../../components/base/TextButtonNormal";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { Loading } from "../../components/feedback/Loading";
import { FormScrollView } from "../../components/form/FormScrollView";
import { GenderField } from "../../components/form/GenderField";
import { ModalDatePicker } from "../../components/form/ModalDatePicker";
import { PhoneField } from "../../components/form/PhoneField";
import { TextField } from "../../components/form/TextField";
import { useShopForm } from "../../components/form/useShopForm";
import { getEmailError, getNameError, getPhoneError } from "../../components/member/memberFieldErrors";
import { ProfilePlaceholder } from "../../components/member/ProfilePlaceholder";
import { NewsletterRow } from "./NewsletterRow";

const showError = ({ message }: APIError) => DropDownHolder.showErrorAlert(message);

export function UpdateProfileScreen({ navigation }: ScreenProps<"UpdateProfile">) {
  const customer = useAppSelector((state) => selectCustomer(state).data);
  // Kept here because `success` below must be able to end editing even if `ProfileForm` is not
  // mounted at that moment.
  const [isEditing, setEditing] = useState(false);
  // Saving also reloads the profile. Without a profile, `ProfileForm` disappears, so send the request from here.
  const saving = useSend(updateTavoProfile, {
    success(response) {
      // Leaving edit mode also makes `ProfileForm` take over the stored profile. After a failed
      // save the edit mode stays on, so the member's input is kept.
      setEditing(false);
      const message = getResponseMessage(response);
      if (message) AlertMessage.showSuccessMessage(message);
    },
    error: showError,
  });
  // React needs the same hooks in each render, so this stands before the early return below.
  useEffect(() => GTMGateway.sendScreenViewEvent("UpdateProfileScreen"), []);
  if (!customer) return <ProfilePlaceholder />;
  return (
    <ProfileForm
      customer={customer}
      navigation={navigation}
      saving={saving}
      isEditing={isEditing}
      setEditing={setEditing}
    />
  );
}

type Props = Pick<ScreenProps<"UpdateProfile">, "navigation"> & {
  customer: Customer;
  /**
   * `change` holds just the fields that differ from the shown profile, not the whole form.
   */
  saving: { send: (change: Partial<ProfileFormValues>) => void; isBusy: boolean };
  isEditing: boolean;
  setEditing: (isEditing: boolean) => void;
};

function ProfileForm({ customer, navigation, saving, isEditing, setEditing }: Props) {
  // True from the moment the code screen is opened until the code is confirmed or the member comes
  // back. Nothing drawn depends on it, so a ref is enough.
  const isCodeRequested = useRef(false);
  // The values that edits are compared with. They are replaced only outside edit mode, so a
  // profile that arrives during editing doesn't alter what counts as a change.
  const shownProfile = useRef(toProfileFormValues(customer));

  // Reloads the profile and then passes its phone number to `openScreen`. The request returns a
  // function and doesn't navigate itself, which leaves the navigation to `success`.
  const { send: openWithSavedPhone, isBusy: isPhoneLoading } = useSend(
    async (openScreen: (savedPhone: PhoneNumber) => void) => {
      // The member may have changed the phone number on another device, and the code must go to the new number.
      // Send it as it is saved, because the loyalty programme may not recognize another format.
      const savedPhone = new CustomerHelper(await sendReadOnlyRequest(reloadProfile)).getSavedPhone();
      return () => openScreen(savedPhone);
    },
    // `useSend` calls `success` only if the member is still on this screen.
    { success: (open) => open(), error: showError, isReadOnly: true },
  );
  // Either request blocks the header button and the form and shows the loading indicator.
  const isBusy = saving.isBusy || isPhoneLoading;

  // Opens the code screen for a change that needs confirmation. `change` waits in the `onVerified`
  // closure and is sent only from there. If only the email has changed, `newPhone` is simply the
  // unchanged number from the form.
  const saveAfterVerification = (change: Partial<ProfileFormValues>, newPhone: PhoneNumber) =>
    openWithSavedPhone((savedPhone) => {
      // Set this before navigating, because the focus effect below reads it when this screen is
      // shown again.
      isCodeRequested.current = true;
      NavigationController.navigate(Routes.VerifyOTP, {
        typeVerify: "UpdateProfileScreen",
        phoneNumber: newPhone.number,
        phoneCountryCode: newPhone.dialCode,
        mobile_number_current: savedPhone.number,
        dialCodeCurrent: savedPhone.dialCode,
        message: getString("mansukkanFailed"),
        onVerified() {
          // Clear the flag before the screen regains focus. Otherwise the focus effect would take
          // the return for a cancelled confirmation and discard the input during the save.
          isCodeRequested.current = false;
          saving.send(change);
        },
      });
    });

  // Takes just the field that is being checked, so one edited field doesn't cause the others to be
  // checked. An empty result means that nothing has changed.
  const isChanged = (values: Partial<ProfileFormValues>) =>
    Object.keys(getChangedProfileValues(shownProfile.current, values)).length > 0;
  const form = useShopForm({
    values: toProfileFormValues(customer),
    // The company's website also accepts other values, such as the name "M. Rizky Nur'aini", so only check changed ones.
    checks: {
      email: (email) => (isChanged({ email }) ? getEmailError(email) : undefined),
      name: (name) => (isChanged({ name }) ? getNameError(name) : undefined),
      phone: (phone) => (isChanged({ phone }) ? getPhoneError(phone) : undefined),
    },
    optional: ["birthDate", "gender"],
    send(values) {
      const change = getChangedProfileValues(shownProfile.current, values);
      // If only the name was edited, `change` contains just the name and is sent immediately. If
      // the name and the phone number were edited, both wait until the code is confirmed.
      if (change.email || change.phone) saveAfterVerification(change, values.phone);
      else saving.send(change);
    },
    isBusy,
  });

  // Also discards unsaved input: when `isEditing` becomes false, the form returns to the stored
  // `customer`. As an effect event it sees the current `form`, so the effect below doesn't have to
  // depend on it.
  const showNewProfile = useEffectEvent(() => {
    // Don't overwrite what the member is typing when a new profile arrives.
    if (isEditing) return;
    // The ref and the form must change together. If only the form were reset, fields that the
    // member hasn't touched could count as changes.
    shownProfile.current = toProfileFormValues(customer);
    form.reset(shownProfile.current);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: shows each new profile once, and again after editing.
  useEffect(() => showNewProfile(), [customer, isEditing]);

  // `useFocusEffect` runs again when its callback changes while the screen has focus. With an
  // unstable callback, a render just after the code was requested could already end editing.
  useFocusEffect(
    useCallback(() => {
      // The member has returned without confirming the code, so discard the changes.
      if (isCodeRequested.current) setEditing(false);
      isCodeRequested.current = false;
    }, [setEditing]),
  );

  // The header is rebuilt only when its dependencies change. The button calls through this ref to
  // reach the current form values without a new header for each keystroke.
  const editOrSubmit = useLatestRef(() => (isEditing ? form.submit() : setEditing(true)));
  // A layout effect runs before the screen is painted, so the button's label doesn't lag behind
  // the edit mode.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <Touchable
          hitSlop={12}
          disabled={isBusy}
          ignoresStrayTaps={isEditing}
          style={styles.headerButton}
          onPress={() => editOrSubmit.current()}
        >
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
            {getString(isEditing ? "save" : "change")}
          </TextPrimary>
        </Touchable>
      ),
    });
    // The form can be replaced by the placeholder while the screen stays open. Without this
    // cleanup, the button would remain and act on a form that is gone.
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, isEditing, isBusy, editOrSubmit]);

  // The newsletter switch and the password reset appear only outside edit mode. The reset opens
  // the same code screen, but with the saved number and without touching `isCodeRequested`, so
  // coming back from it discards nothing.
  return (
    <View style={styles.screen}>
      <FormScrollView contentContainerStyle={styles.content}>
        <TextField form={form} name="email" kind="email" label={getString("email")} editable={isEditing} />
        <TextField
          form={form}
          name="name"
          kind="name"
          label={getString("fullNameLabel")}
          editable={isEditing}
          // Phones cut off text beyond `maxLength`, so raise the limit if the saved name is longer.
          maxLength={Math.max(40, toProfileFormValues(customer).name.length)}
          marginTop={16}
        />
        <PhoneField form={form} name="phone" editable={isEditing} marginTop={16} />
        <ModalDatePicker form={form} name="birthDate" disabled={!isEditing} marginTop={16} />
        <GenderField form={form} name="gender" disabled={!isEditing} marginTop={20} />
        {!isEditing && (
          <>
            <NewsletterRow customer={customer} />
            <TextButtonNormal
              title={getString("resetPassword")}
              height={44}
              marginTop={32}
              titleWeight="600"
              colorButton={appColor.White}
              onPress={() =>
                openWithSavedPhone(({ dialCode, number }) =>
                  NavigationController.navigate(Routes.VerifyOTP, {
                    typeVerify: "ChangePassword",
                    phoneNumber: number,
                    phoneCountryCode: dialCode,
                    message: getString("mansukkanFailed"),
                  }),
                )
              }
            />
          </>
        )}
      </FormScrollView>
      <Loading loading={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { padding: appDimension.Spacing.Large, paddingBottom: 48 },
  headerButton: { paddingHorizontal: appDimension.Spacing.Large },
});
