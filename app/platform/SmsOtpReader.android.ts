import type { AvasOtpAutofillModulesType } from "@avasapp/react-native-otp-autofill";
import { requireOptionalNativeModule } from "expo";
import type { SmsOtpReader as Reader } from "./SmsOtpReader";

export const SmsOtpReader: typeof Reader = {
  listen(listener) {
    const retriever = requireOptionalNativeModule<AvasOtpAutofillModulesType>("AvasOtpAutofill");
    if (!retriever) return () => {};
    const subscription = retriever.addListener("onSmsReceived", ({ message }) => listener(message));
    // Without Google's services, the phone can't read messages, and the shopper types the code.
    retriever.startOtpListener().catch(() => {});
    return () => {
      subscription.remove();
      retriever.stopSmsRetriever();
    };
  },
};
