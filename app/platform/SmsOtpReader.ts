import { DeviceEventEmitter, NativeModules } from "react-native";

type SmsRetriever = { startOTPListener(): Promise<unknown>; removeOTPListener(): void };

const OTP_RECEIVED_EVENT = "com.kelvanti.sms:otpReceived";

/** Reads one-time passwords from text messages on Android. Without the native module, shoppers type the code. */
export const SmsOtpReader = {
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
