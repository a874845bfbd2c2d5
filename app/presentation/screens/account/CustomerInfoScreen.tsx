import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { signOut, signOutAfterPendingChanges } from "../../../data/signOut";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { getInitials } from "../../../domain/getInitials";
import { getFullName } from "../../../domain/member/address";
import type { Customer } from "../../../domain/member/memberRecords";
import { getMembership } from "../../../domain/member/membership";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { deleteAccount, getOrderGroupsStatus, reloadProfile, selectCustomer } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { Heading } from "../../components/base/Heading";
import { TextButtonWithArrow } from "../../components/base/TextButtonWithArrow";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { FreshChatView } from "../../components/feedback/FreshChatView";
import { Loading } from "../../components/feedback/Loading";
import { ModalDelete } from "../../components/feedback/ModalDelete";
import { CardView } from "../../components/member/CardView";
import { ProfilePlaceholder } from "../../components/member/ProfilePlaceholder";
import { TermConditionModal } from "../../components/member/TermConditionModal";
import { usePointExchange } from "../../components/member/usePointExchange";
import { AppInfoView } from "./AppInfoView";
import { MenuBlock } from "./MenuBlock";
import { aboutRows, accountRows } from "./menuRows";
import { OrderStatusStrip } from "./OrderStatusStrip";

const CARD_BENEFITS = getString("pointHistory");

/** The account tab of a member. */
export function CustomerInfoScreen() {
  const dispatch = useAppDispatch();
  const customer = useAppSelector((state) => selectCustomer(state).data);
  const signOutRequest = useSend(signOutAfterPendingChanges);
  const deletion = useAccountDeletion();
  const { canExchangePoints } = getMembership(customer?.custom_attributes);
  const exchange = usePointExchange(canExchangePoints);
  useEffect(() => GTMGateway.sendScreenViewEvent("AccountScreen"), []);
  useFocusEffect(
    useCallback(() => {
      dispatch(reloadProfile());
      dispatch(getOrderGroupsStatus());
    }, [dispatch]),
  );

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <View style={styles.top}>
          {customer && <Greeting customer={customer} />}
          <FreshChatView />
        </View>
        {customer ? (
          <CardView
            customAttributes={customer.custom_attributes}
            profileData={customer}
            onExchangePress={exchange.open}
          />
        ) : (
          <View style={styles.cardPlaceholder}>
            <ProfilePlaceholder />
          </View>
        )}
        <View style={styles.benefit}>
          <TextButtonWithArrow
            title={CARD_BENEFITS}
            borderTopWidth={1}
            borderBottomWidth={1}
            iconSVG={appImage.Icons.ChevronRightSVG}
            onPress={() => NavigationController.navigate(Routes.CardBenefitScreen)}
          />
        </View>
        <View style={styles.heading}>
          <Heading>{getString("myOrder")}</Heading>
          <Touchable hitSlop={12} onPress={() => NavigationController.navigate(Routes.OrderListing)}>
            <TextPrimary fontWeight="600">{getString("viewHistory")}</TextPrimary>
          </Touchable>
        </View>
        <OrderStatusStrip />
        <MenuBlock title={getString("account")} rows={accountRows} />
        <MenuBlock title={getString("about")} rows={aboutRows} />
        <BlackButton
          title={getString("exit")}
          height={44}
          style={styles.signOut}
          ignoresStrayTaps
          onPress={() => signOutRequest.send()}
        />
        <Touchable hitSlop={8} style={styles.deletion} onPress={deletion.openConfirmation}>
          <TextPrimary fontWeight="600" color={appColor.Hex.HexDA0300}>
            {getString("deleteAccount").toUpperCase()}
          </TextPrimary>
        </Touchable>
        <AppInfoView />
      </ScrollView>
      <ModalDelete
        isVisible={deletion.isConfirmationOpen}
        headerTitle={getString("deleteAccount")}
        contentTitle={getString("deleteAccountWarning")}
        confirmText={getString("confirmDeleteAccount")}
        cancelText={getString("cancel").toUpperCase()}
        onAction={deletion.confirm}
        onDismiss={deletion.cancel}
      />
      {canExchangePoints && <TermConditionModal exchange={exchange} />}
      <Loading loading={deletion.isBusy || signOutRequest.isBusy} />
    </View>
  );
}

function Greeting({ customer }: { customer: Customer }) {
  const { firstname = "", lastname = "" } = customer;
  return (
    <Touchable style={styles.profile} onPress={() => NavigationController.navigate(Routes.UpdateProfile)}>
      <View style={styles.initials}>
        <TextPrimary fontSize={appDimension.Font.Large} fontWeight="600" color={appColor.White}>
          {getInitials([firstname, lastname])}
        </TextPrimary>
      </View>
      <View style={styles.greeting}>
        <TextPrimary numberOfLines={2} fontSize={appDimension.Font.Large} fontWeight="600">
          {`${getString("hi")}, ${getFullName(customer)}`}
        </TextPrimary>
        <TextPrimary color={appColor.Hex.Hex717272}>{getString("viewProfile")}</TextPrimary>
      </View>
      <appImage.Icons.ChevronRightSVG />
    </Touchable>
  );
}

function useAccountDeletion() {
  const [isConfirmationOpen, setConfirmationOpen] = useState(false);
  const dispatch = useAppDispatch();
  const { send, isBusy } = useSend(deleteAccount, {
    success() {
      AlertMessage.showSuccessMessage(getString("deleteAccountSuccess"));
      signOut(() => NavigationController.navigateWithReset(Routes.HomeStack));
    },
    error({ message }) {
      DropDownHolder.showErrorAlert(message);
      // If the response was lost, the account may have been deleted. Reloading the profile then ends the session.
      dispatch(reloadProfile());
    },
  });
  return {
    isConfirmationOpen,
    isBusy,
    openConfirmation: () => setConfirmationOpen(true),
    cancel: () => setConfirmationOpen(false),
    confirm() {
      setConfirmationOpen(false);
      send();
    },
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  /** Roughly the height of the card, so that the content below doesn't move when the profile is loaded. */
  cardPlaceholder: { height: 364 },
  top: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 12,
    padding: appDimension.Spacing.Large,
  },
  profile: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12 },
  initials: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
  greeting: { flex: 1 },
  benefit: { margin: appDimension.Spacing.Large, marginBottom: 0 },
  heading: {
    flexDirection: "row",
    alignItems: "baseline",
    justifyContent: "space-between",
    marginHorizontal: appDimension.Spacing.Large,
    marginTop: 24,
  },
  signOut: { marginTop: 32, marginHorizontal: appDimension.Spacing.Large },
  deletion: { alignSelf: "center", marginTop: 24 },
});
