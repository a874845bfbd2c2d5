import { useNavigation } from "@react-navigation/native";
import { sendRequest } from "../../../data/sendRequest";
import { useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { getResponseMessage } from "../../../gateway/parseResponse";
import { selectCustomer, type unLinkGoPay, type unLinkOvo } from "../../../state/customer";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { afterDialog } from "./afterDialog";

/** Takes a wallet off the member's account, and leaves its page when the back end has done so. */
export function useUnlinking(request: typeof unLinkGoPay | typeof unLinkOvo, { hasDialog = false } = {}) {
  const navigation = useNavigation();
  const email = useAppSelector((state) => selectCustomer(state).data?.email) ?? "";
  const { send, isBusy } = useSend(
    async () => {
      if (hasDialog) await afterDialog();
      return sendRequest(request, { email });
    },
    {
      success(answer) {
        // The shopper may be in another tab by now.
        navigation.goBack();
        const words = getResponseMessage(answer);
        if (words) AlertMessage.showSuccessMessage(words);
      },
      error: ({ message }) => DropDownHolder.showErrorAlert(message),
    },
  );
  return { unlink: send, isBusy };
}
