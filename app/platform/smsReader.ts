import { DeviceEventEmitter, NativeModules } from "react-native";

type SmsRetriever = { startOTPListener(): Promise<unknown>; removeOTPListener(): void };

const RECEIVED = "com.kelvanti.sms:otpReceived";

/** Android hands over the one message that is meant for the shop. Without the native module codes are typed by hand. */
export const SmsOtpReader = {
  /** Reports the text of each message until the returned function is called. */
  listen(report: (text: string) => void): () => void {
    const retriever = NativeModules.SMSRetriever as SmsRetriever | undefined;
    if (!retriever) return () => {};
    const subscription = DeviceEventEmitter.addListener(RECEIVED, report);
    retriever.startOTPListener().catch(() => {});
    return () => {
      subscription.remove();
      retriever.removeOTPListener();
    };
  },
};
