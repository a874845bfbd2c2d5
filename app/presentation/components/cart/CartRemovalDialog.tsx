import type { ProductRecord } from "../../../domain/catalog/Product";
import { getString } from "../../../theme/getString";
import { useSignedIn } from "../base/useSignedIn";
import { ModalDelete } from "../feedback/ModalDelete";

/** What the shopper is asked before lines leave the cart. */
export type PendingCartRemoval = { kind: "item"; item: ProductRecord } | { kind: "soldOut" } | { kind: "checkout" };

type Props = { removal?: PendingCartRemoval; onConfirm: () => void; onCancel: () => void };

/** Makes sure before lines leave the cart. */
export function CartRemovalDialog({ removal, onConfirm, onCancel }: Props) {
  const isSignedIn = useSignedIn();
  const texts: Record<PendingCartRemoval["kind"], [title: string, content: string]> = {
    item: [getString("removeFromCart"), getString("hapusCartString")],
    soldOut: [getString("removeSoldOut"), getString("confirmRemoveSoldOut")],
    checkout: [
      getString("hapusCart2"),
      getString(isSignedIn ? "confirmRemoveOutOfStock" : "confirmGuestRemoveOutOfStock"),
    ],
  };
  const [headerTitle, contentTitle] = removal ? texts[removal.kind] : [];
  return (
    <ModalDelete isVisible={!!removal} {...{ headerTitle, contentTitle }} onAction={onConfirm} onDismiss={onCancel} />
  );
}
