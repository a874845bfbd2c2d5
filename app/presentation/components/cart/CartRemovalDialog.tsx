import type { ProductRecord } from "../../../domain/catalog/Product";
import { getString } from "../../../theme/getString";
import { useSignedIn } from "../base/useSignedIn";
import { ModalDelete } from "../feedback/ModalDelete";

/** "soldOutBeforeOrder" means that the shopper must remove the sold-out items to continue with the order. */
export type PendingCartRemoval =
  { kind: "item"; item: ProductRecord } | { kind: "soldOut" } | { kind: "soldOutBeforeOrder" };

type Props = { removal?: PendingCartRemoval; onConfirm: () => void; onCancel: () => void };

export function CartRemovalDialog({ removal, onConfirm, onCancel }: Props) {
  const isSignedIn = useSignedIn();
  const texts: Record<PendingCartRemoval["kind"], [title: string, content: string]> = {
    item: [getString("removeFromCart"), getString("hapusCartString")],
    soldOut: [getString("removeSoldOut"), getString("confirmRemoveSoldOut")],
    soldOutBeforeOrder: [
      getString("hapusCart2"),
      getString(isSignedIn ? "confirmRemoveOutOfStock" : "confirmGuestRemoveOutOfStock"),
    ],
  };
  const [headerTitle, contentTitle] = removal ? texts[removal.kind] : [];
  return (
    <ModalDelete
      isVisible={removal !== undefined}
      headerTitle={headerTitle}
      contentTitle={contentTitle}
      onAction={onConfirm}
      onDismiss={onCancel}
    />
  );
}
