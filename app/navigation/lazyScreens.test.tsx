import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { createLazyScreen } from "./lazyScreens";

const HelpScreen = () => <Text>Bantuan</Text>;

test("opens a screen after the connection is back if its file couldn't be loaded", async () => {
  let isOffline = true;
  const load = async () => {
    if (isOffline) throw new Error("offline");
    return HelpScreen;
  };
  const Screen = createLazyScreen(load);
  await render(<Screen />);
  expect(screen.queryByText("Bantuan")).toBeNull();

  isOffline = false;
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText("Bantuan")).toBeOnTheScreen();
});

test("doesn't load the file of a closed screen again", async () => {
  const load = jest.fn(async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    throw new Error("offline");
  });
  const Screen = createLazyScreen(load);
  const { unmount } = await render(<Screen />);
  await unmount();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(load).toHaveBeenCalledTimes(1);
});
