import type { ProductRecord } from "../../../domain/catalog/Product";
import { getString } from "../../../theme/getString";
import { useSignedIn } from "../base/useSignedIn";
import { ModalDelete } from "../feedback/ModalDelete";

/** What the shopper is asked before lines leave the cart. */
export type CartQuestion = { about: "line"; line: ProductRecord } | { about: "soldOut" } | { about: "checkout" };

type Props = { question?: CartQuestion; onConfirm: () => void; onCancel: () => void };

/** Makes sure before lines leave the cart. */
export function CartQuestionView({ question, onConfirm, onCancel }: Props) {
  const isSignedIn = useSignedIn();
  const texts: Record<CartQuestion["about"], [title: string, content: string]> = {
    line: [getString("removeFromCart"), getString("hapusCartString")],
    soldOut: [getString("removeSoldOut"), getString("confirmRemoveSoldOut")],
    checkout: [
      getString("hapusCart2"),
      getString(isSignedIn ? "confirmRemoveOutOfStock" : "confirmGuestRemoveOutOfStock"),
    ],
  };
  const [headerTitle, contentTitle] = question ? texts[question.about] : [];
  return (
    <ModalDelete isVisible={!!question} {...{ headerTitle, contentTitle }} onAction={onConfirm} onDismiss={onCancel} />
  );
}
