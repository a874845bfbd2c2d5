import { useEffect } from "react";
import { View } from "react-native";
import { ensureLastEntryIsAdded } from "./backButton.web";
import { isWebUrl } from "./isWebUrl";
import { network } from "./network";
import { useWindowMessages } from "./useWindowMessages";
import type { WebPageView as Contract } from "./WebPageView";

export const WebPageView: typeof Contract = ({ url, label, trustedUrl = url, onPaymentPageChange }) => {
  const isPaymentPage = onPaymentPageChange !== undefined;
  // A bank's page can be in another frame inside the provider's page, so don't check which window sends the message.
  useWindowMessages(({ data, origin }) => {
    const trustedUrls = [url, trustedUrl].filter(isWebUrl);
    const isTrusted = trustedUrls.some((trusted) => origin.endsWith(`//${new URL(trusted).host}`));
    if (isTrusted) onPaymentPageChange?.({ url, text: JSON.stringify(data) });
  });

  // Links in the frame add entries to the browser's history. When the frame closes, an entry of the shop must come last
  // again, so that the Back button stays in the shop.
  useEffect(() => ensureLastEntryIsAdded, []);

  return (
    <View style={{ flex: 1 }}>
      <iframe
        title={label}
        src={isWebUrl(url) ? url : undefined}
        // Banks need cookies, dialogs, new tabs and their own applications. Other pages can belong to the shop's website, and
        // could read the member's token without a sandbox.
        sandbox={isPaymentPage ? undefined : "allow-scripts allow-forms"}
        style={{ border: 0, width: "100%", height: "100%" }}
        // Browsers also send this event after loading has failed.
        onLoad={async () => onPaymentPageChange?.({ url, hasFailed: await network.isOffline() })}
      />
    </View>
  );
};
