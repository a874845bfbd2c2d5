import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { getString } from "../theme/getString";
import { createLazyScreen } from "./lazyScreens";

const HelpScreen = () => <Text>Bantuan</Text>;

test("lets the shopper try again if the file of a screen couldn't be loaded", async () => {
  let isOffline = true;
  const load = async () => {
    if (isOffline) throw new Error("offline");
    return HelpScreen;
  };
  const Screen = createLazyScreen(load);
  await render(<Screen />);
  expect(screen.queryByText("Bantuan")).toBeNull();

  isOffline = false;
  await fireEvent.press(screen.getByText(getString("tryAgain")));
  expect(screen.getByText("Bantuan")).toBeOnTheScreen();
});
