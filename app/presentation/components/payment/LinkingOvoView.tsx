import { finishOvoLinking } from "../../../data/checkout/walletLinking";
import { useSend } from "../../../data/useSend";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { parseOvoResponse } from "../../../domain/payment/providerResult";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { ProviderSheet } from "./ProviderSheet";

type Props = {
  /** What `ActiveOvo` gives its opener. */
  url: string;
  onLinkingOvoSuccess: () => void;
  onClose: () => void;
};

/** OVO's page on which a member lets the shop use the account. It is open for as long as it is drawn. */
export function LinkingOvoView({ url, onLinkingOvoSuccess, onClose }: Props) {
  const { send } = useSend(finishOvoLinking, {
    success() {
      onClose();
      onLinkingOvoSuccess();
    },
    // On a phone the sheet would hide the alert.
    error({ message }) {
      onClose();
      DropDownHolder.showErrorAlert(message);
    },
  });
  return (
    <ProviderSheet
      title={getString("activateOvo")}
      heightRatio={0.8}
      url={url}
      method={PAYMENT_METHOD_CODE.OVO}
      onResult={(_result, end) => send(parseOvoResponse(end))}
      onClose={onClose}
    />
  );
}
