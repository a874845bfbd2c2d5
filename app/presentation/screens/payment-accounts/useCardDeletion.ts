import { useState } from "react";
import { sendRequest } from "../../../data/sendRequest";
import { useSend } from "../../../data/useSend";
import { deleteItemFromCardStore } from "../../../state/cardStore";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { afterDialog } from "./afterDialog";

/** Deletes a saved card once the member has confirmed it. */
export function useCardDeletion(onDeleted?: () => void) {
  const [publicHash, setPublicHash] = useState<string>();
  const { send, isBusy } = useSend(
    async (card: string) => {
      await afterDialog();
      return sendRequest(deleteItemFromCardStore, card);
    },
    { success: onDeleted, error: ({ message }) => DropDownHolder.showErrorAlert(message) },
  );
  return {
    /** Takes the card's public hash. */
    askToDelete: setPublicHash,
    isBusy,
    /** For the dialog. */
    isAsking: publicHash !== undefined,
    dismiss: () => setPublicHash(undefined),
    confirm() {
      setPublicHash(undefined);
      if (publicHash) send(publicHash);
    },
  };
}
