import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { createLazyScreens } from "./lazyScreens";

const HelpScreen = () => <Text>Bantuan</Text>;

test("a screen whose file could not be fetched opens once the connection is back", async () => {
  let isOffline = true;
  const load = async () => {
    if (isOffline) throw new Error("offline");
    return { HelpScreen };
  };
  const Screen = createLazyScreens(load).HelpScreen();
  await render(<Screen />);
  expect(screen.queryByText("Bantuan")).toBeNull();

  isOffline = false;
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText("Bantuan")).toBeOnTheScreen();
});

test("a screen that was left is not asked for again", async () => {
  const load = jest.fn(async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    throw new Error("offline");
  });
  const Screen = createLazyScreens<{ HelpScreen: typeof HelpScreen }>(load).HelpScreen();
  const { unmount } = await render(<Screen />);
  await unmount();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(load).toHaveBeenCalledTimes(1);
});
