import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Platform, StyleSheet, View } from "react-native";
import {
  getPaymentMethodDetails,
  isCardMethod,
  parseProviderResult,
} from "../../../domain/payment/paymentMethodDetails";
import type { ProviderResult } from "../../../domain/payment/providerResult";
import { getAppConfig } from "../../../gateway/AppConfig";
import { openProviderUrl } from "../../../integrations/openProviderUrl";
import { PushHelper } from "../../../integrations/PushHelper";
import { hasAppScheme, stripShopUrl } from "../../../integrations/shopUrl";
import { type WebPageState, WebPageView } from "../../../platform/WebPageView";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { ErrorView } from "../feedback/ErrorView";
import { Loading } from "../feedback/Loading";
import { Notice } from "../feedback/Notice";

type Props = {
  url: string;
  /** The payment method decides how the result is parsed and which wallet applications the page may open. */
  method: string;
  label: string;
  /** Called once each time the page is loaded. */
  onResult: (result: ProviderResult, resultUrl: string) => void;
  /** Called when the shopper loads the page again. The payment may have succeeded although its last page has failed. */
  onReload?: () => void;
};

/**
 * Browsers don't let the shop observe the pages of other websites, so these pages replace the shop in the browser tab
 * (`openProviderUrl`). Only the page on which a bank verifies a card is made for a frame, and sends its result to the shop.
 */
export const canEmbedProviderPage = (method: string) =>
  getPaymentMethodDetails(method).paidVia === "page" && (Platform.OS !== "web" || isCardMethod({ code: method }));

/** Shows the page of a payment provider until the payment has succeeded or failed. */
export function ProviderPage({ onReload, ...props }: Props) {
  const [reloadCount, setReloadCount] = useState(0);
  const reload = () => {
    setReloadCount((count) => count + 1);
    onReload?.();
  };
  return <ProviderPageView key={`${props.url} ${reloadCount}`} {...props} onReload={reload} />;
}

function ProviderPageView({ url, method, label, onResult, onReload }: Props & { onReload: () => void }) {
  const [state, setState] = useState<"loading" | "open" | "failed" | "ended">("loading");
  const outcome = useRef<{ result: ProviderResult; resultUrl: string }>(undefined);
  const hasReported = useRef(false);

  const reportOutcome = () => {
    if (hasReported.current || !outcome.current) return;
    hasReported.current = true;
    onResult(outcome.current.result, outcome.current.resultUrl);
  };
  const onLastPageTimeout = useEffectEvent(reportOutcome);
  useEffect(() => {
    if (state !== "ended") return;
    const timer = setTimeout(() => onLastPageTimeout(), LAST_PAGE_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [state]);

  const handlePageChange = (page: WebPageState) => {
    if (hasReported.current) return;
    const result = outcome.current?.result ?? parseProviderResult(method, page);
    if (result) {
      outcome.current ??= { result, resultUrl: page.url };
      setState("ended");
      // Wait until the last page has loaded, because this page may notify the back end of the payment.
      if (!page.isLoading) reportOutcome();
    } else if (page.hasFailed) {
      setState("failed");
    } else if (!page.isLoading) {
      // A failed page stays hidden until the shopper taps to retry.
      setState((current) => (current === "failed" ? current : "open"));
    }
  };

  const openLink = (link: string) => {
    // The link can contain the result of the payment. No page has to load first, so report the result at once.
    handlePageChange({ url: link, isLoading: false });
    if (outcome.current) return;
    if (hasAppScheme(link)) PushHelper.handDeepLink(stripShopUrl(link));
    else openProviderUrl(link, method).catch(() => {});
  };

  if (state === "failed") return <ErrorView onRetry={onReload} />;
  return (
    <View style={styles.page}>
      {/* Browsers don't report whether a page of another website has loaded in a frame. */}
      {Platform.OS === "web" && (
        <Notice text={getString("paymentPageMissing")} onRetry={onReload} style={styles.notice} />
      )}
      <WebPageView
        url={url}
        label={label}
        trustedUrl={getAppConfig().midtransBaseUrl}
        onPaymentPageChange={handlePageChange}
        onLink={openLink}
      />
      {state === "ended" && <View style={[StyleSheet.absoluteFill, styles.cover]} />}
      <Loading notFull loading={state === "loading" || state === "ended"} />
    </View>
  );
}

const LAST_PAGE_TIMEOUT_MS = 10_000;

const styles = StyleSheet.create({
  page: { flex: 1 },
  notice: { borderRadius: 0 },
  cover: { backgroundColor: appColor.White },
});
