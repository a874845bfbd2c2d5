import { useState } from "react";
import { sendRequest } from "../../../data/sendRequest";
import { useSend } from "../../../data/useSend";
import { deleteItemFromCardStore } from "../../../state/cardStore";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { waitForDialogToClose } from "./waitForDialogToClose";

export function useCardDeletion(onDeleted?: () => void) {
  const [publicHash, setPublicHash] = useState<string>();
  const { send, isBusy } = useSend(
    async (hash: string) => {
      await waitForDialogToClose();
      return sendRequest(deleteItemFromCardStore, hash);
    },
    { success: onDeleted, error: ({ message }) => DropDownHolder.showErrorAlert(message) },
  );
  return {
    openConfirmation: setPublicHash,
    isBusy,
    isConfirmationOpen: publicHash !== undefined,
    dismiss: () => setPublicHash(undefined),
    confirm() {
      setPublicHash(undefined);
      if (publicHash) send(publicHash);
    },
  };
}
