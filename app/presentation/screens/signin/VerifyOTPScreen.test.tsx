import { act, fireEvent, screen } from "@testing-library/react-native";
import {
  createErrorResponse,
  flushPendingWork,
  respondInTurn,
  signInTestMember,
  testShop,
} from "../../../data/testShop";
import { renderInTab } from "../../../routing/renderInTab";
import type { ScreenProps } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";
import { VerifyOTPScreen } from "./VerifyOTPScreen";

const params = { typeVerify: "ChangePassword" as const, phoneNumber: "0811", phoneCountryCode: "+62", message: "" };

const VerifyOTP = (props: ScreenProps<"VerifyOTP">) => (
  <VerifyOTPScreen {...props} route={{ ...props.route, params }} />
);

/** Like Android, passes on a single message each time the application starts listening. */
function createSmsRetriever() {
  const listeners = new Set<(event: { message: string }) => void>();
  let isListening = false;
  Object.assign(globalThis.expo.modules, {
    AvasOtpAutofill: {
      addListener(_event: string, listener: (event: { message: string }) => void) {
        listeners.add(listener);
        return { remove: () => listeners.delete(listener) };
      },
      startOtpListener: async () => {
        isListening = true;
      },
      stopSmsRetriever: async () => {
        isListening = false;
      },
    },
  });
  return (code: string) =>
    act(async () => {
      if (isListening) for (const listener of listeners) listener({ message: `Kode OTP Anda: ${code}\nFA+9qCX9VSu` });
      isListening = false;
      await flushPendingWork();
    });
}

const typeInFirstBox = async (text: string) => {
  await fireEvent.changeText(screen.getByLabelText("Digit 1"), text);
  await act(flushPendingWork);
};
const press = async (name: string) => {
  await fireEvent.press(screen.getByRole("button", { name }));
  await act(flushPendingWork);
};

test("keeps a code that couldn't be checked, until the member requests another one", async () => {
  const { sent, wrapper } = testShop({
    "GET rest/V1/tavoIntegration/resendOtpCountdown": [],
    "POST rest/V1/tavoCustomers/request-otp": respondInTurn(createErrorResponse(503), {}),
    "POST rest/V1/tavoCustomers/validate-otp": createErrorResponse(503),
  });
  await signInTestMember();
  await renderInTab({ VerifyOTP }, wrapper);
  await act(flushPendingWork);

  await typeInFirstBox("1234");
  await press(getString("tryAgain"));
  expect(sent(/validate-otp/)).toHaveLength(2);
  await press(getString("resending").toUpperCase());
  await typeInFirstBox("5");
  expect(sent(/validate-otp/)).toHaveLength(2);
});

test("submits the codes of text messages, also of a late one, until the screen is closed", async () => {
  const receiveCode = createSmsRetriever();
  const rejection = createErrorResponse(400, "Kode salah");
  const slowResponse = Promise.withResolvers();
  const { requests, wrapper } = testShop({
    "GET rest/V1/tavoIntegration/resendOtpCountdown": [],
    "POST rest/V1/tavoCustomers/request-otp": {},
    "POST rest/V1/tavoCustomers/validate-otp": respondInTurn(rejection, slowResponse.promise, rejection),
  });
  const getSubmittedCodes = () =>
    requests
      .filter(({ request }) => request.endsWith("validate-otp"))
      .map(({ body }) => (body as { otp_request: { otp_code: string } }).otp_request.otp_code);
  await signInTestMember();
  const { unmount } = await renderInTab({ VerifyOTP }, wrapper);
  await act(flushPendingWork);

  const requestNewCode = async () => {
    await act(() => jest.advanceTimersByTime(60_000));
    await press(getString("resending").toUpperCase());
  };

  await typeInFirstBox("9");
  await receiveCode("1111");
  await requestNewCode();
  // A late message can arrive after the next code was requested, and just before the next message.
  await receiveCode("2222");
  await receiveCode("3333");
  slowResponse.resolve(rejection);
  await act(flushPendingWork);
  await unmount();
  await receiveCode("4444");
  expect(getSubmittedCodes()).toEqual(["1111", "2222", "3333"]);
});
