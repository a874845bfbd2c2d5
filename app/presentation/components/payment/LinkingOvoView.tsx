import { finishOvoLinking } from "../../../data/checkout/walletLinking";
import { useSend } from "../../../data/useSend";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { parseOvoResponse } from "../../../domain/payment/providerResult";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { ProviderSheet } from "./ProviderSheet";

type Props = {
  url: string;
  onLinkingOvoSuccess: () => void;
  onClose: () => void;
};

/** The page on which a member allows the shop to use their OVO account. */
export function LinkingOvoView({ url, onLinkingOvoSuccess, onClose }: Props) {
  const { send } = useSend(finishOvoLinking, {
    success() {
      onClose();
      onLinkingOvoSuccess();
    },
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
      onResult={(_result, resultUrl) => send(parseOvoResponse(resultUrl))}
      onClose={onClose}
    />
  );
}
