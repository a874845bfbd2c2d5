/*
 * Holds the hash of the card to delete while its confirmation dialog is open, and sends the
 * deletion after the member confirms.
 */
import { useState } from "react";
import { sendRequest } from "../../../data/sendRequest";
import { useSend } from "../../../data/useSend";
import { deleteItemFromCardStore } from "../../../state/cardStore";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { waitForDialogToClose } from "./waitForDialogToClose";

export function useCardDeletion(onDeleted?: () => void) {
  /** Identifies the card in the confirmation dialog. Undefined while the dialog is closed. */
  const [cardHash, setCardHash] = useState<string>();
  const { send, isBusy } = useSend(
    async (publicHash: string) => {
      // The wait is part of the sent task, so it starts right after confirm has closed the dialog.
      await waitForDialogToClose();
      return sendRequest(deleteItemFromCardStore, publicHash);
    },
    { success: onDeleted, error: ({ message }) => DropDownHolder.showErrorAlert(message) },
  );
  return {
    openConfirmation: setCardHash,
    isBusy,
    isConfirmationOpen: cardHash !== undefined,
    dismiss: () => setCardHash(undefined),
    confirm() {
      setCardHash(undefined);
      // Still sees the hash, because setting the state only affects the next render.
      if (cardHash) send(cardHash);
    },
  };
}
