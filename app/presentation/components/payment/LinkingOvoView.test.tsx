import { fireEvent, render, screen } from "@testing-library/react-native";
import { OVO_SECURE_CALLBACK } from "../../../config/orderConstants";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { LinkingOvoView } from "./LinkingOvoView";

test.each([
  ["accepts the code", { status: true }, ["closed", "linked"]],
  ["accepts the repeated code", respondInTurn(createErrorResponse(503), { status: true }), ["closed", "linked"]],
  ["rejects the code", { status: "0", message: "Akun diblokir" }, ["closed", "Akun diblokir"]],
])("closes OVO's page and shows the result when the back end %s", async (_name, response, expected) => {
  const results: string[] = [];
  jest.spyOn(DropDownHolder, "showErrorAlert").mockImplementation((message = "") => void results.push(message));
  const { wrapper } = testShop({ "POST rest/V1/ovo/linkage": response });
  await render(
    <LinkingOvoView
      url="https://ovo.id/link"
      onLinkingOvoSuccess={() => results.push("linked")}
      onClose={() => results.push("closed")}
    />,
    { wrapper },
  );
  const [webView] = screen.getByLabelText(getString("activateOvo")).children;
  await fireEvent(webView as never, "load", { nativeEvent: { url: `${OVO_SECURE_CALLBACK}?response=%7B%7D` } });
  await flushPendingWork();
  expect(results).toEqual(expected);
});
