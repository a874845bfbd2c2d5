import { act, fireEvent, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { LOGIN_TYPE } from "../../../config/memberConstants";
import { createErrorResponse, flushPendingWork, testShop } from "../../../data/testShop";
import { appleSignIn } from "../../../platform/appleSignIn";
import { renderInTab } from "../../../routing/renderInTab";
import { useSignIn } from "../../components/member/useSignIn";
import { RegisterSocialScreen } from "./RegisterSocialScreen";

function Authen() {
  const { start } = useSignIn(() => {});
  return <Text onPress={() => start(LOGIN_TYPE.SOCIAL_LOGIN_APPLE)}>Apple</Text>;
}

test("fills in the name and the e-mail address from Apple, whose sheet opens once for a double tap", async () => {
  // React Navigation warns about functions in route parameters.
  jest.spyOn(console, "warn").mockReturnValue();
  const { requests, wrapper } = testShop({
    "POST rest/V3/customers/social/login": createErrorResponse(400, "Account does not exist"),
  });
  const sheet = Promise.withResolvers<Awaited<ReturnType<typeof appleSignIn.signIn>>>();
  const openSheet = jest.spyOn(appleSignIn, "signIn").mockReturnValue(sheet.promise);
  await renderInTab({ Authen, RegisterSocialProfile: RegisterSocialScreen }, wrapper);
  for (const button of Array(2).fill(screen.getByText("Apple"))) await fireEvent.press(button);
  expect(openSheet).toHaveBeenCalledTimes(1);

  const user = { email: "wati@contoh.id", fullName: { givenName: "Wati", familyName: "Lestari" } };
  sheet.resolve({ identityToken: "token", authorizationCode: "code", user });
  await act(flushPendingWork);
  expect(requests.at(-1)?.body).toEqual({ accessToken: "token", type: "apple", authorizationCode: "code" });
  expect(screen.getByDisplayValue("wati@contoh.id")).toBeOnTheScreen();
  expect(screen.getByDisplayValue("Wati Lestari")).toBeOnTheScreen();
});
