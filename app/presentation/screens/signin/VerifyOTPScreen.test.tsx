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

test("keeps a code that couldn't be checked, until the member requests another one", async () => {
  const { sent, wrapper } = testShop({
    "GET rest/V1/tavoIntegration/resendOtpCountdown": [],
    "POST rest/V1/tavoCustomers/request-otp": respondInTurn(createErrorResponse(503), {}),
    "POST rest/V1/tavoCustomers/validate-otp": createErrorResponse(503),
  });
  await signInTestMember();
  await renderInTab({ VerifyOTP }, wrapper);
  await act(flushPendingWork);
  const typeInFirstBox = async (text: string) => {
    await fireEvent.changeText(screen.getByLabelText("Digit 1"), text);
    await act(flushPendingWork);
  };
  const press = async (name: string) => {
    await fireEvent.press(screen.getByRole("button", { name }));
    await act(flushPendingWork);
  };

  await typeInFirstBox("1234");
  await press(getString("tryAgain"));
  expect(sent(/validate-otp/)).toHaveLength(2);
  await press(getString("resending").toUpperCase());
  await typeInFirstBox("5");
  expect(sent(/validate-otp/)).toHaveLength(2);
});
