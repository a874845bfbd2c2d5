import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useState } from "react";
import { ActivityIndicator, Keyboard, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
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
import { CodeBoxes } from "./CodeBoxes";
import { CodePage } from "./CodePage";
import { codeFlowOf } from "./codeFlows";
import { codeInMessage, isWhole, waitBefore } from "./codeRules";
import { useCountdown } from "./useCountdown";

const NO_DIGITS = ["", "", "", ""];
/** Stands in the boxes after a wrong code, until another is begun. */
const REFUSED = [...NO_DIGITS];

/** Takes the code that was sent to the shopper's phone. Its fourth digit sends it. */
export function VerifyOTPScreen({ route: { params }, navigation }: ScreenProps<"VerifyOTP">) {
  const flow = codeFlowOf(params);
  const [digits, setDigits] = useState(NO_DIGITS);
  const resend = useResend(() => flow.sendCode(params), flow.beginsHere === true);

  const { send: check, isBusy: isChecking } = useSend((code: string) => flow.check(params, code), {
    success: (_answer, code) => flow.goOn(params, code),
    error: ({ message }) => {
      setDigits(REFUSED);
      DropDownHolder.showErrorAlert(message);
    },
  });

  const fill = (next: string[]) => {
    setDigits(next);
    const code = next.join("");
    if (!isWhole(code)) return;
    Keyboard.dismiss();
    check(code);
  };

  const readMessage = useEffectEvent((text: string) => {
    const code = codeInMessage(text);
    if (code) fill([...code]);
  });
  useEffect(() => {
    GTMGateway.sendScreenViewEvent("VerifyOTPScreen");
    return SmsOtpReader.listen((text) => readMessage(text));
  }, []);

  // A code that is being checked can't be taken back.
  useLayoutEffect(() => {
    navigation.setOptions({
      title: getString("verifyOTP"),
      headerLeft: () => <AppHeaderBackImage disable={isChecking} />,
      gestureEnabled: !isChecking,
    });
  }, [navigation, isChecking]);
  useFocusEffect(useCallback(() => (isChecking ? backButton.onPress(() => true) : undefined), [isChecking]));

  return (
    <CodePage text={params.message}>
      <CodeBoxes digits={digits} isWrong={digits === REFUSED} onChange={fill} />
      {isChecking ? (
        <View accessibilityRole="progressbar" style={styles.progress}>
          <ActivityIndicator color={appColor.White} />
        </View>
      ) : (
        <ResendButton {...resend} />
      )}
    </CodePage>
  );
}

/** Asks for messages, with a wait after each; a message that was refused can be asked for again at once. */
function useResend(sendCode: () => Promise<unknown>, beginsHere: boolean) {
  const { data: setting } = useLoad(getOtpCountDown);
  const [count, setCount] = useState(0);
  const { left, start } = useCountdown(waitBefore(0));
  const { send, isBusy } = useSend(sendCode, {
    error: ({ message }) => {
      start(0);
      DropDownHolder.showErrorAlert(message);
    },
  });
  // It may come after the message was refused: then there is nothing to wait for.
  const correctWait = useEffectEvent(() => left > 0 && start(waitBefore(count, setting)));
  useEffect(() => void (setting && correctWait()), [setting]);
  const begin = useEffectEvent(() => beginsHere && send());
  useEffect(() => void begin(), []);
  return {
    secondsLeft: left,
    isBusy,
    resend() {
      start(waitBefore(count + 1, setting));
      setCount(count + 1);
      send();
    },
  };
}

type ResendProps = { secondsLeft: number; isBusy: boolean; resend: () => void };

function ResendButton({ secondsLeft, isBusy, resend }: ResendProps) {
  const isWaiting = secondsLeft > 0 || isBusy;
  const wait = secondsLeft > 0 ? ` (${secondsLeft})` : "";
  return (
    <TextButtonNormal
      title={`${getString("resending").toUpperCase()}${wait}`}
      height={41}
      marginTop={51}
      disable={isWaiting}
      colorButton={isWaiting ? appColor.Hex.HEXF7F7F7 : appColor.Hex.HexE5002B}
      borderColor={appColor.Transparent}
      colorTitle={isWaiting ? appColor.Hex.Hex717272 : appColor.White}
      titleWeight="600"
      onPress={resend}
    />
  );
}

const styles = StyleSheet.create({
  progress: {
    height: 41,
    marginTop: 51,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
});
