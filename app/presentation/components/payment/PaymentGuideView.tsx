import { useLoad } from "../../../data/useLoad";
import { buildHtmlPage } from "../../../domain/catalog/descriptionHtml";
import { getNestedText } from "../../../domain/catalog/getNestedText";
import type { Order } from "../../../domain/order/orderRecords";
import { fillPaymentGuide } from "../../../domain/payment/fillPaymentGuide";
import type { PaymentInstructions } from "../../../domain/payment/paymentInstructions";
import { HtmlView } from "../../../platform/HtmlView";
import { getCmsBlock } from "../../../state/cms";
import { getString } from "../../../theme/getString";
import { ErrorView } from "../feedback/ErrorView";

type Props = { order: Order; instructions: PaymentInstructions };

export function PaymentGuideView({ order, instructions: { guideBlockId, paymentNumber, billerCode } }: Props) {
  const { data, error, reload } = useLoad(getCmsBlock, guideBlockId);
  const steps = getNestedText(data);
  if (error) return <ErrorView onRetry={reload} />;
  if (!steps) return null;
  const html = fillPaymentGuide(steps, { accountNumber: paymentNumber, billerCode, orderCode: order.increment_id });
  return <HtmlView label={getString("paymentGuide")} html={buildHtmlPage(html, GUIDE_CSS, "wght@300;600")} />;
}

const GUIDE_CSS = `body { margin: 0; font: 13px/20px Poppins, sans-serif; }
ol { margin: 0; padding-left: 20px; } li { margin-bottom: 8px; } li ul { padding: 0; list-style: none; }
p, h4 { margin: 0 0 8px; font-size: 14px; font-weight: 600; } h3 { margin: 0 0 8px 4px; }`;
