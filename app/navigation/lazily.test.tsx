import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { lazily } from "./lazily";

const HelpScreen = () => <Text>Bantuan</Text>;

test("a screen whose file could not be fetched opens once the connection is back", async () => {
  jest.useFakeTimers();
  let isOffline = true;
  const load = async () => {
    if (isOffline) throw new Error("offline");
    return { HelpScreen };
  };
  const Screen = lazily(load).HelpScreen();
  await render(<Screen />);
  expect(screen.queryByText("Bantuan")).toBeNull();

  isOffline = false;
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText("Bantuan")).toBeOnTheScreen();
  jest.useRealTimers();
});
