import { getString } from "../../../theme/getString";
import { ModalDelete } from "../../components/feedback/ModalDelete";
import type { useCardDeletion } from "./useCardDeletion";

type Props = { deletion: ReturnType<typeof useCardDeletion>; confirmText?: string; cancelText?: string };

export const CardDeletionDialog = ({ deletion, ...texts }: Props) => (
  <ModalDelete
    {...texts}
    isVisible={deletion.isConfirmationOpen}
    headerTitle={getString("removeCreditCard")}
    contentTitle={getString("contentRemoveCreditCard")}
    onAction={deletion.confirm}
    onDismiss={deletion.dismiss}
  />
);
