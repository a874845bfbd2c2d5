import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useState } from "react";
import { ActivityIndicator, Keyboard, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { isOutcomeUnknown } from "../../../gateway/requestOutcome";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { backButton } from "../../../platform/backButton";
import { SmsOtpReader } from "../../../platform/SmsOtpReader";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOtpCountDown } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextButtonNormal } from "../../components/base/TextButtonNormal";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { AppHeaderBackImage } from "../../components/header/AppHeaderBackImage";
import { OtpInput } from "./OtpInput";
import { getOtpFlow } from "./otpFlows";
import { findOtpInMessage, getResendDelaySeconds, isCompleteOtp } from "./otpRules";
import { SignInStepLayout } from "./SignInStepLayout";
import { useSecondsUntil } from "./useSecondsUntil";

const EMPTY_DIGITS = ["", "", "", ""];

/** There is no submit button: the fourth digit submits the code. */
export function VerifyOTPScreen({ route: { params }, navigation }: ScreenProps<"VerifyOTP">) {
  const flow = getOtpFlow(params);
  const [digits, setDigits] = useState(EMPTY_DIGITS);
  const [failure, setFailure] = useState<"rejected" | "unchecked">();
  const resend = useResendCode(() => flow.requestCode(params), flow.requestsCodeOnOpen === true);

  const { send: check, isBusy: isChecking } = useSend((code: string) => flow.verifyCode(params, code), {
    success: (_response, code) => flow.proceed(params, code),
    error: (error, code) => {
      // A second text message can arrive during the check.
      const latestCode = digits.join("");
      if (latestCode !== code && isCompleteOtp(latestCode)) return check(latestCode);
      // After a server error, the code may be right. Keep it, so that the shopper can submit it again.
      const isUnchecked = isOutcomeUnknown(error);
      if (!isUnchecked) setDigits(EMPTY_DIGITS);
      setFailure(isUnchecked ? "unchecked" : "rejected");
      DropDownHolder.showErrorAlert(error.message);
    },
  });

  const enterDigits = (newDigits: string[]) => {
    setDigits(newDigits);
    setFailure(undefined);
    const code = newDigits.join("");
    if (!isCompleteOtp(code)) return;
    Keyboard.dismiss();
    check(code);
  };

  const requestNewCode = () => {
    // An earlier code can still be in the boxes. Together with the first digit of the new code, it would be submitted.
    setDigits(EMPTY_DIGITS);
    setFailure(undefined);
    resend.resend();
  };

  const [messageCount, setMessageCount] = useState(0);
  const enterCodeFromMessage = useEffectEvent((text: string) => {
    setMessageCount(messageCount + 1);
    const code = findOtpInMessage(text);
    // A correct code opens the next screen, so ignore the message while the shopper is on another one.
    if (code && navigation.isFocused()) enterDigits([...code]);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the phone must listen again after each message and request.
  useEffect(() => SmsOtpReader.listen((text) => enterCodeFromMessage(text)), [resend.count, messageCount]);
  useEffect(() => GTMGateway.sendScreenViewEvent("VerifyOTPScreen"), []);

  // The check of the code can't be cancelled, so disable the back button until it ends.
  useLayoutEffect(() => {
    navigation.setOptions({
      title: getString("verifyOTP"),
      headerLeft: () => <AppHeaderBackImage disable={isChecking} />,
      gestureEnabled: !isChecking,
    });
  }, [navigation, isChecking]);
  useFocusEffect(useCallback(() => (isChecking ? backButton.onPress(() => true) : undefined), [isChecking]));

  return (
    <SignInStepLayout instructions={params.message}>
      <OtpInput digits={digits} isInvalid={failure === "rejected"} onChange={enterDigits} />
      {failure === "unchecked" && <OtpButton title={getString("tryAgain")} onPress={() => enterDigits(digits)} />}
      {isChecking ? (
        <View accessibilityRole="progressbar" style={styles.progress}>
          <ActivityIndicator color={appColor.White} />
        </View>
      ) : (
        <ResendButton {...resend} resend={requestNewCode} />
      )}
    </SignInStepLayout>
  );
}

/** After each code, the shopper has to wait before requesting another one. */
function useResendCode(requestCode: () => Promise<unknown>, requestsCodeOnOpen: boolean) {
  const { data: delays } = useLoad(getOtpCountDown);
  const [resendCount, setResendCount] = useState(0);
  // The first code is requested now or, just before this screen opens, by the previous screen.
  const [requestTime, setRequestTime] = useState(Date.now);
  const nextRequestTime = requestTime + getResendDelaySeconds(resendCount, delays) * 1000;
  const secondsLeft = useSecondsUntil(nextRequestTime);
  const { send, isBusy } = useSend(requestCode, {
    error: ({ message }) => {
      // The shopper got no code, so end the waiting time.
      setRequestTime(0);
      DropDownHolder.showErrorAlert(message);
    },
  });
  useEffect(() => {
    if (requestsCodeOnOpen) send();
  }, [requestsCodeOnOpen, send]);
  return {
    count: resendCount,
    secondsLeft,
    isBusy,
    resend() {
      setResendCount(resendCount + 1);
      setRequestTime(Date.now());
      send();
    },
  };
}

type ResendProps = { secondsLeft: number; isBusy: boolean; resend: () => void };

function ResendButton({ secondsLeft, isBusy, resend }: ResendProps) {
  const remainingTime = secondsLeft > 0 ? ` (${secondsLeft})` : "";
  const title = `${getString("resending").toUpperCase()}${remainingTime}`;
  return <OtpButton title={title} isDisabled={secondsLeft > 0 || isBusy} onPress={resend} />;
}

type ButtonProps = { title: string; isDisabled?: boolean; onPress: () => void };

const OtpButton = ({ title, isDisabled, onPress }: ButtonProps) => (
  <TextButtonNormal
    title={title}
    height={41}
    marginTop={51}
    disable={isDisabled}
    colorButton={isDisabled ? appColor.Hex.HEXF7F7F7 : appColor.Hex.HexE5002B}
    borderColor={appColor.Transparent}
    colorTitle={isDisabled ? appColor.Hex.Hex717272 : appColor.White}
    titleWeight="600"
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  progress: {
    height: 41,
    marginTop: 51,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
});
