/*
 * Sends the given unlink request with the member's email and reports the outcome. A success leaves
 * the current screen and shows the back end's message, if there is one; a failure shows an error
 * and stays.
 */
import { useNavigation } from "@react-navigation/native";
import { sendRequest } from "../../../data/sendRequest";
import { useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { getResponseMessage } from "../../../gateway/parseResponse";
import { selectCustomer, type unLinkGoPay, type unLinkOvo } from "../../../state/customer";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { waitForDialogToClose } from "./waitForDialogToClose";

/**
 * Set isConfirmedInDialog if a dialog closes just before unlink is called. The request then starts
 * 500 ms later, so that going back can't overtake the closing dialog.
 */
export function useUnlinkWallet(request: typeof unLinkGoPay | typeof unLinkOvo, { isConfirmedInDialog = false } = {}) {
  const navigation = useNavigation();
  const email = useAppSelector((state) => selectCustomer(state).data?.email) ?? "";
  const { send, isBusy } = useSend(
    async () => {
      if (isConfirmedInDialog) await waitForDialogToClose();
      return sendRequest(request, { email });
    },
    {
      success(response) {
        // Use this screen's own navigation, because the member may be in another tab by now.
        navigation.goBack();
        const message = getResponseMessage(response);
        if (message) AlertMessage.showSuccessMessage(message);
      },
      error: ({ message }) => DropDownHolder.showErrorAlert(message),
    },
  );
  return { unlink: send, isBusy };
}
