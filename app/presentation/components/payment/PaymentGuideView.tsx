import { settings } from "../../../config/settings";
import { useLoad } from "../../../data/useLoad";
import { firstText } from "../../../domain/catalog/firstText";
import { type GuideValues, guideText } from "../../../domain/payment/paymentGuide";
import { HtmlView } from "../../../platform/HtmlView";
import { getCmsBlock } from "../../../state/cms";
import { getString } from "../../../theme/getString";
import { PageFailure } from "../feedback/PageFailure";

/** Takes the identifier of the content block with the steps. */
type Props = GuideValues & { blockId: string };

/** How to pay, step by step, as the shop's editors explain it. */
export function PaymentGuideView({ blockId, ...values }: Props) {
  const { data, error, reload } = useLoad(getCmsBlock, blockId);
  const steps = firstText(data, 2);
  if (error) return <PageFailure onRetry={reload} />;
  return steps ? <HtmlView label={getString("paymentGuide")} html={pageAround(guideText(steps, values))} /> : null;
}

const pageAround = (html: string) => `<!DOCTYPE html><html><head>
<link rel="stylesheet" href="${settings.fontAddress}/css2?family=Poppins:wght@300;600&amp;display=swap">
<style>body { margin: 0; font: 13px/20px Poppins, sans-serif; } ol { margin: 0; padding-left: 20px; } li { margin-bottom: 8px; }
p, h4 { margin: 0 0 8px; font-size: 14px; font-weight: 600; } h3 { margin: 0 0 8px 4px; } li ul { padding: 0; list-style: none; }</style>
</head><body>${html}</body></html>`;
