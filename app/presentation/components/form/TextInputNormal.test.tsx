import { fireEvent, render } from "@testing-library/react-native";
import { appImage } from "../../../theme/appImage";
import { TextInputNormal } from "./TextInputNormal";

test.each([
  ["a name", {}, "Sari"],
  ["a password", { secureTextEntry: true }, `S'a"r<i>`],
  ["a password in sight", { iconSVG: appImage.Icons.EyeOnSVG, onPressShowPass: () => {} }, `S'a"r<i>`],
])("%s is reported as it may be stored", async (_name, props, reported) => {
  const report = jest.fn();
  const view = await render(<TextInputNormal placeholder="Isian" getValue={report} {...props} />);
  await fireEvent.changeText(view.getByLabelText("Isian"), `S'a"r<i>`);
  expect(report).toHaveBeenCalledWith(reported);
  expect(view.getByDisplayValue(reported)).toBeOnTheScreen();
});
