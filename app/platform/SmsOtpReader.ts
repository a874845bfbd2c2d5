import { DeviceEventEmitter, NativeModules } from "react-native";

type SmsRetriever = { startOTPListener(): Promise<unknown>; removeOTPListener(): void };

const OTP_RECEIVED_EVENT = "com.kelvanti.sms:otpReceived";

/** Android hands over the one message that is meant for the shop. Without the native module codes are typed by hand. */
export const SmsOtpReader = {
  /** Reports the text of each message until the returned function is called. */
  listen(listener: (text: string) => void): () => void {
    const retriever = NativeModules.SMSRetriever as SmsRetriever | undefined;
    if (!retriever) return () => {};
    const subscription = DeviceEventEmitter.addListener(OTP_RECEIVED_EVENT, listener);
    retriever.startOTPListener().catch(() => {});
    return () => {
      subscription.remove();
      retriever.removeOTPListener();
    };
  },
};
